/*
 * Draws SVG files into textures and makes of them what the game loads, a JPEG or an atlas of
 * trimmed sprites. DrawSvg reads size, scale, border and pivot from the root tag, lets librsvg
 * draw on a cairo surface, and has Straighten turn the pixels into straight colour. MakeAtlas
 * takes such pictures, cuts off their clear edges, and notes in each sprite how the cut lies in
 * the whole drawing.
 */
#include "pack/Picture.h"

#include <SDL_image.h>
#include <librsvg/rsvg.h>

#include <pugixml.hpp>
#include <sstream>

#include "pack/Work.h"

using namespace engine;

namespace {

// The root element alone, for its attributes.
pugi::xml_node ReadRoot(const std::string& svg, pugi::xml_document& document) {
    // The node returned belongs to `document`, which the caller must keep as long as the node is
    // used. Without a root tag the node is empty, and its attributes read as 0 or as their
    // defaults.
    size_t begin = svg.find("<svg"), end = svg.find('>', begin);
    if (begin == std::string::npos || end == std::string::npos) return {};
    std::string root = svg.substr(begin, end - begin);
    // A root that closes itself ends in a slash here, which would stand twice once the ending is
    // added.
    if (root.back() == '/') root.pop_back();
    document.load_string((root + "/>").c_str());
    return document.document_element();
}

std::vector<float> NumbersIn(const char* text) {
    std::istringstream in(text);
    std::vector<float> numbers;
    // Stops at the first thing that is no number: `12 8 12 8` gives four, `12,8` just the 12.
    // Callers check how many there are and otherwise keep their defaults.
    for (float number; in >> number;) numbers.push_back(number);
    return numbers;
}

// From premultiplied to straight colour. Clear pixels beside drawn ones take their colour, for a scaled picture is
// blended across its edge and would get a dark rim.
void Straighten(Texture& image, const unsigned char* from, int stride) {
    int width = image.Width(), height = image.Height();
    auto* to = reinterpret_cast<uint8_t*>(image.Pixels());
    for (int y = 0; y < height; ++y) {
        auto* row = reinterpret_cast<const uint32_t*>(from + size_t(y) * stride);
        for (int x = 0; x < width; ++x, to += 4) {
            // Cairo's ARGB32 is a 32-bit word with alpha in the top byte, then red, green and
            // blue.
            uint32_t p = row[x], a = p >> 24;
            if (a == 0) continue;
            // Writes red, green and blue as separate bytes, and adding a / 2 rounds to the
            // nearest. With alpha 128 a red of 64 becomes (64 * 255 + 64) / 128 = 128.
            for (int part = 0; part < 3; ++part)
                to[part] = uint8_t(std::min(255u, (((p >> (16 - 8 * part)) & 255) * 255 + a / 2) / a));
            to[3] = uint8_t(a);
        }
    }
    auto* pixels = image.Pixels();
    // Each round carries the colour one pixel further, so two rounds reach two pixels out. The
    // finds are gathered first and set after the scan, or a colour would run on along the row
    // within a single round.
    for (int round = 0; round < 2; ++round) {
        std::vector<std::pair<size_t, uint32_t>> spread;
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                size_t at = size_t(y) * width + x;
                if (pixels[at] != 0) continue;
                for (auto [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
                    if (x + dx < 0 || x + dx >= width || y + dy < 0 || y + dy >= height) continue;
                    // Takes the colour without its alpha, so the filled pixel stays clear. Black
                    // counts as no colour, which does no harm: a clear pixel of 0 is black
                    // already.
                    uint32_t beside = pixels[size_t(y + dy) * width + x + dx] & 0xFFFFFF;
                    if (beside == 0) continue;
                    spread.emplace_back(at, beside);
                    break;
                }
            }
        for (auto [at, colour] : spread) pixels[at] = colour;
    }
}

struct Cut {
    int x = 0, y = 0, w = 0, h = 0;
};

// What is drawn of a picture. Nine-slices stay whole: their corners are measured from the edge.
Cut Drawn(const Picture& picture) {
    const Texture& image = *picture.image;
    int width = image.Width(), height = image.Height();
    if (picture.border != Edges{}) return {0, 0, width, height};
    // The bounds start inside out, so that the first drawn pixel sets all four. If there is none,
    // `right` stays -1 and a cut of one pixel is given, since a texture needs some size. Columns 3
    // to 10 make a width of 10 - 3 + 1 = 8.
    int left = width, right = -1, top = height, bottom = -1;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            if (image.Pixels()[size_t(y) * width + x] >> 24) {
                left = std::min(left, x), right = std::max(right, x);
                top = std::min(top, y), bottom = std::max(bottom, y);
            }
    return right < 0 ? Cut{0, 0, 1, 1} : Cut{left, top, right - left + 1, bottom - top + 1};
}

// Whole on the device's smaller copies too, the last of which is an eighth as wide.
int Even(int pixels) { return (pixels + 7) / 8 * 8; }

} // namespace

