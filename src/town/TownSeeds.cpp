/*
 * Answers what a seed looks like in the town and who lives in its house. Pictures are named from
 * the skin in Memory or, without one, from the seed's house and a level. Residents come from the
 * town's table first and from the seed itself only when that has none.
 */
#include "town/TownSeeds.h"

#include "core/MainSystem.h"
#include "core/SeedOf.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Growth.h"

namespace {

std::string Dressed(const DataRow& seed, int level) {
    const auto& worn = Memory::Instance().TowerSkins;
    const auto skin = worn.find(seed["item_id"]);
    // House 12 at level 2 gives "house_12_2", and HousePicture puts "day_" or "night_" before it.
    // A skin takes the place of the whole name, level included.
    return skin != worn.end() ? skin->second : Format("house_{0}_{1}", {seed["house"], level});
}

} // namespace

bool TownSeeds::IsOrganic(std::string_view itemID) { return QorExtensions::ToInt(itemID) >= ORGANIC_SEED_PREFIX; }

DataRow TownSeeds::Find(std::string_view itemID) { return itemID == "0" ? DataRow() : SeedOf(itemID); }

std::vector<TownSeeds::Resident> TownSeeds::Residents(const std::string& itemID) {
    std::vector<Resident> residents;
    for (const TownData::HouseInfo& each : Tables().TownData.GetHouseInfo(itemID))
        residents.push_back({each.gnarType, each.gnarId, each.isUseClip});
    if (!residents.empty()) return residents;

    const DataRow seed = Find(itemID);
    const bool organic = IsOrganic(itemID);
    // Ids of 0 or less are skipped. In an organic family these stay indoors, and only the finest,
    // added below, strolls.
    for (const auto [id, weight] : Growth::MembersOf(seed))
        if (id > 0) residents.push_back({GnarType::Normal, id, !organic});
    if (organic) residents.push_back({QorExtensions::ToGnartype(seed["max_gnar_type"]), seed.Int("max_gnar_id")});
    return residents;
}

std::string TownSeeds::HousePicture(const DataRow& seed, bool isDay) {
    return Format("{0}_{1}", {isDay ? "day" : "night", Dressed(seed, MainSystem::GetHouseLevel(seed["item_id"]))});
}

std::string TownSeeds::FinestHouse(const DataRow& seed) {
    const bool isSide = static_cast<bool>(Tables().GetSideSeedByItemID(seed["item_id"]));
    // Houses of side seeds are asked for at level 2, the others at level 3.
    return Dressed(seed, isSide ? 2 : 3);
}
