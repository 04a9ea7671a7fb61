#pragma once
#include "Mix.h"

namespace sound {

// A piece of music that loops, as written in content/sound/music/:
//
//   score  tempo=92 meter=4 swing=0.56 room=1.4 loudness=-20
//   part   lead  kalimba  octave=5 volume=0.9 pan=0.1
//   part   uke   ukulele  octave=4 volume=0.5 pan=-0.3 voiced=1
//
//   section A
//     chords  F | Dm7 | Gm7 C7 | F
//     lead    c' . a g - f | d - (e f) a ...
//     uke     1 3 4 3
//   section A2 like=A
//     lead    ...
//   play A A2
//
// Bars are parted by "|"; the words of a bar share its time evenly, a group in brackets shares one word's time. A part
// with fewer bars than the section begins again, "%" repeats the bar before. A word is
//   c f# bb      a note of the part's octave;  c' one higher, c, one lower;  c+e both at once
//   1 2 3 4 5    a note of the chord, counted upwards from its root; of a "voiced" part from its lowest note, the chord
//                lying so that it moves little from the one before
//   v ^ *        the whole chord strummed down, lightly up, or at once
//   x            a stroke without pitch
//   - .          the note before goes on; a rest
// "!" behind it makes it louder, "?" softer. A section that is "like" another has its lines until it brings its own.
class Score {
public:
    Score(const std::string& text, const std::string& fileName);
    Stereo Play(const Instruments& instruments) const;

private:
    using Bar = std::vector<std::string>;
    struct Part {
        std::string name, instrument;
        float octave = 4, volume = 1, pan = 0, wide = 0, room = 1, late = 0, voiced = 0;
        Line line;
    };
    struct Row {
        std::vector<Bar> bars;
        Line line;
    };
    struct Section {
        std::map<std::string, Row, std::less<>> rows; // the chords too
        Line line;
    };
    struct Chord {
        std::vector<int> tones; // semitones above C, the root first
        int bass = 0;
        std::vector<int> voicing; // as a voiced part plays them, around the middle C
    };
    struct Slot {
        double beat, beats;
        std::string text;
        const Line* line; // where it is written; none for a rest of its own
    };

    static std::vector<Bar> ReadBars(const Line& line);
    static Chord ReadChord(const Line& line, const std::string& text);
    static void Voice(Chord& chord, const Chord* before);
    // Every word of one row through the whole piece, held notes joined.
    std::vector<Slot> Unroll(const std::string& row) const;
    void Divide(const Line& line, const Bar& bar, double start, double beats, std::vector<Slot>& slots) const;
    void PlayPart(const Part& part, const Instrument& instrument, const std::vector<Slot>& chordSlots,
                  const std::vector<Chord>& chords, Stereo& dry, Stereo& wet) const;
    std::vector<float> Pitches(const Part& part, const std::string& word, const Line& line, const Chord* chord) const;
    double Seconds(double beat) const;

    std::string name;
    float tempo = 100, meter = 4, swing = 0.5f, room = 1.4f, loudness = -20;
    std::vector<Part> parts;
    std::map<std::string, Section, std::less<>> sections;
    std::vector<const Section*> order;
};

} // namespace sound
