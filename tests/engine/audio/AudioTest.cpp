/*
 * Tests how clips are decoded, mixed and timed, and how a lost device is replaced. Except for the
 * last test no device is opened: Mix is called by hand to hear the samples and Update to let time
 * pass. The helpers build clips that hold one level, so a mixed sample shows the volume directly.
 * Changes of volume glide, so Heard looks only at the end of a tenth of a second, while other
 * tests watch the glide itself.
 */
#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/audio/Audio.h"
#include "engine/base/Log.h"

using namespace engine;

namespace {

std::string Wav(int rate, const std::vector<int16_t>& samples) {
    std::string file;
    // WAV numbers have their lowest byte first, so they are written byte by byte and come out the
    // same on any machine.
    const auto number = [&](uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i) file += static_cast<char>(value >> (8 * i));
    };
    const auto size = static_cast<uint32_t>(samples.size() * 2);
    file += "RIFF";
    // The size leaves out the first 8 bytes: 4 for WAVE, 24 for the format chunk and 8 for the
    // head of the data make 36.
    number(36 + size, 4);
    file += "WAVEfmt ";
    // The format chunk has 16 bytes; the ones stand for plain PCM and for a single channel.
    number(16, 4), number(1, 2), number(1, 2);
    // The second number is bytes per second, two for each sample of the one channel.
    number(static_cast<uint32_t>(rate), 4), number(static_cast<uint32_t>(rate * 2), 4);
    number(2, 2), number(16, 2);
    file += "data";
    number(size, 4);
    for (int16_t sample : samples) number(static_cast<uint16_t>(sample), 2);
    return file;
}

std::shared_ptr<const AudioClip> Decode(const std::string& file, const std::string& name) {
    return AudioClip::Decode(std::as_bytes(std::span(file)), name);
}

// A clip that holds one level, so that what is heard tells its volume.
std::shared_ptr<const AudioClip> Level(float level, double seconds) {
    // The level has to stay below 1: 0.5 becomes 16384, but 1 would give 32768, which does not fit
    // into 16 bits.
    const auto frames = static_cast<size_t>(seconds * AudioClip::rate);
    return Decode(Wav(AudioClip::rate, std::vector<int16_t>(frames, static_cast<int16_t>(level * 32768))), "level");
}

std::string MusicFile() {
    std::ifstream in(SOURCE_DIR "/tests/engine/audio/tone.ogg", std::ios::binary);
    return {(std::istreambuf_iterator<char>(in)), {}};
}

// The last frame of the next tenth of a second: any glide is over by then.
float Heard(Audio& audio) {
    // Two values for each frame, left and right, so the last one is the right ear.
    std::vector<float> stereo(AudioClip::rate / 10 * 2);
    audio.Mix(stereo);
    return stereo.back();
}

} // namespace

TEST(AudioClip, ReadsBothKindsAndNamesWhatIsBroken) {
    const std::string music = MusicFile();
    EXPECT_NEAR(Decode(music, "tone")->Seconds(), 12, 0.01);
    // As many samples as the rate make one second, also when the rate is not the mixer's own.
    EXPECT_NEAR(Decode(Wav(22050, std::vector<int16_t>(22050)), "half rate")->Seconds(), 1, 0.01);

    const std::string wav = Wav(44100, {1, 2, 3});
    // Nothing at all, a bare head, files cut short and plain noise: each gives no clip and exactly
    // one error, so a fault is not reported twice.
    for (const std::string& broken : {std::string(), std::string("OggS"), music.substr(0, 40), wav.substr(0, 30),
                                      std::string("RIFF and nothing else"), std::string(1000, 'x')}) {
        const int errors = theLog.errors;
        EXPECT_EQ(Decode(broken, "broken"), nullptr);
        EXPECT_EQ(theLog.errors, errors + 1);
    }
}

