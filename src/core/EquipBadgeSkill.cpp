/*
 * Works out what badges do for the player in two ways. For a worn badge, Skills joins the table,
 * the row worn in one slot and the player into a BadgeSkills, which applies the rule. For owned
 * badges, the table is walked and BadgeSkills::Counts decides which rows matter. This class stores
 * no results, so a change of badge tells at the next call.
 */
#include "core/EquipBadgeSkill.h"

#include <cmath>

#include "core/BadgePlaces.h"
#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/rules/BadgeSkills.h"

namespace {

using Slot = UserData::EquipSlotType;

const EquipItemData& Badges() { return Tables().EquipData; }

const std::string& WornId(Slot slot) { return Memory::Instance().UserData.Equipped(slot); }

// With the badge that is worn there.
BadgeSkills Skills(Slot slot) { return {Badges().Data, Badges().WithItemID[WornId(slot)], Me()}; }

} // namespace

int EquipBadgeSkill::GetVezezuTimeReduceFromBadgeItem(int minutes) const {
    return Skills(Slot::Explorer).TripMinutes(minutes, MainSystem::GetCompleteSeedCount());
}

int EquipBadgeSkill::GetVezezuPrice(std::string_view priceType, int price, int vipValue) const {
    return Skills(Slot::Explorer).TripPrice(priceType, price, MainSystem::GetIllustHaveCount(), vipValue);
}

int EquipBadgeSkill::GetHarvestCoin(int coin) const { return Skills(Slot::Harvest).HarvestCoins(coin); }

// Rounds instead of cutting off, since a float product that lands just below a whole number would
// lose one. Exact halves go to the even number in the usual rounding mode: 0.125 gives 12.5 and
// then 12.
int EquipBadgeSkill::GetRareChance(float percent) { return static_cast<int>(std::nearbyint(percent * 100)); }

int EquipBadgeSkill::GetMaterialGachaTime(int minutes) const { return Skills(Slot::Material).FreeDrawWait(minutes); }

int EquipBadgeSkill::GetCombineMaterialID1Prob(std::string_view mateId) const {
    // Only material "1" has such a skill. A sum of 2 percent is returned as 2000.
    return mateId == "1" ? 1000 * Skills(Slot::Material).Sum("material_id1_prob") : 0;
}

int EquipBadgeSkill::GetSprinklerCoolTime(int minutes) const { return Skills(Slot::Sprinkler).SprinklerWait(minutes); }

int EquipBadgeSkill::GetSprinklerFlowerReduceTime(int seconds) const {
    return Skills(Slot::Sprinkler).SprinklerPower(seconds);
}

int EquipBadgeSkill::GetTreasureHuntBoxCount() const { return Skills(Slot::Treasuer).TreasureBoxes(); }

int EquipBadgeSkill::GetTreasureHuntWalkCount(int slot) const {
    return Skills(Slot::Treasuer).TreasureSteps(slot == 0);
}

std::string EquipBadgeSkill::GetBugID(CooltimeType bug) const {
    // Each of the two ladybugs has a slot of its own; for other types the id comes from the
    // settings, whatever is worn.
    if (bug == CooltimeType::LadyBug_Big) return std::to_string(Skills(Slot::LadyBugBig).Ladybug(bug));
    if (bug == CooltimeType::LadyBug_Small) return std::to_string(Skills(Slot::LadyBugSmall).Ladybug(bug));
    return Setting("ladybug_event_id");
}

std::vector<EquipBadgeSkill::Owned> EquipBadgeSkill::GetPossessionSkillList() const {
    std::vector<Owned> sums;
    for (const DataRow& item : Badges().Data) {
        if (!BadgeSkills::Counts(item, Me()) || item.Int("possession_value") <= 0) continue;
        // type_number tells the place where this badge belongs. If it is worn there it is left
        // out, as the worn badge already works through Skills.
        if (item["item_id"] == WornId(BadgePlace(item.Int("type_number")))) continue;
        auto sum = std::ranges::find(sums, item["skill"], &Owned::skill);
        // A skill seen for the first time is added at the end, which keeps the table's order;
        // insert returns a fresh iterator, as the old one may no longer hold. Two rows of one
        // skill with 3 and 4 become one entry with 7.
        if (sum == sums.end()) sum = sums.insert(sum, Owned{item["skill"]});
        sum->value += item.Int("possession_value");
    }
    return sums;
}

// Broader than GetPossessionSkillList: a badge with a possession_value of 0 is enough here, and so
// is one that is worn.
bool EquipBadgeSkill::isFindPassessionSkill(std::string_view skill) const {
    return std::ranges::any_of(
        Badges().Data, [&](const DataRow& item) { return item["skill"] == skill && BadgeSkills::Counts(item, Me()); });
}

bool EquipBadgeSkill::Active(std::initializer_list<std::string_view> skills, Slot slot) const {
    // An id other than "0" in the slot is enough, whatever that badge's skill is. The names in
    // skills only matter when the slot holds "0".
    return WornId(slot) != "0" ||
           std::ranges::any_of(skills, [this](std::string_view skill) { return isFindPassessionSkill(skill); });
}

bool EquipBadgeSkill::IsVezezuTimeReduceType() const {
    return Active({"vezezu_time_per", "vezezu_time_abs", "vezezu_time_seed"}, Slot::Explorer);
}

bool EquipBadgeSkill::IsVezezuPriceSkill() const {
    return Active({"vezezu_price_illust", "vezezu_price_per"}, Slot::Explorer);
}

bool EquipBadgeSkill::IsHarvestSkill() const { return Active({"harvest_coin_abs", "harvest_coin_per"}, Slot::Harvest); }

bool EquipBadgeSkill::IsSprinklerSkill() const { return Active({"sprinkler_time", "sprinkler_pow"}, Slot::Sprinkler); }
