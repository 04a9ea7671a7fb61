/*
 * Starts a program as a child process, waits for its end and works out its time from the clock and
 * from what Linux notes about it under /proc. The order at the end matters: the child is waited
 * for, its notes are read, and then it is cleared away.
 */
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <fstream>

#include "Bench.h"

double SecondsOf(const std::vector<std::string>& words, const std::string& output) {
    const auto begin = std::chrono::steady_clock::now();
    const pid_t program = fork();
    if (program == 0) {
        std::vector<char*> arguments;
        for (const std::string& word : words) arguments.push_back(const_cast<char*>(word.c_str()));
        arguments.push_back(nullptr);
        // Runs in the child, so the benchmark's own output stays where it was. 127 here or after a
        // failed execv reaches the parent as a status other than 0, hence as failedProgram.
        if (!std::freopen(output.c_str(), "w", stdout)) _exit(127);
        execv(arguments[0], arguments.data());
        _exit(127);
    }
    siginfo_t end{};
    // WNOWAIT leaves the ended child in the process table, so its /proc entry can still be read;
    // waitpid below then removes it.
    waitid(P_PID, static_cast<id_t>(program), &end, WEXITED | WNOWAIT);
    const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
    double worked = 0, queued = 0; // nanoseconds
    std::ifstream("/proc/" + std::to_string(program) + "/schedstat") >> worked >> queued;
    waitpid(program, nullptr, 0);
    // 3 seconds passed with 500,000,000 ns queued give 2.5. For a program killed by a signal
    // si_status is the signal's number, which is not 0 either.
    return end.si_status == 0 ? passed.count() - queued / 1e9 : failedProgram;
}
