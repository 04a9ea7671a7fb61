/*
 * Asks a question with two answers and tells the caller which was chosen. The dialog call creates
 * the panel, fills it through Show and then has StandOut colour the buttons, which Show doesn't do
 * itself. A press reports Result1 or Result2, and closing without one Result3.
 */
#include "ui/UISystemConfirmTwoButton.h"

#include "core/Dialogs.h"
#include "core/InPlaceOf.h"
#include "ui/UIPeek.h"

template class engine::Kind<UISystemConfirmTwoButton>;

void Dialogs::ConfirmTypeTwoBtn(std::string caption, std::string button1, std::string button2,
                                std::function<void(ConfirmList)> answer, ConfirmList wanted) {
    // A replacement, where one is set, takes over the whole call and no panel is created here.
    if (const auto& other = InPlaceOf<ConfirmTypeTwoBtn>) return other(caption, button1, button2, answer, wanted);
    auto& panel = UIBasePanel::Create<UISystemConfirmTwoButton>();
    panel.Show(caption, button1, button2, answer);
    panel.StandOut(wanted);
}

void UISystemConfirmTwoButton::Fields(FieldList& f) {
    UISystemConfirm::Fields(f);
    f("confirmButton_2", confirmButton_2);
}

void UISystemConfirmTwoButton::Created() {
    UISystemConfirm::Created();
    confirmButton->SetClick([this] { CloseWith(Tell(resultConfirmList, ConfirmList::Result1)); });
    confirmButton_2->OnClick([this] { CloseWith(Tell(resultConfirmList, ConfirmList::Result2)); });
}

void UISystemConfirmTwoButton::StandOut(ConfirmList wanted) {
    // Whatever isn't Result1, Result3 included, makes the second button the green one.
    const bool first = wanted == ConfirmList::Result1;
    (first ? confirmButton : confirmButton_2)->Wear("button_green");
    (first ? confirmButton_2 : confirmButton)->Wear("button_grey", false);
}

void UISystemConfirmTwoButton::Show(std::string caption, std::string button1, std::string button2,
                                    std::function<void(ConfirmList)> answer) {
    // Taken from the answer while it is still there; the next line moves it out.
    onClosed = Tell(answer, ConfirmList::Result3);
    resultConfirmList = std::move(answer);
    contentLabel->SetText(std::move(caption));
    confirmButton->label->SetText(std::move(button1));
    confirmButton_2->label->SetText(std::move(button2));
    Show();
    peek->Show();
}
