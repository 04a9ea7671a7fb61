#include "UiFixture.h"
#include "core/MainSystem.h"
#include "core/SoundManager.h"
#include "core/SoundSystem.h"
#include "core/data/DataRow.h"
#include "engine/audio/Audio.h"
#include "engine/store/Files.h"
#include "engine/store/Preferences.h"
#include "ui/Storage.h"

namespace {

struct Sound : UiFixture {
    void SetUp() override {
        UiFixture::SetUp();
        engine::theAudio.StopAll();
        memory.MainBGM_Chanel = 0;
        memory.VolumeBGM = 0.8f;
    }
    void TearDown() override {
        engine::theAudio.StopAll();
        UiFixture::TearDown();
    }
    static SoundManager& Channels() { return SoundManager::Instance(); }
    static SoundSystem& Sounds() { return SoundSystem::Instance(); }
    AudioClipPtr tone = engine::AudioClip::Load(SOURCE_DIR "/tests/engine/audio/tone.ogg");
};

TEST_F(Sound, EffectsTakeTheFirstIdleChannelsAndMusicOnlyOne) {
    for (int i = 0; i < 16; ++i) EXPECT_EQ(Channels().PlayClip(tone, false), i);
    EXPECT_EQ(Channels().PlayClip(tone, false), -1);
    Channels().StopOthers();
    EXPECT_EQ(Channels().PlayClip(tone, true), 0);
    EXPECT_EQ(Channels().PlayClip(tone, true), -1);
    Channels().SetVolume(-1, 1);
}

TEST_F(Sound, ASilencedChannelPlaysOnAndAnEmptyOneStops) {
    Channels().PlayClip(tone, true);
    Channels().SetVolume(0, SoundSystem::silent);
    Frames(2);
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    Channels().SetVolume(0, 0, 0.5f);
    Frames(2);
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    PassSeconds(0.6f);
    EXPECT_FALSE(engine::theAudio.IsPlaying(0));
}

TEST_F(Sound, MainMusicComesBackWithinASecond) {
    Sounds().PlayBGM_Main(SoundSystem::GardenDay);
    ASSERT_EQ(memory.MainBGM_Chanel, 0);
    EXPECT_FLOAT_EQ(Channels().GetVolume(0), 0.8f);
    Sounds().SetVolume(0, SoundSystem::silent, 0);
    Sounds().PlayBGM_ID(SoundSystem::Explore);
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    Sounds().PlayBGM_ResumeMain();
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
    PassSeconds(0.5f);
    EXPECT_NEAR(Channels().GetVolume(0), 0.4f, 0.03f);
    PassSeconds(0.6f);
    EXPECT_FLOAT_EQ(Channels().GetVolume(0), 0.8f);
    // Another scene keeps the music only.
    Sounds().PlaySE_ID(SoundIndex::Touch);
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    theStage.ReplaceScene("next", [](Node&) {});
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
    // Back from the town, the garden has its own again.
    Sounds().PlayBGM_Main(SoundSystem::Town);
    Sounds().PlayBGM_Garden();
    EXPECT_EQ(memory.MainBGM_Play_ID, MainSystem::IsDay() ? SoundSystem::GardenDay : SoundSystem::GardenNight);
}

TEST_F(Sound, MusicOfAScreenEndsWhenAnotherBeginsAndSparesTheMainMusic) {
    Sounds().PlayBGM_Main(SoundSystem::GardenDay);
    Sounds().PlayBGM_ResumeMain(); // nothing played over it
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    Sounds().PlayBGM_ID(SoundSystem::Explore);
    const AudioClipPtr first = engine::theAudio.Clip(1);
    Sounds().PlayBGM_ID(SoundSystem::Story);
    EXPECT_FALSE(Channels().IsPlaying(first));
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    Sounds().PlayBGM_Stop();
    Sounds().PlaySE_ID(SoundIndex::Touch); // on the channel that is free now
    Sounds().PlayBGM_Stop();
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
}

TEST_F(Sound, ANewLineEndsTheLast) {
    memory.VoiceStory = {{"a", tone}};
    Sounds().PlaySE_Talk("a");
    EXPECT_FALSE(engine::theAudio.IsPlaying(0)); // left to music
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    Sounds().PlaySE_Tutorial("unknown");
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
    for (SoundIndex each : {SoundIndex::Touch, SoundIndex::Cancel}) Sounds().PlaySE_ID(each);
    Sounds().PlaySE_TalkStop();
    EXPECT_TRUE(engine::theAudio.IsPlaying(1)); // no line, though it plays where the last one did
}

TEST_F(Sound, AnEffectBeginsOnceAtATime) {
    PassSeconds(0.1f);
    for (int i = 0; i < 3; ++i) Sounds().PlaySE_ID(SoundIndex::Touch);
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
    PassSeconds(0.05f);
    Sounds().PlaySE_ID(SoundIndex::Touch);
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
}

TEST(StorageTest, KeepsNumbers) {
    engine::theDataFolder = engine::Folder(std::filesystem::path(testing::TempDir()) / "storage");
    EXPECT_EQ(Storage::Load("TUTO_ID_18", 0), 0);
    Storage::Save("TUTO_ID_18", 1);
    Storage::Save("TUTO_ID_18", -7);
    EXPECT_EQ(Storage::Load("TUTO_ID_18", 0), -7);
    EXPECT_EQ(engine::thePreferences.GetText("TUTO_ID_18"), "LTc=");
    engine::thePreferences.SetText("TUTO_ID_18", "?");
    EXPECT_THROW(Storage::Load("TUTO_ID_18", 0), DataError);
    EXPECT_TRUE(Storage::SaveDocument("seen/18", 5));
    EXPECT_EQ(Storage::LoadDocument("seen/18", 0), 5);
    EXPECT_FALSE(Storage::SaveDocument("../18", 5));
    EXPECT_EQ(Storage::LoadDocument("../18", 3), 3);
    std::filesystem::remove_all(engine::theDataFolder.Root());
}

} // namespace
