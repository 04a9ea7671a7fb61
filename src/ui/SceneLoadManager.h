#pragma once
#include "core/MonoSingleton.h"

namespace engine {
struct SceneLoad;
class Gauge;
} // namespace engine

// Changes scenes behind the loading screen, whose bar eases to its end before the new scene begins.
//   1_update    content, data tables and checks       3_tutorial  the first steps
//   2_title     sign-in and the player's state        4_main      the garden
//   5_restart   clears up, then leads to 1_update
class SceneLoadManager : public MonoSingleton<SceneLoadManager> {
public:
    void Created() override;

    // A restart is not overtaken: what still comes to its end then leads nowhere.
    void LoadScene(const std::string& sceneName);
    // Closes everything and begins again, as if the game had just been opened.
    void RestartGame();

private:
    Task Loading(std::string sceneName);
    void ShowProgress(float amount);

    Node* loadingUI = nullptr;
    engine::Gauge* loadingBar = nullptr;
    Image* plant = nullptr; // grows with the bar
    int growth = 0;
    float fillAmount = 0;
    std::string next; // scene
    std::shared_ptr<engine::SceneLoad> load;
    TaskHandle loading;
};
