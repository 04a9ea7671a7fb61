#include "core/SoundSystem.h"

#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "core/SoundManager.h"
#include "engine/audio/Audio.h"

namespace {

constexpr std::array<std::string_view, 6> musicNames = {"bgm_garden_day", "bgm_town",    "bgm_gentle",
                                                        "bgm_story",      "bgm_explore", "bgm_garden_night"};
// By SoundIndex.
constexpr std::array<std::string_view, 18> effectNames = {
    "Alert",    "Cancel",      "Touch",          "Camera_Shutter", "Coin_Get",        "Coin_Use",
    "Item_Use", "Success",     "Touch_Flower",   "Window_Open",    "Complete_Flower", "Level_Up",
    "Dial",     "Kill_Spider", "Kill_Ladybug_1", "Kill_Ladybug_2", "Bubble_Pop",      "MachineMove"};

// Whether a story or lesson says this. By the time a line is stopped, its channel may play something else.
bool IsLine(const AudioClipPtr& clip) {
    const Memory& memory = Memory::Instance();
    return clip && std::ranges::any_of(std::array{&memory.VoiceStory, &memory.VoiceTutorial}, [&](auto* lines) {
               return std::ranges::any_of(*lines, [&](const auto& line) { return line.second == clip; });
           });
}

} // namespace

void SoundSystem::Created() { MonoSingleton::Created(); }

std::vector<std::string_view> SoundSystem::Names() {
    std::vector<std::string_view> names(effectNames.begin(), effectNames.end());
    names.insert(names.end(), musicNames.begin(), musicNames.end());
    return names;
}

AudioClipPtr SoundSystem::Load(std::string_view name) {
    auto [at, isNew] = loaded.try_emplace(std::string(name));
    if (isNew)
        at->second = engine::AudioClip::Load(QorDataAssetManager::Instance().builtIn / "sound" / (at->first + ".ogg"));
    return at->second;
}

AudioClipPtr SoundSystem::MusicClip(int index) {
    return index >= 0 && index < static_cast<int>(musicNames.size()) ? Load(musicNames[static_cast<size_t>(index)])
                                                                     : nullptr;
}

void SoundSystem::SetVolume(int channel, float volume, float time) {
    constexpr float fade = 1; // second, whatever was asked for: everything fades alike
    if (time > 0)
        SoundManager::Instance().SetVolume(channel, volume, fade);
    else
        SoundManager::Instance().SetVolume(channel, volume);
}

void SoundSystem::PlayMain(const AudioClipPtr& clip) {
    Memory& memory = Memory::Instance();
    SoundManager::Instance().StopChannel(memory.MainBGM_Chanel);
    if (!clip) return;
    memory.MainBGM_Chanel = SoundManager::Instance().PlayClip(clip, true);
    SetVolume(memory.MainBGM_Chanel, memory.VolumeBGM);
}

void SoundSystem::PlayBGM_Main(int bgm_index) {
    Memory::Instance().MainBGM_Play_ID = bgm_index;
    PlayMain(MusicClip(bgm_index));
}

void SoundSystem::PlayBGM_Main(const AudioClipPtr& clip) {
    Memory::Instance().MainBGM_Play_ID = -1;
    PlayMain(clip);
}

void SoundSystem::PlayBGM_Garden() {
    const Memory& memory = Memory::Instance();
    const int music = MainSystem::IsDay() ? GardenDay : GardenNight;
    if (memory.MainBGM_Play_ID != music || !engine::theAudio.Loops(memory.MainBGM_Chanel)) PlayBGM_Main(music);
}

void SoundSystem::PlayBGM_ID(int bgm_index) {
    AudioClipPtr clip = MusicClip(bgm_index);
    if (!clip) return;
    PlayBGM_Stop();
    get_bgm_chanel = SoundManager::Instance().PlayClip(clip, true);
    SetVolume(get_bgm_chanel, Memory::Instance().VolumeBGM);
}

void SoundSystem::PlayBGM_Stop() {
    // It may have ended long ago, and left its channel to an effect or to the main music.
    if (get_bgm_chanel != Memory::Instance().MainBGM_Chanel && engine::theAudio.Loops(get_bgm_chanel))
        SoundManager::Instance().StopChannel(get_bgm_chanel);
}

void SoundSystem::PlayBGM_ResumeMain() {
    PlayBGM_Stop();
    SetVolume(Memory::Instance().MainBGM_Chanel, Memory::Instance().VolumeBGM, 1);
}

void SoundSystem::PlaySE_ID(int se_index) {
    if (se_index < 0 || se_index >= static_cast<int>(effectNames.size())) return;
    // What a button and the window behind it begin at once would only be louder.
    constexpr double apart = 0.05; // seconds
    const double now = theClock.Seconds();
    const auto [last, isFirst] = begun.try_emplace(se_index, now);
    if (!isFirst && now - last->second < apart) return;
    last->second = now;
    PlaySE_ID(Load(effectNames[static_cast<size_t>(se_index)]));
}

void SoundSystem::PlaySE_ID(const AudioClipPtr& clip) {
    SetVolume(SoundManager::Instance().PlayClip(clip, false), Memory::Instance().VolumeSE);
}

void SoundSystem::PlayNamed(const AudioClips& clips, const std::string& name) {
    if (auto clip = clips.find(name); clip != clips.end()) PlaySE_VoiceClip(clip->second);
}

void SoundSystem::PlaySE_Gnarlet(const std::string& voice) { PlayNamed(Memory::Instance().VoiceHarvest, voice); }

void SoundSystem::PlaySE_Voice(const std::string& voice) { PlayNamed(Memory::Instance().VoiceStory, voice); }

void SoundSystem::PlaySE_VoiceDot(const std::string& voice) { PlayNamed(Memory::Instance().VoiceDot, voice); }

void SoundSystem::PlaySE_VoiceClip(const AudioClipPtr& clip) {
    SetVolume(SoundManager::Instance().PlayClip(clip, false), Memory::Instance().VolumeVOICE);
}

void SoundSystem::StopSE_VoiceClip(const AudioClipPtr& clip) { SoundManager::Instance().StopClip(clip); }

void SoundSystem::PlaySE_TalkStop() {
    if (IsLine(engine::theAudio.Clip(set_chanel))) SoundManager::Instance().StopChannel(set_chanel);
}

void SoundSystem::Talk(const AudioClips& clips, const std::string& name) {
    PlaySE_TalkStop();
    auto clip = clips.find(name);
    if (clip == clips.end()) return;
    set_chanel = SoundManager::Instance().PlayClip(clip->second, false, 1);
    SetVolume(set_chanel, Memory::Instance().VolumeVOICE);
}

void SoundSystem::PlaySE_Talk(const std::string& voice) { Talk(Memory::Instance().VoiceStory, voice); }

void SoundSystem::PlaySE_Tutorial(const std::string& voice) { Talk(Memory::Instance().VoiceTutorial, voice); }
