#include "ui/UISystemConfirm.h"

#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "ui/UIControl.h"
#include "ui/UIPeek.h"
#include "ui/Words.h"

template class engine::Kind<UISystemConfirm>;

void Dialogs::Confirm(std::string caption, std::string button, std::function<void(bool confirmed)> answer) {
    UIBasePanel::Create<UISystemConfirm>().Show(caption, button, answer);
}
void Dialogs::ConfirmForGood(std::string caption, std::string button, std::function<void(bool confirmed)> answer) {
    auto& panel = UIBasePanel::Create<UISystemConfirm>();
    panel.Show(caption, button, answer);
    panel.WarnOfEnd();
}
void UIControl::ConfirmWithCompleteSound(std::string caption, std::string button,
                                         std::function<void(bool confirmed)> answer) {
    UIBasePanel::Create<UISystemConfirm>().ShowWithCompleteSound(caption, button, answer);
}

void UISystemConfirm::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("contentLabel", contentLabel)("cancelButton", cancelButton)("confirmButton", confirmButton)("peek", peek);
}

void UISystemConfirm::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    confirmButton->OnClick([this] { CloseWith(Tell(resultConfirm, true)); });
}

void UISystemConfirm::Show(std::string caption, std::string button, std::function<void(bool)> answer) {
    SetConfirm(std::move(caption), std::move(button), std::move(answer));
    Show();
    peek->Show();
}

void UISystemConfirm::ShowWithWayBack(std::string caption, std::string button, std::string back,
                                      std::function<void(bool)> answer) {
    Show(std::move(caption), std::move(button), std::move(answer));
    cancelButton->label->SetText(std::move(back));
}

void UISystemConfirm::WarnOfEnd() { confirmButton->GetNode().Get<Image>()->SetSprite("button_red"); }

void UISystemConfirm::ShowWithCompleteSound(std::string caption, std::string button, std::function<void(bool)> answer) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Success);
    SetConfirm(std::move(caption), std::move(button), std::move(answer));
    cancelButton->GetNode().SetActive(false);
    ShowWithoutSound({});
    peek->Show("happy");
}

void UISystemConfirm::SetConfirm(std::string caption, std::string button, std::function<void(bool)> answer) {
    Log("Confirm: " + caption);
    onClosed = Tell(answer, false);
    resultConfirm = std::move(answer);
    contentLabel->SetText(std::move(caption));
    confirmButton->label->SetText(std::move(button));
    confirmButton->GetNode().Get<Image>()->SetSprite("button_green");
    cancelButton->label->SetText(Text(Words::Cancel));
    cancelButton->GetNode().SetActive(true);
}
