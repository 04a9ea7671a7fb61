// Until the first steps can be played: the pots that they end with, and on into the garden.
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/SceneLoadManager.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "net/TutorialServerBridge.h"
#include "ui/UIControl.h"

namespace {

class FirstSteps : public Component {
public:
    void Started() override { Start(MakePots()); }

private:
    // The first pot is the last made: without it a player begins here again.
    Task MakePots() {
        Answer<bool> read;
        ServerBridges::cooltime.SyncCooltime([read] { read(true); }, [read] { read(false); }, true);
        bool good = co_await read;
        static constexpr std::array pots = {CooltimeType::Pot_3, CooltimeType::Pot_2, CooltimeType::Pot_1};
        for (CooltimeType pot : pots) {
            if (!good || MainSystem::GetCoolTime(pot)) continue;
            Answer<bool> made;
            ServerBridges::tutorial.SetPotCoolTime(
                pot, [made] { made(true); }, [made] { made(false); });
            good = co_await made;
        }
        if (good)
            SceneLoadManager::Instance().LoadScene("4_main");
        else
            SceneLoadManager::Instance().RestartGame();
    }
};

const engine::SceneEntry scene("3_tutorial", [](Node& root) {
    engine::theLayouts.Build("widgets/TitleBackdrop", root);
    root.AddChild("FirstSteps").Add<FirstSteps>();
});

} // namespace
