/*
 * Reads a piece of music from its text and plays it into a stereo loop. The constructor turns
 * lines into parts, sections and an order of play, and checks the names that they use. Play
 * unrolls the chords over the whole piece and voices them one after another, then PlayPart does
 * the same unrolling for each part and looks up the chord that sounds under each note. Time is
 * counted in beats until Seconds applies swing and tempo. Slots and the order of play point into
 * the sections' map, so the sections must stay unchanged while a piece is played.
 */
#include "Score.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace sound {

Score::Score(const std::string& text, const std::string& fileName) : name(fileName.substr(fileName.rfind('/') + 1)) {
    // Points into the map, whose entries keep their place when others are added. It stays set
    // until the next section, so indented lines go to the latest one; before the first,
    // indentation makes no difference.
    Section* section = nullptr;
    for (const Line& line : ReadLines(text, fileName)) {
        const std::string& first = line.Word(0);
        if (line.indented && section) {
            // Assigning replaces a row that came from a "like" section. Chords are read here just
            // to report mistakes early, and Play reads them again. As ReadChord takes no rest,
            // hold or bracket, each word in a chords row is a real chord with a line, which Play
            // and PlayPart rely on.
            const Row& row = section->rows[first] = {ReadBars(line), line};
            if (first != "chords") continue;
            for (const Bar& bar : row.bars)
                for (const std::string& chord : bar) ReadChord(line, chord);
        } else if (first == "score") {
            for (const auto& [key, value] : line.settings)
                line.Set(key, value, "a score",
                         {{"tempo", {&tempo}},
                          {"meter", {&meter}},
                          {"swing", {&swing}},
                          {"room", {&room}},
                          {"loudness", {&loudness}}});
        } else if (first == "part") {
            Part part;
            part.name = line.Word(1);
            part.instrument = line.Word(2);
            part.line = line;
            for (const auto& [key, value] : line.settings)
                line.Set(key, value, "a part",
                         {{"octave", {&part.octave}},
                          {"volume", {&part.volume}},
                          {"pan", {&part.pan}},
                          {"wide", {&part.wide}},
                          {"room", {&part.room}},
                          {"late", {&part.late}},
                          {"voiced", {&part.voiced}}});
            parts.push_back(std::move(part));
        } else if (first == "section") {
            Section made;
            for (const auto& [key, value] : line.settings) {
                // The model must already be in the map, and its rows are copied as they are now,
                // so later changes to it don't reach the copy.
                const auto like = sections.find(value);
                if (key != "like" || like == sections.end()) line.Fail("no section '" + value + "' before this one");
                made = like->second;
            }
            // Set after the copy, so that faults name this section's line and not the model's.
            made.line = line;
            section = &(sections[line.Word(1)] = std::move(made));
        } else if (first == "play") {
            for (size_t i = 1; i < line.words.size(); ++i) {
                const auto found = sections.find(line.words[i]);
                if (found == sections.end()) line.Fail("no section '" + line.words[i] + "'");
                order.push_back(&found->second);
            }
        } else {
            line.Fail("'" + first + "' is unknown");
        }
    }
    // Checked at the end because a part may be declared after the sections that use it. Unroll
    // takes a section's length from its chords, so they can't be absent.
    for (const auto& [title, made] : sections) {
        if (!made.rows.contains("chords")) made.line.Fail("a section needs chords");
        for (const auto& [name, row] : made.rows)
            if (name != "chords" && std::ranges::none_of(parts, [&](const Part& part) { return part.name == name; }))
                row.line.Fail("no part '" + name + "'");
    }
    // With something to play, and no bar empty, Play finds at least one chord slot to take the
    // length from.
    if (order.empty()) throw std::runtime_error(fileName + ":1: nothing to play");
}

// The last bar in the list is the open one. "F | % | C" gives F, F and C; "%" replaces whatever
// the open bar holds, while words after it are added to the copy.
std::vector<Score::Bar> Score::ReadBars(const Line& line) {
    std::vector<Bar> bars(1);
    for (size_t i = 1; i < line.words.size(); ++i) {
        if (line.words[i] == "|") {
            bars.emplace_back();
        } else if (line.words[i] == "%") {
            if (bars.size() < 2) line.Fail("no bar before the first");
            bars.back() = bars[bars.size() - 2];
        } else {
            bars.back().push_back(line.words[i]);
        }
    }
    // A "|" at the end or two in a row leave an empty bar. Refusing it here keeps Divide from
    // sharing time among no words.
    for (const Bar& bar : bars)
        if (bar.empty()) line.Fail("an empty bar");
    return bars;
}

