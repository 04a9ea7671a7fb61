/*
 * Makes clips from WAV or Ogg Vorbis bytes, and reads them piece by piece. What is decoded at once
 * ends up as 16-bit samples at the common rate; long Vorbis clips that already have that rate keep
 * their compressed bytes. AudioReader hides the difference: it counts its place in frames and
 * opens a decoder of its own only when a compressed clip is first read. The clip itself stays
 * unchanged, so several readers can share it.
 */
#include "engine/audio/AudioClip.h"

#include <SDL.h>

#include <fstream>
#include <iterator>

#include "engine/audio/VorbisStream.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

constexpr int streamedSeconds = 10; // from this length on a clip stays compressed

// What SDL makes of samples in another format, rate or number of channels; empty where it can't.
std::vector<int16_t> Convert(const void* data, size_t bytes, SDL_AudioFormat format, int channels, int rate) {
    SDL_AudioCVT convert{};
    if (bytes == 0 || SDL_BuildAudioCVT(&convert, format, static_cast<Uint8>(channels), rate, AUDIO_S16SYS,
                                        static_cast<Uint8>(std::min(channels, 2)), AudioClip::rate) < 0) {
        return {};
    }
    // SDL converts in place, so the buffer must have room for the largest size in between.
    std::vector<Uint8> buffer(bytes * static_cast<size_t>(convert.len_mult));
    std::memcpy(buffer.data(), data, bytes);
    convert.buf = buffer.data();
    // `len_cvt` is set here too, because SDL fills it in only when it converts, and the size below
    // is taken from it.
    convert.len = convert.len_cvt = static_cast<int>(bytes);
    if (convert.needed && SDL_ConvertAudio(&convert) != 0) return {};
    std::vector<int16_t> samples(static_cast<size_t>(convert.len_cvt) / 2);
    std::memcpy(samples.data(), buffer.data(), samples.size() * 2);
    return samples;
}

std::vector<int16_t> DecodeVorbis(VorbisStream& stream) {
    std::vector<int16_t> samples;
    const auto channels = static_cast<size_t>(stream.Channels());
    constexpr int block = 16384;
    while (true) {
        const size_t before = samples.size();
        // Makes room for a full block, then cuts off what wasn't filled. Read comes back short
        // only when the stream gives no more, so a short block is the last.
        samples.resize(before + block * channels);
        const int got = stream.Read(samples.data() + before, block);
        samples.resize(before + static_cast<size_t>(got) * channels);
        if (got < block) break;
    }
    if (stream.Rate() == AudioClip::rate) return samples;
    return Convert(samples.data(), samples.size() * 2, AUDIO_S16SYS, stream.Channels(), stream.Rate());
}

bool StartsWith(std::span<const std::byte> file, std::string_view mark) {
    return file.size() >= mark.size() && std::memcmp(file.data(), mark.data(), mark.size()) == 0;
}

} // namespace

std::shared_ptr<const AudioClip> AudioClip::Decode(std::span<const std::byte> file, const std::string& name) {
    auto clip = std::make_shared<AudioClip>();
    clip->name = name;
    // The first four bytes decide, not the file's extension.
    if (StartsWith(file, "RIFF")) {
        SDL_AudioSpec spec{};
        Uint8* data = nullptr;
        Uint32 size = 0;
        // The 1 lets SDL free its reader, also on failure. The samples belong to SDL and are freed
        // below.
        if (SDL_LoadWAV_RW(SDL_RWFromConstMem(file.data(), static_cast<int>(file.size())), 1, &spec, &data, &size)) {
            // The same limit as in Convert, or the frames would be counted wrongly.
            clip->channels = std::min<int>(spec.channels, 2);
            clip->samples = Convert(data, size, spec.format, spec.channels, spec.freq);
            SDL_FreeWAV(data);
        }
    } else if (StartsWith(file, "OggS")) {
        VorbisStream stream(file);
        if (stream.Good()) {
            clip->channels = stream.Channels();
            clip->frames = stream.Frames();
            // Samples are not converted while a clip streams, so a long one at another rate is
            // decoded whole. At the common rate, the limit is 441000 frames.
            if (stream.Rate() == rate && clip->frames >= streamedSeconds * rate) {
                clip->streamed.assign(file.begin(), file.end());
                return clip;
            }
            clip->samples = DecodeVorbis(stream);
        }
    }
    // Counted anew, as a conversion changes the number: 48000 frames at 48000 a second become
    // about 44100. Whatever failed above has left no samples and ends in the error.
    clip->frames = static_cast<int64_t>(clip->samples.size()) / clip->channels;
    if (clip->frames > 0) return clip;
    Error("sound '" + name + "' is broken, or neither Ogg Vorbis nor WAV");
    return nullptr;
}

std::shared_ptr<const AudioClip> AudioClip::Load(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    // A file that can't be opened gives no bytes, and so Decode's error.
    const std::string bytes((std::istreambuf_iterator<char>(in)), {});
    return Decode(std::as_bytes(std::span(bytes)), file.stem().string());
}

AudioReader::AudioReader(std::shared_ptr<const AudioClip> clip) : clip(std::move(clip)) {}
// Here, because the header only declares VorbisStream, and deleting one needs the whole type.
AudioReader::~AudioReader() = default;

int AudioReader::Read(int16_t* to, int frameCount) {
    int got = static_cast<int>(std::clamp<int64_t>(clip->frames - position, 0, frameCount));
    if (got == 0) return 0;
    if (clip->streamed.empty()) {
        std::copy_n(clip->samples.begin() + position * clip->channels, got * clip->channels, to);
    } else {
        if (!stream) stream = std::make_unique<VorbisStream>(clip->streamed);
        // Only after Skip or Rewind do the two places differ; plain playing goes on without a
        // seek.
        if (stream->Position() != position) stream->Seek(position);
        got = stream->Read(to, got);
    }
    position += got;
    return got;
}

bool AudioReader::Skip(int64_t frameCount, bool loop) {
    position += frameCount;
    if (position < clip->frames) return true;
    // In a clip of 100 frames, 30 on from 90 is 20 for a loop; otherwise it stays at 100, where
    // Read gives 0. Decode lets no clip without frames through, so the division holds.
    position = loop ? position % clip->frames : clip->frames;
    return loop;
}

} // namespace engine
