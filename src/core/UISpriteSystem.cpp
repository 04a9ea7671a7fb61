/*
 * Builds atlas names from game values and looks the sprites up, and holds the garden's pictures in
 * two slots each for background and table. The name kept beside each picture is what the Valid
 * calls compare, so it has to be stored together with its sprite.
 */
#include "core/UISpriteSystem.h"

#include "core/Memory.h"
#include "engine/asset/Atlas.h"
#include "engine/text/Numbers.h"

// A rare flower at step 4 gives "flower_rare_4". Any type outside these four returns null without
// a lookup.
SpritePtr UISpriteSystem::GetSpriteFlower(FlowerType type, int step) {
    const char* kind = type == FlowerType::Normal    ? "normal"
                       : type == FlowerType::Rare    ? "rare"
                       : type == FlowerType::Special ? "special"
                       : type == FlowerType::Japcho  ? "weed"
                                                     : nullptr;
    return kind ? engine::theSprites.Find(Format("flower_{0}_{1}", {kind, step})) : nullptr;
}

SpritePtr UISpriteSystem::HavestStateOfPots(PotState state) {
    return engine::theSprites.Find(state == Ready ? "pot_ready" : "pot_expired");
}

SpritePtr UISpriteSystem::gnarletSlot() { return Icon("gnarlet_slot"); }

// Side and organic win over the grade. Otherwise "3" gives "grade_3", or "grade_tall_3" when
// vertical, and text that is no number counts as 0.
SpritePtr UISpriteSystem::GetSeedGradeSprite(SeedSpriteType type, std::string_view grade, bool vertical) {
    const std::string prefix = vertical ? "grade_tall_" : "grade_";
    if (type == SeedSpriteType::Side) return Icon(prefix + "side");
    if (type == SeedSpriteType::Organic) return Icon(prefix + "organic");
    return Icon(prefix + std::to_string(engine::ParseInt(grade).value_or(0)));
}

SpritePtr UISpriteSystem::GetGnarletGradeSprite(GnarType type) {
    return Icon(type == GnarType::Mix ? "star_mix" : "star_normal");
}

SpritePtr UISpriteSystem::GetEventIconSprite(int index) { return Icon("sale_" + std::to_string(index)); }

// The vezezu flag wins over isCollected: type 1 gives "story_1_go" with it, else "story_1" when
// collected and "story_1_off" when not.
SpritePtr UISpriteSystem::GetStoryIconSprite(int type, bool isCollected, bool isStoryVezezu) {
    return Icon(Format("story_{0}{1}", {type, isStoryVezezu ? "_go" : isCollected ? "" : "_off"}));
}

bool UISpriteSystem::ValidBackground(int index, const std::string& name) const {
    return backgrounds[static_cast<size_t>(index)].name == name;
}

bool UISpriteSystem::ValidTable(int index, const std::string& name) const {
    return tables[static_cast<size_t>(index)].name == name;
}

// A null sprite leaves the slot's earlier picture and name as they were, so the new name does not
// become valid.
void UISpriteSystem::RegistGardenBackground(int index, SpritePtr sprite, const std::string& name) {
    if (sprite) backgrounds[static_cast<size_t>(index)] = {std::move(sprite), name};
}

void UISpriteSystem::RegistGardenTable(int index, SpritePtr sprite, const std::string& name) {
    if (sprite) tables[static_cast<size_t>(index)] = {std::move(sprite), name};
}

void UISpriteSystem::UnloadGardenResources() {
    backgrounds = {};
    tables = {};
}
