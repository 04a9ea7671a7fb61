#include "startup/SceneRestart.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "engine/scene/Scenes.h"
#include "ui/UIControl.h"

static const engine::SceneEntry restartScene("5_restart",
                                             [](Node& root) { root.AddChild("SceneRestart").Add<SceneRestart>(); });

void SceneRestart::Started() {
    MainSystem::Instance().ResetGameData();
    GnarVoiceAssetManager::Instance().ClearGnarletVoiceDot();
    ResAssetManager::Instance().UnloadAssetAniClip();
    // At once: the bar of the restart has just come to its end.
    engine::theScenes.Load("1_update")->onLeave = UIControl::CloseUIAll;
}
