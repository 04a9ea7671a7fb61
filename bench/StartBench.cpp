// From the program's start to the title, for a player who was there before and finds nothing new to download. The
// clock is stepped, so that the waits that belong to the pictures take no time: what is left is work.
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <fstream>

#include "Bench.h"
#include "GameServer.h"

namespace {

// Runs a program to its end. Time in which it was ready but others had the processors does not count.
double SecondsOf(const std::vector<std::string>& words) {
    const auto begin = std::chrono::steady_clock::now();
    const pid_t program = fork();
    if (program == 0) {
        std::vector<char*> arguments;
        for (const std::string& word : words) arguments.push_back(const_cast<char*>(word.c_str()));
        arguments.push_back(nullptr);
        if (!std::freopen("/dev/null", "w", stdout)) _exit(127);
        execv(arguments[0], arguments.data());
        _exit(127);
    }
    siginfo_t end{};
    waitid(P_PID, static_cast<id_t>(program), &end, WEXITED | WNOWAIT);
    const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
    double worked = 0, queued = 0; // nanoseconds
    std::ifstream("/proc/" + std::to_string(program) + "/schedstat") >> worked >> queued;
    waitpid(program, nullptr, 0);
    return end.si_status == 0 ? passed.count() - queued / 1e9 : 99;
}

double SecondsToTitle() {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "plumwick-start";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    GameServer server(SERVER_PROGRAM, CONTENT_OUT, folder / "server");
    auto play = [&](const char* script) {
        return SecondsOf({DRIVE_PROGRAM, "--server", server.Address(), "--data", folder, "--script",
                          std::string(SOURCE_DIR "/tests/play/start/") + script});
    };
    double best = play("accept.txt") < 99 ? play("again.txt") : 99;
    for (int i = 0; i < 4 && best < 99; ++i) best = std::min(best, play("again.txt"));
    std::filesystem::remove_all(folder);
    return best;
}

const BenchEntry start("second start: seconds of work to the title", 1, SecondsToTitle);

} // namespace
