#include <gtest/gtest.h>

#include <fstream>
#include <map>

#include "engine/audio/AudioClip.h"
#include "engine/store/Files.h"
#include "pack/sound/RenderSounds.h"

namespace fs = std::filesystem;

namespace {

class SoundTest : public testing::Test {
protected:
    fs::path root = fs::path(testing::TempDir()) / "plumwick-sound-test", out = root / "out";

    void SetUp() override {
        fs::remove_all(root);
        fs::create_directories(root / "music");
        Write("instruments.txt", "bell ring partials=1:1:0.5\nhorn tone harmonics=1,0.5\n");
        Write("effects.txt", "effect Ding\n  0 bell a5 1\n");
        Write("voices.txt", "voice frog pitch=300\n  1 pa:0>5:0.2\n  2 hu:0:0.2 .:0.1 hu:0:0.2\n");
        Write("music/tune.txt",
              "score tempo=120\npart a bell octave=5\npart b horn voiced=1\n"
              "section A\n  chords C | F G7\n  a c e (g a) c'! | %\n  b * - - -\nplay A A\n");
    }
    void TearDown() override { fs::remove_all(root); }

    void Write(const std::string& name, const std::string& text) { std::ofstream(root / name) << text; }
    Faults Render() const {
        Faults faults;
        RenderSounds(root, out, faults);
        return faults;
    }
    std::map<std::string, fs::file_time_type> Made() {
        std::map<std::string, fs::file_time_type> made;
        for (const auto& entry : fs::directory_iterator(out)) {
            if (entry.path().extension() == ".ogg") made[entry.path().stem().string()] = entry.last_write_time();
        }
        return made;
    }
};

} // namespace

TEST_F(SoundTest, MakesWhatHasChangedAndNothingElse) {
    EXPECT_EQ(Render(), Faults());
    const auto first = Made();
    ASSERT_EQ(first.size(), 4u);
    // Four bars of four beats at 120 a minute: a loop must not be a frame longer.
    EXPECT_EQ(engine::AudioClip::Load(out / "tune.ogg")->Seconds(), 8);
    EXPECT_GT(engine::AudioClip::Load(out / "voice_frog_2.ogg")->Seconds(), 0.4);

    EXPECT_EQ(Render(), Faults());
    EXPECT_EQ(Made(), first);

    Write("voices.txt", "# Moved down by this line.\nvoice frog pitch=300\n  1 pa:0>7:0.2\n");
    EXPECT_EQ(Render(), Faults());
    const auto second = Made();
    EXPECT_EQ(second.size(), 3u); // the second phrase is gone
    EXPECT_NE(second.at("voice_frog_1"), first.at("voice_frog_1"));
    EXPECT_EQ(second.at("tune"), first.at("tune"));

    // What a run made that failed is not taken for what was there before it.
    auto spoken = [this] { return engine::ReadFile(out / "voice_frog_1.ogg"); };
    const auto before = spoken();
    Write("voices.txt", "voice frog pitch=300\n  1 pa:0>9:0.2\n");
    Write("effects.txt", "effect Ding\n  0 gong a5 1\n");
    EXPECT_EQ(Render().size(), 1u);
    Write("voices.txt", "voice frog pitch=300\n  1 pa:0>7:0.2\n");
    Write("effects.txt", "effect Ding\n  0 bell a5 1\n");
    EXPECT_EQ(Render(), Faults());
    EXPECT_EQ(spoken(), before);
}

TEST_F(SoundTest, WrongTextsAreNamedWithTheirLine) {
    const struct {
        const char *file, *text, *says;
    } cases[] = {
        {"effects.txt", "effect Ding\n  0 gong a5 1\n", "sound/effects.txt:2: no instrument 'gong'"},
        {"effects.txt", "effect Ding\n  0 bell h5 1\n", "sound/effects.txt:2: 'h5' is no note"},
        {"voices.txt", "voice frog\n  1 qrk:0:1\n", "sound/voices.txt:2: 'qrk' can't be said"},
        {"instruments.txt", "bell ring partials=1:1\n", "sound/instruments.txt:1: partials wants 3 numbers"},
        {"music/tune.txt", "section A\n  chords C | Hm\nplay A\n", "sound/music/tune.txt:2: 'Hm' is no chord"},
        {"music/tune.txt", "part a bell\nsection A\n  chords C\n  a h\nplay A\n",
         "sound/music/tune.txt:4: this part can't play 'h'"},
        {"music/tune.txt", "section A\n  lead c\nplay A\n", "sound/music/tune.txt:1: a section needs chords"},
    };
    for (const auto& wrong : cases) {
        SetUp();
        Write(wrong.file, wrong.text);
        EXPECT_EQ(Render(), Faults{wrong.says});
    }
}
