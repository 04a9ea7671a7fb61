/*
 * Looks up position and scale by skin type in one constant table with a column for each kind of
 * window. The three public lookups differ only in the member pointer they hand to Of; Show then
 * puts a placement to use on an image.
 */
#include "ui/SkinPlacement.h"

namespace {

struct Places {
    SkinType type;
    // The rows below follow this order, each entry as {{x, y}, scale}: a Pot has scale 0.52 in a
    // list, 0.23 where applied and 1.5 in the preview.
    SkinPlacement slot, applied, preview;
};

constexpr Places places[] = {
    {SkinType::Sprinkler, {{0, 0}, 0.64f}, {{0, 0}, 0.42f}, {{0, 10}, 2.2f}},
    {SkinType::Pot, {{0, 0}, 0.52f}, {{0, 0}, 0.23f}, {{0, 0}, 1.5f}},
    {SkinType::GardenBG, {{0, 0}, 1}, {{0, 0}, 0.72f}, {{0, -190}, 0.6f}},
    {SkinType::GardenTable, {{0, 0}, 1}, {{0, 0}, 0.72f}, {{0, 0}, 1}},
    {SkinType::TownBG, {{0, 0}, 1.5f}, {{0, 0}, 0.72f}, {{0, 0}, 0.53f}},
    {SkinType::TownFloor, {{0, 0}, 1.5f}, {{0, 0}, 0.72f}, {{0, 0}, 0.8f}},
    {SkinType::RotationPot, {{0, 4}, 0.62f}, {{0, 2}, 0.28f}, {{0, 20}, 1.7f}},
    {SkinType::Tower, {{0, 0}, 0.56f}, {{0, 0}, 0.26f}, {{0, 0}, 1.6f}},
    {SkinType::WobrinSkin, {{0, 0}, 0.4f}, {{0, 0}, 0.26f}, {{0, 0}, 1.8f}},
    {SkinType::Set, {{0, -36}, 1.36f}, {{0, 0}, 0.72f}, {{0, 0}, 4}},
};

// A type without a row gets the default placement, with scale 1.
SkinPlacement Of(SkinType type, SkinPlacement Places::* where) {
    const auto found = std::ranges::find(places, type, &Places::type);
    return found == std::end(places) ? SkinPlacement() : found->*where;
}

} // namespace

SkinPlacement SkinPlacement::InSlot(SkinType type) { return Of(type, &Places::slot); }
SkinPlacement SkinPlacement::InAppliedSlot(SkinType type) { return Of(type, &Places::applied); }
SkinPlacement SkinPlacement::InPreview(SkinType type) { return Of(type, &Places::preview); }

void SkinPlacement::Show(Image& image, const SpritePtr& picture) const {
    image.SetSprite(picture);
    // Without a picture there is no native size to take; position and scale are set all the same.
    if (picture) image.SetNativeSize();
    image.GetNode().SetPosition(position);
    image.GetNode().SetScale(scale);
}
