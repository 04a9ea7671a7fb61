#pragma once
#include "core/Game.h"

class UpdateGameStart;

// The last part of the update: are the servers open, may this build play, do they know this player, what time is it
// there; then the content that title and garden show at once.
class UpdatePreloadAssets : public Component {
public:
    // `onStep` hears each step as it begins, 0 to 14. False: a box is open that leads on.
    void StartLoad(UpdateGameStart& gameStart, std::function<void(int step)> onStep,
                   std::function<void(bool)> onCompleteResult);

private:
    Task Load();
    // False: it can't go on, and a box says why.
    TaskOf<bool> CheckServer();
    TaskOf<bool> CheckBuild();
    TaskOf<bool> CheckAccount();
    TaskOf<bool> SyncClock();
    TaskOf<bool> LoadBundles();
    void Step(int step);

    UpdateGameStart* gameStart = nullptr;
    std::function<void(int)> onUpdateLoad;
    std::function<void(bool)> onCompleteResult;
};
