#pragma once
#include "core/DataRow.h"
#include "core/UserData.h"
#include "ui/UIBasePanel.h"
#include "ui/UIPager.h"

class UIEquipSelectSlot;

// Badges or emoticons to choose from, page by page; beside them the ways to wear none and to the stationer.
class UIEquipPicker : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    // For that place, whose own is ticked. Begins on the page that was on show last, as far as there are so many.
    void SetList(UserData::EquipSlotType place, DataRows rows) { SetList(place, std::move(rows), pager->Page()); }
    void SetList(UserData::EquipSlotType place, DataRows rows, int page);
    virtual void OnClickSlot(const std::string& itemID) = 0;
    virtual void OnClickReset() = 0;
    void OpenStationer();

    Button *resetButton = nullptr, *ruvuveruvuButton = nullptr;
    UIPager* pager = nullptr;

private:
    void ShowPage(int page);

    Button* closeButton = nullptr;
    Node* emptyText = nullptr;
    std::vector<UIEquipSelectSlot*> slots;
    DataRows setList;
    UserData::EquipSlotType place = UserData::EquipSlotType::MainBadge;
    int stationerTab = 0; // what he is asked for: 0 badges, 1 emoticons
};
