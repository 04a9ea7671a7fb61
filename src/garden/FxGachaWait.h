#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// A capsule machine at work: its dial is turned and clicks, a capsule drops, trembles and springs open. Then it hands
// on what was drawn.
class FxGachaWait : public Component {
public:
    using Rewards = std::vector<RewardItemInfo>;
    void Fields(FieldList& f) override;
    void ShowFxGacha(GachaFx look, Rewards rewards, std::function<void(Rewards)> done);

private:
    void TurnDial();
    void DropCapsule();
    void OpenCapsule();
    void EndPlayEffect();

    Image *handle = nullptr, *capsuleTop = nullptr, *capsuleBottom = nullptr;
    Node* capsule = nullptr;
    std::function<void(Rewards)> resultHandler;
    Rewards receiveData;
};
