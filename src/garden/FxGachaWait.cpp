/*
 * Plays the capsule machine as a chain of steps: the dial grows and turns, the capsule falls,
 * shakes and opens, and the rewards go to the handler. Each step is started by the end of a tween
 * in the one before, so a tween that is taken out or loses its Then stops the chain and the
 * rewards are never handed on. Rewards and handler are kept in the component until the last step.
 */
#include "garden/FxGachaWait.h"

#include "core/SoundSystem.h"
#include "engine/asset/Atlas.h"

template class engine::Kind<FxGachaWait>;

void FxGachaWait::Fields(FieldList& f) {
    f("handle", handle)("capsule", capsule)("capsuleTop", capsuleTop)("capsuleBottom", capsuleBottom);
}

void FxGachaWait::ShowFxGacha(GachaFx look, Rewards rewards, std::function<void(Rewards)> done) {
    // The number of the look is the ending of all three sprite names: look 2 takes fx_dial_2 and
    // the two capsule halves ending in _2.
    const std::string kindOfMachine = std::to_string(Number(look));
    handle->SetSprite("fx_dial_" + kindOfMachine);
    capsuleTop->SetSprite("fx_capsule_top_" + kindOfMachine);
    capsuleBottom->SetSprite("fx_capsule_bottom_" + kindOfMachine);
    receiveData = std::move(rewards);
    resultHandler = std::move(done);
    handle->GetNode().SetScale(0.6f);
    TweenScale(handle->GetNode(), {1, 1}, 0.25f).Ease(Ease::OutBack).Then(Bound(this, &FxGachaWait::TurnDial));
}

void FxGachaWait::TurnDial() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Dial);
    // A full turn, so the dial ends upright as it began.
    TweenRotate(handle->GetNode(), -360, 1).Ease(Ease::InOutCubic).Then(Bound(this, &FxGachaWait::DropCapsule));
}

void FxGachaWait::DropCapsule() {
    constexpr float aboveTheScreen = 1500;
    // The dial is gone after 0.2 seconds, well before the capsule lands at 0.7.
    TweenScale(handle->GetNode(), {0, 0}, 0.2f).Ease(Ease::InBack);
    capsule->SetActive(true);
    capsule->SetRotation(-50);
    capsule->SetLocalPosition({0, aboveTheScreen});
    TweenRotate(*capsule, 0, 0.7f);
    TweenMove(*capsule, {0, 0}, 0.7f).Ease(Ease::OutBounce).Then(Bound(this, &FxGachaWait::OpenCapsule));
}

void FxGachaWait::OpenCapsule() {
    constexpr float opening = 0.2f;
    // All of these last equally long, so it is enough that one of them, the last, leads on.
    auto spring = [this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
        TweenRotate(capsuleTop->GetNode(), 28, opening);
        TweenAlpha(capsuleTop->GetNode(), 0, opening).Ease(Ease::InQuad);
        TweenMove(capsuleTop->GetNode(), {40, 260}, opening);
        TweenAlpha(capsuleBottom->GetNode(), 0, opening).Ease(Ease::InQuad);
        TweenMove(capsuleBottom->GetNode(), {0, -200}, opening).Then(Bound(this, &FxGachaWait::EndPlayEffect));
    };
    TweenShake(*capsule, 18, 0.35f, 24, false).Then(Bound(this, spring));
}

void FxGachaWait::EndPlayEffect() {
    // What comes next often has the same stage, and fades in below.
    GetNode().touchable = false;
    // The rewards do not wait for this fade: the handler below runs at once, while the stage is
    // still disappearing.
    TweenAlpha(GetNode(), 0, 0.25f).Ease(Ease::InQuad).Then([this] { GetNode().Destroy(); });
    // The handler is taken out of the member before the call, so it cannot run a second time and
    // stays alive in the local while it runs.
    if (auto done = std::exchange(resultHandler, nullptr)) done(std::move(receiveData));
}
