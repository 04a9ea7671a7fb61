#include "core/SkinItemData.h"

#include "core/ConditionCheckSystem.h"
#include "engine/text/Utf.h"

namespace {
DataRow First(const DataRows& rows, std::string_view column, std::string_view value) {
    for (const DataRow& row : rows)
        if (row[column] == value) return row;
    return {};
}
} // namespace

const DataRows& SkinItemData::GetSkinList(SkinType type) const {
    static const DataRows none;
    auto found = SkinDataList.find(type);
    return found == SkinDataList.end() ? none : found->second;
}

DataRow SkinItemData::FindSkin(SkinType type, std::string_view itemID) const {
    return First(GetSkinList(type), "item_id", itemID);
}

DataRow SkinItemData::FindSkinBySprite(SkinType type, std::string_view spriteName) const {
    return First(GetSkinList(type), "sprite", spriteName);
}

std::string SkinItemData::TownSkinSaveID(SkinType type, std::string_view itemID) const {
    DataRow skin = FindSkin(type, itemID);
    if (!skin) return "1";
    return engine::Replace(engine::Replace(skin["sprite"], "town_bg_", ""), "town_floor_", "");
}

bool SkinItemData::IsHavingSkinItem(SkinType type, std::string_view itemId) const {
    DataRow skin = FindSkin(type, itemId);
    if (!skin || itemId.empty() || itemId == "-") return false;
    return ConditionCheckSystem::Instance().CheckCondition(static_cast<ConditionType>(skin.Int("con_cnv", -1)),
                                                           skin.Int("check_id_v2"), skin.Int("check_count_v2"));
}

DataRows SkinItemData::GetSkinSetList() const {
    constexpr std::pair<SkinType, const char*> parts[] = {{SkinType::GardenBG, "garden_id"},
                                                          {SkinType::GardenTable, "table_id"},
                                                          {SkinType::Pot, "pot_id"},
                                                          {SkinType::RotationPot, "rotation_pot_id"},
                                                          {SkinType::Sprinkler, "sprinkler_id"},
                                                          {SkinType::WobrinSkin, "wobrin_id"}};
    DataRows shown;
    for (const DataRow& set : SetData) {
        auto owned = [&](const auto& part) { return IsHavingSkinItem(part.first, set[part.second]); };
        if (set["get"] == "0" || (set["get"] == "2" && std::ranges::none_of(parts, owned))) continue;
        shown.push_back(set);
    }
    return shown;
}
