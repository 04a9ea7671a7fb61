#pragma once
#include "core/DataRow.h"
#include "ui/UIBasePanel.h"

class UIEquipSelectSlot;

// Badges or emoticons to choose from, page by page; beside them the ways to wear none and to the stationer.
class UIEquipPicker : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    // Begins on NowPage, as far as there are so many.
    void SetList(DataRows rows);
    virtual void OnClickSlot(const std::string& itemID) = 0;
    virtual void OnClickReset() = 0;
    void OpenStationer();

    Button *resetButton = nullptr, *ruvuveruvuButton = nullptr;
    int NowPage = 1;

private:
    void UpdateList();
    void Turn(int pages);

    Button *closeButton = nullptr, *prevPageButton = nullptr, *nextPageButton = nullptr;
    Label* lbl_Page = nullptr;
    Node* emptyText = nullptr;
    std::vector<UIEquipSelectSlot*> slots;
    DataRows setList;
    int MaxPage = 1;
    int stationerTab = 0; // what he is asked for: 0 badges, 1 emoticons
};
