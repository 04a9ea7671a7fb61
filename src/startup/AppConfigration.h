#pragma once
#include "core/Game.h"

class ColorAnimationSprite;
class VideoLaunching;

// The first scene. Takes over the build's settings, asks a new player two things, shows who made the game, and leads on
// to the update.
class AppConfigration : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override { Start(Boot()); }

private:
    Task Boot();
    Task AskOnce();
    Task ShowPermissionInfo();
    Task WarningVoicePlay();

    Image* developerLogo = nullptr;
    ColorAnimationSprite* logoFade = nullptr;
    VideoLaunching* film = nullptr;
};
