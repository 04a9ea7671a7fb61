#include "core/TownData.h"

#include "core/TableRows.h"
#include "core/data/QorExtensions.h"

void TownData::InitData() {
    House.clear();
    for (const DataRow& row : OptionalTableRows(DBNames::TOWN))
        SetHouseInfo(row["seed_id"], QorExtensions::ToGnartypeForString(row["gnar_type"]), row.Int("gnar_id"),
                     row.Bool("use_dot"));
}

void TownData::SetHouseInfo(const std::string& seedID, GnarType gnarType, int gnarId, bool isUseClip) {
    House[seedID].push_back({gnarType, gnarId, isUseClip});
}

const std::vector<TownData::HouseInfo>& TownData::GetHouseInfo(const std::string& seedID) const {
    static const std::vector<HouseInfo> none;
    auto found = House.find(seedID);
    return found == House.end() ? none : found->second;
}