// "Dm7/G" gives root 2, the kind "m7" and bass 7, hence the tones 2, 5, 9 and 12. Without a slash
// the bass is the root. Tones aren't folded into one octave.
Score::Chord Score::ReadChord(const Line& line, const std::string& text) {
    static const std::map<std::string, std::vector<int>> kinds{
        {"", {0, 4, 7}},         {"m", {0, 3, 7}},         {"7", {0, 4, 7, 10}},    {"maj7", {0, 4, 7, 11}},
        {"m7", {0, 3, 7, 10}},   {"6", {0, 4, 7, 9}},      {"m6", {0, 3, 7, 9}},    {"add9", {0, 4, 7, 14}},
        {"9", {0, 4, 10, 14}},   {"maj9", {0, 4, 11, 14}}, {"m9", {0, 3, 10, 14}},  {"sus4", {0, 5, 7}},
        {"sus2", {0, 2, 7}},     {"7sus4", {0, 5, 7, 10}}, {"dim", {0, 3, 6}},      {"dim7", {0, 3, 6, 9}},
        {"m7b5", {0, 3, 6, 10}}, {"aug", {0, 4, 8}},       {"mmaj7", {0, 3, 7, 11}}};
    // The pitch that a name in capitals begins with, and what follows it.
    const auto read = [&](std::string name) {
        // PitchClass knows small letters only. Just the first one is changed, so "Bb" becomes
        // "bb", the letter b with a flat, which is 10.
        if (!name.empty() && name[0] >= 'A' && name[0] <= 'G') name[0] = static_cast<char>(name[0] - 'A' + 'a');
        std::string_view rest = name;
        const std::optional<int> pitch = PitchClass(rest);
        if (!pitch) line.Fail("'" + text + "' is no chord");
        return std::pair(*pitch, std::string(rest));
    };
    const size_t slash = text.find('/');
    const auto [root, kind] = read(text.substr(0, slash));
    const auto [bass, more] =
        slash == std::string::npos ? std::pair(root, std::string()) : read(text.substr(slash + 1));
    if (!kinds.contains(kind) || !more.empty()) line.Fail("'" + text + "' is no chord");
    Chord chord{.bass = bass};
    for (int tone : kinds.at(kind)) chord.tones.push_back(root + tone);
    return chord;
}

// Of all ways to stack the chord closely, takes the one nearest to the chord before and to the middle.
void Score::Voice(Chord& chord, const Chord* before) {
    // Folds the tones into 0 to 11, so -1 becomes 11 and 14 becomes 2, and sorts them, so that a
    // close stack can start from any of them.
    std::vector<int> classes;
    for (int tone : chord.tones) classes.push_back((tone + 12) % 12);
    std::ranges::sort(classes);
    float best = std::numeric_limits<float>::max();
    for (size_t lowest = 0; lowest < classes.size(); ++lowest) {
        for (int octave = -12; octave <= 12; octave += 12) {
            std::vector<int> stack;
            // There are always four voices, so that two chords can be compared voice by voice; a
            // triad doubles its lowest note an octave up. For a first chord F the stack 0, 5, 9,
            // 12 costs 0.35 * 16 = 5.6 and beats 5, 9, 12, 17 with 6.65.
            for (size_t i = 0; i < 4; ++i) {
                const size_t place = lowest + i;
                stack.push_back(octave + classes[place % classes.size()] +
                                12 * static_cast<int>(place / classes.size()));
            }
            float cost = 0;
            for (size_t i = 0; i < stack.size(); ++i) {
                if (before) cost += static_cast<float>(std::abs(stack[i] - before->voicing[i]));
                cost += 0.35f * std::abs(static_cast<float>(stack[i]) - 7);
                // For Fmaj7 the stack 0, 4, 5, 9 has neighbours a semitone apart and pays 40, so
                // 5, 9, 12, 16 wins unless the movement costs more than that.
                if (i > 0 && stack[i] - stack[i - 1] == 1) cost += 40; // they would grate
            }
            if (cost < best) {
                best = cost;
                chord.voicing = stack;
            }
        }
    }
}

