#include "social/UIFriendChangeEmoticon.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "social/Wardrobe.h"
#include "ui/UIControl.h"

static const Kind<UIFriendChangeEmoticon> kind("UIFriendChangeEmoticon");
static const Opens<UIFriendChangeEmoticon> opener(UIControl::Open_FriendChangeEmoticon);

static constexpr auto slot = UserData::EquipSlotType::MainEmoticon;

// On offer, or not any more but still the player's.
static bool IsListed(const DataRow& emoticon) {
    if (emoticon["get"] != "2") return emoticon["get"] == "1";
    return MainSystem::LoadEquipInven(emoticon[emoticon["set_id"] == "-" ? "item_id" : "set_id"]);
}

void UIFriendChangeEmoticon::Show() {
    const Memory& memory = Memory::Instance();
    ruvuveruvuButton->GetNode().SetActive(Wardrobe::IsStationerOpen());
    resetButton->GetNode().SetActive(memory.UserData.Equipped(slot) != "0");
    DataRows emoticons = Tables().EquipData.Find("type", "2");
    std::erase_if(emoticons, [](const DataRow& emoticon) { return !IsListed(emoticon); });
    SetList(slot, std::move(emoticons));
    UIEquipPicker::Show();
}

void UIFriendChangeEmoticon::OnClickSlot(const std::string& itemID) {
    const Memory& memory = Memory::Instance();
    const DataRow emoticon = Tables().EquipData.WithItemID[itemID];
    if (memory.UserData.Equipped(slot) == itemID) return Say(528);
    if (MainSystem::CheckEquipItemState(emoticon)) return SetBadgeItem(itemID);
    if (Setting("friend_ruvuveruvu_open_android") != "1") return;
    UIControl::Confirm(Format(Text(525), {emoticon["item_name"]}), Text(3), Bound(this, [this](bool confirmed) {
                           if (confirmed) OpenStationer();
                       }));
}

void UIFriendChangeEmoticon::SetBadgeItem(const std::string& itemID) {
    Wardrobe::Wear(slot, itemID, Bound(this, [this] { Close(); }));
}
