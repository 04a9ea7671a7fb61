#pragma once
#include <cstddef>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace engine {

class VorbisStream;

// One sound that can be played, by any number of channels at once. Short clips are held decoded; long ones (music)
// stay compressed and are decoded while they play.
class AudioClip {
public:
    static constexpr int rate = 44100; // frames a second, of every clip and of the mix

    // From the bytes of an Ogg Vorbis or WAV file. Broken data gives one error with the clip's name, and null.
    static std::shared_ptr<const AudioClip> Decode(std::span<const std::byte> file, const std::string& name);
    // Named after the file, without its extension.
    static std::shared_ptr<const AudioClip> Load(const std::filesystem::path& file);

    const std::string& Name() const { return name; }
    double Seconds() const { return static_cast<double>(frames) / rate; }

private:
    friend class AudioReader;
    std::string name;
    int channels = 1; // 1 or 2
    int64_t frames = 0;
    std::vector<int16_t> samples;    // decoded, or else
    std::vector<std::byte> streamed; // the file as it came
};

// A place in a clip that moves on as the clip plays.
class AudioReader {
public:
    explicit AudioReader(std::shared_ptr<const AudioClip> clip);
    ~AudioReader();

    const std::shared_ptr<const AudioClip>& Clip() const { return clip; }
    // The next samples, interleaved as the clip has them. Returns how many frames; 0 only at the end.
    int Read(int16_t* to, int frameCount);
    int Channels() const { return clip->channels; }

    // Moves on unheard; a loop comes round. False once the end is reached.
    bool Skip(int64_t frameCount, bool loop);
    void Rewind() { position = 0; }

private:
    std::shared_ptr<const AudioClip> clip;
    int64_t position = 0;
    std::unique_ptr<VorbisStream> stream; // opened when first heard
};

} // namespace engine
