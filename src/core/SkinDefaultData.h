#pragma once
#include <filesystem>
#include <string>

#include "core/ClientConsts.h"

// The skins of a garden and a town that nobody has dressed yet, by the item ids of the skin table.
struct SkinDefaultData {
    std::string gardenBGDefault = "0", tableDefault = "0", sprinklerDefault = "0", potDefault = "0";
    std::string rotationPotDefault = "0", townBGDefault = "0", townFloorDefault = "0", towerDefault = "0";

    // "0" for sets and the mascot, which goes without a skin.
    const std::string& GetSkinDefaultDataID(SkinType skinType) const;

    // From the build configuration's file.
    bool Load(const std::filesystem::path& file);
};
