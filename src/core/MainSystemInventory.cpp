// Currencies and things owned.
#include "core/Belongings.h"
#include "core/ConditionCheckSystem.h"
#include "core/FlagList.h"
#include "core/GameServiceManager.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Recipes.h"
#include "engine/text/Numbers.h"

namespace {

// Reads and changes what the player owns: balances, items, materials, badges and seeds, along with
// the counts of combine tries and harvests. The lists and balances live in the shared Memory
// object, and a change to one of them is followed by Belongings::Changed() once the new value is
// in place. The combine and harvest counts go to local storage instead. InitHarvestCount has to
// run before the harvest counts are changed, because SaveHarvestCount writes out whatever Memory
// holds.
constexpr int materialTries = 31; // counts are kept for material ids 0 to 30

// The counts as last stored, one for each material.
std::vector<std::string> MaterialTries() {
    std::vector<std::string> counts;
    const std::string text = MainSystem::DecryptString(Load::LoadString(SaveKeyName::COMBINE_FAIL_COUNT_MATERIAL));
    // Text that is missing or can't be deciphered arrives here empty, and an empty piece counts as
    // 0.
    for (std::string_view count : engine::Split(text, '#')) counts.emplace_back(count.empty() ? "0" : count);
    // Pads a short list with zeros and cuts a long one, so a caller that has checked the id
    // against materialTries may index the result directly.
    counts.resize(materialTries, "0");
    return counts;
}

} // namespace

// A type other than Coin or Star, Cash included, gives 0, so CheckComineListState finds a positive
// price in it too high.
int MainSystem::GetCurrency(CurrnecyType type) {
    const ::UserData& user = Memory::Instance().UserData;
    return type == CurrnecyType::Coin ? user.userCoin : type == CurrnecyType::Star ? user.userStar : 0;
}

int MainSystem::GetCurrency(std::string_view type) { return GetCurrency(QorExtensions::ToInt(type)); }

void MainSystem::ChangeCurrency(int type, int count, bool increase) {
    ::UserData& user = Memory::Instance().UserData;
    // With increase false a count of 5 becomes -5. Nothing here stops a balance at zero, so
    // whoever spends compares GetCurrency with the price first.
    const int change = increase ? count : -count;
    if (type == Number(CurrnecyType::Coin)) user.userCoin += change;
    if (type == Number(CurrnecyType::Star)) user.userStar += change;
    Belongings::Changed();
}

std::string MainSystem::GetCurrencyName(int type) {
    return Text(type == Number(CurrnecyType::Star) ? Words::Stars : Words::Coins);
}

std::string MainSystem::GetIconFromPriceType(int type, bool isRewardType) {
    if (type == Number(CurrnecyType::Cash)) return UI_Sprite::Reward_Cash;
    if (type == Number(CurrnecyType::Star)) return isRewardType ? UI_Sprite::Reward_Store_Star : UI_Sprite::Reward_Star;
    // Whatever is neither cash nor star gets the coin picture. The reward flag chooses between two
    // pictures for coins and stars, while cash has one for both.
    return isRewardType ? UI_Sprite::Reward_Store_Coin : UI_Sprite::Reward_Coin;
}

void MainSystem::InitSeedInven(std::string_view text) { Memory::Instance().LoadSeedInven = FlagList::Parse(text); }

// Id 0 is answered as not owned before the list is asked.
bool MainSystem::LoadSeedInven(int id) { return id != 0 && FlagList::Get(Memory::Instance().LoadSeedInven, id); }

bool MainSystem::LoadSeedInven(std::string_view id) { return LoadSeedInven(QorExtensions::ToInt(id)); }

void MainSystem::SaveSeedShopData(int id) {
    FlagList::Set(Memory::Instance().LoadSeedInven, id);
    Belongings::Changed();
}

bool MainSystem::isBuySeed(const DataRow& seed) {
    // The price is compared as text, so just these two exact spellings rule a seed out; a row
    // without the column is ruled out by Has.
    return seed["show"] == "1" && seed.Has("buy_price") && seed["buy_price"] != "0" && seed["buy_price"] != "9999999";
}

int MainSystem::GetItemHaveCount(int id) { return Memory::Instance().LoadInventoryItem.Get(id); }

