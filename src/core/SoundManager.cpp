#include "core/SoundManager.h"

#include "engine/audio/Audio.h"

using engine::theAudio;

static_assert(engine::Audio::channelCount == 16);

void SoundManager::Created() { MonoSingleton::Created(); }

bool SoundManager::Exists(int channel) { return channel >= 0 && channel < engine::Audio::channelCount; }

void SoundManager::MuteByKind(int channel) { theAudio.Mute(channel, theAudio.Loops(channel) ? mute_bgm : mute_sfx); }

void SoundManager::Update() {
    for (int i = 0; i < engine::Audio::channelCount; ++i) {
        const Fade& fade = fades[static_cast<size_t>(i)];
        const double passed = theClock.Seconds() - fade.start;
        const float share = fade.seconds > 0 ? std::clamp(static_cast<float>(passed) / fade.seconds, 0.f, 1.f) : 1;
        const float volume = fade.from + (fade.to - fade.from) * share;
        theAudio.SetVolume(i, volume);
        if (fade.to <= 0 && volume <= 0 && theAudio.IsPlaying(i)) theAudio.Stop(i);
    }
}

void SoundManager::SceneLoaded(const std::string&) {
    for (int i = 0; i < engine::Audio::channelCount; ++i)
        if (!theAudio.Loops(i)) theAudio.Stop(i);
}

int SoundManager::PlayClip(const AudioClipPtr& clip, bool loop, int firstChannel) {
    if (!clip || (loop && IsPlaying(clip))) return -1;
    for (int i = firstChannel; i < engine::Audio::channelCount; ++i) {
        if (theAudio.IsPlaying(i)) continue;
        theAudio.Play(i, clip, loop);
        SetVolume(i, 1);
        return i;
    }
    return -1;
}

void SoundManager::SetVolume(int channel, float volume) {
    if (!Exists(channel)) return;
    fades[static_cast<size_t>(channel)] = {volume, volume};
    theAudio.SetVolume(channel, volume);
    MuteByKind(channel);
}

void SoundManager::SetVolume(int channel, float volume, float seconds) {
    if (!Exists(channel)) return;
    fades[static_cast<size_t>(channel)] = {theAudio.Volume(channel), volume, theClock.Seconds(), seconds};
    MuteByKind(channel);
}

float SoundManager::GetVolume(int channel) const { return theAudio.Volume(channel); }

void SoundManager::SetVolume(const AudioClipPtr& clip, float volume) {
    for (int i = 0; i < engine::Audio::channelCount; ++i)
        if (theAudio.Clip(i) == clip) SetVolume(i, volume);
}

void SoundManager::SetVolume(const AudioClipPtr& clip, float volume, float seconds) {
    for (int i = 0; i < engine::Audio::channelCount; ++i)
        if (theAudio.Clip(i) == clip) SetVolume(i, volume, seconds);
}

bool SoundManager::IsPlaying(const AudioClipPtr& clip) const {
    for (int i = 0; i < engine::Audio::channelCount; ++i)
        if (AudioClipPtr playing = theAudio.Clip(i); playing && playing->Name() == clip->Name()) return true;
    return false;
}

void SoundManager::StopClip(const AudioClipPtr& clip) { theAudio.StopClip(clip.get()); }

void SoundManager::StopChannel(int channel) { theAudio.Stop(channel); }

void SoundManager::StopOthers() { theAudio.StopAll(); }

void SoundManager::SetGlobalMuteSetting(bool effects, bool music) {
    mute_sfx = effects;
    mute_bgm = music;
    theAudio.SetMasterVolume(effects ? 0.f : 1.f);
    for (int i = 0; i < engine::Audio::channelCount; ++i) {
        MuteByKind(i);
        if (effects && !music && theAudio.Loops(i)) theAudio.IgnoreMaster(i, true);
    }
}
