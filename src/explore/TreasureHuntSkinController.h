#pragma once
#include "core/Game.h"

// Dresses the board of the treasure hunt in its current skin.
class TreasureHuntSkinController : public Component {
public:
    void Fields(FieldList& f) override;

    void InitSkin();
    SpritePtr MovedTile() const { return Skin("TR_TileMoved_{0}"); }
    SpritePtr BoxIcon(bool isOpen) const { return Skin(isOpen ? "TR_box_open_{0}" : "TR_box_close_{0}"); }
    // What stands for a box on the board.
    static SpritePtr Target(std::string_view picture);

private:
    SpritePtr Skin(std::string_view pattern) const;

    Image *frame_back = nullptr, *frame_left = nullptr, *frame_right = nullptr, *frame_front = nullptr;
    Image *spriteTile = nullptr, *startPoint = nullptr;
    std::string nowSkinName;
};
