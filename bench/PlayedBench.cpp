// The real game, played by script: what its frames cost, and what a phone has to hold.
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "Bench.h"

namespace {

// The largest of the numbers that follow `word` in a script's answers, 99999 when it fails. Each is played once.
double Played(const std::string& script, const std::string& word) {
    // Kept by script, since several benchmarks read different words from the same run: town.txt
    // gives both "frame:" and "longest:", tour.txt both "device:" and "kept:".
    static std::map<std::string, std::string> played;
    std::string& answers = played[script];
    if (answers.empty()) {
        // The process number keeps two runs of the benchmarks at the same time out of each other's
        // folder.
        const std::filesystem::path folder =
            std::filesystem::temp_directory_path() / ("plumwick-played-" + std::to_string(getpid()));
        std::filesystem::create_directories(folder);
        const std::string file = folder / "answers.txt";
        // A script that ends with a status other than 0 comes back as failedProgram, and its
        // answers are not used.
        const bool well = SecondsOf({DRIVE_PROGRAM, "--fresh", "--data", folder / "data", "--script",
                                     std::string(SOURCE_DIR "/") + script},
                                    file) != failedProgram;
        std::ostringstream text;
        text << std::ifstream(file).rdbuf();
        // Not left empty, because empty means "not played yet" and the next benchmark would play
        // the failed script again. The text holds none of the words asked for, so it leads to
        // 99999 below.
        answers = well ? text.str() : "failed";
        std::filesystem::remove_all(folder);
    }
    // From "frame: 1.2 frame: 1.4" the word "frame:" gives 1.4.
    double most = 0, number = 0;
    std::istringstream text(answers);
    for (std::string read; text >> read;)
        if (read == word && text >> number) most = std::max(most, number);
    // Nothing found, or nothing above 0, must not pass as a good result; 99999 is above every aim
    // in this file, the 150 MB included.
    return most > 0 ? most : 99999;
}

const BenchEntry garden("busy garden: frame / its quads drawn bare", 1.5,
                        [] { return Played("tests/play/garden/ripe.txt", "frame:"); });
const BenchEntry town("full town: frame / its quads drawn bare", 1.5,
                      [] { return Played("bench/play/town.txt", "frame:"); });
const BenchEntry opening("town opens: longest frame / first drawing", 1.5,
                         [] { return Played("bench/play/town.txt", "longest:"); });
const BenchEntry letters("200 letters: frame / its quads drawn bare", 1.5,
                         [] { return Played("bench/play/letters.txt", "frame:"); });
// Here and in the next entry the aim is an amount in MB, not a ratio.
const BenchEntry device("a tour of all screens: MB of textures", 150,
                        [] { return Played("bench/play/tour.txt", "device:"); });
const BenchEntry pixels("a tour of all screens: MB of pixels kept", 50,
                        [] { return Played("bench/play/tour.txt", "kept:"); });

} // namespace
