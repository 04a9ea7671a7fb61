#pragma once
#include "core/ConfirmData.h"
#include "ui/UIBasePanel.h"

class UIMessageBoxAddOn;
class UISystemCostSlot;

// A question that costs several things at once, with up to two ways of saying yes.
class UISystemConfirmMultiCurrency : public UIBasePanel {
public:
    using ItemsAnswer = std::function<void(bool confirmed, ConfirmList, std::vector<ConfirmUseItemData>)>;

    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // Without a text a button is not there; costs of nothing are passed over.
    void Show(std::string text, std::string button1, std::string button2, std::vector<ConfirmUseItemData> costs,
              ItemsAnswer answer, std::string addonText);

private:
    Label* label_Text = nullptr;
    Button* cancelButton = nullptr;
    std::vector<Node*> useItemGrids; // rows of slots
    std::vector<UISystemCostSlot*> useItemsSlots;
    Button* confirmButton_1 = nullptr;
    Button* confirmButton_2 = nullptr;
    UIMessageBoxAddOn* addOn = nullptr;

    std::function<void(ConfirmList)> resultConfirmListItem; // Result3 is a no
};
