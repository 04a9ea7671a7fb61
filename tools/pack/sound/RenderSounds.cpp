/*
 * Turns the texts of a folder into a list of jobs and runs those whose sound is out of date, in
 * parallel. FindJobs reads the texts and gives each sound a name, the text it depends on and a
 * function that renders it. RenderSounds refuses doubled names, asks the ledger which files are
 * outdated and collects the faults. A fault while the jobs are being found ends the run, while one
 * in rendering costs only its own sound.
 */
#include "RenderSounds.h"

#include <functional>
#include <set>

#include "Creature.h"
#include "OggFile.h"
#include "Score.h"
#include "pack/Work.h"

namespace fs = std::filesystem;

namespace sound {

namespace {

// Raise it when the same texts sound different: everything is made again.
constexpr std::string_view synthesiser = "3";

// The function holds copies of what it needs, so a job can run on another thread after FindJobs
// has returned.
struct Job {
    std::string name;
    std::string source; // all that its sound depends on
    std::string where;
    std::function<void(const fs::path& file)> render;
};

// A line at the margin and the indented ones below it.
struct Block {
    Line head;
    std::vector<Line> rows;
};

// The file's name is the kind with an "s" behind it, and the kind is also the word that must begin
// each line at the margin. Indented lines go to the latest block.
std::vector<Block> ReadBlocks(const fs::path& folder, const std::string& kind) {
    std::vector<Block> blocks;
    for (Line& line : ReadLines(MustRead(folder / (kind + "s.txt")), "sound/" + kind + "s.txt")) {
        if (!line.indented) {
            if (line.Word(0) != kind) line.Fail("'" + line.Word(0) + "' where '" + kind + " NAME' begins one");
            blocks.push_back({std::move(line), {}});
        } else if (blocks.empty()) {
            line.Fail("this belongs to nothing");
        } else {
            blocks.back().rows.push_back(std::move(line));
        }
    }
    return blocks;
}

// What a line says, without its place and comments.
std::string Content(const Line& line) {
    // Leaves out the line number, the spacing and the comments, so an effect that merely moves
    // down its file isn't made again. Settings come after the words, wherever they stood.
    std::string content;
    for (const std::string& word : line.words) content += word + ' ';
    for (const auto& [key, value] : line.settings) content += key + '=' + value + ' ';
    return content + '\n';
}

// What is heard once: in a small room, as loud as the others, and no longer than it sounds.
void Finish(const Stereo& dry, float roomSeconds, float room, float loudness, const fs::path& file) {
    Stereo wet = dry;
    AddRoom(dry, roomSeconds, room, false, wet);
    Master(wet, loudness, Measure::Moment);
    TrimEnd(wet);
    WriteOgg(file, wet, 0.2f, true);
}

// An effect is a line "effect NAME loudness=-18 room=0.1" and below it one line a note:
//   seconds instrument pitch[>pitch it glides to] loudness [seconds it is held]
void PlayEffect(const Block& block, const Instruments& instruments, const fs::path& file) {
    float loudness = -18, room = 0.08f;
    for (const auto& [key, value] : block.head.settings)
        block.head.Set(key, value, "an effect", {{"loudness", {&loudness}}, {"room", {&room}}});
    // One generator, set up from the effect's name, serves the notes in turn, so the order of the
    // lines matters to what each note draws.
    Chance chance(block.head.Word(1));
    Stereo dry(rate * 4);
    for (const Line& line : block.rows) {
        const auto instrument = instruments.find(line.Word(1));
        if (instrument == instruments.end()) line.Fail("no instrument '" + line.Word(1) + "'");
        // "c5>g5" gives two pitches and the second becomes the glide; with "c5" alone glideTo
        // keeps its default.
        const std::vector<std::string_view> pitches = Split(line.Word(2), '>');
        Note note;
        note.pitch = Pitch(line, pitches[0]);
        if (pitches.size() > 1) note.glideTo = Pitch(line, pitches[1]);
        note.loudness = Number(line, line.Word(3));
        if (line.words.size() > 4) note.seconds = Number(line, line.words[4]);
        const auto start = static_cast<size_t>(Number(line, line.Word(0)) * rate);
        dry.Add(instrument->second.Play(note, chance), start, 1, 0);
    }
    Finish(dry, 0.7f, room, loudness, file);
}

void SpeakPhrase(const Creature& creature, const Line& line, const fs::path& file) {
    Chance chance(creature.family + line.Word(0));
    const Samples spoken = creature.Say(Creature::ReadPhrase(line), chance);
    // The buffer is half a second longer than the phrase, as long as the room time handed to
    // Finish, which trims the end.
    Stereo dry(spoken.size() + rate / 2);
    dry.Add(spoken, 0, 1, 0);
    Finish(dry, 0.5f, 0.05f, -17, file);
}

std::vector<Job> FindJobs(const fs::path& folder) {
    const std::string instrumentText = MustRead(folder / "instruments.txt");
    // Shared by the jobs that play instruments and only read by them; each holds the pointer,
    // which keeps the instruments alive after this function ends.
    const auto instruments = std::make_shared<Instruments>(ReadInstruments(instrumentText, "sound/instruments.txt"));
    std::vector<Job> jobs;
    for (const auto& entry : fs::directory_iterator(folder / "music")) {
        const std::string text = MustRead(entry.path()), name = entry.path().stem().string();
        const std::string source = "sound/music/" + name + ".txt";
        // The score is parsed inside the job, so a mistake in one piece is a fault of that piece
        // alone. The instruments' text is part of the source, so a change there makes the music
        // again.
        jobs.push_back({name, text + instrumentText, source + ":1", [=](const fs::path& file) {
                            WriteOgg(file, Score(text, source).Play(*instruments), 0.05f, false);
                        }});
    }
    for (const Block& block : ReadBlocks(folder, "effect")) {
        std::string source = Content(block.head) + instrumentText;
        for (const Line& line : block.rows) source += Content(line);
        jobs.push_back({block.head.Word(1), std::move(source), block.head.where,
                        [=](const fs::path& file) { PlayEffect(block, *instruments, file); }});
    }
    for (const Block& block : ReadBlocks(folder, "voice")) {
        for (const Line& line : block.rows) {
            // A new creature for each phrase, so no phrase's settings reach the next; the head is
            // read before the phrase's own line.
            Creature creature{.family = block.head.Word(1)};
            creature.Read(block.head);
            creature.Read(line);
            jobs.push_back({"voice_" + creature.family + "_" + line.Word(0), Content(block.head) + Content(line),
                            line.where, [=](const fs::path& file) { SpeakPhrase(creature, line, file); }});
        }
    }
    return jobs;
}

} // namespace

} // namespace sound