// For "d - (e f) a" over four beats each word gets one: d lasts two beats with its hold, e and f
// get half a beat each from beat 2, and a begins at 3. A hold lengthens the last slot of the whole
// row, even across a bar line or after a rest; at the very start it adds nothing.
void Score::Divide(const Line& line, const Bar& bar, double start, double beats, std::vector<Slot>& slots) const {
    // A group in brackets is one word here and a bar of its own one level down.
    std::vector<Bar> words;
    int depth = 0;
    for (std::string word : bar) {
        const bool opens = word[0] == '(', closes = word.back() == ')';
        if (opens) word.erase(0, 1);
        if (closes) word.pop_back();
        if (word.empty()) line.Fail("a bracket stands alone");
        if (depth == 0) words.emplace_back();
        words.back().push_back(word);
        // "(e)" opens and closes in one word and leaves the depth as it was. It then counts as a
        // plain word.
        depth += opens - closes;
        if (depth < 0 || depth > 1) line.Fail("brackets don't match");
    }
    if (depth != 0) line.Fail("brackets don't match");
    const double each = beats / static_cast<double>(words.size());
    for (size_t i = 0; i < words.size(); ++i) {
        const double at = start + each * static_cast<double>(i);
        if (words[i].size() > 1)
            Divide(line, words[i], at, each, slots);
        else if (words[i][0] != "-")
            slots.push_back({at, each, words[i][0], &line});
        else if (!slots.empty())
            slots.back().beats += each;
    }
}

std::vector<Score::Slot> Score::Unroll(const std::string& row) const {
    std::vector<Slot> slots;
    double beat = 0;
    for (const Section* section : order) {
        // The chords set the length for every row: a part's single bar repeats under four bars of
        // chords, and bars beyond the chords are never reached. So all rows come out equally long
        // and their beats line up.
        const size_t length = section->rows.at("chords").bars.size();
        const auto found = section->rows.find(row);
        for (size_t i = 0; i < length; ++i) {
            if (found == section->rows.end()) {
                // The rest also keeps a hold in a later section from stretching a note across the
                // gap.
                slots.push_back({beat, static_cast<double>(meter), ".", nullptr});
            } else {
                // Must be a reference, as the slots keep the address of the line.
                const auto& [bars, line] = found->second;
                Divide(line, bars[i % bars.size()], beat, meter, slots);
            }
            beat += meter;
        }
    }
    return slots;
}

double Score::Seconds(double beat) const {
    const double whole = std::floor(beat), part = beat - whole;
    const double swung = part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing);
    return (whole + swung) * 60 / tempo;
}

std::vector<float> Score::Pitches(const Part& part, const std::string& word, const Line& line,
                                  const Chord* chord) const {
    // Octave 4 gives 60, the middle C; the semitones are added to this.
    const float base = 12 * (part.octave + 1);
    std::vector<float> pitches;
    const auto add = [&](int semitones) { pitches.push_back(Hertz(base + static_cast<float>(semitones))); };
    if (word == "x") {
        add(0);
    } else if (word == "v" || word == "^" || word == "*") {
        for (int tone : chord->voicing) add(tone);
    } else {
        for (std::string_view single : Split(word, '+')) {
            std::string_view rest = single;
            int semitones = 0;
            if (!rest.empty() && rest[0] >= '1' && rest[0] <= '9') {
                const int index = rest[0] - '1';
                rest.remove_prefix(1);
                const std::vector<int>& tones = part.voiced != 0 ? chord->voicing : chord->tones;
                // A voiced triad has its lowest note twice, 12 apart. Counting three notes makes
                // "4" the doubled one and "5" the next above; with four, "5" would repeat "4".
                const int count = part.voiced != 0 && tones[3] - tones[0] == 12 ? 3 : static_cast<int>(tones.size());
                semitones = tones[static_cast<size_t>(index % count)] + 12 * (index / count);
                if (part.voiced == 0) {
                    // From the root nearest to the octave's C; the lowest is the bass that the chord names.
                    if (index == 0) semitones = chord->bass;
                    // Roots above 6 go down an octave, and the chord's other notes go with them:
                    // for Bb, "1" is -2 and "2" is 14 - 12 = 2. In C/G "1" is the bass, 7 - 12 =
                    // -5, while "2" follows the root C and stays 4.
                    const int root = index == 0 ? chord->bass : tones[0];
                    if ((root + 12) % 12 > 6) semitones -= 12;
                }
            } else {
                const std::optional<int> pitch = PitchClass(rest);
                if (!pitch) line.Fail("this part can't play '" + word + "'");
                semitones = *pitch;
            }
            for (char mark : rest) {
                if (mark != '\'' && mark != ',') line.Fail("this part can't play '" + word + "'");
                semitones += mark == '\'' ? 12 : -12;
            }
            add(semitones);
        }
    }
    return pitches;
}

