/*
 * Runs one scene change at a time. LoadScene shows the screen, drops the load under way and starts
 * Loading, which watches the new load frame by frame, eases the bar after it and lets the scene
 * begin only when the bar is full.
 */
#include "ui/SceneLoadManager.h"

#include "core/AdsManager.h"
#include "core/InPlaceOf.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Slider.h"
#include "ui/UIControl.h"

void Dialogs::RestartGame() {
    // Whatever is set in place of RestartGame takes the call whole.
    if (const auto& other = InPlaceOf<RestartGame>) return other();
    SceneLoadManager::Instance().RestartGame();
}

void SceneLoadManager::Created() {
    MonoSingleton::Created();
    GetNode().SetAnchors({0, 0}, {1, 1});
    loadingUI = &engine::theLayouts.Build("LoadingScreen", GetNode());
    loadingBar = loadingUI->GetBelow<engine::Gauge>();
    if (Node* picture = loadingUI->Find("plant")) plant = picture->Get<Image>();
    loadingUI->SetActive(false);
}

void SceneLoadManager::LoadScene(const std::string& sceneName) {
    // Holds only while the restart's own task runs; once that has ended, the way to the next scene
    // is open again.
    if (loading.Running() && next == "5_restart") return;
    next = sceneName;
    loadingUI->SetActive(true);
    ShowProgress(0);
    loading.Stop();
    if (load) load->Cancel();
    loading = Start(Loading(sceneName));
}

void SceneLoadManager::ShowProgress(float amount) {
    fillAmount = amount;
    if (loadingBar) loadingBar->Set(amount);
    // Cuts the bar into steps: 0.5 gives picture 2, and 4 comes only with a full bar. The exchange
    // keeps the same picture from being set again each frame.
    const int grown = static_cast<int>(amount * 4);
    if (plant && grown != std::exchange(growth, grown)) plant->SetSprite("flower_normal_" + std::to_string(grown));
}

Task SceneLoadManager::Loading(std::string sceneName) {
    const Cover cover; // the back key rests, too
    co_await NextFrame();
    load = engine::theScenes.Load(sceneName);
    load->allowActivation = false;
    load->onLeave = UIControl::CloseUIAll; // an answer may have come late and opened something
    // The bar follows the load, ever faster the longer it lags behind, and comes to its end before the scene begins.
    float lag = 0;
    while (!load->done) {
        if (load->failed) co_return;
        lag += theClock.Delta();
        // From 0.9 on the load counts as complete, so that the bar can fill while activation is
        // still held back.
        const float progress = load->progress < 0.9f ? load->progress : 1;
        // Closes a share of the gap as large as lag: a quarter after 0.25 seconds, all of it after
        // one second, so the bar does come to 1.
        ShowProgress(fillAmount + (progress - fillAmount) * std::min(lag, 1.f));
        if (progress == 1 && fillAmount == 1) {
            load->allowActivation = true;
            while (!load->done) co_await NextFrame();
            load.reset();
            loadingUI->SetActive(false);
            co_return;
        }
        // The bar has caught up while the load still runs: the easing starts afresh for the next
        // stretch.
        if (progress < 1 && fillAmount >= progress) lag = 0;
        co_await NextFrame();
    }
}

void SceneLoadManager::RestartGame() {
    UIControl::SetEnableSystem(false);
    AdsManager::Instance().CleanUpAdmob();
    LoadScene("5_restart");
}
