#include "engine/base/Clock.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <thread>

namespace engine {

Clock theClock;

namespace {
int64_t BootNanoseconds() {
    timespec t{};
    clock_gettime(CLOCK_BOOTTIME, &t);
    return int64_t{t.tv_sec} * 1'000'000'000 + t.tv_nsec;
}

int64_t WallMilliseconds() {
    timespec t{};
    clock_gettime(CLOCK_REALTIME, &t);
    return int64_t{t.tv_sec} * 1000 + t.tv_nsec / 1'000'000;
}
} // namespace

Clock::Clock() : startTick(BootNanoseconds()), startTime(WallMilliseconds()) {}

void Clock::BeginFrame() {
    ++frame;
    if (step > 0) {
        delta = step;
        seconds += step;
        return;
    }
    int64_t tick = BootNanoseconds();
    double passed = lastTick ? static_cast<double>(tick - lastTick) / 1e9 : 0;
    lastTick = tick;
    seconds += passed;
    delta = static_cast<float>(std::min(passed, 0.25));
}

void Clock::AwaitFrame(double length) {
    if (step > 0) return;
    // Counted from when the last one was due, so that a screen that also waits for its own turn keeps the pace. What is
    // late by more than a frame is not caught up with.
    const int64_t now = BootNanoseconds(), frameLength = std::llround(length * 1e9);
    nextFrame = std::max(nextFrame, now - frameLength) + frameLength;
    std::this_thread::sleep_for(std::chrono::nanoseconds(nextFrame - now));
}

int64_t Clock::Now() const {
    if (step > 0) return stepStart + std::llround(seconds * 1000);
    return startTime + (BootNanoseconds() - startTick) / 1'000'000 + std::llround(skipped * 1000);
}

int64_t Clock::WallClock() const {
    return (step > 0 ? Now() : WallMilliseconds() + std::llround(skipped * 1000)) + std::llround(wallAhead * 1000);
}

int Clock::ZoneMinutes(int64_t utcMilliseconds) const {
    time_t moment = utcMilliseconds / 1000;
    tm local{};
    tzset(); // else the zone stays the one that it was first asked for
    localtime_r(&moment, &local);
    return static_cast<int>(local.tm_gmtoff / 60);
}

void Clock::Step(float frameSeconds, int64_t startMilliseconds) {
    step = frameSeconds;
    stepStart = startMilliseconds - std::llround(seconds * 1000);
}

void Clock::Skip(double forward) {
    seconds += forward;
    skipped += forward;
}

void Clock::SetWallClock(double forward) { wallAhead += forward; }

} // namespace engine
