#include "social/UIFriendChangeBadge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "social/Wardrobe.h"
#include "ui/UIControl.h"

static const Kind<UIFriendChangeBadge> kind("UIFriendChangeBadge");
static const Opens<UIFriendChangeBadge> opener(UIControl::Open_FriendChangeBadge);

static constexpr auto slot = UserData::EquipSlotType::MainBadge;

void UIFriendChangeBadge::Show() {
    const Memory& memory = Memory::Instance();
    ruvuveruvuButton->GetNode().SetActive(Wardrobe::IsStationerOpen());
    resetButton->GetNode().SetActive(memory.UserData.Equipped(slot) != "0");
    DataRows badges = Tables().EquipData.Find("type", "1");
    std::erase_if(badges, [](const DataRow& badge) { return !MainSystem::CheckEquipItemState(badge); });
    SetList(slot, std::move(badges));
    UIEquipPicker::Show();
}

void UIFriendChangeBadge::OnClickSlot(const std::string& itemID) {
    const Memory& memory = Memory::Instance();
    if (memory.UserData.Equipped(slot) == itemID) return Say(528);
    SetBadgeItem(itemID);
}

void UIFriendChangeBadge::SetBadgeItem(const std::string& itemID) {
    Wardrobe::Wear(slot, itemID, Bound(this, [this] { Close(); }));
}
