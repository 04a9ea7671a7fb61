#include "startup/SceneRestart.h"

#include "core/MainSystem.h"
#include "engine/scene/Scenes.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"

static const engine::SceneEntry scene("5_restart",
                                      [](Node& root) { root.AddChild("SceneRestart").Add<SceneRestart>(); });

void SceneRestart::Started() {
    MainSystem::Instance().ResetGameData();
    UIControl::CloseLoading();
    SceneLoadManager::Instance().LoadScene("1_update");
}
