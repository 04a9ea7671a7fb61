/*
 * Stores named pictures with the pages they lie on, and finds them again. Encode writes the pages
 * first and then the sprites, which name their page by its index; Decode reads the same fields in
 * the same order, so the two must change together. Pages stay compressed until their texture calls
 * for the pixels. InterfaceSprites searches the atlases of several bundles and remembers what it
 * found until another bundle is loaded.
 */
#include "engine/asset/Atlas.h"

#include <libdeflate.h>
#include <zlib.h>

#include "engine/asset/Bundle.h"
#include "engine/asset/BundleFile.h"
#include "engine/base/Log.h"
#include "engine/render/AtlasPages.h"

namespace engine {

InterfaceSprites theSprites;

namespace {

void PutEdges(ByteWriter& out, const Edges& e) {
    for (float side : {e.left, e.top, e.right, e.bottom}) out.Put(side);
}

void PutRect(ByteWriter& out, const Rect& r) {
    for (float part : {r.x, r.y, r.w, r.h}) out.Put(part);
}

std::string Deflate(const Texture& page) {
    uLong size = uLong(page.Width()) * uLong(page.Height()) * 4;
    // compressBound gives room for the worst case; compress2 then puts the true length into
    // `packed`, to which the string is cut.
    uLongf packed = compressBound(size);
    std::string out(packed, '\0');
    compress2(reinterpret_cast<Bytef*>(out.data()), &packed, reinterpret_cast<const Bytef*>(page.Pixels()), size, 6);
    out.resize(packed);
    return out;
}

std::shared_ptr<Texture> Packed(int width, int height, std::string packed, const std::string& name) {
    // The function owns its copy of the compressed bytes and of the name, so it can run after the
    // data given to Decode is gone.
    auto unpack = [size = size_t(width) * size_t(height) * 4, packed = std::move(packed), name](uint32_t* pixels) {
        std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> reader(
            libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
        // With no place given for the length, libdeflate also fails when fewer than `size` bytes
        // come out. A broken page turns fully transparent and is logged, as nothing can be thrown
        // back to Decode by then.
        if (libdeflate_zlib_decompress(reader.get(), packed.data(), packed.size(), pixels, size, nullptr) !=
            LIBDEFLATE_SUCCESS) {
            Error("atlas " + name + " has a broken page");
            std::fill_n(pixels, size / 4, 0);
        }
    };
    auto page = std::make_shared<Texture>(width, height, std::move(unpack));
    page->name = name;
    return page;
}

} // namespace

SpritePtr SpriteAtlas::Find(const std::string& sprite) const {
    auto found = sprites.find(sprite);
    return found == sprites.end() ? nullptr : found->second;
}

std::vector<std::string> SpriteAtlas::Names() const {
    std::vector<std::string> names;
    for (const auto& [sprite, picture] : sprites) names.push_back(sprite);
    return names;
}

void SpriteAtlas::Add(Sprite sprite) {
    // The key is copied first because the right side of the assignment is evaluated before the
    // left, and by then the name would have been moved away. A sprite of the same name is
    // replaced.
    std::string key = sprite.name;
    sprites[std::move(key)] = std::make_shared<const Sprite>(std::move(sprite));
}

std::string SpriteAtlas::Encode() const {
    std::vector<const Texture*> pages;
    // Sprites share pages, so each page is listed once, in the order in which the sprites, sorted
    // by name, first use it. Its place here is the index written below.
    for (const auto& [key, sprite] : sprites)
        if (std::ranges::find(pages, sprite->texture.get()) == pages.end()) pages.push_back(sprite->texture.get());

    ByteWriter out;
    out.Put(uint32_t(pages.size()));
    for (const Texture* page : pages) {
        out.Put(uint32_t(page->Width()));
        out.Put(uint32_t(page->Height()));
        out.Block(Deflate(*page));
    }
    out.Put(uint32_t(sprites.size()));
    for (const auto& [key, sprite] : sprites) {
        out.Block(key);
        out.Put(uint32_t(std::ranges::find(pages, sprite->texture.get()) - pages.begin()));
        PutRect(out, sprite->pixels);
        out.Put(sprite->unitsPerPixel);
        for (Vec2 v : {sprite->size, sprite->trim, sprite->pivot}) {
            out.Put(v.x);
            out.Put(v.y);
        }
        PutEdges(out, sprite->border);
    }
    return std::move(out.bytes);
}

std::unique_ptr<SpriteAtlas> SpriteAtlas::Decode(std::string_view data, const std::string& name) {
    ByteReader in(data);
    std::vector<std::shared_ptr<Texture>> pages;
    for (uint32_t left = in.Get<uint32_t>(); left > 0; --left) {
        auto width = in.Get<uint32_t>(), height = in.Get<uint32_t>();
        // Checked before any memory is taken for pixels: at 8192 by 8192 a page has 256 MiB of
        // them.
        if (width == 0 || height == 0 || width > 8192 || height > 8192)
            throw std::runtime_error("has a page of no use");
        pages.push_back(Packed(int(width), int(height), std::string(in.Block()), name));
    }

    auto vec = [&] {
        // The declarators are evaluated in order, so x is read before y; as arguments of a
        // function call the two reads could change places.
        float x = in.Get<float>(), y = in.Get<float>();
        return Vec2{x, y};
    };
    auto atlas = std::make_unique<SpriteAtlas>(name);
    for (uint32_t left = in.Get<uint32_t>(); left > 0; --left) {
        Sprite sprite;
        sprite.name = in.Block();
        auto page = in.Get<uint32_t>();
        // Must come before the index is used, as `pages` does not check it.
        if (page >= pages.size()) throw std::runtime_error("names a page that is not there");
        sprite.texture = pages[page];
        Vec2 corner = vec(), pixels = vec();
        sprite.pixels = {corner.x, corner.y, pixels.x, pixels.y};
        sprite.unitsPerPixel = in.Get<float>();
        sprite.size = vec();
        sprite.trim = vec();
        sprite.pivot = vec();
        Vec2 leftTop = vec(), rightBottom = vec();
        sprite.border = {leftTop.x, leftTop.y, rightBottom.x, rightBottom.y};
        atlas->Add(std::move(sprite));
    }
    return atlas;
}

bool InterfaceSprites::Load(const std::filesystem::path& file) {
    auto bundle = Bundle::Open(file);
    // Find and Names use the atlas without testing for null, so a bundle goes into the map only if
    // it has one of its file's name.
    if (!bundle || !bundle->Atlas(file.stem().string())) return false;
    bundles[file.stem().string()] = bundle;
    // A remembered sprite may come from a bundle just replaced, or a new bundle may now come first
    // for its name.
    adopted.clear();
    return true;
}

SpritePtr InterfaceSprites::Find(const std::string& name) {
    if (auto known = adopted.find(name); known != adopted.end()) return known->second;
    SpritePtr sprite;
    // The bundles are asked in the order of their atlas names, and the first that has the picture
    // wins.
    for (auto& [atlas, bundle] : bundles)
        if (!sprite) sprite = bundle->Atlas(atlas)->Find(name);
    if (!sprite) return nullptr;
    // The pages are there for good. Large pictures are seen on few screens, and one by one.
    constexpr float large = 200 * 200;
    // 200 by 200 pixels is still adopted, 201 by 200 keeps its own page. Either way the result is
    // remembered, so a picture is adopted once between two loads.
    if (sprite->pixels.w * sprite->pixels.h <= large) sprite = theAtlasPages.Adopt(*sprite);
    return adopted[name] = sprite;
}

std::vector<std::string> InterfaceSprites::Names() const {
    std::vector<std::string> names;
    // A name that two atlases share is listed twice, though Find gives only the first.
    for (auto& [atlas, bundle] : bundles) std::ranges::copy(bundle->Atlas(atlas)->Names(), std::back_inserter(names));
    return names;
}

} // namespace engine
