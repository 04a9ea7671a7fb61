#pragma once
#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/render/DrawList.h"
#include "engine/tween/Ease.h"

namespace engine {

// A jointed figure as drawn and animated: shared by all that show it. Refer to it by `Ref`: it goes with its bundle.
//
// Its file, line by line (places in canvas units, y up; angles in degrees against the clock):
//
//     bone body at=0,40                        # the first has no parent
//     bone head parent=body at=-50,0 turn=5 scale=1
//     slot shell bone=body picture=shell       # drawn in this order, the last in front; no picture: empty at first
//     skin                                     # without a name: for every skin
//         picture head sprite=part_head at=0,0 turn=0 scale=1
//     skin red scale=1.2                       # wears these in place of or beside the common ones
//         picture shell sprite=part_shell_red
//     animation walk seconds=0.8               # each track: what it moves, then time:value[:easing up to the next]
//         turn head 0:0 0.4:12:InOutSine 0.8:0 # added to how the bone stands, as are places
//         move body 0:0,0 0.4:0,6
//         scale body 0:1,1 0.4:1,0.9           # multiplied, as are colours
//         color shell 0:#ffffff 0.4:#ff8888cc
//         show head 0:head 0.4:head_dizzy 0.6:- # another picture in the slot; - for none
//         event 0.4:step 0.8:step
class FigureData : public Mortal {
public:
    struct Bone {
        std::string name;
        int parent; // always an earlier one; -1: none
        Vec2 place;
        float turn;
        Vec2 scale;
    };
    struct Slot {
        std::string name;
        int bone;
        std::string picture;
    };
    struct Picture {
        std::string name;
        SpritePtr sprite;        // none: nothing is drawn
        std::vector<Quad> quads; // placed on the bone
    };
    struct Skin {
        std::string name;
        float scale = 1; // of the whole figure
        std::vector<Picture> pictures;
    };
    struct Key {
        float time;
        std::array<float, 4> value{};
        std::string picture;
        Ease ease = Ease::Linear;
    };
    enum class Moves { Turn, Place, Scale, Color, Picture };
    struct Track {
        Moves moves;
        int target; // a bone, or a slot for the last two
        std::vector<Key> keys;
    };
    struct Event {
        float time;
        std::string name;
    };
    struct Animation {
        std::string name;
        float seconds = 0;
        std::vector<Track> tracks;
        std::vector<Event> events;
    };

    using FindSprite = std::function<SpritePtr(const std::string& name)>;
    // None, and one error with name and line, when the file is broken. A sprite that is not found is a
    // warning and leaves its place empty.
    static std::unique_ptr<FigureData> Read(std::string_view text, const std::string& name, const FindSprite& find);

    std::vector<Bone> bones;
    std::vector<Slot> slots;
    std::vector<Skin> skins; // the first is the common one
    std::vector<Animation> animations;
};

// One figure on the stage.
class Figure {
public:
    Figure() = default;
    explicit Figure(Ref<const FigureData> shown) { Show(shown); }

    // Stands still, in the common skin, until told otherwise.
    void Show(Ref<const FigureData> shown);
    // False when there is none of that name; the figure then stays as it is.
    bool SetSkin(std::string_view name);
    bool Play(std::string_view animation, bool loop);
    void Stop() { playing = nullptr; }
    bool Playing() const { return playing != nullptr; }
    float speed = 1;

    // Moves on. Events and ends are told at once; what hears them may play another animation.
    void Step(float seconds);
    void Draw(DrawList& list, const Affine& toWorld, float alpha, Color tint = {});

    std::function<void(const std::string& event)> onEvent;
    std::function<void()> onEnd; // of an animation that is not looped

private:
    struct Shown { // in a slot
        const FigureData::Picture* picture = nullptr;
        Color color;
    };
    struct Stand { // a bone, on its parent
        Vec2 place, scale;
        float turn;
    };
    const FigureData::Picture* FindPicture(std::string_view name) const;
    void Pose();

    Ref<const FigureData> data;
    int skin = 0;
    const FigureData::Animation* playing = nullptr;
    const FigureData::Animation* posed = nullptr; // what it stands as, also after the end
    bool loops = false;
    float time = 0;
    int plays = 0; // tells whether a listener has played something else meanwhile
    std::vector<Stand> stands;
    std::vector<Affine> bones; // in the figure's plane
    std::vector<Shown> slots;
    std::vector<Quad> tinted;
};

} // namespace engine
