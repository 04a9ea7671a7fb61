/*
 * Decodes Ogg Vorbis from bytes in memory. The library asks for its input through three callbacks,
 * which treat the bytes as a file with `cursor` as the place in it; Read then collects the decoded
 * samples.
 */
#include "engine/audio/VorbisStream.h"

namespace engine {

VorbisStream::VorbisStream(std::span<const std::byte> file) : file(file) {
    // The library keeps `this` for its callbacks, so the object must stay where it is. There is no
    // callback for closing, as no file is open.
    if (ov_open_callbacks(this, &vorbis, nullptr, 0, {ReadBytes, SeekBytes, nullptr, TellBytes}) != 0) return;
    const vorbis_info* info = ov_info(&vorbis, -1);
    channels = info->channels;
    rate = static_cast<int>(info->rate);
    // Several streams in one file may differ in their channels: nothing of ours has them.
    good = ov_streams(&vorbis) == 1 && channels >= 1 && channels <= 2 && rate > 0;
}

VorbisStream::~VorbisStream() { ov_clear(&vorbis); }

int VorbisStream::Read(int16_t* to, int frameCount) {
    int done = 0;
    while (done < frameCount) {
        const int bytes = (frameCount - done) * channels * 2;
        // One call often gives less than was asked for, hence the loop. The numbers ask for
        // little-endian, 16-bit, signed samples.
        const long got = ov_read(&vorbis, reinterpret_cast<char*>(to + done * channels), bytes, 0, 2, 1, nullptr);
        if (got == OV_HOLE) continue; // a damaged page: go on after it
        if (got <= 0) break;
        done += static_cast<int>(got) / (channels * 2);
    }
    return done;
}

size_t VorbisStream::ReadBytes(void* to, size_t size, size_t count, void* self) {
    auto& stream = *static_cast<VorbisStream*>(self);
    const size_t left = stream.file.size() - static_cast<size_t>(stream.cursor);
    // Whole items only, as with `fread`: 10 bytes left and a size of 4 give two items. A size of 0
    // must not reach the division.
    const size_t items = size == 0 ? 0 : std::min(count, left / size);
    if (items > 0) std::memcpy(to, stream.file.data() + stream.cursor, items * size);
    stream.cursor += static_cast<int64_t>(items * size);
    return items;
}

int VorbisStream::SeekBytes(void* self, ogg_int64_t offset, int from) {
    auto& stream = *static_cast<VorbisStream*>(self);
    const auto size = static_cast<int64_t>(stream.file.size());
    const int64_t target = offset + (from == SEEK_SET ? 0 : from == SEEK_CUR ? stream.cursor : size);
    // The very end is a valid place; the library goes there to learn the length.
    if (target < 0 || target > size) return -1;
    stream.cursor = target;
    return 0;
}

long VorbisStream::TellBytes(void* self) { return static_cast<long>(static_cast<VorbisStream*>(self)->cursor); }

} // namespace engine