void MainSystem::ChangeItemCount(int id, bool buy, int count) {
    DataSlotList& items = Memory::Instance().LoadInventoryItem;
    if (buy) items.Grow(id);
    // Taking away is skipped when nothing is held. Adding goes through whatever the count, after
    // the list has had its chance to grow.
    if (buy || items.Get(id) > 0) items.Inc(id, buy ? count : -count);
    Belongings::Changed();
}

void MainSystem::SetItemCount(int id, int count) {
    Memory::Instance().LoadInventoryItem.Set(id, count);
    Belongings::Changed();
}

std::string MainSystem::GetItemKey(int id) {
    return std::to_string(Memory::Instance().LoadInventoryItem.GetTableKey(id));
}

void MainSystem::SetTutorialData(int id, int count) { Memory::Instance().LoadTutoData.Set(id, count); }

int MainSystem::GetTutorialData(int id) { return Memory::Instance().LoadTutoData.Get(id); }

int MainSystem::GetMaterialCount(int id) { return Memory::Instance().LoadMaterialItem.Get(id); }

// The change carries its own sign here, unlike in ChangeItemCount, which takes a direction and a
// count.
void MainSystem::ChangeMaterialCount(int id, int change) {
    DataSlotList& materials = Memory::Instance().LoadMaterialItem;
    if (change > 0) materials.Grow(id);
    materials.Inc(id, change);
    Belongings::Changed();
}

bool MainSystem::CheckMateInvenLimit(int materialID, int addCount, std::string_view excludeID) {
    const int limit = SettingInt("combine_getmate_limit");
    // The sum has to stay below the limit: with a limit of 100 and 98 held, adding 1 fits and
    // adding 2 doesn't.
    auto fits = [&](int id) { return GetMaterialCount(id) + addCount < limit; };
    if (materialID != 0) return fits(materialID);
    // With materialID 0 the question covers each material whose "get" is 1, apart from the
    // excluded one. A single one without room makes the answer false.
    return std::ranges::all_of(Tables().Materials, [&](const DataRow& material) {
        return material["get"] != "1" || material["id"] == excludeID || fits(material.Int("id"));
    });
}

// True means too many, the other way round from CheckMateInvenLimit. Landing exactly on the limit
// is allowed: with a limit of 10 and 9 held, adding 1 gives false and adding 2 gives true.
bool MainSystem::isLimitWatercanItem(int addCount) {
    return GetItemHaveCount(Tables().TicketItem.Watercan.itemID) + addCount > SettingInt("water_limit_from_friend");
}

// Badge 1 is kept at position 0. SaveEquipInven shifts the id in the same way, and the two must
// change together or a badge would answer for its neighbour.
bool MainSystem::LoadEquipInven(int id) { return FlagList::Get(Memory::Instance().LoadBadgeInventory, id - 1); }

bool MainSystem::LoadEquipInven(std::string_view id) { return LoadEquipInven(QorExtensions::ToInt(id)); }

void MainSystem::SaveEquipInven(int id) {
    FlagList::Set(Memory::Instance().LoadBadgeInventory, id - 1);
    Belongings::Changed();
    // Existing() can give null; the badge is saved by then, and just the achievement is passed
    // over.
    if (GameServiceManager* service = GameServiceManager::Existing()) service->UnlockAchievement();
}

bool MainSystem::CheckEquipItemState(const DataRow& item) { return ConditionCheckSystem::Instance().HasBadge(item); }

int MainSystem::GetEquipItemHaveCount(BadgeCheckType kind) {
    return ConditionCheckSystem::Instance().Badges(kind, Tables().EquipData.Data);
}

int MainSystem::CheckEquipItemSetItemCount(std::string_view setId) {
    return static_cast<int>(Tables().EquipData.Find("set_id", setId).size());
}

std::vector<std::string> MainSystem::GetEquipItemSetItems(std::string_view setId, std::string_view parentClipName) {
    std::vector<std::string> clips;
    for (const DataRow& item : Tables().EquipData.Find("set_id", setId)) clips.push_back(item["clip_name"]);
    // The parent's clip comes last and is there even when no row has this set id.
    clips.emplace_back(parentClipName);
    return clips;
}

