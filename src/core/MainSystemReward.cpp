// Rewards: what they are called, what they look like, and what they change.
#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"

namespace {

// Turns a reward, given as a type, an id and a count, into what the player sees and what the
// player owns. LookOf finds the picture, name and description, and Grant passes the reward to the
// MainSystem function that books it. UpdateRewardItem books without a word, while
// RewardItemMessageBox books first and then announces. A gnarlet's grade is the distance of its
// reward type from GnarletNormal, so the three gnarlet reward types have to stand in the same
// order as the GnarType values.
GnarType GradeOf(RewardItemType type) {
    return static_cast<GnarType>(Number(type) - Number(RewardItemType::GnarletNormal));
}

// How a reward is shown. One that the tables don't know is a parcel without a name.
struct Look {
    std::string icon = UI_Sprite::ICON_Present, name, info;
    bool fetched = false; // the icon comes from the resource server
};

// A case that looks in a table returns just when the row is there; otherwise it breaks out to the
// default look at the end, so an unknown id gives an empty name and no error. The last argument
// matters for currencies alone.
Look LookOf(RewardItemType type, int id, bool isStoreTypeCurrency = false) {
    switch (type) {
    case RewardItemType::Currency:
        // For a currency the id is the currency type and not a row in a table.
        return {MainSystem::GetIconFromPriceType(id, isStoreTypeCurrency), MainSystem::GetCurrencyName(id),
                Text(Words::SpendInGarden)};
    case RewardItemType::InventoryItem:
        if (DataRow item = Tables().InventoryItems[id]) return {item["icon"], item["name"], item.Text("comment")};
        break;
    case RewardItemType::GnarletNormal:
    case RewardItemType::GnarletRare:
    case RewardItemType::GnarletMix:
        // The fourth value marks the picture as one to be fetched, which sends RewardItemInfo down
        // its waiting path.
        if (DataRow gnarlet = Tables().GetGnarletData(type, id))
            return {gnarlet["sprite"], MainSystem::GnarletName(gnarlet), gnarlet.Text("dis1"), true};
        break;
    case RewardItemType::MaterialItem:
        if (DataRow item = Tables().Materials[id]) return {item["icon"], item["name"], item.Text("comment")};
        break;
    case RewardItemType::Badge:
        if (DataRow badge = Tables().EquipData.WithItemID[id]) {
            std::string info = badge.Text("text");
            // A dash stands for no possession text; otherwise that text goes on a line of its own.
            if (badge["possession_text"] != "-") info += "\n" + badge.Text("possession_text");
            return {UI_Sprite::ICON_Present, badge["item_name"], info};
        }
        break;
    case RewardItemType::Seed: {
        // Seed rewards also cover garden skins, so the skins are asked first. A skin shows its
        // name as the description too.
        const std::string itemID = std::to_string(id);
        if (DataRow skin = Tables().GetSkinItemData(itemID))
            return {UI_Sprite::ICON_GardenSkin, skin.Text("name"), skin.Text("name")};
        if (DataRow seed = Tables().GetSeedByItemID(itemID))
            return {seed["sprite"], seed["name"], seed.Text("discript_2")};
        break;
    }
    default:
        break;
    }
    return {};
}

// Explore, Badge and Seed are booked by id alone, and count has no effect on them. Types without a
// case, None among them, change nothing.
void Grant(RewardItemType type, int id, int count) {
    switch (type) {
    case RewardItemType::Currency:
        return MainSystem::ChangeCurrency(id, count, true);
    case RewardItemType::InventoryItem:
        return MainSystem::ChangeItemCount(id, true, count);
    case RewardItemType::GnarletNormal:
    case RewardItemType::GnarletRare:
    case RewardItemType::GnarletMix:
        return MainSystem::AddGnarletCount(GradeOf(type), id, count);
    case RewardItemType::MaterialItem:
        return MainSystem::ChangeMaterialCount(id, count);
    case RewardItemType::Explore:
        return MainSystem::SaveVezezuData(id);
    case RewardItemType::Badge:
        return MainSystem::SaveEquipInven(id);
    case RewardItemType::Seed:
        return MainSystem::SaveSeedShopData(id);
    default:
        return;
    }
}

} // namespace

std::string MainSystem::GetRewardItemName(RewardItemType type, int id) { return LookOf(type, id).name; }

void MainSystem::RewardItemInfo(Image& icon, Label* itemName, Label* itemInfo, RewardItemType type, int id,
                                bool isStoreTypeCurrency) {
    const Look look = LookOf(type, id, isStoreTypeCurrency);
    if (itemName) itemName->SetText(look.name);
    if (itemInfo) itemInfo->SetText(look.info);
    // A picture that needs no fetching is set at once, and nothing below runs for it.
    if (!look.fetched) return icon.SetSprite(Icon(look.icon));
    // An empty picture of its own keeps the place: the slot may show something else by the time the answer is here.
    const SpritePtr awaited = std::make_shared<Sprite>();
    icon.SetSprite(awaited);
    GameAssets::LoadGnarletIcon(look.icon, Bound(&icon, [&icon, awaited](const SpritePtr& sprite, const std::string&) {
                                    // It is the pointer that is compared. Each call makes its own
                                    // empty sprite, so of two requests for one icon just the later
                                    // one may still set its picture.
                                    if (icon.GetSprite() == awaited) icon.SetSprite(sprite);
                                }));
}

void MainSystem::UpdateRewardItem(RewardItemType type, int id, int count) {
    // Id 0 or count 0 means there is nothing to book.
    if (id != 0 && count != 0) Grant(type, id, count);
}

void MainSystem::RewardItemMessageBox(RewardItemType type, int id, int count, const std::string& noneMsg, Action then) {
    // This moves the follow-up action away, so it may run once at most. Each path below uses the
    // action a single time: through tell, directly, or by handing it to ShowReward.
    auto tell = [&](const std::string& message) { Say(message, SoundIndex::Success, std::move(then)); };
    // Booked before anything is shown, so the reward doesn't depend on the player closing the
    // message.
    Grant(type, id, count);
    switch (type) {
    case RewardItemType::None:
        return tell(noneMsg);
    case RewardItemType::Explore:
        return tell(Text(Words::TrailOpened));
    case RewardItemType::Badge:
        return tell(Format(Text(Words::YouGot), {GetRewardItemName(type, id)}));
    case RewardItemType::Currency:
    case RewardItemType::InventoryItem:
    case RewardItemType::GnarletNormal:
    case RewardItemType::GnarletRare:
    case RewardItemType::GnarletMix:
    case RewardItemType::MaterialItem:
        break;
    case RewardItemType::Seed:
        // A skin is told in a plain message, while a real seed goes on to the reward screen.
        if (Tables().IsSkinItemID(std::to_string(id)))
            return tell(Format(Text(Words::YouGot), {GetRewardItemName(type, id)}));
        break;
    default: // passes are announced by their own screen
        if (then) then();
        return;
    }
    MainScene::ShowReward(type, id, count, std::move(then));
}
