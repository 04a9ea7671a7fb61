#include "core/SkinDefaultData.h"

#include "core/Game.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"

const std::string& SkinDefaultData::GetSkinDefaultDataID(SkinType skinType) const {
    static const std::string none = "0";
    switch (skinType) {
    case SkinType::Sprinkler:
        return sprinklerDefault;
    case SkinType::Pot:
        return potDefault;
    case SkinType::GardenBG:
        return gardenBGDefault;
    case SkinType::GardenTable:
        return tableDefault;
    case SkinType::TownBG:
        return townBGDefault;
    case SkinType::TownFloor:
        return townFloorDefault;
    case SkinType::RotationPot:
        return rotationPotDefault;
    case SkinType::Tower:
        return towerDefault;
    case SkinType::None:
    case SkinType::WobrinSkin:
    case SkinType::Set:
        break;
    }
    return none;
}

void SkinDefaultData::Read(const engine::JsonValue& skins) {
    const std::pair<const char*, std::string*> fields[] = {
        {"gardenBGDefault", &gardenBGDefault},       {"tableDefault", &tableDefault},
        {"sprinklerDefault", &sprinklerDefault},     {"potDefault", &potDefault},
        {"rotationPotDefault", &rotationPotDefault}, {"townBGDefault", &townBGDefault},
        {"townFloorDefault", &townFloorDefault},     {"towerDefault", &towerDefault}};
    for (auto [name, field] : fields)
        if (auto value = skins[name]) *field = value.Text();
}
