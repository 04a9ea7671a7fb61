#pragma once
#include "core/data/DataRow.h"
#include "garden/UIPotPreview.h"

// A place in the garden that a skin dresses. The number counts for pots alone.
struct GardenPart {
    SkinType type;
    PotID pot = PotID::PotR;

    bool IsPot() const { return type == SkinType::Pot || type == SkinType::RotationPot; }
};

// All of them, in the order in which they are shown and stored.
inline constexpr GardenPart gardenParts[] = {
    {SkinType::GardenBG},         {SkinType::GardenTable},      {SkinType::Sprinkler},
    {SkinType::Pot, PotID::Pot1}, {SkinType::Pot, PotID::Pot2}, {SkinType::Pot, PotID::Pot3},
    {SkinType::Pot, PotID::Pot4}, {SkinType::Pot, PotID::Pot5}, {SkinType::RotationPot, PotID::PotR}};

// What a garden wears, or is to wear, by day or by night: skins by their item ids.
struct GardenLook {
    UIPotPreview::Skins skins;
    UIPotPreview::PotSkins pots;

    std::string& At(const GardenPart& part);
    const std::string& At(const GardenPart& part) const;
    // Whether that row of the skin table is worn anywhere.
    bool Wears(const DataRow& skin) const;
    bool operator==(const GardenLook&) const = default;

    // The player's own garden.
    static GardenLook Worn(bool isDay);
};
