/*
 * Lays mono sounds into a stereo buffer and finishes the mixture. Add wraps sounds around the end
 * of the buffer, AddRoom runs the mixture through a network of delays and adds only the echoes,
 * and Master filters it, sets its level and bends the peaks. Master gets its gain from Loudness,
 * which hears through filters of its own and leaves the sound as it is. TrimEnd goes by a fixed
 * level, so its cut depends on the loudness set before.
 */
#include "Mix.h"

#include <array>
#include <cmath>

#include "Filter.h"

namespace sound {

void Stereo::Add(const Samples& sound, size_t frame, float level, float pan) {
    // Runs from 0 at the left to pi / 2 at the right. The squares of both sides add up to 2 *
    // level² for every pan: in the middle each gets `level`, at the far left one gets 1.41 *
    // level.
    const float angle = (pan + 1) * std::numbers::pi_v<float> / 4;
    const float toLeft = level * std::cos(angle) * std::numbers::sqrt2_v<float>;
    const float toRight = level * std::sin(angle) * std::numbers::sqrt2_v<float>;
    // Needs at least one frame. A sound longer than the buffer goes round again and adds to
    // itself.
    frame %= left.size();
    for (float sample : sound) {
        left[frame] += sample * toLeft;
        right[frame] += sample * toRight;
        if (++frame == left.size()) frame = 0;
    }
}

namespace {

// A ring in which `place` holds the oldest sample. Last has to be read before Put, which
// overwrites it.
class Delay {
public:
    explicit Delay(int frames) : line(static_cast<size_t>(frames)) {}
    float Last() const { return line[place]; }
    void Put(float sample) {
        line[place] = sample;
        if (++place == line.size()) place = 0;
    }

private:
    Samples line;
    size_t place = 0;
};

// Eight echoes of different lengths that feed one another, each losing its treble as it goes round.
class Room {
public:
    explicit Room(float seconds) {
        // Longer lines lose more per round, so that all fall by 60 decibels within `seconds`: at
        // 0.5 seconds, 1103 frames keep 10 ^ -0.15 = 0.71.
        for (size_t i = 0; i < count; ++i)
            fading[i] = std::pow(10.f, -3.f * static_cast<float>(lengths[i]) / (seconds * rate));
    }
    void Feed(float left, float right) {
        // Spread the attack first, so that no single echo is heard.
        left = Spread(spread[0], left);
        right = Spread(spread[1], right);
        std::array<float, count> echo{};
        float sum = 0;
        for (size_t i = 0; i < count; ++i) {
            damped[i] += 0.35f * (lines[i].Last() - damped[i]);
            echo[i] = damped[i] * fading[i];
            sum += echo[i];
        }
        // Taking a quarter of the sum from each echo mixes the lines without changing their power:
        // a lone 1 becomes 0.75 in its own line and -0.25 in the other seven, and the squares
        // still add up to 1. Only fading and damping make the room fall silent.
        sum *= 2.f / count;
        for (size_t i = 0; i < count; ++i) lines[i].Put(echo[i] - sum + (i % 2 == 0 ? left : right));
        outLeft = echo[0] + echo[2] - echo[4] - echo[6] + 0.4f * (echo[1] - echo[5]);
        outRight = echo[1] + echo[3] - echo[5] - echo[7] + 0.4f * (echo[2] - echo[6]);
    }
    float outLeft = 0, outRight = 0;

private:
    // An all-pass: it smears a click over time but leaves each frequency as loud as before.
    static float Spread(Delay& delay, float sample) {
        const float late = delay.Last();
        const float in = sample - 0.6f * late;
        delay.Put(in);
        return late + 0.6f * in;
    }

