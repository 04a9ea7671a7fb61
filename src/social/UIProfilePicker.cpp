/*
 * Offers what can be worn in one slot and passes the choice on to Wardrobe; taking something off
 * is the same request with "0".
 */
#include "social/UIProfilePicker.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Words.h"
#include "social/Wardrobe.h"

void UIProfilePicker::Show() {
    ruvuveruvuButton->GetNode().SetActive(Wardrobe::IsBadgeShopOpen());
    resetButton->GetNode().SetActive(Memory::Instance().UserData.Equipped(slot) != "0");
    SetList(slot, Choices(), pager->Page());
    UIEquipPicker::Show();
}

void UIProfilePicker::OnClickSlot(const std::string& itemID) {
    if (Memory::Instance().UserData.Equipped(slot) == itemID) return Say(Words::WearingAlready);
    SetBadgeItem(itemID);
}

void UIProfilePicker::SetBadgeItem(const std::string& itemID) {
    // Close waits for Wear's callback, so a refused change leaves the window open for another
    // choice.
    Wardrobe::Wear(slot, itemID, Bound(this, [this] { Close(); }));
}
