#pragma once
#include <array>

#include "core/Memory.h"
#include "core/MonoSingleton.h"

// The 16 channels that everything is heard on: the first idle one plays, volumes glide, and what has faded to silence
// stops. A channel that loops is music; the rest are effects and voices, which end with their scene.
//
// Channel numbers that don't exist are ignored, so the -1 of a clip that found no place needs no check.
class SoundManager : public MonoSingleton<SoundManager> {
public:
    void Created() override;
    void Update() override;
    void SceneLoaded(const std::string&) override;

    // At full volume; the channel, or -1 when all are busy. Music that plays already does not start twice.
    int PlayClip(const AudioClipPtr& clip, bool loop, int firstChannel = 0);

    // At once; 0 stops the channel with the next frame.
    void SetVolume(int channel, float volume);
    void SetVolume(int channel, float volume, float seconds);
    float GetVolume(int channel) const;
    void SetVolume(const AudioClipPtr& clip, float volume); // wherever it plays
    void SetVolume(const AudioClipPtr& clip, float volume, float seconds);

    bool IsPlaying(const AudioClipPtr& clip) const; // one of that name
    void StopClip(const AudioClipPtr& clip);
    void StopChannel(int channel);
    void StopOthers(); // every channel

    void SetGlobalMuteSetting(bool effects, bool music); // whole kinds at once; no screen asks for it today

private:
    struct Fade {
        float from = 1, to = 1;
        double start = 0;
        float seconds = 0;
    };
    static bool Exists(int channel);
    void MuteByKind(int channel);

    std::array<Fade, 16> fades;
    bool mute_sfx = false, mute_bgm = false;
};
