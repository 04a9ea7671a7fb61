// Where the start leads until there is a title.
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"

static const engine::SceneEntry scene("2_title",
                                      [](engine::Node& root) { engine::theLayouts.Build("TitlePlaceholder", root); });
