// Collection, explorations and town.
#include "core/Belongings.h"
#include "core/ConditionCheckSystem.h"
#include "core/EventManager.h"
#include "core/FlagList.h"
#include "core/GameServiceManager.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"

namespace {

constexpr int membersOfFamily = 3; // creatures of one grade that make a seed's house grow

bool IsOrganicSeed(std::string_view itemID) { return QorExtensions::ToInt(itemID) >= ORGANIC_SEED_PREFIX; }

bool IsOwned(GnarType type, const DataRow& gnarlet) {
    // A count alone is not enough: the table must also mark the creature with "get" as "1".
    return gnarlet["get"] == "1" && MainSystem::GetGnarCount(type, gnarlet["id"]) > 0;
}

// Enough of a seed's creatures of one grade are owned; some families have fewer than that, and then it is all of them.
bool HasFamily(GnarType type, std::string_view seedItemID) {
    int owned = 0, members = 0;
    for (const DataRow& gnarlet : type == GnarType::Rare ? Tables().GnarListR : Tables().GnarListN) {
        // Rows that are not marked "1" are left out of the members as well, so they do not raise
        // the number needed.
        if (gnarlet["group"] != seedItemID || gnarlet["get"] != "1") continue;
        ++members;
        if (IsOwned(type, gnarlet)) ++owned;
    }
    // With 5 members min(5, 3) asks for 3 owned; with 2 members it asks for both. With no members
    // the minimum is 0, and only the first test keeps an empty family from passing.
    return owned > 0 && owned >= std::min(members, membersOfFamily);
}

// The one creature that completes an organic seed.
bool HasFinest(std::string_view organicSeedItemID) {
    // The seed's row names the type and id of that creature, so the grade may differ from seed to
    // seed.
    const DataRow seed = Tables().GetOrganicSeedByItemID(organicSeedItemID);
    return MainSystem::GetGnarCount(QorExtensions::ToGnartype(seed["max_gnar_type"]), seed["max_gnar_id"]) > 0;
}

} // namespace

void MainSystem::InitExplorerData(std::string_view text) {
    Memory::Instance().LoadExplorerInven = FlagList::Parse(text);
}

bool MainSystem::LoadVezezuData(int id) { return FlagList::Get(Memory::Instance().LoadExplorerInven, id); }

void MainSystem::SaveVezezuData(int id) {
    // The flag is set before the scores below are counted, so they are taken from the state after
    // this exploration.
    FlagList::Set(Memory::Instance().LoadExplorerInven, id);
    Belongings::Changed();
    GameServiceManager* service = GameServiceManager::Existing();
    // Without a game service the exploration is still recorded; just the reports are left out.
    if (!service) return;
    service->ReportLeaderBoardScore(GameServiceManager::LeaderboardId::Story, GetStoryCount().unlocked);
    service->ReportLeaderBoardScore(GameServiceManager::LeaderboardId::Illust, GetIllustHaveCount());
    service->UnlockAchievement();
}

bool MainSystem::CheckVezezuConditions(const DataRow& exploration) {
    // Explorations of an event are judged by the event alone; the usual conditions are not asked
    // for them.
    if (PlayerView::IsOfEvent(exploration))
        return EventManager::Instance().IsItEnabledExploration(exploration.Int("id"));
    return ConditionCheckSystem::Instance().MaySetOff(exploration);
}

MainSystem::Progress MainSystem::GetStoryCount() {
    return ConditionCheckSystem::Instance().Stories(Tables().StoryData.StoryList);
}

MainSystem::Progress MainSystem::GetIllustCount() {
    return ConditionCheckSystem::Instance().Pictures(Tables().IllustList);
}

// Reward ids begin at 1 and flags at 0, so id 1 reads flag 0. SaveCollectionReward shifts in the
// same way, and the two must stay in step.
bool MainSystem::LoadCollectionReward(int id) { return FlagList::Get(Memory::Instance().LoadCollectionReward, id - 1); }

void MainSystem::SaveCollectionReward(int id, bool state) {
    FlagList::Set(Memory::Instance().LoadCollectionReward, id - 1, state);
    Belongings::Changed();
}

int MainSystem::GetCompleteSeedCount() {
    // Side seeds stand among all seeds, too, but count once.
    return static_cast<int>(std::ranges::count_if(Tables().SeedList, [](const DataRow& seed) {
        // Seeds with "-" or "0" in random_set are passed over before their family is looked up.
        return seed["random_set"] != "-" && seed["random_set"] != "0" &&
               IsComplete(Tables().GetGnarletListInSeed(seed["item_id"]));
    }));
}

bool MainSystem::CheckHaveGnarlet_From_Seed(const DataRow& seed) {
    const auto& family = Tables().TownData.GetHouseInfo(seed["item_id"]);
    // When the town lists creatures for this house, they alone decide, whatever their type. The
    // seed's normal creatures are asked only when that list is empty.
    if (!family.empty())
        return std::ranges::any_of(family,
                                   [](const auto& each) { return GetGnarCount(each.gnarType, each.gnarId) > 0; });
    return std::ranges::any_of(Growth::MembersOf(seed),
                               [](auto member) { return GetGnarCount(GnarType::Normal, member.id) > 0; });
}

DataRows MainSystem::GetCollectedHouseList(bool newestFirst) {
    DataRows houses;
    std::ranges::copy_if(Tables().HouseSeedList, std::back_inserter(houses), CheckHaveGnarlet_From_Seed);
    // The table's order stands for age: the last seed listed comes first, no matter when the
    // player got its creature.
    if (newestFirst) std::ranges::reverse(houses);
    return houses;
}

bool MainSystem::IsHouseComplete(std::string_view seedItemID) {
    if (IsOrganicSeed(seedItemID)) return HasFinest(seedItemID);
    return HasFamily(GnarType::Rare, seedItemID);
}

int MainSystem::GetHouseLevel(std::string_view seedItemID) {
    // Organic and side seeds have two levels at most; the third is for ordinary seeds.
    if (IsOrganicSeed(seedItemID)) return HasFinest(seedItemID) ? 2 : 1;
    if (Tables().GetSideSeedByItemID(seedItemID)) {
        const DataRows family = Tables().GetGnarletDataWithFilter(GnarType::Rare, "group", seedItemID);
        // The last rare row of the family decides, so the order of rows in the table matters here.
        return !family.empty() && IsOwned(GnarType::Rare, family.back()) ? 2 : 1;
    }
    // Rare is asked first and is enough by itself: three rare creatures give level 3 even when the
    // normal ones are too few for level 2.
    if (HasFamily(GnarType::Rare, seedItemID)) return 3;
    return HasFamily(GnarType::Normal, seedItemID) ? 2 : 1;
}
