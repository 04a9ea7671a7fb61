#pragma once
#include <cstdint>

namespace engine {

// All the time there is: nothing else asks the system. The real program runs it live; tests and played scripts step
// it, so that an hour passes in a moment and every run is the same.
class Clock {
public:
    Clock();
    // Begins a frame: takes the time since the last one, or the step where one is set.
    void BeginFrame();
    // Sleeps until the next frame is due, at one in `seconds` at most. A stepped clock waits for nobody.
    void AwaitFrame(double seconds);

    // Seconds of the current frame, at most a quarter second so that a stall never makes the game jump.
    float Delta() const { return delta; }
    // Seconds since start, counting sleep of the machine.
    double Seconds() const { return seconds; }
    uint64_t Frame() const { return frame; }

    // Universal time, in milliseconds since 1970: the wall clock's at the start, and goes on by itself however that is
    // set later. How long something takes is counted by it.
    int64_t Now() const;
    // The device's wall clock, told the same way. Its owner and the network may set it at any moment, so it says no
    // more than the hour that the player sees.
    int64_t WallClock() const;
    // Minutes to add to UTC for the device's local time at that moment.
    int ZoneMinutes(int64_t utcMilliseconds) const;

    // From now on each frame lasts `frameSeconds`, and time moves only with them.
    void Step(float frameSeconds, int64_t startMilliseconds);
    // Moves all time on without a frame in between.
    void Skip(double forward);
    // Sets the wall clock alone forward, or back, as the device's owner would.
    void SetWallClock(double forward);
    bool Stepped() const { return step > 0; }

private:
    float delta = 0, step = 0;
    double seconds = 0, skipped = 0, wallAhead = 0;
    uint64_t frame = 0;
    int64_t lastTick = 0, nextFrame = 0, stepStart = 0; // ticks count nanoseconds
    const int64_t startTick, startTime;
};

extern Clock theClock;

} // namespace engine
