#pragma once
#include "core/Memory.h"
#include "core/MonoSingleton.h"

// All sound of the game, by its numbers and names. There are two kinds of music: the main music of garden, town and
// title, and that of a screen over them (a story, an exploration), which plays while the main music is turned down to
// `silent` and comes back afterwards.
class SoundSystem : public MonoSingleton<SoundSystem> {
public:
    enum Music { GardenDay = 0, Town = 1, Gentle = 2, Story = 3, Explore = 4, GardenNight = 5 };
    static constexpr float silent = 0.0001f; // 0 would end it

    void Created() override;
    // Music and effects that the game plays by number.
    static std::vector<std::string_view> Names();

    // In place of the main music that plays.
    void PlayBGM_Main(int bgm_index);
    void PlayBGM_Garden(); // by its hour; where it plays already it goes on
    void PlayBGM_Main(const AudioClipPtr& clip);
    // Over it.
    void PlayBGM_ID(int bgm_index);
    void PlayBGM_Stop();
    void PlayBGM_ResumeMain(); // ends it, and brings the main music back within a second
    // At once, or by the game's one fade, a second long, with a `time` above 0.
    void SetVolume(int channel, float volume, float time = 0);

    void PlaySE_ID(int se_index); // not again when it has just begun
    void PlaySE_ID(SoundIndex effect) { PlaySE_ID(Number(effect)); }
    void PlaySE_ID(const AudioClipPtr& clip);

    // Voices by name; one that is not loaded is not heard.
    void PlaySE_Gnarlet(const std::string& voice);
    void PlaySE_Voice(const std::string& voice);
    void PlaySE_VoiceDot(const std::string& voice);
    void PlaySE_VoiceClip(const AudioClipPtr& clip);
    void StopSE_VoiceClip(const AudioClipPtr& clip);
    // Lines of a story or lesson: a new one ends the last.
    void PlaySE_Talk(const std::string& voice);
    void PlaySE_Tutorial(const std::string& voice);
    void PlaySE_TalkStop();

private:
    AudioClipPtr Load(std::string_view name);
    AudioClipPtr MusicClip(int index);
    void PlayMain(const AudioClipPtr& clip);
    void PlayNamed(const AudioClips& clips, const std::string& name);
    void Talk(const AudioClips& clips, const std::string& name);

    AudioClips loaded;           // music and effects heard so far
    std::map<int, double> begun; // when each effect was last heard, in seconds of the game's clock
    int get_bgm_chanel = 0;
    int set_chanel = 0; // of the last line; 0 for none: talk leaves the first channel to music
};
