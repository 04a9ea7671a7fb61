#pragma once
#include <cstdint>

namespace engine {

// All the time there is: nothing else asks the system. The real program runs it live; tests and played scripts step
// it, so that an hour passes in a moment and every run is the same.
class Clock {
public:
    // Begins a frame: takes the time since the last one, or the step where one is set.
    void BeginFrame();
    // Sleeps until the next frame is due, at one in `seconds` at most. A stepped clock waits for nobody.
    void AwaitFrame(double seconds);

    // Seconds of the current frame, at most a quarter second so that a stall never makes the game jump.
    float Delta() const { return delta; }
    // Seconds since start, counting sleep of the machine.
    double Seconds() const { return seconds; }
    uint64_t Frame() const { return frame; }

    // The device's wall clock: milliseconds since 1970, UTC.
    int64_t Now() const;
    // Minutes to add to UTC for the device's local time at that moment.
    int ZoneMinutes(int64_t utcMilliseconds) const;

    // From now on each frame lasts `frameSeconds`, and the wall clock moves only with them.
    void Step(float frameSeconds, int64_t startMilliseconds);
    // Moves both clocks on without a frame in between.
    void Skip(double forward);
    bool Stepped() const { return step > 0; }

private:
    float delta = 0, step = 0;
    double seconds = 0, skipped = 0;
    uint64_t frame = 0;
    int64_t lastTick = 0, nextFrame = 0, stepStart = 0; // ticks count nanoseconds
};

extern Clock theClock;

} // namespace engine