void Score::PlayPart(const Part& part, const Instrument& instrument, const std::vector<Slot>& chordSlots,
                     const std::vector<Chord>& chords, Stereo& dry, Stereo& wet) const {
    // One generator runs through the whole part, so the order of the draws below is part of the
    // sound. Even a rest draws once, for its loudness.
    Chance chance(name + part.name);
    const double length = static_cast<double>(dry.left.size());
    size_t chord = 0;
    std::vector<Slot> slots = Unroll(part.name);
    for (size_t i = 0; i < slots.size(); ++i) {
        // A copy, because the insertion below can move the vector's contents.
        Slot slot = slots[i];
        while (chord + 1 < chordSlots.size() && chordSlots[chord + 1].beat <= slot.beat + 1e-6) ++chord;
        if (slot.text[0] == '*' && chord + 1 < chordSlots.size()) {
            // A held chord moves on with the harmony.
            const double change = chordSlots[chord + 1].beat, left = slot.beat + slot.beats - change;
            // A chord held for eight beats over a change at beat 4 is cut to four, and the rest
            // becomes a slot of its own. The loop meets that one next and cuts it again if the
            // harmony changes once more.
            if (left > 1e-6) {
                slot.beats -= left;
                slots.insert(slots.begin() + static_cast<std::ptrdiff_t>(i) + 1, {change, left, slot.text, slot.line});
            }
        }
        std::string word = slot.text;
        float loudness = 0.8f + 0.07f * chance.Next();
        for (; word.size() > 1 && (word.back() == '!' || word.back() == '?'); word.pop_back())
            loudness *= word.back() == '!' ? 1.3f : 0.6f;
        // Must come before the line is used, since a rest that Unroll made has none.
        if (word == ".") continue;
        // The bar's first beat leads, what lies between the beats stands back.
        const double inBar = std::fmod(slot.beat, meter);
        if (inBar < 0.01) loudness *= 1.08f;
        if (std::abs(inBar - std::round(inBar)) > 0.01) loudness *= 0.9f;
        if (word == "^") loudness *= 0.75f;
        // One beat gives 0.98; three beats or more give 1.06.
        loudness *= 0.94f + 0.04f * std::min(3.f, static_cast<float>(slot.beats)); // long notes carry the tune

        std::vector<float> pitches = Pitches(part, word, *slot.line, &chords[chord]);
        // Upward strokes start at the highest note and leave out the lowest.
        if (word == "^") {
            std::ranges::reverse(pitches);
            pitches.pop_back();
        }
        const double begin = Seconds(slot.beat) + part.late + 0.006 * static_cast<double>(chance.Next());
        const double end = Seconds(slot.beat + slot.beats);
        double strum = 0;
        for (float pitch : pitches) {
            double frame = std::fmod((begin + strum) * rate, length);
            // The piece loops, so a note that chance puts just before the start belongs at the
            // end; fmod keeps the minus sign.
            if (frame < 0) frame += length;
            if (word == "v" || word == "^") strum += 0.014 + 0.003 * static_cast<double>(chance.Next());
            const Note note{pitch, 0, loudness, static_cast<float>(std::max(0.05, end - begin))};
            // Four notes at once get half the level each, which keeps a chord about as strong as a
            // single note.
            const float level = part.volume / std::sqrt(static_cast<float>(pitches.size()));
            // A wide part is played twice, at sides -1 and 1, each time with new draws; otherwise
            // once, at 0. Twice 0.7 squared is 0.98, nearly the power of one.
            for (int side = part.wide > 0 ? -1 : 0; side <= 1; side += 2) {
                const Samples sound = instrument.Play(note, chance);
                const float pan = std::clamp(part.pan + part.wide * static_cast<float>(side), -1.f, 1.f);
                const float share = side == 0 ? 1 : 0.7f;
                dry.Add(sound, static_cast<size_t>(frame), level * share, pan);
                wet.Add(sound, static_cast<size_t>(frame), level * share * part.room, pan);
            }
        }
    }
}

Stereo Score::Play(const Instruments& instruments) const {
    const std::vector<Slot> chordSlots = Unroll("chords");
    std::vector<Chord> chords;
    for (const Slot& slot : chordSlots) {
        // Chords stay in step with their slots, index for index, and each needs the voicing of the
        // one before, so the order matters.
        chords.push_back(ReadChord(*slot.line, slot.text));
        Voice(chords.back(), chords.size() > 1 ? &chords[chords.size() - 2] : nullptr);
    }
    const double beats = chordSlots.back().beat + chordSlots.back().beats;
    const auto frames = static_cast<size_t>(std::lround(beats * 60 / tempo * rate));
    Stereo dry(frames), wet(frames);
    for (const Part& part : parts) {
        const auto instrument = instruments.find(part.instrument);
        if (instrument == instruments.end()) part.line.Fail("no instrument '" + part.instrument + "'");
        PlayPart(part, instrument->second, chordSlots, chords, dry, wet);
    }
    // Until here wet holds only what the parts send to the room, each by its own share. The room
    // goes into dry before mastering, so the loudness is set for both together.
    AddRoom(wet, room, 0.12f, true, dry);
    Master(dry, loudness, Measure::Whole);
    return dry;
}

} // namespace sound
