/*
 * Fills the current skin's name into sprite-name patterns and looks the results up in the treasure
 * atlas. InitSkin() reads that name from the settings and keeps it in nowSkinName, so it has to
 * run before Skin(), MovedTile() or BoxIcon() can give the right picture.
 */
#include "explore/TreasureHuntSkinController.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"

template class engine::Kind<TreasureHuntSkinController>;

// Gives null while there is no atlas, so callers needn't check for one first.
static SpritePtr Find(const std::string& name) {
    const auto& atlas = Memory::Instance().TreasureAtlas;
    return atlas ? atlas->Find(name) : nullptr;
}

void TreasureHuntSkinController::Fields(FieldList& f) {
    f("frame_back", frame_back)("frame_left", frame_left)("frame_right", frame_right)("frame_front", frame_front);
    f("spriteTile", spriteTile)("startPoint", startPoint);
}

void TreasureHuntSkinController::InitSkin() {
    nowSkinName = Setting("treasure_now_skin");
    const std::pair<Image*, const char*> parts[] = {
        {frame_back, "TR_FrameBack_{0}"},   {frame_left, "TR_FrameLeft_{0}"}, {frame_right, "TR_FrameRight_{0}"},
        {frame_front, "TR_FrameFront_{0}"}, {spriteTile, "TR_Tile_{0}"},      {startPoint, "TR_TileMoved_{0}"}};
    for (const auto& [image, pattern] : parts) image->SetSprite(Skin(pattern));
}

SpritePtr TreasureHuntSkinController::Skin(std::string_view pattern) const {
    return Find(Format(pattern, {nowSkinName}));
}

// Doesn't depend on the skin, so it works before InitSkin() too.
SpritePtr TreasureHuntSkinController::Target(std::string_view picture) {
    if (SpritePtr target = Find(Format("TR_Target_{0}", {picture}))) return target;
    return Find("TR_Target_Default");
}
