#include "UiFixture.h"
#include "core/DataRow.h"
#include "core/QorDataAssetManager.h"
#include "engine/audio/Audio.h"
#include "engine/store/Files.h"
#include "engine/store/Preferences.h"
#include "ui/SoundManager.h"
#include "ui/SoundSystem.h"
#include "ui/Storage.h"

namespace {

struct Sound : UiFixture {
    void SetUp() override {
        UiFixture::SetUp();
        engine::theAudio.StopAll();
        QorDataAssetManager::Instance().builtIn = CONTENT_OUT "/app";
        memory.MainBGM_Chanel = 0;
        memory.VolumeBGM = 0.8f;
    }
    void TearDown() override {
        engine::theAudio.StopAll();
        UiFixture::TearDown();
    }
    SoundManager& channels = SoundManager::Instance();
    SoundSystem& sounds = SoundSystem::Instance();
    AudioClipPtr tone = engine::AudioClip::Load(SOURCE_DIR "/tests/engine/audio/tone.ogg");
};

TEST_F(Sound, EffectsTakeTheFirstIdleChannelsAndMusicOnlyOne) {
    for (int i = 0; i < 16; ++i) EXPECT_EQ(channels.PlayClip(tone, false), i);
    EXPECT_EQ(channels.PlayClip(tone, false), -1);
    channels.StopOthers();
    EXPECT_EQ(channels.PlayClip(tone, true), 0);
    EXPECT_EQ(channels.PlayClip(tone, true), -1);
    channels.SetVolume(-1, 1);
}

TEST_F(Sound, ASilencedChannelPlaysOnAndAnEmptyOneStops) {
    channels.PlayClip(tone, true);
    channels.SetVolume(0, SoundSystem::silent);
    Frames(2);
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    channels.SetVolume(0, 0, 0.5f);
    Frames(2);
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    PassSeconds(0.6f);
    EXPECT_FALSE(engine::theAudio.IsPlaying(0));
}

TEST_F(Sound, MainMusicComesBackWithinASecond) {
    sounds.PlayBGM_Main(SoundSystem::GardenDay);
    ASSERT_EQ(memory.MainBGM_Chanel, 0);
    EXPECT_FLOAT_EQ(channels.GetVolume(0), 0.8f);
    sounds.SetVolume(0, SoundSystem::silent, 0);
    sounds.PlayBGM_ID(SoundSystem::Explore);
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    sounds.PlayBGM_ResumeMain();
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
    PassSeconds(0.5f);
    EXPECT_NEAR(channels.GetVolume(0), 0.4f, 0.03f);
    PassSeconds(0.6f);
    EXPECT_FLOAT_EQ(channels.GetVolume(0), 0.8f);
    // Another scene keeps the music only.
    sounds.PlaySE_ID(SoundIndex::Touch);
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    theStage.ReplaceScene("next", [](Node&) {});
    EXPECT_TRUE(engine::theAudio.IsPlaying(0));
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
}

TEST_F(Sound, ANewLineEndsTheLast) {
    memory.VoiceStory = {{"a", tone}};
    sounds.PlaySE_Talk("a");
    EXPECT_FALSE(engine::theAudio.IsPlaying(0)); // left to music
    EXPECT_TRUE(engine::theAudio.IsPlaying(1));
    sounds.PlaySE_Tutorial("unknown");
    EXPECT_FALSE(engine::theAudio.IsPlaying(1));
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
