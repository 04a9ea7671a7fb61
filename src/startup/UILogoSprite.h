#pragma once
#include "core/Game.h"

class AtlasImageAnimator;

// The name of the game on the title: a picture, a clip of the title's content, or one for an anniversary.
class UILogoSprite : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;

    void StartTitleLogo();

private:
    AtlasImageAnimator* logoClip = nullptr;
    Node* defaultLogo = nullptr; // in the player's language
    Node* anniversaryTitle = nullptr;
};
