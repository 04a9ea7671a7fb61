/*
 * Turns lines of text into the babble of small creatures, made with a simple model of a voice.
 * Read takes a family's settings, ReadPhrase splits a line into checked syllables, and Say renders
 * them, relying on those checks. Every 32 samples Say looks where mouth, pitch and loudness should
 * be, works out the strength of 32 harmonics from that, and sums them with breath and puffs of
 * noise. Mouth, pitch and loudness carry over between syllables, so one glides into the next.
 */
#include "Creature.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "Filter.h"

namespace sound {

namespace {

using Formants = std::array<float, 3>; // hertz of a grown man

// Throws std::out_of_range for other letters, so ReadPhrase lets only these five into a syllable's
// vowels.
Formants Vowel(char letter) {
    static const std::map<char, Formants> vowels = {{'a', {730, 1150, 2440}},
                                                    {'e', {510, 1800, 2480}},
                                                    {'i', {300, 2200, 2950}},
                                                    {'o', {530, 880, 2410}},
                                                    {'u', {330, 820, 2240}}};
    return vowels.at(letter);
}

// How a consonant begins: where the mouth stands, how long, how loud the voice is meanwhile, and the puff of air after.
struct Onset {
    Formants mouth;
    float seconds, voice, puff, puffHertz;
};

Onset Begin(char consonant) {
    static const std::map<char, Onset> onsets = {
        {'p', {{300, 800, 2200}, 0.020f, 0.00f, 0.35f, 900}},   {'b', {{250, 800, 2200}, 0.030f, 0.18f, 0.12f, 700}},
        {'t', {{300, 1800, 2700}, 0.020f, 0.00f, 0.25f, 3200}}, {'d', {{250, 1750, 2700}, 0.028f, 0.18f, 0.10f, 2800}},
        {'k', {{300, 1900, 2300}, 0.024f, 0.00f, 0.30f, 1900}}, {'g', {{250, 1900, 2300}, 0.030f, 0.18f, 0.12f, 1700}},
        {'m', {{260, 950, 2200}, 0.060f, 0.40f, 0, 1000}},      {'n', {{260, 1500, 2500}, 0.050f, 0.40f, 0, 1000}},
        {'l', {{350, 1250, 2700}, 0.045f, 0.60f, 0, 1000}},     {'w', {{300, 650, 2200}, 0.050f, 0.65f, 0, 1000}},
        {'y', {{270, 2250, 2950}, 0.050f, 0.65f, 0, 1000}},     {'h', {{500, 1400, 2450}, 0.035f, 0.10f, 0.22f, 1500}},
    };
    const auto found = onsets.find(consonant);
    // No consonant, or one without an entry, lasts 0 seconds, so Say goes straight to the vowel.
    // Its puffHertz still counts, as Say builds a filter from it for each syllable.
    return found == onsets.end() ? Onset{{500, 1400, 2450}, 0, 0, 0, 1000} : found->second;
}

// How loud the mouth lets a frequency through.
float Through(const Formants& formants, float hertz) {
    // Each formant is a resonance, and their gains multiply. Far below a formant the factor is
    // about 1, at the formant 1 / width, so 6.25 for the first, and at twice its frequency about a
    // third.
    float gain = 1;
    for (size_t i = 0; i < formants.size(); ++i) {
        const float ratio = hertz / formants[i];
        const float width = 0.16f + 0.03f * static_cast<float>(i);
        gain /= std::sqrt((1 - ratio * ratio) * (1 - ratio * ratio) + width * width * ratio * ratio);
        gain = std::min(gain, 20.f);
    }
    return gain;
}

// A place on a way of several points, 0 to 1.
template <class At>
float Along(float t, size_t points, At at) {
    // With 3 points and t = 0.75, place is 1.5: halfway from point 1 to point 2. There must be at
    // least one point, since points - 1 wraps around for none.
    const float place = std::clamp(t, 0.f, 1.f) * static_cast<float>(points - 1);
    const size_t from = std::min(static_cast<size_t>(place), points - 1), to = std::min(from + 1, points - 1);
    return std::lerp(at(from), at(to), place - static_cast<float>(from));
}

} // namespace

void Creature::Read(const Line& line) {
    const Line::Places places = {{"pitch", {&pitch}},   {"mouth", {&mouth}},     {"tilt", {&tilt}},
                                 {"breath", {&breath}}, {"flutter", {&flutter}}, {"vibrato", {&vibrato}}};
    for (const auto& [key, value] : line.settings) line.Set(key, value, "a voice", places);
}

std::vector<Creature::Syllable> Creature::ReadPhrase(const Line& line) {
    std::vector<Syllable> phrase;
    for (size_t i = 1; i < line.words.size(); ++i) {
        const std::vector<std::string_view> parts = Split(line.words[i], ':');
        Syllable syllable;
        // A rest such as .:0.1 leaves vowels and way empty; Say then lets the voice fade and keeps
        // the pitch where it is.
        if (parts[0] == "." && parts.size() == 2) {
            syllable.seconds = Number(line, parts[1]);
        } else if (parts.size() == 3 && !parts[0].empty()) {
            constexpr std::string_view vowels = "aeiou";
            syllable.vowels = parts[0];
            // From pia:0>5:0.14 come the consonant p, the vowels "ia", a way from 0 to 5 and 0.14
            // seconds.
            if (vowels.find(parts[0][0]) == std::string_view::npos) {
                syllable.consonant = parts[0][0];
                syllable.vowels.erase(0, 1);
            }
            // Refuses a consonant alone (p) and a second one (pla), which Vowel couldn't look up.
            if (syllable.vowels.empty() || syllable.vowels.find_first_not_of(vowels) != std::string::npos)
                line.Fail("'" + std::string(parts[0]) + "' can't be said");
            syllable.way = Numbers(line, parts[1], '>');
            syllable.seconds = Number(line, parts[2]);
        } else {
            line.Fail("'" + line.words[i] + "' wants letters:semitones:seconds");
        }
        phrase.push_back(std::move(syllable));
    }
    if (phrase.empty()) line.Fail("nothing to say");
    return phrase;
}

Samples Creature::Say(const std::vector<Syllable>& phrase, Chance& chance) const {
    constexpr int step = 32; // samples between two looks at the mouth
    constexpr float stepSeconds = static_cast<float>(step) / rate;
    constexpr float tau = 2 * std::numbers::pi_v<float>;
    constexpr size_t harmonicCount = 32;

    std::vector<Syllable> all = phrase;
    all.push_back({0, "", {}, 0.12f}); // time to fall silent
    Samples out;
    // The mouth starts in place, so the first syllable doesn't slide in from elsewhere. This needs
    // a phrase that isn't empty, which ReadPhrase sees to.
    Formants formants = Begin(phrase[0].consonant).mouth;
    float semitones = phrase[0].way.empty() ? 0 : phrase[0].way[0];
    float voice = 0, air = 0, phase = 0, wander = 0, clock = 0;
    std::array<float, harmonicCount> levels{}, targets{};
    Filter breathing(1500 * mouth, 2);

    for (const Syllable& syllable : all) {
        const Onset onset = Begin(syllable.consonant);
        Filter puffing(onset.puffHertz * std::sqrt(mouth), 1.5f);
        float puff = 0;
        bool begun = false;
        // `clock` runs through the whole phrase, so vibrato and purr don't start over with each
        // syllable.
        for (float time = 0; time < syllable.seconds; time += stepSeconds, clock += stepSeconds) {
            // Where mouth, pitch and loudness are going; they follow as quickly as a small body can.
            Formants mouthTarget = formants;
            float voiceTarget = 0;
            if (time < onset.seconds) {
                mouthTarget = onset.mouth;
                voiceTarget = onset.voice;
            } else if (!syllable.vowels.empty()) {
                // The puff goes off once, at the first look after the onset, and then dies down
                // sample by sample.
                if (!begun) puff = onset.puff;
                begun = true;
                const float done = time / syllable.seconds;
                for (size_t i = 0; i < mouthTarget.size(); ++i) {
                    // Times 1.3, the last vowel is due after 77% of the syllable, which gives the
                    // lagging mouth time to arrive.
                    mouthTarget[i] = Along(done * 1.3f, syllable.vowels.size(),
                                           [&](size_t at) { return Vowel(syllable.vowels[at])[i]; });
                }
                voiceTarget = 1 - 0.45f * done * done;
            }
            if (!syllable.way.empty()) {
                // Halfway through a way of 0>5 the target is 0.5 * 1.15 * 5 = 2.875 semitones; the
                // end is due after 87% of the syllable.
                const float target = Along(time / syllable.seconds * 1.15f, syllable.way.size(),
                                           [&](size_t at) { return syllable.way[at]; });
                semitones += 0.09f * (target - semitones);
            }
            // Covers a fixed share of what is left at each look, which makes a lag of about 12
            // milliseconds. Another `step` would change how fast mouth, pitch and voice move.
            for (size_t i = 0; i < formants.size(); ++i) formants[i] += 0.06f * (mouthTarget[i] - formants[i]);
            voice += 0.07f * (voiceTarget - voice);
            wander += 0.02f * (chance.Next() * 0.8f - wander);
            const float trembling = vibrato / 100 * std::sin(tau * 6.2f * clock);
            const float hertz = pitch * std::exp2((semitones + trembling + wander) / 12);
            const float purr = flutter > 0 ? 0.65f + 0.35f * std::sin(tau * flutter * clock) : 1;

            float loudest = 0;
            for (size_t n = 0; n < harmonicCount; ++n) {
                const auto number = static_cast<float>(n + 1);
                const float at = hertz * number;
                // Harmonics fade out between 7000 and 9000 hertz, so none folds back at half the
                // sample rate or vanishes with a click when the pitch rises.
                const float fadeOut = std::clamp((9000 - at) / 2000, 0.f, 1.f);
                targets[n] = fadeOut * Through(formants, at / mouth) / std::pow(number, tilt);
                // After the division below, the strongest harmonic stands at loudest ^ 0.2 before
                // voice and purr: 10 becomes 1.58, and 0.1 becomes 0.63.
                loudest = std::max(loudest, targets[n]);
            }
            // A narrow mouth speaks up, so that no syllable gets lost.
            for (float& target : targets) target *= voice * purr / std::pow(loudest, 0.8f);
            for (int i = 0; i < step; ++i) {
                phase += tau * hertz / rate;
                if (phase > tau) phase -= tau;
                // sin((n+1)x) = 2 cos(x) sin(nx) - sin((n-1)x), so one sine and one cosine serve
                // all the harmonics.
                const float twice = 2 * std::cos(phase);
                float before = 0, now = std::sin(phase), sample = 0;
                for (size_t n = 0; n < harmonicCount; ++n) {
                    // Covers about 64% of the way to the target within one step, so new targets
                    // don't click.
                    levels[n] += (targets[n] - levels[n]) / step;
                    sample += levels[n] * now;
                    const float after = twice * now - before;
                    before = now;
                    now = after;
                }
                // Both draws happen even without breath or puff, so changing `breath` leaves the
                // drift of the pitch as it was.
                breathing.Feed(chance.Next());
                puffing.Feed(chance.Next());
                air += 0.02f * (voice * breath - air);
                puff *= 0.9985f;
                out.push_back(sample + air * breathing.band + 2 * puff * puffing.band);
            }
        }
    }
    return out;
}

} // namespace sound
