/*
 * Poses a figure's bones and slots from an animation's keys and draws its pictures. Show, SetSkin,
 * Play and Step change what is shown or when, then call Pose, which works everything out anew from
 * the data; Draw only reads the result. Step also tells events and the end, after posing, so a
 * listener finds the figure as it now stands. Listeners may call Show or Play, which `plays`
 * reveals.
 */
#include "engine/render/Figure.h"

#include <algorithm>

namespace engine {

namespace {
// Needs at least one key, sorted by time. Before the first key and after the last one their values
// hold.
std::array<float, 4> ValueAt(const std::vector<FigureData::Key>& keys, float time) {
    auto next = std::ranges::upper_bound(keys, time, {}, &FigureData::Key::time);
    if (next == keys.begin()) return next->value;
    auto before = next - 1;
    if (next == keys.end()) return before->value;
    // The earlier key's ease shapes the way to the next. The next key is strictly later than the
    // one before it, so the division is never by zero.
    float t = Eased(before->ease, (time - before->time) / (next->time - before->time));
    std::array<float, 4> value;
    for (size_t i = 0; i < value.size(); ++i) value[i] = Lerp(before->value[i], next->value[i], t);
    return value;
}

// Pictures can't be blended: each key's name holds until the next key.
const std::string& PictureAt(const std::vector<FigureData::Key>& keys, float time) {
    auto next = std::ranges::upper_bound(keys, time, {}, &FigureData::Key::time);
    return (next == keys.begin() ? next : next - 1)->picture;
}
} // namespace

void Figure::Show(Ref<const FigureData> shown) {
    data = shown;
    skin = 0;
    // With nothing posed, Pose shows the figure at rest.
    playing = posed = nullptr;
    ++plays;
    Pose();
}

bool Figure::SetSkin(std::string_view name) {
    if (!data) return false;
    auto found = std::ranges::find(data->skins, name, &FigureData::Skin::name);
    if (found == data->skins.end()) return false;
    skin = static_cast<int>(found - data->skins.begin());
    Pose();
    return true;
}

bool Figure::Play(std::string_view animation, bool loop) {
    if (!data) return false;
    auto found = std::ranges::find(data->animations, animation, &FigureData::Animation::name);
    if (found == data->animations.end()) return false;
    // `playing` drives the clock, `posed` the stance; apart, they let a finished animation keep
    // its last pose.
    playing = posed = &*found;
    loops = loop;
    time = 0;
    ++plays;
    Pose();
    return true;
}

void Figure::Step(float seconds) {
    if (!data || !playing) return;
    int play = plays;
    float from = time;
    time += seconds * speed;
    bool ended = time >= playing->seconds;
    // A loop tells of the rest of this round, then of the next one's beginning; rounds skipped whole are not told.
    float wrapped = playing->seconds > 0 ? std::fmod(time, playing->seconds) : 0;
    float until = time;
    if (ended) time = loops ? wrapped : playing->seconds;
    Pose();

    const FigureData::Animation& played = *playing;
    // Cleared before the listeners are called, so that a Play from one of them isn't undone.
    if (ended && !loops) playing = nullptr;
    auto tell = [&](float start, float end, bool endIncluded) {
        for (const FigureData::Event& event : played.events) {
            // The start counts and the end doesn't, so an event exactly between two steps is told
            // once, by the later one. Only the end of a round is included, as no later step would
            // reach it.
            if (event.time < start || event.time > end || (event.time == end && !endIncluded)) continue;
            if (onEvent) onEvent(event.name);
            // After another Play or Show the rest is no longer wanted, and without the data the
            // events themselves are gone.
            if (plays != play || !data) return false;
        }
        return true;
    };
    if (!ended) {
        tell(from, until, false);
    } else if (tell(from, played.seconds, true)) {
        // In a loop of 2 seconds, a step from 1.75 to 2.25 tells 1.75 to 2 above, then 0 up to
        // 0.25 here.
        if (loops)
            tell(0, wrapped, false);
        else if (onEnd)
            onEnd();
    }
}

const FigureData::Picture* Figure::FindPicture(std::string_view name) const {
    if (name.empty()) return nullptr;
    // The worn skin comes first; skin 0 supplies whatever it lacks.
    for (int worn : {skin, 0}) {
        auto found = std::ranges::find(data->skins[worn].pictures, name, &FigureData::Picture::name);
        if (found != data->skins[worn].pictures.end()) return &*found;
    }
    return nullptr;
}

void Figure::Pose() {
    if (!data) return;
    // Starting from rest each time keeps the turns and shifts added below from piling up between
    // calls.
    stands.clear();
    for (const FigureData::Bone& bone : data->bones) stands.push_back({bone.place, bone.scale, bone.turn});
    slots.resize(data->slots.size());
    for (size_t i = 0; i < slots.size(); ++i) slots[i] = {FindPicture(data->slots[i].picture), {}};

    if (posed)
        for (const FigureData::Track& track : posed->tracks) {
            if (track.moves == FigureData::Moves::Picture) {
                slots[track.target].picture = FindPicture(PictureAt(track.keys, time));
                continue;
            }
            auto [x, y, z, w] = ValueAt(track.keys, time);
            switch (track.moves) {
            case FigureData::Moves::Turn:
                stands[track.target].turn += x;
                break;
            case FigureData::Moves::Place:
                stands[track.target].place += {x, y};
                break;
            case FigureData::Moves::Scale:
                stands[track.target].scale = stands[track.target].scale * Vec2{x, y};
                break;
            default:
                // Colour replaces the slot's own, while the bone tracks add to or multiply the
                // rest stance.
                slots[track.target].color = {x, y, z, w};
            }
        }
    bones.resize(data->bones.size());
    for (size_t i = 0; i < bones.size(); ++i) {
        bones[i] = Affine::Placed(stands[i].place, stands[i].turn, stands[i].scale);
        int parent = data->bones[i].parent;
        float whole = data->skins[skin].scale;
        // Parents must stand before their children in the data, as their result is used here. The
        // skin's scale enters at the roots and reaches the others through them.
        bones[i] = (parent >= 0 ? bones[parent] : Affine{whole, 0, 0, whole, 0, 0}) * bones[i];
    }
}

void Figure::Draw(DrawList& list, const Affine& toWorld, float alpha, Color tint) {
    if (!data) return;
    // Clamped first, since a product above 1 would not fit into a byte.
    auto byte = [](float part) { return static_cast<uint8_t>(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); };
    for (size_t i = 0; i < slots.size(); ++i) {
        const FigureData::Picture* picture = slots[i].picture;
        if (!picture || !picture->sprite) continue;
        Color color = slots[i].color * tint;
        // Colours are written into a copy, so the picture's own quads stay as they are for the
        // next drawing.
        tinted = picture->quads;
        for (Quad& quad : tinted)
            for (Vertex& vertex : quad.corners) {
                vertex.r = byte(color.r);
                vertex.g = byte(color.g);
                vertex.b = byte(color.b);
                vertex.a = byte(color.a);
            }
        list.Add(picture->sprite->texture.get(), tinted.data(), static_cast<int>(tinted.size()),
                 toWorld * bones[data->slots[i].bone], alpha);
    }
}

} // namespace engine
