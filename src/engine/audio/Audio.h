#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "engine/audio/AudioClip.h"

namespace engine {

// All that sounds: a fixed row of channels, each playing one clip at a time. Music is a clip that loops.
//
// Without a device everything goes on as if it were heard, and clips end by the time given to Update: so it is on a
// machine without a sound card, in tests and in played scripts.
//
// Main thread only. Channel numbers that don't exist are ignored.
class Audio {
public:
    static constexpr int channelCount = 16;

    ~Audio() { CloseDevice(); }
    // False (and a line in the log) where there is none. Until it is closed, Update looks after it: a device that goes
    // away is opened again as soon as there is one.
    bool OpenDevice();
    void CloseDevice();
    // While the app is in the background: clips keep their places.
    void Pause(bool paused);
    // Once a frame.
    void Update(float seconds);

    // On that channel, from the start, in place of what it played. A null clip only stops it.
    void Play(int channel, std::shared_ptr<const AudioClip> clip, bool loop = false, float volume = 1);
    void Stop(int channel);
    void StopClip(const AudioClip* clip); // wherever it plays
    void StopAll();

    bool IsPlaying(int channel) const;
    // The clip that plays there, null when idle. Channels share the clip: it may be released while it plays.
    std::shared_ptr<const AudioClip> Clip(int channel) const;
    bool Loops(int channel) const;

    // 0 to 1, kept exactly as set. A channel keeps its mute and "ignore master" from one clip to the next.
    void SetVolume(int channel, float volume);
    float Volume(int channel) const;
    void Mute(int channel, bool muted);
    void IgnoreMaster(int channel, bool ignores);
    void SetMasterVolume(float volume);

    // The next moment of sound, two samples a frame: what the device plays.
    void Mix(std::span<float> stereo);

private:
    struct Voice {
        std::unique_ptr<AudioReader> reader; // null: idle
        bool loop = false;
        bool ended = false;
        float gain = -1; // as last heard; volumes glide from there so that nothing clicks
    };
    struct Channel {
        Voice voice;
        float volume = 1;
        bool muted = false;
        bool ignoresMaster = false;
    };

    bool Connect();
    void Disconnect();
    void MixVoice(Voice& voice, float target, std::span<float> stereo);
    const Channel* Find(int channel) const;
    Channel* Find(int channel) { return const_cast<Channel*>(std::as_const(*this).Find(channel)); }
    void Silence(Voice& voice);

    mutable std::mutex mutex; // the device asks from its own thread
    std::array<Channel, channelCount> channels;
    std::vector<Voice> stopped; // still falling silent
    float master = 1;
    uint32_t device = 0;
    bool wanted = false; // to be heard, whether or not there is a device now
    float untilLook = 0; // seconds until it is worth looking for one again
    double unplayed = 0; // frames, where Update drives
    bool paused = false;
    float presence = 1; // of everything: 0 in a pause, and gliding there and back
};

extern Audio theAudio;

} // namespace engine
