#pragma once
#include <array>

#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// What a mixed creature is made of, besides its first creature. Places that the recipe leaves empty have the id 0.
inline std::array<RewardItemInfo, 3> MaterialsOf(const DataRow& recipe) {
    constexpr std::pair<const char*, const char*> columns[] = {
        {"mate1_id", "mate1_cnt"}, {"mate2_id", "mate2_cnt"}, {"mate3_id", "mate3_cnt"}};
    std::array<RewardItemInfo, 3> materials;
    for (size_t i = 0; i < materials.size(); ++i)
        if (const int id = recipe.Int(columns[i].first); id > 0)
            materials[i] = {RewardItemType::MaterialItem, id, recipe.Int(columns[i].second)};
    return materials;
}
