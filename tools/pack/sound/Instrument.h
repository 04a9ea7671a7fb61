#pragma once
#include <map>
#include <string>
#include <vector>

#include "Chance.h"
#include "Text.h"

namespace sound {

constexpr int rate = 44100;
using Samples = std::vector<float>;

// What one note asks of an instrument.
struct Note {
    float pitch = 440;   // hertz
    float glideTo = 0;   // hertz reached at the note's end; 0: stays
    float loudness = 1;  // also makes it brighter
    float seconds = 0.3; // until it is let go
};

// A way to make notes, described by one line of content/sound/instruments.txt:
//
//   kalimba  ring   partials=1:1:1.4,2.9:0.1:0.2  knock=0.1:900:0.01
//   flute    tone   harmonics=1,0.3,0.1 attack=0.05 release=0.12 vibrato=5:12 breath=0.05
//   shaker   noise  band=6000:0.7 attack=0.01 decay=0.05
//
// ring    is struck or plucked and fades by itself: each partial has its ratio to the pitch, its level and the seconds
//         it takes to fade away. string=position:slope:seconds:damping makes the partials of a plucked string.
// tone    sounds as long as it is held, or fades within `decay`.
// noise   has no pitch: a band of noise, its middle in hertz and its sharpness.
struct Instrument {
    enum class Kind { Ring, Tone, Noise };
    struct Partial {
        float ratio, level, seconds;
    };
    struct Knock {
        float level = 0, hertz = 800, seconds = 0.01f;
    };
    struct Vibrato {
        float hertz = 5, cents = 0;
    };
    struct Band {
        float hertz = 4000, sharpness = 0.7f;
    };

    std::string name;
    Kind kind = Kind::Ring;
    std::vector<Partial> partials;
    std::vector<float> harmonics{1};
    float attack = 0.002f, decay = 0, release = 0.1f;
    float damped = 0;  // 1: a ring that ends when the note is let go
    float soft = 0.5f; // how much of its upper partials a quiet note loses, 0 to 1
    float detune = 0;  // cents between the copies that sound together
    float scoop = 0;   // cents below the pitch at the start
    float breath = 0;  // noise around the pitch
    Vibrato vibrato;
    Knock knock; // what strikes it
    Band band;
    std::vector<float> body; // hertz that its box brings out

    static Instrument Read(const Line& line);
    // One note, from its start until it has died away.
    Samples Play(const Note& note, Chance& chance) const;

private:
    void PlayRing(const Note& note, Chance& chance, Samples& out) const;
    void PlayTone(const Note& note, Chance& chance, Samples& out) const;
    void PlayNoise(const Note& note, Chance& chance, Samples& out) const;
    float Body(float hertz) const;
};

// By name.
using Instruments = std::map<std::string, Instrument, std::less<>>;
Instruments ReadInstruments(const std::string& text, const std::string& fileName);

} // namespace sound
