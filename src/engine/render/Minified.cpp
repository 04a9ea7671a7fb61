/*
 * Gives SDL textures their smaller mipmap levels by calling OpenGL beside SDL's renderer. Open
 * finds the GL functions and notes in a shared flag whether they can be used; Prepare then makes
 * room for the levels of one texture, and Renew averages changed rows down from level to level and
 * uploads them. The rows given to Renew should be widened with FirstRow and RowsEnd, so that they
 * halve evenly. While the flag is off, Prepare and Renew return at once.
 */
#include "engine/render/Minified.h"

#include <SDL.h>
#include <SDL_opengles2.h>

#include <algorithm>

namespace engine::Minified {

namespace {
// Down to an eighth; nothing is drawn smaller, and shared pages keep their pieces apart only so far.
constexpr int levels = 3;
// Full-size rows that go into one row of the smallest level: 8.
constexpr int step = 1 << levels;
constexpr GLenum maxLevel = 0x813D; // GL_TEXTURE_MAX_LEVEL, unknown to the oldest headers

constexpr GLenum rowLength = 0x0CF2; // GL_UNPACK_ROW_LENGTH

using Upload = void(GL_APIENTRY*)(GLenum, GLint, GLint, GLint, GLsizei, GLsizei, GLenum, GLenum, const void*);
using Create = void(GL_APIENTRY*)(GLenum, GLint, GLint, GLsizei, GLsizei, GLint, GLenum, GLenum, const void*);
using Set = void(GL_APIENTRY*)(GLenum, GLenum, GLint);
using Store = void(GL_APIENTRY*)(GLenum, GLint);
using Ask = GLenum(GL_APIENTRY*)();

Upload upload;
Create create;
Set set;
Store store;
Ask lastError;
bool works;
GLint format; // the same as SDL's own, or the levels do not belong together

// Averages four pixels, two channels at a time: with every other byte masked out, a sum of at most
// 4 * 255 + 2 = 1022 can't spill into its neighbour. The added 2 in each half rounds to the
// nearest: 1, 1, 2, 2 make 6 + 2 = 8, and 8 / 4 = 2.
uint32_t Average(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    constexpr uint32_t even = 0xff00ff;
    uint32_t low = (a & even) + (b & even) + (c & even) + (d & even) + 0x20002;
    uint32_t high = (a >> 8 & even) + (b >> 8 & even) + (c >> 8 & even) + (d >> 8 & even) + 0x20002;
    return (low >> 2 & even) | (high >> 2 & even) << 8;
}
} // namespace

void Open(SDL_Renderer* device) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(device, &info);
    std::string_view driver = info.name ? info.name : "";
    works = driver == "opengl" || driver == "opengles2";
    if (!works) return;
    format = driver == "opengl" ? 0x8058 /* GL_RGBA8 */ : GL_RGBA;
    auto find = [](auto& function, const char* name) {
        function = reinterpret_cast<std::remove_reference_t<decltype(function)>>(SDL_GL_GetProcAddress(name));
        // One missing function turns everything off, as a later find can't set the flag again.
        works = works && function;
    };
    find(upload, "glTexSubImage2D");
    find(create, "glTexImage2D");
    find(set, "glTexParameteri");
    find(store, "glPixelStorei");
    find(lastError, "glGetError");
}

size_t Prepare(SDL_Texture* texture, int width, int height) {
    float w, h;
    size_t size = 0;
    if (!works || SDL_GL_BindTexture(texture, &w, &h) != 0) return size;
    // Clears out earlier errors, so that the check below speaks only of the level limit.
    while (lastError() != GL_NO_ERROR) {
    }
    if (w == 1 && h == 1) { // otherwise the device wants sizes of its own and has no smaller copies
        set(GL_TEXTURE_2D, maxLevel, levels);
        if (lastError() == GL_NO_ERROR) {
            // Each level up to the limit needs its room before the filter uses them, or the
            // texture counts as incomplete. A texture of 100x60 gets 50x30, 25x15 and 12x7,
            // together 7836 bytes.
            for (int level = 1; level <= levels; ++level) {
                const int wide = std::max(width >> level, 1), high = std::max(height >> level, 1);
                create(GL_TEXTURE_2D, level, format, wide, high, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
                size += static_cast<size_t>(wide) * static_cast<size_t>(high) * 4;
            }
            set(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
        } else {
            // Holds for later textures as well, not just this one.
            works = false;
        }
    }
    SDL_GL_UnbindTexture(texture);
    return size;
}

// Rounds down to a multiple of 8: 13 gives 8.
int FirstRow(int changedFrom) { return changedFrom / step * step; }

// Rounds up, but not past the texture: 13 gives 16, or 14 when the height is 14.
int RowsEnd(int changedTo, int height) { return std::min((changedTo + step - 1) / step * step, height); }

void Renew(SDL_Texture* texture, std::vector<uint32_t>& rows, int width, int height, int from, int to) {
    float w, h;
    if (!works || SDL_GL_BindTexture(texture, &w, &h) != 0) return;
    store(rowLength, 0); // SDL leaves its own
    int rowCount = to - from;
    for (int level = 1; level <= levels; ++level) {
        int halfWidth = std::max(width / 2, 1), halfHeight = std::max(height / 2, 1);
        from /= 2;
        // An odd last row has no row of its own in the smaller copy: with height 9 and rows 8 to
        // 9, 4 - 4 leaves none.
        int count = std::min(std::max(rowCount / 2, 1), halfHeight - from);
        if (count <= 0) break;
        for (int y = 0; y < count; ++y) {
            // The limits on row and column matter where a single one is left, which is then
            // averaged with itself.
            const uint32_t* upper = &rows[static_cast<size_t>(std::min(y * 2, rowCount - 1)) * width];
            const uint32_t* lower = &rows[static_cast<size_t>(std::min(y * 2 + 1, rowCount - 1)) * width];
            // Written over the source itself. This works because the output fills up more slowly
            // than the input is read.
            uint32_t* out = &rows[static_cast<size_t>(y) * halfWidth];
            for (int x = 0; x < halfWidth; ++x) {
                int right = std::min(x * 2 + 1, width - 1);
                out[x] = Average(upper[x * 2], upper[right], lower[x * 2], lower[right]);
            }
        }
        upload(GL_TEXTURE_2D, level, 0, from, halfWidth, count, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
        // The copy just made is the source for the next level.
        width = halfWidth;
        height = halfHeight;
        rowCount = count;
    }
    SDL_GL_UnbindTexture(texture);
}

} // namespace engine::Minified
