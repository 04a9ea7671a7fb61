#pragma once
#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <cstddef>
#include <cstdint>
#include <span>

namespace engine {

// Ogg Vorbis data in memory, decoded bit by bit. The bytes must outlive the stream.
class VorbisStream {
public:
    explicit VorbisStream(std::span<const std::byte> file);
    ~VorbisStream();
    VorbisStream(const VorbisStream&) = delete;
    VorbisStream& operator=(const VorbisStream&) = delete;

    bool Good() const { return good; } // one plain stream with one or two channels
    int Channels() const { return channels; }
    int Rate() const { return rate; }
    int64_t Frames() { return good ? ov_pcm_total(&vorbis, -1) : 0; }
    int64_t Position() { return ov_pcm_tell(&vorbis); }
    void Seek(int64_t frame) { ov_pcm_seek(&vorbis, frame); }
    // Interleaved samples; returns how many frames, 0 at the end and where the data breaks off.
    int Read(int16_t* to, int frameCount);

private:
    static size_t ReadBytes(void* to, size_t size, size_t count, void* self);
    static int SeekBytes(void* self, ogg_int64_t offset, int from);
    static long TellBytes(void* self);

    std::span<const std::byte> file;
    int64_t cursor = 0;
    OggVorbis_File vorbis{};
    bool good = false;
    int channels = 0, rate = 0;
};

} // namespace engine
