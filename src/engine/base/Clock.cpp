#include "engine/base/Clock.h"

#include <algorithm>
#include <cmath>
#include <ctime>

namespace engine {

Clock theClock;

namespace {
int64_t BootNanoseconds() {
    timespec t{};
    clock_gettime(CLOCK_BOOTTIME, &t);
    return int64_t{t.tv_sec} * 1'000'000'000 + t.tv_nsec;
}
} // namespace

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

int64_t Clock::Now() const {
    if (step > 0) return stepStart + std::llround(seconds * 1000);
    timespec t{};
    clock_gettime(CLOCK_REALTIME, &t);
    return int64_t{t.tv_sec} * 1000 + t.tv_nsec / 1'000'000 + std::llround(skipped * 1000);
}

int Clock::ZoneMinutes(int64_t utcMilliseconds) const {
    time_t moment = utcMilliseconds / 1000;
    tm local{};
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

} // namespace engine
