#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/render/DrawList.h"

namespace engine {

// Pictures shown one after the other.
struct Clip {
    // The numbers are those of stored clips.
    enum class Wrap {
        Loop = 0,
        LoopSection = 1, // from the start once, then from `loopStart` again and again
        Once = 2,
        PingPong = 3,
        RandomFrame = 4, // one picture by chance, which stays
        RandomLoop = 5,  // a loop that begins anywhere
        Single = 6       // the first picture, which stays
    };
    struct Frame {
        SpritePtr sprite;
        bool event = false; // told to whoever listens when it is shown or passed
        // How the picture is bent about its pivot, in this order: two drawings are enough to hop and to breathe.
        Vec2 scale{1, 1};
        float turn = 0; // degrees against the clock
        Vec2 shift;     // canvas units
    };

    std::string name;
    std::vector<Frame> frames;
    float fps = 12;
    int loopStart = 0;
    Wrap wrap = Wrap::Loop;

    // Which picture shows `time` frames after the beginning; the last one for good after a clip that plays once.
    int FrameAt(double time) const;
};
using ClipPtr = std::shared_ptr<const Clip>;

// Clips that travel together, found by name. Refer to one by `Ref`: it goes with its bundle, while a clip that plays
// goes on.
class ClipLibrary : public Mortal {
public:
    using FindSprite = std::function<SpritePtr(const std::string& name)>;

    // The format:
    //     clip smile fps=8 wrap=once              # loop, loopSection, once, pingPong, randomFrame, randomLoop, single
    //         frame smile
    //         frame smile_2 event scale=1,0.9 turn=5 shift=0,12
    //     clip walk fps=12 wrap=loopSection loopStart=2
    //         ...
    // None, and one error with name and line, when it is broken. A picture that is not found leaves its frame empty.
    static std::unique_ptr<ClipLibrary> Read(std::string_view text, const std::string& name, const FindSprite& find);

    std::vector<ClipPtr> clips;

    // None for an unknown name.
    ClipPtr Find(std::string_view clip) const;
};

// Plays one clip: its clock, counted in frames, and what it tells.
class ClipPlayer {
public:
    // Begins at the clip's start, also when it is already playing. `fps` 0: the clip's own.
    void Play(ClipPtr clip, float startSeconds = 0, float fps = 0);
    void Stop() { playing = false; }
    // Shows that picture, counted round and round, and leaves the clock alone. Nothing for a number below 0.
    void SetFrame(int number, bool tellEvent);
    // Moves the clock on. Events and the end are told at once; what hears them may play another clip.
    void Step(float seconds);

    bool Playing() const { return playing; }
    const ClipPtr& Current() const { return clip; }
    int Frame() const { return frame; }
    // As it is shown in a rectangle that the picture fills; nothing before the first Play.
    void Build(const Rect& place, Color color, std::vector<Quad>& out) const;
    // None before the first Play.
    SpritePtr Sprite() const { return clip && !clip->frames.empty() ? clip->frames[frame].sprite : nullptr; }

    std::function<void(int frame)> onEvent;
    std::function<void()> onEnd; // of a clip that plays once

private:
    bool Tell(int from, int last, int direction);

    ClipPtr clip;
    bool playing = false;
    double time = 0; // a loop may go on for days
    float fps = 0;
    int frame = 0;
    int plays = 0; // tells whether a listener has played something else meanwhile
};

} // namespace engine
