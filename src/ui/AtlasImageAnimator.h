#pragma once
#include "core/Game.h"
#include "engine/ui/ClipView.h"

// Plays the clips of a library by name: badges, emoticons, VIP marks, creatures that move.
class AtlasImageAnimator : public engine::ClipView {
public:
    void Created() override;
    void LateUpdate() override;

    Ref<const engine::ClipLibrary> library; // none: that of badges, emoticons and VIP marks

    // The clip that plays already goes on. An unknown one is logged, stops what played, and counts as completed.
    void Play(const std::string& name);
    void PlayFrom(const std::string& name, float seconds);
    void PlayFromFrame(const std::string& name, int frame);
    void PlayFromFrame(int frame); // of the clip that was played last
    void Stop() { player.Stop(); }
    void StopAndResetFrame();
    bool IsPlaying(const std::string& name) const;
    // Only the picture: a clip that plays goes on from where it was.
    void SetFrame(int frame, bool triggerEvent = true) { player.SetFrame(frame, triggerEvent); }

    // The clip stands still, and counts as playing all the same.
    void Pause() { Paused = true; }
    void Resume() { Paused = false; }
    bool Paused = false;
    static inline bool g_Paused = false; // all of them

    // A clip that plays once has ended. The handler may play the next.
    std::function<void(AtlasImageAnimator&)> AnimationCompleted;

private:
    engine::ClipPtr Find(const std::string& name) const;
    Task TellCompleted();
};
