#include "core/SkinItemData.h"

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

DataRows SkinItemData::GetSetParts(const DataRow& set) const {
    constexpr std::pair<SkinType, const char*> columns[] = {{SkinType::GardenBG, "garden_id"},
                                                            {SkinType::GardenTable, "table_id"},
                                                            {SkinType::Pot, "pot_id"},
                                                            {SkinType::RotationPot, "rotation_pot_id"},
                                                            {SkinType::Sprinkler, "sprinkler_id"},
                                                            {SkinType::WobrinSkin, "wobrin_id"}};
    DataRows parts;
    for (const auto& [type, column] : columns)
        if (const DataRow skin = FindSkin(type, set[column])) parts.push_back(skin);
    return parts;
}
