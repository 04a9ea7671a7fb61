#pragma once
#include "core/UserData.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"
#include "ui/UIPager.h"

class UIEquipSelectSlot;

// Badges or emoticons to choose from, page by page; beside them the ways to wear none and to the badge shop.
class UIEquipPicker : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    // For that place, whose own is ticked.
    void SetList(UserData::EquipSlotType place, DataRows rows, int page);
    virtual void OnClickSlot(const std::string& itemID) = 0;
    virtual void OnClickReset() = 0;
    void OpenBadgeShop();

    Button *resetButton = nullptr, *ruvuveruvuButton = nullptr;
    UIPager* pager = nullptr;

private:
    void ShowPage(int page);

    Button* closeButton = nullptr;
    Node* emptyText = nullptr;
    std::vector<UIEquipSelectSlot*> slots;
    DataRows setList;
    UserData::EquipSlotType place = UserData::EquipSlotType::MainBadge;
};
