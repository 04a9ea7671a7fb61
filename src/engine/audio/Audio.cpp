/*
 * Mixes a fixed row of channels and the voices that are still fading out into stereo floats. With
 * a device, SDL calls Mix on its own thread; without one, Update moves the clips on by the time
 * that has passed. Both sides share the channels under one mutex. Mix only marks a voice as ended,
 * and Update, called once a frame, frees it later and also tries to get a lost device back.
 */
#include "engine/audio/Audio.h"

#include <SDL.h>
#include <dlfcn.h>

#include "engine/base/Log.h"

namespace engine {

Audio theAudio;

namespace {

constexpr float glideFrames = 441; // a volume's way from 0 to 1: ten milliseconds
constexpr float lookSeconds = 3;   // between two looks for a device that is gone

void Glide(float& volume, float target) { volume += std::clamp(target - volume, -1 / glideFrames, 1 / glideFrames); }

// Leaves quiet sound alone and bends what many channels at once pile up.
float Limit(float sample) {
    constexpr float knee = 0.8f;
    const float size = std::abs(sample);
    if (size <= knee) return sample;
    // What lies above the knee is squeezed into the last 0.2, so the result never passes 1: a
    // sample of 1.0 becomes about 0.95. The curve leaves the knee with the slope it had below, so
    // there is no kink to hear.
    return std::copysign(knee + (1 - knee) * std::tanh((size - knee) / (1 - knee)), sample);
}

void SayNothing(const char* /*file*/, int /*line*/, const char* /*function*/, int /*fault*/, const char*, ...) {}

// ALSA, where SDL uses it, writes to the terminal that there is no sound card, unless somebody else takes its words.
void HushAlsa() {
    // Looked up while running, so that nothing here has to be linked with ALSA; where it isn't
    // loaded, nothing happens.
    void* found = dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler");
    if (found) reinterpret_cast<int (*)(decltype(SayNothing)*)>(found)(SayNothing);
}

} // namespace

bool Audio::OpenDevice() {
    CloseDevice();
    // After CloseDevice, which clears it. It stays set when Connect fails, and so Update goes on
    // looking.
    wanted = true;
    untilLook = lookSeconds;
    if (Connect()) return true;
    Log(std::string("no sound device: ") + SDL_GetError());
    return false;
}

void Audio::CloseDevice() {
    Disconnect();
    wanted = false;
}

bool Audio::Connect() {
    SDL_AudioSpec spec{};
    spec.freq = AudioClip::rate;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = 1024;
    spec.userdata = this;
    spec.callback = [](void* self, Uint8* out, int bytes) {
        static_cast<Audio*>(self)->Mix({reinterpret_cast<float*>(out), static_cast<size_t>(bytes) / sizeof(float)});
    };
    HushAlsa();
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
    // SDL's dummy driver hears nothing and keeps its own time: Update does that better.
    if (std::string_view(SDL_GetCurrentAudioDriver()) != "dummy") {
        // No change of the format is allowed, so SDL converts for the device itself and Mix can
        // count on stereo floats at the clips' rate.
        device = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    }
    // Both the dummy driver and a device that won't open end here; the subsystem that was started
    // above has to be given back.
    if (device == 0) {
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        return false;
    }
    // The sound glides in on a new device. No lock is needed: SDL opens a device paused, and Mix
    // isn't called before the next line.
    presence = 0;
    SDL_PauseAudioDevice(device, false);
    return true;
}

void Audio::Disconnect() {
    if (device == 0) return;
    // Not to be called with the mutex held: closing waits for the device's thread, which may
    // itself be waiting for the mutex in Mix.
    SDL_CloseAudioDevice(device);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    device = 0;
}

void Audio::Pause(bool pause) {
    const std::lock_guard lock(mutex);
    paused = pause;
}

void Audio::Update(float seconds) {
    untilLook -= seconds;
    // Done before the lock is taken, because of Disconnect. A device that SDL reports as stopped
    // counts as gone, and a failed try is repeated only after another three seconds.
    if (wanted && untilLook <= 0 && (device == 0 || SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED)) {
        untilLook = lookSeconds;
        Disconnect();
        Connect();
    }
    const std::lock_guard lock(mutex);
    if (device == 0 && !paused) {
        // The fraction of a frame is carried over: 0.016 seconds are 705.6 frames, so 705 are
        // skipped now, and the next such call skips 706.
        unplayed += static_cast<double>(seconds) * AudioClip::rate;
        const auto frames = static_cast<int64_t>(unplayed);
        unplayed -= static_cast<double>(frames);
        for (Channel& channel : channels) {
            Voice& voice = channel.voice;
            if (voice.reader && !voice.reader->Skip(frames, voice.loop)) voice.ended = true;
        }
        // Nobody hears them fade, so they can go at once.
        stopped.clear();
    }
    // Here and not where they end: the device's thread must not wait for memory to be freed.
    for (Channel& channel : channels) {
        if (channel.voice.ended) channel.voice = {};
    }
    std::erase_if(stopped, [](const Voice& voice) { return voice.ended; });
}

void Audio::Play(int channel, std::shared_ptr<const AudioClip> clip, bool loop, float volume) {
    const std::lock_guard lock(mutex);
    Channel* c = Find(channel);
    if (!c) return;
    // The old voice goes on fading in `stopped` while the new one begins, so the two overlap for a
    // moment.
    Silence(c->voice);
    c->volume = volume;
    if (clip) c->voice = {std::make_unique<AudioReader>(std::move(clip)), loop};
}

void Audio::Silence(Voice& voice) {
    // A voice that was never heard, or has already faded to nothing, needs no fade and is dropped.
    if (voice.reader && !voice.ended && voice.gain > 0) stopped.push_back(std::move(voice));
    // Also after the move, which leaves the old loop flag and gain behind.
    voice = {};
}

void Audio::Stop(int channel) {
    const std::lock_guard lock(mutex);
    if (Channel* c = Find(channel)) Silence(c->voice);
}

void Audio::StopClip(const AudioClip* clip) {
    const std::lock_guard lock(mutex);
    for (Channel& channel : channels) {
        if (channel.voice.reader && channel.voice.reader->Clip().get() == clip) Silence(channel.voice);
    }
}

void Audio::StopAll() {
    const std::lock_guard lock(mutex);
    for (Channel& channel : channels) Silence(channel.voice);
}

const Audio::Channel* Audio::Find(int channel) const {
    return channel >= 0 && channel < channelCount ? &channels[static_cast<size_t>(channel)] : nullptr;
}

bool Audio::IsPlaying(int channel) const {
    const std::lock_guard lock(mutex);
    const Channel* c = Find(channel);
    // A voice that has ended may lie here until the next Update, but already counts as idle.
    return c && c->voice.reader && !c->voice.ended;
}

std::shared_ptr<const AudioClip> Audio::Clip(int channel) const {
    const std::lock_guard lock(mutex);
    const Channel* c = Find(channel);
    return c && c->voice.reader && !c->voice.ended ? c->voice.reader->Clip() : nullptr;
}

bool Audio::Loops(int channel) const {
    const std::lock_guard lock(mutex);
    const Channel* c = Find(channel);
    return c && c->voice.loop;
}

void Audio::SetVolume(int channel, float volume) {
    const std::lock_guard lock(mutex);
    if (Channel* c = Find(channel)) c->volume = volume;
}

float Audio::Volume(int channel) const {
    const std::lock_guard lock(mutex);
    const Channel* c = Find(channel);
    return c ? c->volume : 0;
}

void Audio::Mute(int channel, bool muted) {
    const std::lock_guard lock(mutex);
    if (Channel* c = Find(channel)) c->muted = muted;
}

void Audio::IgnoreMaster(int channel, bool ignores) {
    const std::lock_guard lock(mutex);
    if (Channel* c = Find(channel)) c->ignoresMaster = ignores;
}

void Audio::SetMasterVolume(float volume) {
    const std::lock_guard lock(mutex);
    master = volume;
}

void Audio::Mix(std::span<float> stereo) {
    std::ranges::fill(stereo, 0.f);
    const std::lock_guard lock(mutex);
    // Nothing is read once the pause has faded to silence, and so the clips keep their places.
    // During the fade itself they still move on.
    if (paused && presence <= 0) return;
    for (Channel& channel : channels) {
        // A muted channel is mixed at 0 and not left out, so its clip goes on in time.
        const float loudness = channel.muted ? 0 : channel.volume * (channel.ignoresMaster ? 1 : master);
        MixVoice(channel.voice, loudness, stereo);
    }
    for (Voice& voice : stopped) {
        MixVoice(voice, 0, stereo);
        if (voice.gain <= 0) voice.ended = true;
    }
    for (size_t i = 0; i + 1 < stereo.size(); i += 2) {
        Glide(presence, paused ? 0 : 1);
        for (float* sample : {&stereo[i], &stereo[i + 1]}) *sample = Limit(*sample) * presence;
    }
}

void Audio::MixVoice(Voice& voice, float target, std::span<float> stereo) {
    if (!voice.reader || voice.ended) return;
    // Volumes are kept as they were set and limited only here, after the master: 3 with a master
    // of 0.5 gives 1.5, and is played as 1.
    target = std::clamp(target, 0.f, 1.f);
    // Music is cut out of its middle and would begin with a click; an effect begins as it was made.
    if (voice.gain < 0) voice.gain = voice.loop ? 0 : target;

    std::array<int16_t, 512> samples;
    const int clipChannels = voice.reader->Channels();
    // In frames: 512 for a mono clip, 256 for a stereo one.
    const int block = static_cast<int>(samples.size()) / clipChannels;
    float* out = stereo.data();
    int left = static_cast<int>(stereo.size() / 2);
    bool rewound = false;
    while (left > 0) {
        const int got = voice.reader->Read(samples.data(), std::min(left, block));
        if (got == 0) {
            if (!voice.loop || rewound) { // a loop that gives nothing from its start on is broken
                voice.ended = true;
                return;
            }
            voice.reader->Rewind();
            rewound = true;
            continue;
        }
        // Lets a short loop come round several times in one call: a clip of 100 frames fills 1024
        // by rewinding ten times.
        rewound = false;
        for (int i = 0; i < got; ++i) {
            Glide(voice.gain, target);
            // Of a mono clip, the first and the last sample of the frame are the same one, which
            // goes to both sides. Dividing by 32768 brings it to the range from -1 to 1.
            const int16_t* frame = samples.data() + i * clipChannels;
            *out++ += frame[0] * (voice.gain / 32768);
            *out++ += frame[clipChannels - 1] * (voice.gain / 32768);
        }
        left -= got;
    }
}

} // namespace engine