// Checks the gnarlet, then the materials, then the money, and reports the first thing that is
// short. Nothing is spent here.
CombineState MainSystem::CheckComineListState(const DataRow& recipe) {
    if (GetGnarCount(QorExtensions::ToGnartype(recipe["gnar_type"]), recipe["gnar_id"]) <= 0)
        return CombineState::NoCollectedGnarlet;
    // An entry with an id of 0 or less asks for nothing.
    for (const auto& material : MaterialsOf(recipe))
        if (material.id > 0 && GetMaterialCount(material.id) < material.count) return CombineState::NotEnoughMaterial;
    if (GetCurrency(recipe.Int("price_type")) < recipe.Int("price_value")) return CombineState::NotEnoughMoney;
    return CombineState::DoCombine;
}

// Item counts are read from their file into Memory on each call, and SaveCombineTryCount changes
// that copy and writes it back whole. So a load has to come before the first save, or the save
// would write what Memory happened to hold.
int MainSystem::LoadCombineTryCount(RewardItemType itemType, int id) {
    if (itemType == RewardItemType::InventoryItem) {
        InventoryItemCombinFailCount& tries = Memory::Instance().CombineFailCountItem;
        tries = LoadFileFromLocal<InventoryItemCombinFailCount>(SaveKeyName::COMBINE_FAIL_COUNT_INVENTORY)
                    .value_or(InventoryItemCombinFailCount());
        return id >= 0 && id < tries.itemCount ? tries.failCount[static_cast<size_t>(id)] : 0;
    }
    if (id < 0 || id >= materialTries) return 0;
    return engine::ParseInt(MaterialTries()[static_cast<size_t>(id)]).value_or(0);
}

void MainSystem::SaveCombineTryCount(RewardItemType itemType, int id, int count) {
    if (itemType == RewardItemType::InventoryItem) {
        InventoryItemCombinFailCount& tries = Memory::Instance().CombineFailCountItem;
        if (id < 0 || id >= tries.itemCount) return;
        tries.failCount[static_cast<size_t>(id)] = count;
        SaveFileToLocal(tries, SaveKeyName::COMBINE_FAIL_COUNT_INVENTORY);
        return;
    }
    if (id < 0 || id >= materialTries) return;
    // Materials have no copy in Memory. The stored list is read again and one entry replaced,
    // which keeps the other counts as they were.
    std::vector<std::string> counts = MaterialTries();
    counts[static_cast<size_t>(id)] = std::to_string(count);
    std::string text;
    // The last count gets a '#' too. If reading that back yields an extra empty piece, the resize
    // in MaterialTries cuts it off.
    for (const std::string& each : counts) text += each + '#';
    Save::SaveString(SaveKeyName::COMBINE_FAIL_COUNT_MATERIAL, EncryptString(text));
}

void MainSystem::InitHarvestCount() {
    Memory& memory = Memory::Instance();
    memory.TapjoyVideoHarvestsCount = QorExtensions::ToInt(LoadLocal_String(SaveKeyName::TAPJOY_VIDEO_COIN_COUNT, 0));
    memory.TapjoyVideoCompleteCount = QorExtensions::ToInt(LoadLocal_String(SaveKeyName::TAPJOY_VIDEO_COMP_COUNT, 0));
}

// Closes a round: the harvests start again from 0, the completed rounds go up by one, and both are
// stored together.
void MainSystem::ResetHarvestCount() {
    Memory::Instance().TapjoyVideoHarvestsCount = 0;
    ++Memory::Instance().TapjoyVideoCompleteCount;
    SaveHarvestCount();
}

// Clears the completed rounds once for each server day; later calls on that day return at the
// comparison. The harvests of an open round are kept.
void MainSystem::ResetTapjoyCount() {
    const std::string today = std::to_string(ServerClock::Now().DayCode());
    if (LoadLocal_String(SaveKeyName::TAPJOY_VIDEO_TODAY_DATE, 0) == today) return;
    Memory::Instance().TapjoyVideoCompleteCount = 0;
    SaveLocal_String(SaveKeyName::TAPJOY_VIDEO_COMP_COUNT, 0);
    // The date is written after the count, so if just the first write took place, the next call
    // would clear the count again.
    SaveLocal_String(SaveKeyName::TAPJOY_VIDEO_TODAY_DATE, today);
}

void MainSystem::SaveHarvestCount() {
    SaveLocal_String(SaveKeyName::TAPJOY_VIDEO_COIN_COUNT, Memory::Instance().TapjoyVideoHarvestsCount);
    SaveLocal_String(SaveKeyName::TAPJOY_VIDEO_COMP_COUNT, Memory::Instance().TapjoyVideoCompleteCount);
}
