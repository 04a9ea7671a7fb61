#pragma once
#include "core/Game.h"
#include "engine/ui/ClipView.h"

// Plays the clips of a library by name: badges, emoticons, VIP marks, creatures that move.
class AtlasImageAnimator : public engine::ClipView {
public:
    void Created() override;

    Ref<const engine::ClipLibrary> library; // none: that of badges, emoticons and VIP marks

    // The clip that plays already goes on. An unknown one is logged, stops what played, and counts as completed.
    void Play(const std::string& name);
    void PlayFrom(const std::string& name, float seconds);
    void Stop() { player.Stop(); }
    bool IsPlaying(const std::string& name) const;

    // A clip that plays once has ended. The handler may play the next.
    std::function<void(AtlasImageAnimator&)> AnimationCompleted;

private:
    Task TellCompleted();
};
