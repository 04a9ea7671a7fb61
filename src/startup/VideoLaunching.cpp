/*
 * Plays a short film in timed steps and then calls back once. Play drops the seed, swaps it for
 * the plant and walks through four stages, and ShowStage gives each its picture, bounce and sound.
 * The field stage links film and touch: it stays below 0 until the plant shows, and PointerDown
 * ignores touches until then.
 */
#include "startup/VideoLaunching.h"

#include "core/SoundSystem.h"
#include "startup/TitlePicture.h"

template class engine::Kind<VideoLaunching>;

namespace {

constexpr int firstStage = 1, lastStage = 4; // the seedling would bring earth of its own
constexpr float fallTime = 0.42f, stageTime = 0.36f;

// Squashed for a moment and back, as something soft does.
void Bounce(Node& node, float strength) {
    // Ends the bounce still running, or two tweens would pull at the same scale when touches come
    // quickly.
    engine::theTweens.Kill(node);
    // 0.18 gives 1.18 wide and 0.82 high; a negative strength such as -0.25 stretches instead, to
    // 0.75 and 1.25.
    node.SetScale({1 + strength, 1 - strength});
    engine::TweenScale(node, {1, 1}, 0.5f).Ease(engine::Ease::OutElastic);
}

} // namespace

void VideoLaunching::Fields(FieldList& f) { f("plant", plant)("seed", seed)("mound", mound)("petals", petals); }

void VideoLaunching::Created() {
    plant->GetNode().SetActive(false);
    seed->SetActive(false);
    petals->SetActive(false);
}

void VideoLaunching::StartPublisherCI(Action onCompletePlayLogo) {
    OnCompletePlay = std::move(onCompletePlayLogo);
    Start(Play());
}

Task VideoLaunching::Play() {
    // The layout's position is where the seed lands, so it is read before the seed is lifted by
    // 900.
    const Vec2 ground = seed->LocalPosition();
    seed->SetActive(true);
    seed->SetLocalPosition(ground + Vec2{0, 900});
    seed->SetRotation(-20);
    engine::TweenMove(*seed, ground, fallTime).Ease(engine::Ease::InQuad);
    co_await Seconds(fallTime);
    seed->SetActive(false);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    Bounce(*mound, 0.18f);
    plant->GetNode().SetActive(true);
    // Four stages of 0.36 s after a fall of 0.42 s: the callback comes after about 1.86 s.
    for (int next = firstStage; next <= lastStage; ++next) {
        ShowStage(next);
        co_await Seconds(stageTime);
    }
    // Emptied before the call, so a callback that starts the film again can store a new one.
    if (Action done = std::exchange(OnCompletePlay, nullptr)) done();
}

void VideoLaunching::ShowStage(int next) {
    stage = next;
    plant->Show("start_normal_" + std::to_string(stage));
    Bounce(plant->GetNode(), stage == lastStage ? -0.25f : -0.14f);
    SoundSystem::Instance().PlaySE_ID(stage == lastStage ? SoundIndex::Complete_Flower : SoundIndex::Touch_Flower);
    if (stage == lastStage) petals->SetActive(true);
}

void VideoLaunching::PointerDown(const Pointer&) {
    if (stage < 0) return;
    Bounce(plant->GetNode(), 0.22f);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch_Flower);
    // Off and on again starts the petals anew even if they are still flying.
    petals->SetActive(false);
    petals->SetActive(true);
}
