/*
 * Picks the badge from a seed's kind and grade. Side and organic seeds show one whatever their
 * grade, while other seeds need a grade besides "-" and "0": a normal seed of grade "2" has a
 * badge, one of grade "0" has none.
 */
#include "garden/SeedBadge.h"

#include "core/UISpriteSystem.h"

void ShowSeedBadge(Image& badge, const DataRow& seed, bool tall) {
    const Cell kind = seed["seed_type"], grade = seed["seed_grade"];
    const SeedSpriteType type = kind == "side_seed" ? SeedSpriteType::Side
                                : kind == "organic" ? SeedSpriteType::Organic
                                                    : SeedSpriteType::Normal;
    badge.GetNode().SetActive(type != SeedSpriteType::Normal || (grade != "-" && grade != "0"));
    if (badge.GetNode().Active()) badge.SetSprite(UISpriteSystem::GetSeedGradeSprite(type, grade, tall));
}
