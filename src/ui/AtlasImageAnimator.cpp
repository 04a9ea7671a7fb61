/*
 * Plays clips by name on top of ClipView: the Play methods look a clip up and hand it to the
 * player, whose onEnd passes the end on to AnimationCompleted. When PlayFrom finds no clip,
 * TellCompleted does so a frame later, so whoever waits for the end still goes on.
 */
#include "ui/AtlasImageAnimator.h"

#include "core/Memory.h"

template class engine::Kind<AtlasImageAnimator>;

void AtlasImageAnimator::Created() {
    player.onEnd = [this] {
        // Called through a copy, because the handler may replace AnimationCompleted while it runs.
        if (auto completed = AnimationCompleted) completed(*this);
    };
}

void AtlasImageAnimator::LateUpdate() {
    // Set before ClipView's own update, so that a change of either switch counts in this same
    // frame.
    paused = Paused || g_Paused;
    ClipView::LateUpdate();
}

bool AtlasImageAnimator::IsPlaying(const std::string& name) const {
    return player.Playing() && player.Current()->name == name;
}

void AtlasImageAnimator::Play(const std::string& name) {
    if (!IsPlaying(name)) PlayFrom(name, 0);
}

engine::ClipPtr AtlasImageAnimator::Find(const std::string& name) const {
    const auto& from = library ? library : Memory::Instance().AssetBundle_EquipItem_clip;
    engine::ClipPtr clip = from ? from->Find(name) : nullptr;
    if (!clip) Error(from ? "Unable to find clip '" + name + "' in library" : "Library not set");
    return clip;
}

void AtlasImageAnimator::PlayFrom(const std::string& name, float seconds) {
    if (const engine::ClipPtr clip = Find(name)) return player.Play(clip, seconds);
    player.Stop();
    // Later, so that a handler that plays an unknown clip again can't call itself for ever.
    if (ActiveInTree()) Start(TellCompleted());
}

// A hair after the frame's beginning, so that rounding can't make it the one before.
static float StartOf(int frame, const engine::Clip& clip) { return (static_cast<float>(frame) + 0.001f) / clip.fps; }

void AtlasImageAnimator::PlayFromFrame(const std::string& name, int frame) {
    // At 10 frames a second, frame 3 starts at 3.001 / 10 = 0.3001 seconds. An unknown name is
    // only logged here, and what played goes on.
    if (const engine::ClipPtr clip = Find(name)) player.Play(clip, StartOf(frame, *clip));
}

void AtlasImageAnimator::PlayFromFrame(int frame) {
    if (const engine::ClipPtr clip = player.Current()) player.Play(clip, StartOf(frame, *clip));
}

void AtlasImageAnimator::StopAndResetFrame() {
    SetFrame(0, false);
    Stop();
}

Task AtlasImageAnimator::TellCompleted() {
    co_await NextFrame();
    // A clip started during the wait will report for itself, so the failed one then stays silent.
    if (auto completed = AnimationCompleted; completed && !player.Playing()) completed(*this);
}
