#pragma once
#include "core/Game.h"

class AtlasImageAnimator;
class ColorAnimationSprite;

// The name of the game on the title, and the start button that appears with it. The logo may be a clip of the title's
// content, or one for an anniversary.
class UILogoSprite : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;

    void StartTitleLogo();

private:
    AtlasImageAnimator* logoClip = nullptr;
    Node* defaultLogo = nullptr; // in the player's language
    Node* anniversaryTitle = nullptr;
    ColorAnimationSprite* titleStartSprite = nullptr;
};