void RenderSounds(const fs::path& contentSound, const fs::path& outDir, Faults& faults) {
    std::vector<sound::Job> jobs;
    try {
        jobs = sound::FindJobs(contentSound);
    } catch (const std::runtime_error& fault) {
        // A missing music folder ends here too, as a filesystem_error is a runtime_error.
        return faults.push_back(fault.what());
    }
    std::set<std::string> names;
    for (const sound::Job& job : jobs)
        if (!names.insert(job.name).second)
            faults.push_back(job.where + ": " + job.name + ": a second sound of this name");
    // Two jobs of one name would write the same file at once. Returning here, before the ledger is
    // opened, leaves the output folder untouched.
    if (names.size() < jobs.size()) return;
    fs::create_directories(outDir);
    Ledger ledger(outDir, outDir / ".made");
    // One place for each job, so the workers need no lock to report and the faults come out in the
    // order of the jobs.
    std::vector<std::string> wrong(jobs.size());
    InParallel(jobs.size(), [&](size_t i) {
        const std::string file = jobs[i].name + ".ogg";
        if (ledger.Outdated(file, Digest().Add(sound::synthesiser).Add(jobs[i].source))) try {
                jobs[i].render(outDir / file);
            } catch (const std::runtime_error& fault) {
                wrong[i] = fault.what();
                // The ledger was given the new digest before the rendering, so a failed file is
                // forgotten, lest it count as made.
                ledger.Forget(file);
            }
    });
    std::erase(wrong, "");
    faults.insert(faults.end(), wrong.begin(), wrong.end());
    ledger.Close();
}
