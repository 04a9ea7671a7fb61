/*
 * Builds a FigureData from its text, one line at a time: the first word of a line picks the method
 * that appends to the bones, slots, skins or animations. Bones and slots are turned into indexes
 * as they are read, so a line can refer only to those above it. Picture names are gathered instead
 * and looked up after the last line. A fault in the text travels as an exception to the entry
 * function, which logs it and returns null, while a missing picture or sprite only warns.
 */
#include "engine/base/Log.h"
#include "engine/render/Figure.h"
#include "engine/text/Markup.h"
#include "engine/text/Utf.h"
#include "engine/text/WordLines.h"

namespace engine {

namespace {
// Keeps references to the name, the result and the finder, so it must not outlive them; it is made
// and used up within one expression.
class Reader {
public:
    Reader(std::string_view text, const std::string& name, FigureData& out, const FigureData::FindSprite& find)
        : line(text), name(name), out(out), find(find) {}

    void Read() {
        // Skin 0 exists before any line is read, so pictures without a skin line above them have
        // somewhere to go.
        out.skins.emplace_back();
        while (line.Next()) {
            std::string_view kind = line.Word(0);
            if (kind == "bone")
                ReadBone();
            else if (kind == "slot")
                ReadSlot();
            else if (kind == "skin")
                ReadSkin();
            else if (kind == "picture")
                ReadPicture();
            else if (kind == "animation")
                out.animations.push_back({std::string(line.Word(1)), line.Number("seconds"), {}, {}});
            else if (out.animations.empty())
                line.Fail("nothing is called " + std::string(kind) + " here");
            else if (kind == "event")
                ReadEvents();
            else
                ReadTrack(kind);
        }
        // Lengths can be settled only now, as tracks and events go on being added to the last
        // animation until another one begins.
        for (FigureData::Animation& animation : out.animations) Close(animation);
        // One skin having the picture is enough, since a slot may be empty in the others. An empty
        // name stands for an empty slot and is passed over.
        for (const auto& [picture, where] : wanted)
            if (picture != "" && std::ranges::none_of(out.skins, [&](const FigureData::Skin& skin) {
                    return std::ranges::count(skin.pictures, picture, &FigureData::Picture::name) > 0;
                }))
                WarnOf(picture, where);
    }

private:
    void WarnOf(const std::string& picture, int where) {
        Warn(name + ":" + std::to_string(where) + ": there is no picture " + picture);
    }

    template <class Thing>
    int Index(const std::vector<Thing>& things, std::string_view name) {
        // The first of several equal names wins.
        for (size_t i = 0; i < things.size(); ++i)
            if (things[i].name == name) return static_cast<int>(i);
        line.Fail("there is no " + std::string(name) + " above");
    }

    void ReadBone() {
        // The parent is looked up before the bone itself is added, so a bone can't be its own
        // parent and a parent's index is lower than its child's.
        int parent = line.Has("parent") ? Index(out.bones, line.Text("parent")) : -1;
        out.bones.push_back(
            {std::string(line.Word(1)), parent, line.Pair("at"), line.Number("turn"), line.Pair("scale", {1, 1})});
    }

    void ReadSlot() {
        out.slots.push_back(
            {std::string(line.Word(1)), Index(out.bones, line.Text("bone")), std::string(line.Text("picture"))});
        wanted.emplace_back(out.slots.back().picture, line.Line());
    }

    void ReadSkin() {
        // A bare skin line leads back to skin 0, also after named skins; the count includes the
        // word skin itself.
        skin = 0;
        if (line.Count() < 2) return;
        skin = out.skins.size();
        out.skins.push_back({std::string(line.Word(1)), line.Number("scale", 1), {}});
    }

    void ReadPicture() {
        FigureData::Picture picture{std::string(line.Word(1)), nullptr, {}};
        Affine place = Affine::Placed(line.Pair("at"), line.Number("turn"), line.Pair("scale", {1, 1}));
        const std::string sprite(line.Text("sprite", line.Word(1)));
        picture.sprite = find(sprite);
        // The picture is kept without quads, so its name still counts as present when the wanted
        // pictures are checked.
        if (!picture.sprite) WarnOf(sprite, line.Line());
        if (picture.sprite) {
            const Sprite& sprite = *picture.sprite;
            // Puts the pivot at 0,0, so that turn and scale work around it: a size of 100,60 with
            // a pivot of 0.5,0.5 starts at -50,-30.
            Vec2 size = sprite.size, corner = -(size * sprite.pivot);
            BuildSpriteQuads(sprite, {corner.x, corner.y, size.x, size.y}, {}, ImageFill::Whole, 1, picture.quads);
            // The placement is worked into the vertices once, which leaves the quads in the bone's
            // own plane.
            for (Quad& quad : picture.quads)
                for (Vertex& vertex : quad.corners) vertex.position = place(vertex.position);
        }
        out.skins[skin].pictures.push_back(std::move(picture));
    }

