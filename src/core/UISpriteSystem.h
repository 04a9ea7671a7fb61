#pragma once
#include "core/Game.h"

// Small pictures that many screens share, by what they mean; and the garden's background and table that were loaded
// last, by day (0) and by night (1).
class UISpriteSystem : public Component {
public:
    // Step 0 is a seedling, 4 is ripe. None for a kind that has no pictures.
    static SpritePtr GetSpriteFlower(FlowerType type, int step);
    enum PotState { Ready = 0, Expired = 1 };
    static SpritePtr HavestStateOfPots(PotState state);
    static SpritePtr gnarletSlot(); // no creature chosen yet

    // The seed's badge; the grade counts for normal seeds only.
    static SpritePtr GetSeedGradeSprite(SeedSpriteType type, std::string_view grade, bool vertical);
    static SpritePtr GetGnarletGradeSprite(GnarType type);
    static SpritePtr GetEventIconSprite(int index);
    static SpritePtr GetStoryIconSprite(int type, bool isCollected, bool isStoryVezezu);

    // Whether the picture of that name is there. Only real pictures are kept.
    bool ValidBackground(int index, const std::string& name) const;
    bool ValidTable(int index, const std::string& name) const;
    void RegistGardenBackground(int index, SpritePtr sprite, const std::string& name);
    void RegistGardenTable(int index, SpritePtr sprite, const std::string& name);
    SpritePtr GetGardenBackground(int index) const { return backgrounds[static_cast<size_t>(index)].sprite; }
    SpritePtr GetGardenTable(int index) const { return tables[static_cast<size_t>(index)].sprite; }
    void UnloadGardenResources();

private:
    struct Picture {
        SpritePtr sprite;
        std::string name;
    };
    std::array<Picture, 2> backgrounds, tables;
};
