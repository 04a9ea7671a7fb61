#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UIInteriorSystemSlot;

// A set of skins that go together. What is missing can be bought, what is owned is tried on in the interior editor
// below this window. Some sets come from the store only.
class UIInteriorSystemSet : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(const DataRow& set, Action onCompleteClose);

private:
    void UpdateContents();
    void OnClickBuyAllItems();
    void OnClickMoveToShop();
    void OnClickApply();
    void Apply();

    Label *titleText = nullptr, *infoText = nullptr;
    Button *cancelButton = nullptr, *buyAllButton = nullptr, *storeButton = nullptr, *applyButton = nullptr;
    std::vector<UIInteriorSystemSlot*> slots;

    DataRow setData;
    DataRows parts, holdingList, buyList; // all of it; what the player owns; what is missing and for sale
};
