#include "ui/UIStoryLog.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"

template class engine::Kind<UIStoryLog>;

void UIStoryLog::Fields(FieldList& f) {
    f("logPanel", logPanel)("logView", logView)("logText", logText)("logCloseButton", closeButton);
}

void UIStoryLog::Created() {
    closeButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        CloseLog();
    });
    logPanel->SetActive(false);
}

void UIStoryLog::ResetLog() {
    CloseLog();
    logText->SetText("");
    logCount = -1;
}

void UIStoryLog::SetLogText(int index, const std::string& text) {
    if (index <= logCount) return;
    logText->SetText(logText->Text().empty() ? text : logText->Text() + "\n\n" + text);
    logCount = index;
}

void UIStoryLog::ShowLog(Action onClose) {
    onCloseResultHandler = std::move(onClose);
    logPanel->SetActive(true);
    logView->SetShare({0, 1});
}

bool UIStoryLog::CloseLog() {
    if (!logPanel->Active()) return false;
    logPanel->SetActive(false);
    Memory::Instance().backButtonDisable = false; // it has closed what it should
    if (Action closed = std::exchange(onCloseResultHandler, nullptr)) closed();
    return true;
}
