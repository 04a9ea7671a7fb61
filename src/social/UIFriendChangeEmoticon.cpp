/*
 * Builds the list of emoticons to pick from and sorts clicks on them into two paths. Choices takes
 * the rows of type "2" and drops those that IsListed turns down. A click either goes on to the
 * common picker or asks whether to open the badge shop.
 */
#include "social/UIFriendChangeEmoticon.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "social/Openers.h"

template class engine::Kind<UIFriendChangeEmoticon>;
void UIControl::Open_FriendChangeEmoticon() { UIBasePanel::Create<UIFriendChangeEmoticon>().Show(); }

// On offer, or not any more but still the player's.
static bool IsListed(const DataRow& emoticon) {
    // "1" is listed whether he has it or not, "2" goes on to the look into his belongings below,
    // and any other value keeps the row out.
    if (emoticon["get"] != "2") return emoticon["get"] == "1";
    // A set_id of "-" stands for no set, so the item's own id is looked up instead.
    return MainSystem::LoadEquipInven(emoticon[emoticon["set_id"] == "-" ? "item_id" : "set_id"]);
}

DataRows UIFriendChangeEmoticon::Choices() const {
    DataRows emoticons = Tables().EquipData.Find("type", "2");
    std::erase_if(emoticons, [](const DataRow& emoticon) { return !IsListed(emoticon); });
    return emoticons;
}

void UIFriendChangeEmoticon::OnClickSlot(const std::string& itemID) {
    const DataRow emoticon = Tables().EquipData.WithItemID[itemID];
    if (MainSystem::CheckEquipItemState(emoticon)) return UIProfilePicker::OnClickSlot(itemID);
    // With the setting at anything but "1", a click on a pale emoticon does nothing at all.
    if (Setting("friend_ruvuveruvu_open_android") != "1") return;
    UIControl::Confirm(Format(Text(Words::AskToGetFromBadgeShop), {emoticon["item_name"]}), Text(Words::OK),
                       Bound(this, [this](bool confirmed) {
                           if (confirmed) OpenBadgeShop();
                       }));
}
