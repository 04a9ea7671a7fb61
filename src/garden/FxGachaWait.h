#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// The dial of a capsule machine: it is turned, clicks, and then gives out what was drawn.
class FxGachaWait : public Component {
public:
    using Rewards = std::vector<RewardItemInfo>;
    void Fields(FieldList& f) override { f("handle", handle); }
    void ShowFxGacha(GachaFx look, Rewards rewards, std::function<void(Rewards)> done);

private:
    void PlayEffectSound();
    void EndPlayEffect();

    Image* handle = nullptr;
    std::function<void(Rewards)> resultHandler;
    Rewards receiveData;
};
