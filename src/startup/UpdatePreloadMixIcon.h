#pragma once
#include "core/Game.h"

// Fetches the icons of mixed creatures while the game gets ready; whatever is missing when the scene ends comes when a
// screen asks for it.
class UpdatePreloadMixIcon : public Component {
public:
    void StartLoad() { Start(LoadMixGnarletIcons()); }

private:
    Task LoadMixGnarletIcons();
};
