// From the program's start to the title, for a player who was there before and finds nothing new to download. The
// clock is stepped, so that the waits that belong to the pictures take no time: what is left is work.
#include <unistd.h>

#include <filesystem>

#include "Bench.h"
#include "GameServer.h"

namespace {

double SecondsToTitle() {
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("plumwick-start-" + std::to_string(getpid()));
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
    auto play = [&](const char* script) {
        return SecondsOf({DRIVE_PROGRAM, "--server", server.Address(), "--data", folder, "--script",
                          std::string(SOURCE_DIR "/tests/play/start/") + script});
    };
    double best = play("accept.txt") < failedProgram ? play("again.txt") : failedProgram;
    for (int i = 0; i < 4 && best < failedProgram; ++i) best = std::min(best, play("again.txt"));
    std::filesystem::remove_all(folder);
    return best;
}

const BenchEntry start("second start: seconds of work to the title", 1, SecondsToTitle);

} // namespace
