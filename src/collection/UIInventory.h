#pragma once
#include "core/InvenItemData.h"
#include "ui/UIBasePanel.h"

// The player's bag: materials, then items, in the order of their tables. From here they are combined and sold.
class UIInventory : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(Action onClosed);
    void Close() override;

private:
    void UpdateData();
    Node* OnGetItemByRowColumn(ScrollGrid& grid, int index);
    void ChangeValueAndUpdateSlots();

    Button* cancelButton = nullptr;
    ScrollGrid* gridView = nullptr;
    std::vector<InvenItemData> datas; // stays the same while the bag is open
    Action closeResultHandler;
};
