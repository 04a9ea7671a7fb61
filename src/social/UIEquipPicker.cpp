/*
 * Shared part of the badge and emoticon pickers. A derived window calls SetList with its rows and
 * the place they are for; ShowPage then spreads one page of them over a fixed set of slots. Taps
 * on a slot or on reset go to the virtual handlers, and the pager calls ShowPage again.
 */
#include "social/UIEquipPicker.h"

#include "core/SoundSystem.h"
#include "rewards/Openers.h"
#include "social/UIEquipSelectSlot.h"
#include "ui/ShowRows.h"

void UIEquipPicker::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("resetButton", resetButton)("ruvuveruvuButton", ruvuveruvuButton)("slots", slots);
    f("pager", pager)("emptyText", emptyText);
}

void UIEquipPicker::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    resetButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        OnClickReset();
    });
    ruvuveruvuButton->OnClick([this] { OpenBadgeShop(); });
    pager->onTurn = [this](int page) {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        ShowPage(page);
    };
    for (UIEquipSelectSlot* slot : slots)
        slot->Init([this](const std::string& itemID) {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            OnClickSlot(itemID);
        });
}

void UIEquipPicker::SetList(UserData::EquipSlotType itsPlace, DataRows rows, int page) {
    // Must be set before ShowPage, as the slots tick the item worn in this place.
    place = itsPlace;
    setList = std::move(rows);
    emptyText->SetActive(setList.empty());
    ShowPage(page);
}

void UIEquipPicker::ShowPage(int page) {
    pager->Show(page, UIPager::PagesOf(setList.size(), slots.size()));
    // Pages count from 1. With 8 slots, page 3 starts at row 16. The page is read back from the
    // pager, so the rows match what it shows.
    ShowRows(
        slots, setList, [this](UIEquipSelectSlot& slot, const DataRow& row) { slot.UpdateContents(row, place); },
        slots.size() * static_cast<size_t>(pager->Page() - 1));
}

// A second tap, on the way out, opens nothing.
void UIEquipPicker::OpenBadgeShop() {
    if (panelState != UIPanelState::Showing) return;
    UIControl::Open_ShopRuvuVerUvu(place == UserData::EquipSlotType::MainEmoticon ? 1 : 0);
    Close();
}
