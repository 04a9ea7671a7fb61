// The real garden with all its pots full, played until it is ripe.
#include <filesystem>
#include <fstream>

#include "Bench.h"

static const BenchEntry garden("busy garden: frame / its quads drawn bare", 1.5, [] {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "plumwick-garden";
    std::filesystem::create_directories(folder);
    const std::string answers = folder / "answers.txt";
    SecondsOf(
        {DRIVE_PROGRAM, "--fresh", "--data", folder / "data", "--script", SOURCE_DIR "/tests/play/garden/ripe.txt"},
        answers);
    // Stays at 99, far above the aim of 1.5, when the answers hold no "frame:".
    double ratio = 99;
    std::ifstream file(answers);
    // Reads word by word, and a later "frame:" replaces an earlier one: the last number is the
    // result.
    for (std::string word; file >> word;)
        if (word == "frame:") file >> ratio;
    std::filesystem::remove_all(folder);
    return ratio;
});