    static constexpr size_t count = 8;
    // From 25 to 54 milliseconds, all prime, so that echoes seldom coincide. `fading` is worked
    // out from these, so `lines` must use the same numbers.
    static constexpr std::array<int, count> lengths{1103, 1277, 1433, 1597, 1789, 1949, 2153, 2371};
    std::array<Delay, count> lines{Delay(lengths[0]), Delay(lengths[1]), Delay(lengths[2]), Delay(lengths[3]),
                                   Delay(lengths[4]), Delay(lengths[5]), Delay(lengths[6]), Delay(lengths[7])};
    std::array<Delay, 2> spread{Delay(211), Delay(337)};
    std::array<float, count> fading{}, damped{};
};

// The ear's own weighting: deaf to rumble, keen on what a head in the way lifts.
Samples Weighted(const Samples& samples) {
    Filter rumble(60, 0.5f), lift(1700, 0.7f);
    Samples result;
    result.reserve(samples.size());
    for (float sample : samples) {
        rumble.Feed(sample);
        lift.Feed(rumble.high);
        // Well above 1700 hertz this comes to 1.58 times, about 4 decibels more.
        result.push_back(rumble.high + 0.58f * lift.high);
    }
    return result;
}

} // namespace

void AddRoom(const Stereo& sound, float seconds, float level, bool loop, Stereo& to) {
    Room room(seconds);
    Filter muddyLeft(220, 0.6f), muddyRight(220, 0.6f);
    // `to` needs at least as many frames. Without a loop, echoes past the last frame are lost, so
    // the sound has to leave them room.
    const size_t frames = sound.left.size();
    // The first time round only fills the room.
    for (int round = loop ? 0 : 1; round < 2; ++round) {
        for (size_t i = 0; i < frames; ++i) {
            muddyLeft.Feed(sound.left[i]);
            muddyRight.Feed(sound.right[i]);
            room.Feed(muddyLeft.high, muddyRight.high);
            if (round == 0) continue;
            to.left[i] += level * room.outLeft;
            to.right[i] += level * room.outRight;
        }
    }
}

float Loudness(const Stereo& sound, Measure measure) {
    const Samples left = Weighted(sound.left), right = Weighted(sound.right);
    const size_t block = measure == Measure::Whole ? rate * 4 / 10 : rate / 10;
    std::vector<double> powers;
    // Blocks overlap by three quarters, and those that reach past the end count as if silence
    // followed.
    for (size_t start = 0; start < left.size(); start += block / 4) {
        double power = 0;
        for (size_t i = start; i < std::min(start + block, left.size()); ++i)
            power += static_cast<double>(left[i]) * left[i] + static_cast<double>(right[i]) * right[i];
        powers.push_back(power / static_cast<double>(block));
    }
    // The tiny addend keeps the logarithm finite: silence gives about -121.
    const auto decibels = [](double power) { return static_cast<float>(10 * std::log10(power + 1e-12) - 0.7); };
    if (measure == Measure::Moment) return decibels(*std::max_element(powers.begin(), powers.end()));

    double mean = 0;
    for (double power : powers) mean += power / static_cast<double>(powers.size());
    double sum = 0;
    int count = 0;
    for (double power : powers) {
        // Powers of 1, 1 and 0.01 have a mean of 0.67; the last lies below a tenth of that and is
        // left out, so the result is 1.
        if (power < mean / 10) continue; // a rest
        sum += power;
        ++count;
    }
    return decibels(sum / std::max(count, 1));
}

void Master(Stereo& sound, float loudness, Measure measure) {
    for (Samples* side : {&sound.left, &sound.right}) {
        Filter rumble(35, 0.7f), air(2400, 0.6f);
        // Run in from the end, so that a loop starts as if it had played before.
        const size_t before = std::min<size_t>(side->size(), measure == Measure::Whole ? rate : 0);
        // Only feeds the filters, and has to come before the loop below overwrites these samples.
        for (size_t i = side->size() - before; i < side->size(); ++i) {
            rumble.Feed((*side)[i]);
            air.Feed(rumble.high);
        }
        for (float& sample : *side) {
            rumble.Feed(sample);
            air.Feed(rumble.high);
            sample = rumble.high + 1.1f * air.high; // wooden and plucked notes alone would sound like under a blanket
        }
    }
    // Measured after the filters, since they change the loudness, and once for both sides, which
    // keeps their balance.
    const float gain = std::pow(10.f, (loudness - Loudness(sound, measure)) / 20);
    for (Samples* side : {&sound.left, &sound.right}) {
        for (float& sample : *side) {
            constexpr float knee = 0.6f, top = 0.85f;
            const float size = std::abs(sample) * gain;
            // Up to 0.6 nothing is bent; above that a peak nears 0.85 but never passes it, so 1.0
            // becomes about 0.83.
            const float bent = size <= knee ? size : knee + (top - knee) * std::tanh((size - knee) / (top - knee));
            sample = std::copysign(bent, sample);
        }
    }
}

void TrimEnd(Stereo& sound) {
    constexpr float heard = 0.0008f;
    // Both sides must be quiet for a frame to go, and one frame stays even of pure silence.
    size_t end = sound.left.size();
    while (end > 1 && std::abs(sound.left[end - 1]) < heard && std::abs(sound.right[end - 1]) < heard) --end;
    const size_t fade = std::min<size_t>(end, rate / 100);
    for (Samples* side : {&sound.left, &sound.right}) {
        side->resize(end);
        for (size_t i = 0; i < fade; ++i) (*side)[end - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
    }
}

} // namespace sound