TEST(AudioClip, DamageInTheMiddleOfMusicIsPlayedOver) {
    std::string music = MusicFile();
    // Only the stretch from a third to a half is overwritten; the head stays whole, so the file
    // still opens and the fault shows while playing.
    for (size_t i = music.size() / 3; i < music.size() / 2; ++i) music[i] = static_cast<char>(i * 31);
    Audio audio;
    audio.Play(0, Decode(music, "damaged"), true);
    // 300 tenths are 30 seconds of a piece of 12, so the loop crosses the damage more than once.
    for (int i = 0; i < 300; ++i) Heard(audio);
    EXPECT_TRUE(audio.IsPlaying(0));
}

TEST(Audio, WithoutADeviceClipsEndOnTime) {
    Audio audio;
    const auto clip = Level(0.5f, 1);
    audio.Play(0, clip);
    audio.Play(1, clip, true);
    audio.Play(2, Decode(MusicFile(), "tone"));
    // 59 frames are just short of the one second of the clip, and the 2 that follow pass its end.
    for (int frame = 0; frame < 59; ++frame) audio.Update(1 / 60.f);
    EXPECT_TRUE(audio.IsPlaying(0));
    audio.Update(2 / 60.f);
    EXPECT_FALSE(audio.IsPlaying(0));
    EXPECT_EQ(audio.Clip(0), nullptr);
    EXPECT_TRUE(audio.IsPlaying(2));
    // An hour in one step ends the music but not the loop on channel 1.
    audio.Update(3600);
    EXPECT_TRUE(audio.IsPlaying(1));
    EXPECT_FALSE(audio.IsPlaying(2));
}

TEST(Audio, ChannelsSoundAtTheirVolumes) {
    Audio audio;
    const auto clip = Level(0.5f, 0.25);
    // Level times volume is what is heard: 0.5 x 0.5 = 0.25. The second loop adds 0.5 x 0.2 = 0.1.
    audio.Play(0, clip, true, 0.5f);
    EXPECT_NEAR(Heard(audio), 0.25f, 1e-3);
    audio.Play(1, clip, true, 0.2f); // a second loop on top
    EXPECT_NEAR(Heard(audio), 0.35f, 1e-3);
    // So quiet that only the 0.1 of the other channel is left to hear, while Volume still returns
    // exactly what was set.
    audio.SetVolume(0, 0.0001f);
    EXPECT_EQ(audio.Volume(0), 0.0001f);
    EXPECT_NEAR(Heard(audio), 0.1f, 1e-3);
    audio.SetVolume(0, 0.5f);
    audio.SetMasterVolume(0);
    EXPECT_EQ(Heard(audio), 0);
    // Channel 0 comes back at its own 0.25, and the other still obeys the master volume of 0.
    audio.IgnoreMaster(0, true);
    EXPECT_NEAR(Heard(audio), 0.25f, 1e-3);
    audio.Mute(0, true);
    EXPECT_EQ(Heard(audio), 0);
    // A muted channel plays on in silence and keeps its clip.
    EXPECT_TRUE(audio.IsPlaying(0));
}

TEST(Audio, SixteenAtOnceAndNoMore) {
    Audio audio;
    const auto clip = Level(0.5f, 1);
    // Channels at 0.5 each would pass 1 from the third on, so the mix has to hold them down.
    for (int i = 0; i < Audio::channelCount; ++i) audio.Play(i, clip);
    EXPECT_LE(Heard(audio), 1); // piled up, yet within what a device takes
    // The numbers just outside on both sides are ignored by each call.
    for (int none : {-1, Audio::channelCount}) {
        audio.Play(none, clip);
        audio.SetVolume(none, 1);
        audio.Stop(none);
        EXPECT_FALSE(audio.IsPlaying(none));
    }
}

