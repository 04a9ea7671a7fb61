/*
 * Puts a question with a list of costs and reports which of two yes buttons was pressed. Show
 * fills the panel and wraps the caller's answer in one function of the choice. The button
 * handlers, set once in Created, pass that function Result1 or Result2, while a plain Close leaves
 * it with Result3. The costs go back to the caller with a yes, and an empty list with a no.
 */
#include "ui/UISystemConfirmMultiCurrency.h"

#include "ui/UIControl.h"
#include "ui/UIMessageBoxAddOn.h"
#include "ui/UISystemCostSlot.h"

template class engine::Kind<UISystemConfirmMultiCurrency>;

void UIControl::ConfirmMultiUseItems(
    std::string text, std::string button1, std::string button2, std::vector<ConfirmUseItemData> costs,
    std::function<void(bool confirmed, ConfirmList, std::vector<ConfirmUseItemData>)> answer, std::string addonText) {
    UIBasePanel::Create<UISystemConfirmMultiCurrency>().Show(text, button1, button2, costs, answer, addonText);
}

void UISystemConfirmMultiCurrency::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("label_Text", label_Text)("cancelButton", cancelButton)("useItemGrids", useItemGrids)(
        "useItemsSlots", useItemsSlots)("confirmButton_1", confirmButton_1)("confirmButton_2", confirmButton_2)("addOn",
                                                                                                                addOn);
}

void UISystemConfirmMultiCurrency::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    confirmButton_1->OnClick([this] { CloseWith(Tell(resultConfirmListItem, ConfirmList::Result1)); });
    confirmButton_2->OnClick([this] { CloseWith(Tell(resultConfirmListItem, ConfirmList::Result2)); });
}

void UISystemConfirmMultiCurrency::Show(std::string text, std::string button1, std::string button2,
                                        std::vector<ConfirmUseItemData> costs, ItemsAnswer answer,
                                        std::string addonText) {
    // Keeps its own copy of the costs, since the answer comes after this call is over. A yes
    // returns the whole list, entries of nothing included, not just what the slots show.
    resultConfirmListItem = [costs, answer = std::move(answer)](ConfirmList choice) {
        const bool confirmed = choice != ConfirmList::Result3;
        if (answer) answer(confirmed, choice, confirmed ? costs : std::vector<ConfirmUseItemData>());
    };
    onClosed = Tell(resultConfirmListItem, ConfirmList::Result3);
    label_Text->SetText(std::move(text));
    // The pairs hold pointers to the captions so that the move takes the parameters themselves;
    // emptiness is read before it.
    for (auto [button, caption] : {std::pair{confirmButton_1, &button1}, {confirmButton_2, &button2}}) {
        // Also settles `alone` below, which reads whether the second button is active.
        button->GetNode().SetActive(!caption->empty());
        button->label->SetText(std::move(*caption));
    }
    // Beside a second way of saying yes the first one only explains it.
    const bool alone = !confirmButton_2->GetNode().Active();
    confirmButton_1->Wear(alone ? "button_green" : "button_grey", alone);
    size_t used = 0;
    for (const ConfirmUseItemData& cost : costs)
        if (cost.itemCount > 0 && used < useItemsSlots.size()) useItemsSlots[used++]->Show(cost);
    for (size_t i = 0; i < useItemsSlots.size(); ++i) useItemsSlots[i]->GetNode().SetActive(i < used);
    const size_t inRow = useItemsSlots.size() / useItemGrids.size();
    // Six slots in two rows make three a row: with four used, 4 > 0 and 4 > 3 show both; with
    // three, 3 > 3 hides the second.
    for (size_t row = 0; row < useItemGrids.size(); ++row) useItemGrids[row]->SetActive(used > row * inRow);
    addOn->ShowAddonMessage(std::move(addonText));
    Show();
}
