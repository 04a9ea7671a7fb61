/*
 * Looks clips up, turns a clip's frame into quads, and writes and reads a library as bytes. Inside
 * a program a frame points to its sprite; in the bytes it has only the sprite's name, so decoding
 * needs the atlas with those pictures first. Encode and Decode must go through the same fields in
 * the same order, since nothing in the bytes marks them.
 */
#include "engine/asset/Clips.h"

#include "engine/asset/BundleFile.h"

namespace engine {

int ClipLibrary::IdOf(const std::string& name) const {
    // The first of several clips with the same name wins.
    auto found = std::ranges::find(clips, name, &Clip::name);
    return found == clips.end() ? -1 : int(found - clips.begin());
}

const Clip* ClipLibrary::At(int id) const { return id >= 0 && id < int(clips.size()) ? &clips[size_t(id)] : nullptr; }

// IdOf's -1 needs no check of its own, as At gives null for it.
const Clip* ClipLibrary::Find(const std::string& name) const { return At(IdOf(name)); }

void BuildClipQuads(const ClipFrame& frame, const Rect& place, Color color, std::vector<Quad>& out) {
    if (!frame.sprite) return;
    const Sprite& sprite = *frame.sprite;
    // Quads that were in `out` before stay as they are; only the new ones are bent.
    size_t first = out.size();
    BuildSpriteQuads(sprite, place, color, ImageFill::Whole, 1, out);
    Vec2 foot{place.x + place.w * sprite.pivot.x, place.y + place.h * sprite.pivot.y};
    // The shift is measured at the sprite's own size: for a sprite 50 wide shown 100 wide, a shift
    // of 3 becomes 6. The width alone decides, also for the vertical part.
    float zoom = sprite.size.x > 0 ? place.w / sprite.size.x : 1;
    Affine bend = Affine::Placed(foot + frame.shift * zoom, frame.turn, frame.scale);
    for (size_t i = first; i < out.size(); ++i)
        for (Vertex& corner : out[i].corners) corner.position = bend(corner.position - foot);
}

std::string ClipLibrary::Encode() const {
    ByteWriter out;
    out.Put(uint32_t(clips.size()));
    for (const Clip& clip : clips) {
        out.Block(clip.name);
        out.Put(clip.fps);
        out.Put(int32_t(clip.loopStart));
        out.Put(uint8_t(clip.wrap));
        out.Put(uint32_t(clip.frames.size()));
        for (const ClipFrame& frame : clip.frames) {
            // Every frame must have its sprite here, though drawing accepts one without.
            out.Block(frame.sprite->name);
            out.Put(uint8_t(frame.event));
            for (float part : {frame.scale.x, frame.scale.y, frame.turn, frame.shift.x, frame.shift.y}) out.Put(part);
        }
    }
    return std::move(out.bytes);
}

std::unique_ptr<ClipLibrary> ClipLibrary::Decode(std::string_view data, const SpriteAtlas& pictures) {
    ByteReader in(data);
    auto library = std::make_unique<ClipLibrary>();
    for (uint32_t left = in.Get<uint32_t>(); left > 0; --left) {
        Clip& clip = library->clips.emplace_back();
        clip.name = in.Block();
        clip.fps = in.Get<float>();
        clip.loopStart = in.Get<int32_t>();
        auto wrap = in.Get<uint8_t>();
        // Single is the last of the enum; a way added after it would be refused here.
        if (wrap > uint8_t(Clip::Wrap::Single)) throw std::runtime_error("plays '" + clip.name + "' in an unknown way");
        clip.wrap = Clip::Wrap(wrap);
        for (uint32_t frames = in.Get<uint32_t>(); frames > 0; --frames) {
            ClipFrame& frame = clip.frames.emplace_back();
            std::string sprite(in.Block());
            frame.sprite = pictures.Find(sprite);
            if (!frame.sprite) throw std::runtime_error("lacks the picture '" + sprite + "' of '" + clip.name + "'");
            frame.event = in.Get<uint8_t>() != 0;
            for (float* part : {&frame.scale.x, &frame.scale.y, &frame.turn, &frame.shift.x, &frame.shift.y})
                *part = in.Get<float>();
        }
    }
    return library;
}

} // namespace engine
