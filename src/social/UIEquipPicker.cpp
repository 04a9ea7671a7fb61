#include "social/UIEquipPicker.h"

#include "core/Above.h"
#include "core/SoundSystem.h"
#include "social/UIEquipSelectSlot.h"
#include "ui/UIControl.h"

void UIEquipPicker::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("resetButton", resetButton)("ruvuveruvuButton", ruvuveruvuButton)("slots", slots);
    f("prevPageButton", prevPageButton)("nextPageButton", nextPageButton)("lbl_Page", lbl_Page)("emptyText", emptyText);
    f("stationerTab", stationerTab);
}

void UIEquipPicker::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    resetButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        OnClickReset();
    });
    ruvuveruvuButton->OnClick([this] { OpenStationer(); });
    prevPageButton->OnClick([this] { Turn(-1); });
    nextPageButton->OnClick([this] { Turn(1); });
    for (UIEquipSelectSlot* slot : slots)
        slot->Init([this](const std::string& itemID) {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            OnClickSlot(itemID);
        });
}

void UIEquipPicker::SetList(DataRows rows) {
    setList = std::move(rows);
    const size_t perPage = slots.size();
    MaxPage = std::max(1, static_cast<int>((setList.size() + perPage - 1) / perPage));
    NowPage = std::min(NowPage, MaxPage);
    UpdateList();
}

void UIEquipPicker::UpdateList() {
    lbl_Page->SetText(Format("{0}/{1}", {NowPage, MaxPage}));
    prevPageButton->SetInteractable(NowPage > 1);
    nextPageButton->SetInteractable(NowPage < MaxPage);
    emptyText->SetActive(setList.empty());
    const size_t first = slots.size() * static_cast<size_t>(NowPage - 1);
    for (size_t i = 0; i < slots.size(); ++i) {
        const bool there = first + i < setList.size();
        slots[i]->GetNode().SetActive(there);
        if (there) slots[i]->UpdateContents(setList[first + i]);
    }
}

void UIEquipPicker::Turn(int pages) {
    if (NowPage + pages < 1 || NowPage + pages > MaxPage) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    NowPage += pages;
    UpdateList();
}

// A second tap, on the way out, opens nothing.
void UIEquipPicker::OpenStationer() {
    if (panelState != UIPanelState::Showing) return;
    UIControl::Open_ShopRuvuVerUvu(stationerTab);
    Close();
}
