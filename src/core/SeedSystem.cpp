/*
 * Answers questions about seeds from the tables, the pots in Memory and the creatures the player
 * has, and changes none of them. Most rules start from the members that Growth::MembersOf reads
 * from a seed's row. Whether a seed grows is told by two sources together: the pots' timers, and
 * the creatures that still stand in pots.
 */
#include "core/SeedSystem.h"

#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/ProbCalc2.h"
#include "core/Tables.h"
#include "core/rules/Growth.h"

namespace {

// The seed's normal creatures.
std::vector<int> Members(const DataRow& seed) {
    std::vector<int> ids;
    // Id 0 is an unused place among the members; kept, it would be counted and checked for mastery
    // like a creature.
    for (const auto [id, weight] : Growth::MembersOf(seed))
        if (id != 0) ids.push_back(id);
    return ids;
}

bool GrowsIn(CooltimeType pot, std::string_view seedItemID) {
    auto timer = MainSystem::GetCoolTime(pot);
    // A pot without a timer grows nothing.
    return timer && timer->realItemID == seedItemID;
}

// Whether a creature of the seed stands in some pot but that one.
bool LeftOver(std::string_view seedItemID, int exceptPotID) {
    return std::ranges::any_of(Memory::Instance().FlowerDatas, [=](const auto& place) {
        const FlowerData& grows = place.second;
        return grows.PotID() != exceptPotID && !grows.IsWeed() &&
               Tables().GetGnarletData(grows.rareType, grows.gnarletID)["group"] == seedItemID;
    });
}

} // namespace

int SeedSystem::OrganicUnlockTotalCount() {
    return static_cast<int>(std::ranges::count_if(Tables().OrganicSeedList, [](const DataRow& seed) {
        return Memory::Instance().LoadOrganicSeedInvenData(seed.Int("item_id")).state ==
               OrganicSeedState::UnlockComplete;
    }));
}

int SeedSystem::SideOwnTotalCount() {
    return static_cast<int>(std::ranges::count_if(
        Tables().SideSeedList, [](const DataRow& seed) { return MainSystem::LoadSeedInven(seed["item_id"]); }));
}

DataRow SeedSystem::GetRandomSeedID(int min, int max) {
    DataRows candidates;
    std::vector<int> numbers, weights;
    for (int set = min; set <= max; ++set)
        for (const DataRow& seed : Tables().SeedList)
            if (seed["random_set"] == std::to_string(set)) {
                // The numbers are the positions in `candidates`, so what is drawn serves directly
                // as an index. A negative one means that nothing was drawn.
                numbers.push_back(static_cast<int>(candidates.size()));
                candidates.push_back(seed);
                weights.push_back(seed.Int("random_prob"));
            }
    const int drawn = ProbCalc2(numbers, weights).GetIndex();
    return drawn < 0 ? DataRow() : candidates[static_cast<size_t>(drawn)];
}

DataRow SeedSystem::GetGroupSeedID(const DataRow& group) {
    const auto [first, second, third] = Growth::MembersOf(group);
    const ProbCalc2 draw({first.id, second.id, third.id}, {first.weight, second.weight, third.weight});
    // The members of a group seed are seeds themselves: the id drawn is looked up as a seed's item
    // id, not as a creature's.
    return Tables().GetSeedByItemID(std::to_string(draw.GetInt()));
}

bool SeedSystem::IsGrowing(std::string_view seedItemID) {
    // No pot is to be left out here, hence -1 as the exception.
    return std::ranges::any_of(Memory::checkPots, [=](CooltimeType pot) { return GrowsIn(pot, seedItemID); }) ||
           LeftOver(seedItemID, -1);
}

SeedSystem::Growing SeedSystem::GetGrowing(const std::string& seedItemID, int potID) {
    // `potID` is used as an index unchecked, so it must be one of the pots in Memory::pot_id.
    const CooltimeType here = Memory::pot_id[static_cast<size_t>(potID)];
    if (GrowsIn(here, seedItemID)) return Growing::Here;
    for (CooltimeType pot : Memory::checkPots)
        if (pot != here && GrowsIn(pot, seedItemID)) return Growing::Elsewhere;
    // A creature left over in this very pot is no hindrance: with no timer for the seed anywhere
    // and no creature of it in another pot, the answer is Nowhere.
    return LeftOver(seedItemID, potID) ? Growing::Elsewhere : Growing::Nowhere;
}

SeedSystem::State SeedSystem::IsCheckState(const DataRow& seed) {
    const bool rare = seed["rare_count"] != "0", change = seed["change_gnar"] != "0";
    // Equal means both or neither. A rare_count of "5" with a change_gnar of "0" gives Get_Rare,
    // the reverse Change_Flower.
    if (rare == change) return State::Normal;
    return rare ? State::Get_Rare : State::Change_Flower;
}

int SeedSystem::GetCheckGnarletCount(const DataRow& seed) {
    int count = 0;
    // Having 3, 0 and 4 of the three members makes 7.
    for (int id : Members(seed)) count += MainSystem::GetGnarCount(GnarType::Normal, id);
    return count;
}

std::string SeedSystem::GetRareGnarletId(const DataRow& seed) {
    // Goes in table order and passes over rows whose "get" is "0", so those never hold back
    // CompleteAllRare.
    for (const DataRow& rare : Tables().GetGnarletDataWithFilter(GnarType::Rare, "group", seed["item_id"]))
        if (rare["get"] != "0" && MainSystem::GetGnarCount(GnarType::Rare, rare["id"]) == 0) return rare["id"];
    return "0";
}

SeedSystem::RareState SeedSystem::GetRareState(const DataRow& seed) {
    // The order decides what the player is told: mastery of every member comes first, then the
    // number, then whether a rare one is missing. With a rare_count of 10 and all mastered, 7
    // creatures give NotEnoughNormalCount even if no rare one is left.
    if (!std::ranges::all_of(Members(seed), MainSystem::GetGnarMasterCheck)) return RareState::CantAllNormalMaster;
    if (GetCheckGnarletCount(seed) < seed.Int("rare_count")) return RareState::NotEnoughNormalCount;
    return GetRareGnarletId(seed) == "0" ? RareState::CompleteAllRare : RareState::UseGetRareSystem;
}

SeedSystem::RareOrHigherState SeedSystem::GetRareOrHigherState(const DataRow& seed) {
    if (GetCheckGnarletCount(seed) < seed.Int("change_gnar")) return RareOrHigherState::NotEnoughNormalCount;
    const bool somebodyComes = std::ranges::any_of(Members(seed), [](int id) {
        // One mastered member is enough here, unlike in GetRareState, but the rare creature that
        // may grow has to be a child of that same member.
        return MainSystem::GetGnarMasterCheck(id) &&
               std::ranges::any_of(Tables().RareChildren(id),
                                   [](const DataRow& rare) { return Growth::MayGrow(rare, true, Me()); });
    });
    return somebodyComes ? RareOrHigherState::Possible : RareOrHigherState::NoMoreRare;
}
