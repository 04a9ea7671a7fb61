#include "ui/UIMessageBox.h"

#include "core/Above.h"
#include "core/SoundSystem.h"
#include "core/WebViewManager.h"
#include "engine/platform/Device.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"
#include "ui/UIPeek.h"

static const Kind<UIMessageBox> kind("UIMessageBox");
static const Opens<UIMessageBox> opener(UIControl::MessageBox);

void UIMessageBox::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("labelText", labelText)("confirmButton", confirmButton)("closeButton", closeButton)("peek", peek);
}

void UIMessageBox::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { Close(); });
}

void UIMessageBox::Show(SoundIndex sound, std::string caption, std::string button, Action onResult, AlertType type,
                        std::string link) {
    Log("Message box: " + caption);
    if (set_type != AlertType::Default) return ShowWithoutSound({});
    Action owed = std::exchange(resultEvent, std::move(onResult));
    set_type = type;
    set_url = std::move(link);
    labelText->SetText(std::move(caption));
    confirmButton->label->SetText(std::move(button));
    SoundSystem::Instance().PlaySE_ID(sound);
    ShowWithoutSound({});
    peek->Show(sound == SoundIndex::Alert ? "wow" : sound == SoundIndex::Success ? "happy" : "open");
    if (owed) owed();
}

void UIMessageBox::Close() {
    switch (set_type) {
    case AlertType::Default:
        return CloseWithCallback([this] {
            if (Action read = std::exchange(resultEvent, nullptr)) read();
        });
    case AlertType::Restart:
        UIControl::ShowLoading();
        return SceneLoadManager::Instance().RestartGame();
    case AlertType::OpenURL:
        return WebViewManager::OpenUrl(set_url);
    case AlertType::QuitGame:
        return engine::theDevice.Quit();
    }
}

void UIMessageBox::ForceClose() {
    set_type = AlertType::Default;
    resultEvent = nullptr;
    UIBasePanel::ForceClose();
}
