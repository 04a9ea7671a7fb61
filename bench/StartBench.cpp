// From the program's start to the title, for a player who was there before and finds nothing new to download. The
// clock is stepped, so that the waits that belong to the pictures take no time: what is left is work.
#include <chrono>
#include <cstdlib>
#include <filesystem>

#include "Bench.h"
#include "GameServer.h"

namespace {

double SecondsToTitle() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "plumwick-start";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
    auto play = [&](const char* script) {
        const std::string command = std::string(DRIVE_PROGRAM) + " --server " + server.Address() + " --data " +
                                    folder.string() + " --script " SOURCE_DIR "/tests/play/start/" + script +
                                    " > /dev/null";
        const auto begin = std::chrono::steady_clock::now();
        if (std::system(command.c_str()) != 0) return 99.0;
        return std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
    };
    double best = play("accept.txt");
    for (int i = 0; i < 5 && best < 99; ++i) best = i ? std::min(best, play("again.txt")) : play("again.txt");
    std::filesystem::remove_all(folder);
    return best;
}

const BenchEntry start("second start: seconds of work to the title", 1, SecondsToTitle);

} // namespace
