/*
 * Encodes a stereo sound as Vorbis and gathers the Ogg pages in memory, to be written to disk in
 * one go at the end. Samples pass from the analysis state to blocks, from blocks to packets and
 * from packets to pages, and each stage is drained before more goes in. Settings that the encoder
 * refuses throw before the file is opened, so an older file is left as it was.
 */
#include "OggFile.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace sound {

void WriteOgg(const std::filesystem::path& file, const Stereo& sound, float quality, bool mono) {
    std::string bytes;
    // A page points into memory that the stream uses again, so its bytes are copied out before the
    // next call on the stream.
    const auto put = [&](const ogg_page& page) {
        bytes.append(reinterpret_cast<const char*>(page.header), static_cast<size_t>(page.header_len));
        bytes.append(reinterpret_cast<const char*>(page.body), static_cast<size_t>(page.body_len));
    };

    vorbis_info info;
    vorbis_info_init(&info);
    if (vorbis_encode_init_vbr(&info, mono ? 1 : 2, rate, quality) != 0) throw std::runtime_error("no Vorbis encoder");
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    vorbis_dsp_state state;
    vorbis_analysis_init(&state, &info);
    vorbis_block block;
    vorbis_block_init(&state, &block);
    ogg_stream_state stream;
    ogg_stream_init(&stream, 1);

    // The headers are flushed, not paged out, because Vorbis wants its audio to begin on a fresh
    // page.
    ogg_packet packets[3];
    vorbis_analysis_headerout(&state, &comment, &packets[0], &packets[1], &packets[2]);
    for (ogg_packet& packet : packets) ogg_stream_packetin(&stream, &packet);
    ogg_page page;
    while (ogg_stream_flush(&stream, &page) != 0) put(page);

    constexpr size_t step = 4096;
    const size_t frames = sound.left.size();
    // Runs once more after the last frames, since a count of 0 is what ends the stream: 10000
    // frames go in as 4096, 4096, 1808 and 0.
    for (size_t start = 0;; start += step) {
        const size_t count = start < frames ? std::min(step, frames - start) : 0;
        if (count > 0) {
            float** buffer = vorbis_analysis_buffer(&state, static_cast<int>(count));
            for (size_t i = 0; i < count; ++i) {
                // The length is taken from the left side alone, so the right must be as long.
                const float left = sound.left[start + i], right = sound.right[start + i];
                buffer[0][i] = mono ? (left + right) / 2 : left;
                if (!mono) buffer[1][i] = right;
            }
        }
        vorbis_analysis_wrote(&state, static_cast<int>(count)); // nothing more: the end
        while (vorbis_analysis_blockout(&state, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&state, &packet) != 0) {
                ogg_stream_packetin(&stream, &packet);
                while (ogg_stream_pageout(&stream, &page) != 0) put(page);
            }
        }
        if (count == 0) break;
    }
    while (ogg_stream_flush(&stream, &page) != 0) put(page);

    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&state);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&info);

    std::ofstream out(file, std::ios::binary);
    if (!out.write(bytes.data(), static_cast<std::streamsize>(bytes.size())))
        throw std::runtime_error("can't write " + file.string());
}

} // namespace sound
