// From the program's start to the title, for a player who was there before and finds nothing new to download. The
// clock is stepped, so that the waits that belong to the pictures take no time: what is left is work.
#include <chrono>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <sstream>

#include "Bench.h"
#include "GameServer.h"

namespace {

double Now() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

// How much longer than it works a program takes just now, because others want the machine too.
double Crowding() {
    const double begin = Now();
    const std::clock_t worked = std::clock();
    while (std::clock() - worked < CLOCKS_PER_SEC / 10) {
    }
    return (Now() - begin) / 0.1;
}

double SecondsToTitle() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "plumwick-start";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
    auto play = [&](const char* script) {
        std::ostringstream command;
        command << DRIVE_PROGRAM " --server " << server.Address() << " --data " << folder
                << " --script " SOURCE_DIR "/tests/play/start/" << script << " > /dev/null";
        const double before = Crowding(), begin = Now();
        if (std::system(command.str().c_str()) != 0) return 99.0;
        const double seconds = Now() - begin;
        return seconds / ((before + Crowding()) / 2);
    };
    double best = play("accept.txt") < 99 ? play("again.txt") : 99;
    for (int i = 0; i < 4 && best < 99; ++i) best = std::min(best, play("again.txt"));
    std::filesystem::remove_all(folder);
    return best;
}

const BenchEntry start("second start: seconds of work to the title", 1, SecondsToTitle);

} // namespace
