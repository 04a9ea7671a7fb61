#include "ui/AtlasImageAnimator.h"

#include "core/Memory.h"

template class engine::Kind<AtlasImageAnimator>;

void AtlasImageAnimator::Created() {
    player.onEnd = [this] {
        if (auto completed = AnimationCompleted) completed(*this);
    };
}

bool AtlasImageAnimator::IsPlaying(const std::string& name) const {
    return player.Playing() && player.Current()->name == name;
}

void AtlasImageAnimator::Play(const std::string& name) {
    if (!IsPlaying(name)) PlayFrom(name, 0);
}

void AtlasImageAnimator::PlayFrom(const std::string& name, float seconds) {
    const auto& from = library ? library : Memory::Instance().AssetBundle_EquipItem_clip;
    engine::ClipPtr clip = from ? from->Find(name) : nullptr;
    if (clip) return player.Play(clip, seconds);
    Error(from ? "Unable to find clip '" + name + "' in library" : "Library not set");
    player.Stop();
    // Later, so that a handler that plays an unknown clip again can't call itself for ever.
    if (ActiveInTree()) Start(TellCompleted());
}

Task AtlasImageAnimator::TellCompleted() {
    co_await NextFrame();
    if (auto completed = AnimationCompleted; completed && !player.Playing()) completed(*this);
}
