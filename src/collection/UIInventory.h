#pragma once
#include "core/Belongings.h"
#include "core/InvenItemData.h"
#include "ui/UIBasePanel.h"

// The player's bag: materials, then items, in the order of their tables. From here they are combined and sold.
class UIInventory : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    void Show() override;

private:
    void ShowContent(bool keepPosition);
    void UpdateData();
    Node* OnGetItemByRowColumn(ScrollGrid& grid, int index);

    Button* cancelButton = nullptr;
    ScrollGrid* gridView = nullptr;
    std::vector<InvenItemData> datas;
    Belongings belongings;
};
