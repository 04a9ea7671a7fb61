#pragma once
#include <array>

#include "engine/asset/Atlas.h"
#include "engine/render/DrawList.h"

namespace engine {

// One picture of a clip and how it is bent while it is shown. A creature hops and breathes with two drawings.
struct ClipFrame {
    SpritePtr sprite;
    bool event = false; // told to whoever plays the clip
    // About the sprite's pivot, in this order.
    Vec2 scale{1, 1};
    float turn = 0; // degrees against the clock
    Vec2 shift;     // canvas units
};

// Pictures shown in turn.
struct Clip {
    enum class Wrap : uint8_t { Loop, LoopSection, Once, PingPong, RandomFrame, RandomLoop, Single };

    std::string name;
    std::vector<ClipFrame> frames;
    float fps = 8;
    int loopStart = 0; // where a LoopSection goes on after its end
    Wrap wrap = Wrap::Loop;
};

// The clips of a bundle. Refer to it by `Ref`: it goes with the bundle.
class ClipLibrary : public Mortal {
public:
    // None when there is no such clip; asking is no fault.
    const Clip* Find(const std::string& name) const;
    const Clip* At(int id) const;
    int IdOf(const std::string& name) const; // -1: there is none

    std::vector<Clip> clips;

    // The form in which a bundle holds it; the pictures are named, and lie in an atlas of the same bundle.
    std::string Encode() const;
    // Throws `std::runtime_error` that says what is wrong.
    static std::unique_ptr<ClipLibrary> Decode(std::string_view data, const SpriteAtlas& pictures);
};

// Appends the frame as it is shown in a rectangle that its picture fills.
void BuildClipQuads(const ClipFrame& frame, const Rect& place, Color color, std::vector<Quad>& out);

} // namespace engine
