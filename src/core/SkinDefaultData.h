#pragma once
#include <string>

#include "core/data/ClientConsts.h"

namespace engine {
class JsonValue;
}

// The skins of a garden and a town that nobody has dressed yet, by the item ids of the skin table. Part of the build
// configuration.
struct SkinDefaultData {
    std::string gardenBGDefault = "0", tableDefault = "0", sprinklerDefault = "0", potDefault = "0";
    std::string rotationPotDefault = "0", townBGDefault = "0", townFloorDefault = "0", towerDefault = "0";

    // "0" for sets and the mascot, which goes without a skin.
    const std::string& GetSkinDefaultDataID(SkinType skinType) const;

    void Read(const engine::JsonValue& skins);
};