Picture DrawSvg(const std::filesystem::path& file, std::optional<float> scale) {
    std::string svg = MustRead(file);
    pugi::xml_document document;
    pugi::xml_node root = ReadRoot(svg, document);
    Picture picture;
    picture.name = file.stem().string();
    float width = root.attribute("width").as_float(), height = root.attribute("height").as_float();
    if (width <= 0 || height <= 0) throw std::runtime_error(file.string() + ": has no width and height");
    // The caller's scale goes before the file's `data-scale`; with neither it is 1.
    picture.scale = scale ? *scale : root.attribute("data-scale").as_float(1);
    if (auto border = NumbersIn(root.attribute("data-border").as_string()); border.size() == 4)
        picture.border = {border[0], border[1], border[2], border[3]};
    if (auto pivot = NumbersIn(root.attribute("data-pivot").as_string()); pivot.size() == 2)
        picture.pivot = {pivot[0], 1 - pivot[1]}; // drawings count from the top

    // Rounded, and at least one pixel: 10.4 units at scale 2 are 20.8 and become 21.
    int pixelsWide = std::max(1, int(std::lround(width * picture.scale)));
    int pixelsHigh = std::max(1, int(std::lround(height * picture.scale)));
    GError* error = nullptr;
    RsvgHandle* handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error);
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, pixelsWide, pixelsHigh);
    cairo_t* canvas = cairo_create(surface);
    // Spans the whole surface, so librsvg fits the drawing to the pixels and the scale takes
    // effect.
    RsvgRectangle place{0, 0, double(pixelsWide), double(pixelsHigh)};
    bool drawn = handle && rsvg_handle_render_document(handle, canvas, &place, &error);
    // The message is copied before its error is freed. The exception waits until the C objects
    // below are released, as nothing would release them after a throw.
    std::string fault = error ? error->message : "";
    if (error) g_error_free(error);
    // Cairo may hold back drawing; the pixels can be read directly only after a flush.
    cairo_surface_flush(surface);
    picture.image = std::make_shared<Texture>(pixelsWide, pixelsHigh);
    if (drawn)
        Straighten(*picture.image, cairo_image_surface_get_data(surface), cairo_image_surface_get_stride(surface));
    cairo_destroy(canvas);
    cairo_surface_destroy(surface);
    if (handle) g_object_unref(handle);
    if (!drawn) throw std::runtime_error(file.string() + ": " + fault);
    return picture;
}

Vec2 SvgSize(const std::filesystem::path& file) {
    pugi::xml_document document;
    pugi::xml_node root = ReadRoot(MustRead(file), document);
    return {root.attribute("width").as_float(), root.attribute("height").as_float()};
}

std::string EncodeJpeg(const Texture& picture) {
    // Photographs have no clear parts: what lies behind them is the paper of the game's windows.
    Texture image(picture.Width(), picture.Height());
    const Color paper = Color::Bytes(255, 246, 229);
    for (int y = 0; y < image.Height(); ++y)
        for (int x = 0; x < image.Width(); ++x) {
            const Color ink = picture.Pixel(x, y);
            // Alpha is the share of the ink: 0 gives plain paper, 1 the picture's own colour. The
            // ink itself goes in opaque, so that the result is opaque too.
            image.SetPixel(x, y, Lerp(paper, ink.WithAlpha(1), ink.a));
        }
    // The surface borrows these pixels and does not copy them: `image` has to live until the
    // surface is freed.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(image.Pixels(), image.Width(), image.Height(), 32,
                                                              image.Width() * 4, SDL_PIXELFORMAT_RGBA32);
    // Memory given to SDL_RWFromMem cannot grow, so there is room for the raw pixels and some
    // more: 100 by 100 pixels get 44096 bytes.
    std::string out(size_t(image.Width()) * size_t(image.Height()) * 4 + 4096, '\0');
    SDL_RWops* file = SDL_RWFromMem(out.data(), int(out.size()));
    bool written = IMG_SaveJPG_RW(surface, file, 0, 90) == 0;
    // The position after writing is the JPEG's length. It must be asked before the close, which is
    // why the 0 above tells SDL_image to leave the file open; a failed answer of -1 becomes 0.
    out.resize(size_t(std::max<Sint64>(0, SDL_RWtell(file))));
    SDL_RWclose(file);
    SDL_FreeSurface(surface);
    if (!written) throw std::runtime_error(std::string("JPEG: ") + IMG_GetError());
    return out;
}

std::unique_ptr<SpriteAtlas> MakeAtlas(const std::string& name, const std::vector<Picture>& pictures) {
    auto atlas = std::make_unique<SpriteAtlas>(name);
    for (const Picture& picture : pictures) {
        const Texture& from = *picture.image;
        const Cut cut = Drawn(picture);
        // The edge goes on around the cut, at least for a pixel.
        auto texture = std::make_shared<Texture>(Even(cut.w + 2), Even(cut.h + 2));
        // Clamping repeats the cut's outermost pixels in the margin, so a scaled sprite blends
        // with its own edge there.
        uint32_t* pixel = texture->Pixels();
        for (int y = 0; y < texture->Height(); ++y)
            for (int x = 0; x < texture->Width(); ++x)
                *pixel++ = from.Pixels()[size_t(cut.y + std::clamp(y - 1, 0, cut.h - 1)) * from.Width() + cut.x +
                                         std::clamp(x - 1, 0, cut.w - 1)];
        Sprite sprite;
        sprite.name = picture.name;
        sprite.texture = std::move(texture);
        // Skips the margin of one pixel. A cut 20 wide needs 22, which Even makes 24: one column
        // on the left, the 20, and three on the right.
        sprite.pixels = {1, 1, float(cut.w), float(cut.h)};
        sprite.unitsPerPixel = 1 / picture.scale;
        // The size is that of the whole drawing, so trimming does not change how large the sprite
        // counts.
        sprite.size = Vec2{float(from.Width()), float(from.Height())} / picture.scale;
        // Measured from the left and from the bottom: with a height of 100, a cut at y = 10 that
        // is 60 high leaves 30 below it.
        sprite.trim = Vec2{float(cut.x), float(from.Height() - cut.y - cut.h)} / picture.scale;
        sprite.pivot = picture.pivot;
        sprite.border = picture.border;
        atlas->Add(std::move(sprite));
    }
    return atlas;
}
