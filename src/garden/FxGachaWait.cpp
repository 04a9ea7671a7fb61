#include "garden/FxGachaWait.h"

#include "engine/asset/Atlas.h"
#include "ui/SoundSystem.h"

static const Kind<FxGachaWait> kind("FxGachaWait");

void FxGachaWait::ShowFxGacha(GachaFx look, Rewards rewards, std::function<void(Rewards)> done) {
    handle->SetSprite("fx_dial_" + std::to_string(Number(look)));
    receiveData = std::move(rewards);
    resultHandler = std::move(done);
    Node& dial = handle->GetNode();
    dial.SetScale(0.6f);
    TweenScale(dial, {1, 1}, 0.25f).Ease(Ease::OutBack).Then(Bound(this, [this, &dial] {
        PlayEffectSound();
        TweenRotate(dial, -360, 1).Ease(Ease::InOutCubic).Then(Bound(this, &FxGachaWait::EndPlayEffect));
    }));
}

void FxGachaWait::PlayEffectSound() { SoundSystem::Instance().PlaySE_ID(SoundIndex::Dial); }

void FxGachaWait::EndPlayEffect() {
    GetNode().Destroy();
    if (auto done = std::exchange(resultHandler, nullptr)) done(std::move(receiveData));
}