    void ReadEvents() {
        for (size_t i = 1; i < line.Count(); ++i) {
            auto parts = Parts(i);
            out.animations.back().events.push_back({line.ReadNumber(parts[0]), std::string(parts[1])});
        }
    }

    void ReadTrack(std::string_view kind) {
        // In the order of Moves, because the position found is cast to it: scale is at 2, which is
        // Moves::Scale. A new kind has to go to the same place in both.
        constexpr std::string_view kinds[] = {"turn", "move", "scale", "color", "show"};
        auto found = std::ranges::find(kinds, kind);
        if (found == std::end(kinds)) line.Fail("nothing is called " + std::string(kind));
        FigureData::Track track{static_cast<FigureData::Moves>(found - kinds), 0, {}};
        bool ofSlot = track.moves >= FigureData::Moves::Color;
        track.target = ofSlot ? Index(out.slots, line.Word(1)) : Index(out.bones, line.Word(1));
        for (size_t i = 2; i < line.Count(); ++i) {
            auto parts = Parts(i);
            FigureData::Key key{line.ReadNumber(parts[0]), {}, {}, Ease::Linear};
            // Equal times pass, only a step backwards fails. Close relies on this order when it
            // takes the last key as the latest.
            if (!track.keys.empty() && key.time < track.keys.back().time) line.Fail("goes back in time");
            ReadValue(track.moves, parts[1], key);
            if (parts.size() > 2) {
                key.ease = EaseNamed(parts[2]);
                // The name is turned back and compared, so that an unknown word fails instead of
                // passing as whatever easing came back for it.
                if (parts[2] != EaseName(key.ease)) line.Fail("there is no easing " + std::string(parts[2]));
            }
            track.keys.push_back(std::move(key));
        }
        // Close reads the last key of each track without asking whether there is one.
        if (track.keys.empty()) line.Fail("has no keys");
        out.animations.back().tracks.push_back(std::move(track));
    }

    // time:value[:easing]
    std::vector<std::string_view> Parts(size_t word) {
        auto parts = Split(line.Word(word), ':');
        // Callers read the first two parts unchecked.
        if (parts.size() < 2) line.Fail("\"" + std::string(line.Word(word)) + "\" is not time:value");
        return parts;
    }

    void ReadValue(FigureData::Moves moves, std::string_view text, FigureData::Key& key) {
        if (moves == FigureData::Moves::Picture) {
            key.picture = text == "-" ? "" : text;
            wanted.emplace_back(key.picture, line.Line());
        } else if (moves == FigureData::Moves::Color) {
            std::optional<Color> color = ReadColor(text);
            if (!color) line.Fail("\"" + std::string(text) + "\" is no colour");
            key.value = {color->r, color->g, color->b, color->a};
        } else {
            auto parts = Split(text, ',');
            key.value[0] = line.ReadNumber(parts[0]);
            // A single number serves for both: scale 0:2 gives 2,2.
            key.value[1] = parts.size() > 1 ? line.ReadNumber(parts[1]) : key.value[0];
        }
    }

    // An animation lasts as long as it says, or else to its last key.
    static void Close(FigureData::Animation& animation) {
        // A stated length stands even when keys lie beyond it. Without one, a last key at 0.8 and
        // an event at 1 give 1 second.
        if (animation.seconds > 0) return;
        for (const auto& track : animation.tracks)
            animation.seconds = std::max(animation.seconds, track.keys.back().time);
        for (const auto& event : animation.events) animation.seconds = std::max(animation.seconds, event.time);
    }

    WordLines line;
    const std::string& name;
    FigureData& out;
    const FigureData::FindSprite& find;
    // Where picture lines go; an index, as the list may move when it grows.
    size_t skin = 0;
    std::vector<std::pair<std::string, int>> wanted; // pictures in slots, and their lines: a skin may follow
};
} // namespace

std::unique_ptr<FigureData> FigureData::Read(std::string_view text, const std::string& name, const FindSprite& find) {
    auto data = std::make_unique<FigureData>();
    // On a fault the half-filled data is dropped with its pointer. Exceptions other than runtime
    // errors pass through to the caller.
    try {
        Reader(text, name, *data, find).Read();
    } catch (const std::runtime_error& fault) {
        Error(name + ":" + fault.what());
        return nullptr;
    }
    return data;
}

} // namespace engine
