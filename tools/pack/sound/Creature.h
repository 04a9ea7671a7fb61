#pragma once
#include <array>

#include "Instrument.h"

namespace sound {

// How the creatures of one family talk: no words, a little mouth that opens and closes. From content/sound/voices.txt:
//
//   voice  sprout  pitch=430 mouth=1.5 breath=0.05
//     1  pia:0>5:0.14 ha:7>4:0.22
//     2  mu:0:0.2 pitch=380
//
// A phrase may change the family's settings for itself. Each syllable is its letters, its way in semitones above the
// family's pitch, and its seconds; "." is a rest. Letters: one of p b t d k g m n l w y h, or none, and then vowels (a
// e i o u), through which the mouth moves.
struct Creature {
    struct Syllable {
        char consonant = 0; // 0: none
        std::string vowels; // empty: a rest
        std::vector<float> way;
        float seconds = 0;
    };

    std::string family;
    float pitch = 400;  // hertz
    float mouth = 1.5f; // how much smaller than a grown man's
    float tilt = 1;     // how fast the upper harmonics fade: 1 as in a voice, 3 like a whistle
    float breath = 0.05f;
    float flutter = 0;  // hertz of a purr
    float vibrato = 12; // cents

    void Read(const Line& line); // takes the settings that stand there, and leaves the others
    static std::vector<Syllable> ReadPhrase(const Line& line);
    Samples Say(const std::vector<Syllable>& phrase, Chance& chance) const;
};

} // namespace sound
