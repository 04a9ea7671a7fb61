// Where the way into the game ends until there is a garden.
#include "core/Memory.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "ui/UIControl.h"

static const engine::SceneEntry scene("4_main", [](Node& root) {
    engine::theLayouts.Build("GardenToCome", root);
    UIControl::SetEnableSystem(true);
});
