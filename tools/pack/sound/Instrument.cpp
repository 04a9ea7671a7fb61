/*
 * Reads instruments from lines of text and renders single notes as mono samples. Play picks one of
 * three ways by kind: PlayRing adds up fading sines, PlayTone runs harmonics under an envelope,
 * and PlayNoise filters noise without regard to the pitch. Each of them sizes the output itself,
 * and Play then lays the knock over its start. All unevenness is drawn from the Chance handed in,
 * so a note also depends on what was drawn before it.
 */
#include "Instrument.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "Filter.h"

namespace sound {

namespace {

constexpr float tau = 2 * std::numbers::pi_v<float>;
constexpr float highest = 11000; // hertz: what lies above only hisses

// Partials of a string plucked at `position` of its length: those that have a still point there are missing.
std::vector<Instrument::Partial> StringPartials(float position, float slope, float seconds, float damping) {
    std::vector<Instrument::Partial> partials;
    for (int i = 1; i <= 22; ++i) {
        const auto n = static_cast<float>(i);
        // Plucked at 0.5, the sine is about 0 for each even n, so every second partial falls away.
        const float level = std::abs(std::sin(n * std::numbers::pi_v<float> * position)) / std::pow(n, slope);
        // Stretches the higher partials: the tenth lies at 10.06 instead of 10.
        const float ratio = n * std::sqrt(1 + 0.00012f * n * n); // a string is a little stiff
        // Higher partials die sooner: with 2 seconds and a damping of 0.5, the third lasts 2 / (1
        // + 0.5 * 2) = 1 second.
        partials.push_back({ratio, level, seconds / (1 + damping * (n - 1))});
    }
    return partials;
}

// A change of `cents` as a factor.
float Cents(float cents) { return std::exp2(cents / 1200); }

// Stays at 0 before the start and at 1 after the end, so callers may pass times outside the range.
// It has no slope at either end, which avoids clicks.
float SmoothStep(float t) {
    t = std::clamp(t, 0.f, 1.f);
    return t * t * (3 - 2 * t);
}

// The factor by which something shrinks each frame that fades by 60 decibels within `seconds`.
float Fading(float seconds) { return std::exp(-6.9f / (std::max(seconds, 0.001f) * rate)); }

// Negative times count as 0, since turning a negative float into a size_t is undefined. Fractions
// of a frame are cut off.
size_t Frames(float seconds) { return static_cast<size_t>(std::max(0.f, seconds) * rate); }

} // namespace

Instrument Instrument::Read(const Line& line) {
    Instrument result;
    result.name = line.Word(0);
    const std::string& kind = line.Word(1);
    static const std::map<std::string, Kind, std::less<>> kinds = {
        {"ring", Kind::Ring}, {"tone", Kind::Tone}, {"noise", Kind::Noise}};
    if (!kinds.contains(kind)) line.Fail("'" + kind + "' is no kind of instrument");
    result.kind = kinds.at(kind);
    // These point into `result`, so it has to stay where it is until the settings are read.
    // Several places take their numbers in this order: vibrato=5:12 means hertz, then cents.
    const Line::Places places = {
        {"attack", {&result.attack}},
        {"decay", {&result.decay}},
        {"release", {&result.release}},
        {"damped", {&result.damped}},
        {"soft", {&result.soft}},
        {"detune", {&result.detune}},
        {"scoop", {&result.scoop}},
        {"breath", {&result.breath}},
        {"vibrato", {&result.vibrato.hertz, &result.vibrato.cents}},
        {"knock", {&result.knock.level, &result.knock.hertz, &result.knock.seconds}},
        {"band", {&result.band.hertz, &result.band.sharpness}},
    };
    for (const auto& [key, value] : line.settings) {
        if (key == "partials") {
            // partials=1:1:1.4,2.9:0.1:0.2 appends two partials, whereas `string` below replaces
            // the whole list.
            for (std::string_view partial : Split(value, ',')) {
                const auto n = Numbers(line, key, partial, 3);
                result.partials.push_back({n[0], n[1], n[2]});
            }
        } else if (key == "string") {
            const auto n = Numbers(line, key, value, 4);
            result.partials = StringPartials(n[0], n[1], n[2], n[3]);
        } else if (key == "harmonics" || key == "body") {
            (key == "body" ? result.body : result.harmonics) = Numbers(line, value, ',');
        } else {
            line.Set(key, value, "an instrument", places);
        }
    }
    return result;
}

Instruments ReadInstruments(const std::string& text, const std::string& fileName) {
    Instruments all;
    // Of two lines with the same name, the later one wins.
    for (const Line& line : ReadLines(text, fileName)) all.insert_or_assign(line.Word(0), Instrument::Read(line));
    return all;
}

Samples Instrument::Play(const Note& note, Chance& chance) const {
    Samples out;
    if (kind == Kind::Ring) PlayRing(note, chance, out);
    if (kind == Kind::Tone) PlayTone(note, chance, out);
    if (kind == Kind::Noise) PlayNoise(note, chance, out);

    if (knock.level > 0) {
        // A note shorter than the knock is lengthened with silence to hold it.
        out.resize(std::max(out.size(), Frames(knock.seconds * 2)));
        Filter filter(knock.hertz, 0.9f);
        const float fading = Fading(knock.seconds * 2);
        float level = knock.level * note.loudness;
        for (float& sample : out) {
            filter.Feed(chance.Next() * level);
            sample += filter.low;
            level *= fading;
            // 100 decibels down there is nothing left to hear, so the rest of a long note is
            // spared the work.
            if (level < 1e-5f) break;
        }
    }
    return out;
}

// How much the box of the instrument brings out that pitch.
float Instrument::Body(float hertz) const {
    float gain = 1;
    for (float peak : body) {
        // Counts in thirds of an octave: the gain is 2.2 at the peak itself, about 1.44 a third of
        // an octave away, and almost 1 a whole octave away.
        const float distance = std::log2(hertz / peak) * 3;
        gain += 1.2f * std::exp(-distance * distance);
    }
    return gain;
}

void Instrument::PlayRing(const Note& note, Chance& chance, Samples& out) const {
    const float longer = std::pow(440 / note.pitch, 0.5f); // low notes ring longer
    // The largest size_t stands for no limit: an undamped ring ignores how long the note is held.
    const size_t held = damped != 0 ? Frames(note.seconds + release) : ~size_t{0};
    for (const Partial& partial : partials) {
        const float hertz = note.pitch * partial.ratio;
        if (hertz > highest) continue;
        // With a loudness of 0.25 and soft = 0.5, a partial of ratio 4 gets another 0.25 ^ (0.5 *
        // 2) = 0.25 on top of the loudness. Ratios up to 1 lose nothing extra.
        const float softer = std::pow(note.loudness, soft * std::log2(std::max(1.f, partial.ratio)));
        const float level = partial.level * note.loudness * softer * Body(hertz) * (1 + 0.08f * chance.Next());
        const float seconds = partial.seconds * longer;
        // By then the partial is 66 decibels down, quiet enough to stop.
        const size_t length = std::min(Frames(seconds * 1.1f), held);
        out.resize(std::max(out.size(), length));
        // Two copies a hair apart beat slowly, as the real thing does.
        const int copies = detune > 0 && partial.ratio < 6 ? 2 : 1;
        for (int copy = 0; copy < copies; ++copy) {
            const float step = tau * hertz * Cents(copy == 0 ? 0 : detune) / rate;
            const double fading = Fading(seconds);
            // A fading sine without calling sin for each sample: every value follows from the two
            // before it, and c2 carries the fading. It runs in double because rounding errors
            // would build up from value to value.
            const double c1 = 2 * fading * std::cos(static_cast<double>(step)), c2 = fading * fading;
            double last = 0, next = std::sin(static_cast<double>(step)) * level / copies;
            for (size_t i = 0; i < length; ++i) {
                out[i] += static_cast<float>(last);
                const double after = c1 * next - c2 * last;
                last = next;
                next = after;
            }
        }
    }
    // Attack and end shape the finished sum, so they wait until the longest partial has set its
    // size.
    const size_t rise = std::min(Frames(attack), out.size());
    for (size_t i = 0; i < rise; ++i) out[i] *= SmoothStep(static_cast<float>(i) / static_cast<float>(rise));
    // Without damping, a short 0.03 seconds round off the end. Counting runs backwards from the
    // last frame, which becomes 0.
    const size_t fall = std::min(Frames(damped != 0 ? release : 0.03f), out.size());
    for (size_t i = 0; i < fall; ++i)
        out[out.size() - 1 - i] *= SmoothStep(static_cast<float>(i) / static_cast<float>(fall));
}

void Instrument::PlayTone(const Note& note, Chance& chance, Samples& out) const {
    // With a decay, the note lasts that long no matter when it is let go.
    const float sounding = decay > 0 ? decay : note.seconds;
    const size_t length = Frames(sounding + release);
    out.resize(length);
    const int copies = detune > 0 ? 3 : 1;
    std::array<float, 3> phases{};
    // Random phases keep the copies from starting as one; a single copy starts at phase 0.
    if (copies > 1)
        for (float& phase : phases) phase = std::numbers::pi_v<float> * chance.Next();
    const float wobble = std::numbers::pi_v<float> * chance.Next();
    // In cents, so that the glide sounds even: from 440 to 880 hertz it is 1200.
    const float glide = note.glideTo > 0 ? std::log2(note.glideTo / note.pitch) * 1200 : 0;
    const float fading = decay > 0 ? Fading(decay) : 1;
    const auto pitchAt = [&](float time) {
        // The glide arrives at note.seconds and stays there through the release. The scoop shrinks
        // to 37% within 35 milliseconds.
        float cents = glide * std::min(1.f, time / note.seconds) - scoop * std::exp(-time / 0.035f);
        // Vibrato sets in after 0.15 seconds and is full at 0.55, so short notes stay straight.
        cents += vibrato.cents * SmoothStep((time - 0.15f) / 0.4f) * std::sin(tau * vibrato.hertz * time + wobble);
        return note.pitch * Cents(cents);
    };
    const std::array<float, 3> apart{copies > 1 ? Cents(-detune) : 1, 1, Cents(detune)};
    Filter air(std::min(note.pitch * 2, 6000.f), 2);
    float fade = 1, hertz = 0, bright = 0;
    for (size_t i = 0; i < length; ++i) {
        const float time = static_cast<float>(i) / rate;
        fade *= fading;
        const float rise = SmoothStep(time / attack);
        const float fall = 1 - SmoothStep((time - sounding) / release);
        const float loudness = note.loudness * rise * fall * fade;
        // Powers are costly, so pitch and brightness are renewed only every 16 frames, about 0.36
        // milliseconds. Frame 0 is among them, so the zeros they start with are never used.
        if (i % 16 == 0) {
            hertz = pitchAt(time);
            // The upper harmonics come and go with the loudness.
            bright = std::pow(std::max(1e-4f, note.loudness * rise * fade), soft);
        }
        float sample = 0;
        for (int copy = 0; copy < copies; ++copy) {
            float& phase = phases[static_cast<size_t>(copy)];
            phase += tau * hertz * apart[static_cast<size_t>(copy)] / rate;
            if (phase > tau) phase -= tau;
            // sin(n x) from the two before it.
            const float twice = 2 * std::cos(phase);
            float before = 0, now = std::sin(phase), level = 1;
            // Stopping at `highest` also keeps harmonics from folding back at half the sample
            // rate.
            for (size_t n = 0; n < harmonics.size() && hertz * static_cast<float>(n + 1) < highest; ++n) {
                sample += harmonics[n] * level * now;
                const float after = twice * now - before;
                before = now;
                now = after;
                // With bright = 0.5 the second harmonic is halved and the third quartered.
                level *= bright;
            }
        }
        air.Feed(chance.Next());
        out[i] += loudness * (sample / static_cast<float>(copies) + air.band * breath);
    }
}

void Instrument::PlayNoise(const Note& note, Chance& chance, Samples& out) const {
    // Here the decay counts from the end of the attack, and `fade` waits for that too, so the
    // noise reaches its full level first.
    const float sounding = decay > 0 ? attack + decay : note.seconds;
    const size_t length = Frames(sounding + release);
    out.resize(length);
    // The same band twice in a row falls off more steeply on both sides.
    Filter first(band.hertz, band.sharpness), second(band.hertz, band.sharpness);
    const float fading = decay > 0 ? Fading(decay) : 1;
    const float even = std::sqrt(rate * band.sharpness / band.hertz); // a narrow band is as loud as a wide one
    float fade = 1;
    for (size_t i = 0; i < length; ++i) {
        const float time = static_cast<float>(i) / rate;
        if (time > attack) fade *= fading;
        first.Feed(chance.Next());
        second.Feed(first.band);
        const float fall = 1 - SmoothStep((time - sounding) / release);
        out[i] = even * second.band * note.loudness * SmoothStep(time / attack) * fade * fall;
    }
}

} // namespace sound
