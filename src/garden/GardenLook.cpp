#include "garden/GardenLook.h"

#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/Tables.h"

std::string& GardenLook::At(const GardenPart& part) { return part.IsPot() ? pots[part.pot] : skins[part.type]; }

const std::string& GardenLook::At(const GardenPart& part) const {
    return part.IsPot() ? pots.at(part.pot) : skins.at(part.type);
}

bool GardenLook::Wears(const DataRow& skin) const {
    return std::ranges::any_of(gardenParts, [&](const GardenPart& part) {
        return Number(part.type) == skin.Int("type", -1) && At(part) == skin["item_id"];
    });
}

GardenLook GardenLook::Worn(bool isDay) {
    const Memory& memory = Memory::Instance();
    GardenLook look;
    look.skins = {{SkinType::GardenBG, memory.Skin(Memory::SkinPlace::GARDEN_BG, isDay)},
                  {SkinType::GardenTable, memory.Skin(Memory::SkinPlace::TABLE, isDay)},
                  {SkinType::Sprinkler, memory.Skin(Memory::SkinPlace::SPRINKLER, isDay)}};
    for (const GardenPart& part : gardenParts) {
        std::string& id = look.At(part);
        if (part.IsPot()) id = memory.SKIN_POT(isDay, Number(part.pot));
        // An undressed garden names the long pot for the round one too.
        if (!Tables().SkinData.FindSkin(part.type, id))
            id = PublicManager::skinDefaultData.GetSkinDefaultDataID(part.type);
    }
    return look;
}
