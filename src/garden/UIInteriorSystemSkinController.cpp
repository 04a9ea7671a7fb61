/*
 * Extends the pot preview with the sprinkler and with an effect for each kind of garden part;
 * UpdateSkins draws a whole look, while ShowFX plays the effect for a single part.
 */
#include "garden/UIInteriorSystemSkinController.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"

template class engine::Kind<UIInteriorSystemSkinController>;

namespace {
void Replay(Node& effect) {
    // Switching the node off first makes the effect start over even when it is still active from
    // the last time.
    effect.SetActive(false);
    effect.SetActive(true);
}
} // namespace

void UIInteriorSystemSkinController::Fields(FieldList& f) {
    UIPotPreview::Fields(f);
    f("sprinkler", sprinkler)("fx_background", fx_background)("fx_sprinkler", fx_sprinkler);
    f("fx_tables", fx_tables)("fx_pots", fx_pots);
}

void UIInteriorSystemSkinController::UpdateSkins(bool isDay, const GardenLook& look) {
    UIPotPreview::UpdateSkins(isDay, look.skins, look.pots);
    const Memory& memory = Memory::Instance();
    const DataRow skin = Tables().SkinData.FindSkin(SkinType::Sprinkler, look.skins.at(SkinType::Sprinkler));
    // Without the atlas the sprinkler keeps the sprite it has.
    if (memory.SkinsAtlas) sprinkler->SetSprite(memory.SkinsAtlas->Find(skin["sprite"]));
}

void UIInteriorSystemSkinController::ShowFX(const GardenPart& part) {
    // Pots are handled first and return, as their effect depends on the pot and not on the type
    // alone. A table skin plays the effect on all the tables.
    if (part.IsPot()) return Replay(*fx_pots[static_cast<size_t>(part.pot)]);
    if (part.type == SkinType::GardenBG) Replay(*fx_background);
    if (part.type == SkinType::Sprinkler) Replay(*fx_sprinkler);
    if (part.type == SkinType::GardenTable)
        for (Node* effect : fx_tables) Replay(*effect);
}
