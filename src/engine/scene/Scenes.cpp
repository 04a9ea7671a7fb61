/*
 * Switches scenes in steps. Load hands out a shared ticket and cancels the one before; Step,
 * called once per frame by the stage, raises its progress, waits for allowActivation and then has
 * the stage swap the objects.
 */
#include "engine/scene/Scenes.h"

#include "engine/base/Log.h"
#include "engine/scene/Stage.h"

namespace engine {

namespace {
// Made on first use, since scenes register themselves before main.
Scenes& TheScenes() {
    static Scenes scenes;
    return scenes;
}
} // namespace
Scenes& theScenes = TheScenes();

SceneEntry::SceneEntry(const std::string& name, std::function<void(Node&)> build) {
    TheScenes().Register(name, std::move(build));
}

std::shared_ptr<SceneLoad> Scenes::Load(const std::string& name) {
    if (loading) loading->Cancel();
    loading = std::make_shared<SceneLoad>();
    loading->name = name;
    if (!builders.contains(name)) {
        Error("no scene named " + name);
        loading->failed = true;
    }
    return loading;
}

void Scenes::Step() {
    if (!loading || loading->failed) return;
    if (loading->cancelled) return loading.reset();
    if (loading->progress < 0.9f) {
        // Progress goes 0.3, 0.6, 0.9, so the earliest switch is in the fourth step.
        loading->progress = std::min(0.9f, loading->progress + 0.3f);
        return;
    }
    if (!loading->allowActivation) return;
    // Cleared before the callbacks, so a Load made from them starts afresh and is kept.
    auto ready = std::exchange(loading, nullptr);
    if (ready->onLeave) ready->onLeave();
    current = ready->name;
    theStage.ReplaceScene(current, builders[current]);
    Log("scene " + current);
    ready->progress = 1;
    ready->done = true;
}

} // namespace engine
