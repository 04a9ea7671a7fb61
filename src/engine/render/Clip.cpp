/*
 * Turns a clock counted in frames into the picture to show, and tells listeners of the event
 * frames on the way. Read builds a library from text, all or nothing. Play sets the speed and the
 * first frame; Step moves the clock, asks FrameAt for the picture and has Tell go through the
 * frames passed. Listeners may call Play in the middle of this, so the player's state is settled
 * before they hear anything.
 */
#include "engine/render/Clip.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/text/WordLines.h"

namespace engine {

int Clip::FrameAt(double time) const {
    int count = static_cast<int>(frames.size()), at = std::max(static_cast<int>(time), 0);
    // Also keeps PingPong from dividing by zero: its round of 2 * count - 2 is 0 for one frame.
    if (count < 2) return 0;
    switch (wrap) {
    case Wrap::Loop:
    case Wrap::RandomLoop:
        return at % count;
    case Wrap::LoopSection: {
        int start = std::clamp(loopStart, 0, count - 1);
        // With 5 frames and loopStart 2, time 7 gives 2 + 5 % 3 = 4, and time 8 gives 2 again.
        return at < start ? at : start + (at - start) % (count - start);
    }
    case Wrap::PingPong: {
        // The end pictures show once per round: 4 frames make a round of 6, and 4 and 5 map back
        // to 2 and 1.
        int there = at % (2 * count - 2);
        return there < count ? there : 2 * count - 2 - there;
    }
    case Wrap::Once:
    case Wrap::RandomFrame:
        return std::min(at, count - 1);
    case Wrap::Single:
        break;
    }
    return 0;
}

std::unique_ptr<ClipLibrary> ClipLibrary::Read(std::string_view text, const std::string& name, const FindSprite& find) {
    auto library = std::make_unique<ClipLibrary>();
    std::shared_ptr<Clip> clip;
    try {
        for (WordLines line(text); line.Next();) {
            if (line.Word(0) == "clip") {
                clip = std::make_shared<Clip>();
                clip->name = line.Word(1);
                clip->fps = line.Number("fps", clip->fps);
                clip->loopStart = static_cast<int>(line.Number("loopStart"));
                // The position of a word here becomes the enum's number, so both must keep the
                // same order.
                constexpr std::string_view wraps[] = {"loop",        "loopSection", "once",  "pingPong",
                                                      "randomFrame", "randomLoop",  "single"};
                auto wrap = std::ranges::find(wraps, line.Text("wrap", "loop"));
                if (wrap == std::end(wraps)) line.Fail("there is no such wrap");
                clip->wrap = static_cast<Clip::Wrap>(wrap - wraps);
                // The library shares the clip already now; the frame lines that follow still add
                // to it through `clip`.
                library->clips.push_back(clip);
            } else if (line.Word(0) == "frame" && clip) {
                bool event = line.Count() > 2 && line.Word(2) == "event";
                clip->frames.push_back({find(std::string(line.Word(1))), event, line.Pair("scale", {1, 1}),
                                        line.Number("turn"), line.Pair("shift")});
            } else {
                line.Fail("neither a clip nor a frame of one");
            }
        }
    } catch (const std::runtime_error& fault) {
        Error(name + ":" + fault.what());
        return nullptr;
    }
    return library;
}

ClipPtr ClipLibrary::Find(std::string_view name) const {
    auto found = std::ranges::find(clips, name, [](const ClipPtr& clip) { return std::string_view(clip->name); });
    return found == clips.end() ? nullptr : *found;
}

void ClipPlayer::Play(ClipPtr next, float startSeconds, float wantedFps) {
    clip = std::move(next);
    ++plays;
    frame = 0;
    playing = clip && !clip->frames.empty();
    if (!playing) return;
    int count = static_cast<int>(clip->frames.size());
    fps = wantedFps > 0 ? wantedFps : clip->fps;
    time = startSeconds * fps;
    bool byChance = clip->wrap == Clip::Wrap::RandomFrame || clip->wrap == Clip::Wrap::RandomLoop;
    // Chance replaces startSeconds here. The clock starts on a whole frame, from which a
    // RandomLoop then runs on.
    if (byChance) time = theRandom.Int(0, count - 1);
    frame = clip->FrameAt(time);
    playing = clip->wrap != Clip::Wrap::RandomFrame && clip->wrap != Clip::Wrap::Single;
    // Starting one frame earlier makes Tell report the first picture itself, and no other.
    Tell(frame - 1, frame, 1);
}

void ClipPlayer::SetFrame(int number, bool tellEvent) {
    if (!clip || clip->frames.empty() || number < 0) return;
    frame = number % static_cast<int>(clip->frames.size());
    if (tellEvent) Tell(frame - 1, frame, 1);
}

void ClipPlayer::Build(const Rect& place, Color color, std::vector<Quad>& out) const {
    if (!Sprite()) return;
    const Clip::Frame& shown = clip->frames[frame];
    const engine::Sprite& sprite = *shown.sprite;
    size_t first = out.size();
    BuildSpriteQuads(sprite, place, color, ImageFill::Whole, 1, out);
    Vec2 pivot{place.x + place.w * sprite.pivot.x, place.y + place.h * sprite.pivot.y};
    // Shifts are in the sprite's own size: at half its width, a shift of 12 moves the picture by
    // 6.
    float zoom = sprite.size.x > 0 ? place.w / sprite.size.x : 1;
    Affine bend = Affine::Placed(pivot + shown.shift * zoom, shown.turn, shown.scale);
    for (size_t i = first; i < out.size(); ++i)
        for (Vertex& corner : out[i].corners) corner.position = bend(corner.position - pivot);
}

// Tells the event frames after `from` up to `last`; false when a listener has played something else.
bool ClipPlayer::Tell(int from, int last, int direction) {
    // Play raises `plays`, so a difference after a call means that `clip` and `frame` belong to
    // something else and the walk must stop.
    int play = plays;
    while (from != last) {
        from += direction;
        if (clip->frames[from].event && onEvent) onEvent(from);
        if (plays != play) return false;
    }
    return true;
}

void ClipPlayer::Step(float seconds) {
    if (!playing) return;
    time += fps * seconds;
    int count = static_cast<int>(clip->frames.size()), before = frame;
    frame = clip->FrameAt(time);
    if (clip->wrap == Clip::Wrap::PingPong) {
        Tell(before, frame, frame >= before ? 1 : -1);
        return;
    }
    if (clip->wrap == Clip::Wrap::Once && time >= count) {
        // Cleared before anyone is told, so that a Play from a listener stays in force. If that
        // happens during the events, the old clip's end goes untold.
        playing = false;
        if (Tell(before, frame, 1) && onEnd) onEnd();
        return;
    }
    if (frame >= before) {
        Tell(before, frame, 1);
        return;
    }
    // The frame went back, so the loop began anew: first the rest up to the last frame, then from
    // the restart on. The -1 below counts the restart frame in.
    int restart = clip->wrap == Clip::Wrap::LoopSection ? std::clamp(clip->loopStart, 0, count - 1) : 0;
    if (Tell(before, count - 1, 1)) Tell(restart - 1, frame, 1);
}

} // namespace engine
