#include "ui/UISystemConfirmTwoButton.h"

#include "core/Above.h"
#include "core/SoundSystem.h"
#include "ui/UIControl.h"
#include "ui/UIPeek.h"

template class engine::Kind<UISystemConfirmTwoButton>;
template class Opens<UISystemConfirmTwoButton, UIControl::ConfirmTypeTwoBtn>;

void UISystemConfirmTwoButton::Fields(FieldList& f) {
    UISystemConfirm::Fields(f);
    f("confirmButton_2", confirmButton_2);
}

void UISystemConfirmTwoButton::Created() {
    UISystemConfirm::Created();
    confirmButton->SetClick([this] { Choose(ConfirmList::Result1); });
    confirmButton_2->OnClick([this] { Choose(ConfirmList::Result2); });
}

void UISystemConfirmTwoButton::Show(std::string caption, std::string button1, std::string button2,
                                    std::function<void(ConfirmList)> answer) {
    resultConfirmList = std::move(answer);
    contentLabel->SetText(std::move(caption));
    confirmButton->label->SetText(std::move(button1));
    confirmButton_2->label->SetText(std::move(button2));
    Show();
    peek->Show();
}

void UISystemConfirmTwoButton::Choose(ConfirmList choice) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    CloseWithoutSound([answer = std::exchange(resultConfirmList, nullptr), choice] {
        if (answer) answer(choice);
    });
}

void UISystemConfirmTwoButton::Close() {
    CloseWithCallback([answer = std::exchange(resultConfirmList, nullptr)] {
        if (answer) answer(ConfirmList::Result3);
    });
}
