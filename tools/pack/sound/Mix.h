#pragma once
#include "Instrument.h"

namespace sound {

struct Stereo {
    Samples left, right;

    explicit Stereo(size_t frames) : left(frames), right(frames) {}
    // Adds a sound at a frame; `pan` runs from -1 (left) to 1. Past the end it goes on at the start, as in a loop.
    void Add(const Samples& sound, size_t frame, float level, float pan);
};

// Adds what a small warm room answers to `sound`. In a loop the end still rings at the start.
void AddRoom(const Stereo& sound, float seconds, float level, bool loop, Stereo& to);

// Loudness as ears take it, in decibels below full scale: of the whole, leaving out rests; or of its loudest moment.
enum class Measure { Whole, Moment };
float Loudness(const Stereo& sound, Measure measure);

// Takes out what lies below hearing, opens up the treble, brings the sound to that loudness and rounds off peaks that
// stick out.
void Master(Stereo& sound, float loudness, Measure measure);

// Cuts the silence behind it.
void TrimEnd(Stereo& sound);

} // namespace sound