TEST(Audio, StoppedClipsFallSilentWithoutAClickAndAreReleased) {
    Audio audio;
    auto clip = Level(0.5f, 1);
    // A weak pointer does not keep the clip alive, so it can tell when the last owner has let go.
    const std::weak_ptr<const AudioClip> watched = clip;
    const auto other = Level(0.25f, 1);
    audio.Play(0, clip);
    audio.Play(1, other);
    audio.Play(2, clip, true);
    Heard(audio);
    // Stops both channels that have this clip and leaves channel 1 alone. They count as stopped at
    // once, though their sound is still fading.
    audio.StopClip(clip.get());
    clip.reset();
    EXPECT_FALSE(audio.IsPlaying(0) || audio.IsPlaying(2));
    std::vector<float> stereo(2000);
    audio.Mix(stereo);
    // Two places back is the same ear one frame earlier; a larger jump there would be heard as a
    // click.
    for (size_t i = 2; i < stereo.size(); ++i) EXPECT_LT(std::abs(stereo[i] - stereo[i - 2]), 0.01f);
    EXPECT_NEAR(stereo.back(), 0.25f, 1e-3);
    // The release is looked at only after the fade has been mixed and an Update has followed. The
    // test's own pointer was given up above.
    audio.Update(0);
    EXPECT_TRUE(watched.expired());

    audio.StopAll();
    EXPECT_FALSE(audio.IsPlaying(1));
}

TEST(Audio, MusicRisesAndAPauseFadesButEffectsBeginAsTheyWereMade) {
    Audio audio;
    const auto clip = Level(0.5f, 1);
    // The lambda keeps the last sample between calls, so a jump at the seam of two buffers is
    // found too. It begins at 0, which makes the loop rise from silence.
    auto follow = [&audio, before = 0.f](float to) mutable {
        std::vector<float> stereo(2000);
        audio.Mix(stereo);
        for (size_t i = 0; i < stereo.size(); i += 2) {
            EXPECT_LT(std::abs(stereo[i] - before), 0.01f);
            before = stereo[i];
        }
        EXPECT_NEAR(before, to, 1e-3);
    };
    audio.Play(0, clip, true);
    follow(0.5f);
    audio.Pause(true);
    follow(0);
    audio.Pause(false);
    follow(0.5f);

    audio.StopAll();
    follow(0);
    audio.Play(0, clip);
    std::vector<float> first(2);
    audio.Mix(first);
    // A clip that does not loop is at full level in its very first frame; a glide would blunt the
    // start of an effect.
    EXPECT_NEAR(first[0], 0.5f, 1e-3);
    // A pause keeps its place.
    audio.Pause(true);
    // The pause lasts 2 seconds, twice the length of the clip, which would have ended had its
    // place moved on.
    for (int i = 0; i < 20; ++i) Heard(audio);
    EXPECT_TRUE(audio.IsPlaying(0));
}

TEST(Audio, ADeviceThatGoesAwayIsOpenedAgain) {
    // SDL's driver that writes to a file takes a pipe that nobody reads any more for a device that was pulled out.
    const std::string file = testing::TempDir() + "/heard.raw", pipe = testing::TempDir() + "/heard.pipe";
    for (const std::string& each : {file, pipe}) std::filesystem::remove(each);
    // Writing to a pipe without a reader raises this signal, which would end the whole test run.
    // Ignored, it leaves the driver with a failed write.
    signal(SIGPIPE, SIG_IGN);
    ASSERT_EQ(mkfifo(pipe.c_str(), 0600), 0);
    // The reader comes first, as opening a pipe for writing waits for one. Without O_NONBLOCK this
    // call would wait in turn for a writer.
    const int reader = open(pipe.c_str(), O_RDONLY | O_NONBLOCK);
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", pipe.c_str(), 1);
    Audio audio;
    EXPECT_TRUE(audio.OpenDevice());
    audio.Play(0, Level(0.5f, 1), true);
    close(reader);
    // The path is changed only after the device was opened on the pipe, so it takes effect with
    // the next opening.
    setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
    std::error_code none;
    // The device writes at its own pace, so real time has to pass: up to 1000 rounds with 10 ms of
    // sleep each. Update is what gets the device opened again.
    for (int i = 0; i < 1000 && (!std::filesystem::exists(file) || std::filesystem::file_size(file, none) == 0); ++i) {
        audio.Update(0.1f);
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    EXPECT_GT(std::filesystem::file_size(file, none), 0u);
    EXPECT_TRUE(audio.IsPlaying(0));
    // Closed before the files are removed, as the driver may still be writing.
    audio.CloseDevice();
    unsetenv("SDL_AUDIODRIVER");
    unsetenv("SDL_DISKAUDIOFILE");
    for (const std::string& each : {file, pipe}) std::filesystem::remove(each);
}
