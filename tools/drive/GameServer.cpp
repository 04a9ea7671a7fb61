/*
 * Runs the game server as a child process and talks with it through two pipes, one to its input
 * and one from its output. The first line it prints is its address; from then on Do sends one line
 * and reads up to "ok", so questions and answers must strictly alternate. AddCommands offers this
 * to a script, and Join also tells the server the stepped clock's time before frames. The
 * destructor, Kill and a failed start all end in Wait, which closes the pipes and collects the
 * process.
 */
#include "GameServer.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <iomanip>
#include <sstream>
#include <stdexcept>

#include "Driver.h"
#include "engine/base/Clock.h"
#include "engine/net/Http.h"

extern char** environ;

namespace {
// The lines that hold all of the words; throws when none does.
std::string Matching(const std::string& lines, const std::vector<std::string>& words) {
    std::string found;
    std::istringstream stream(lines);
    for (std::string line; std::getline(stream, line);) {
        // The blanks make words match as a whole, at the line's ends too: "id=1" is not found in
        // "id=12".
        const std::string padded = ' ' + line + ' ';
        if (std::all_of(words.begin(), words.end(),
                        [&](const std::string& word) { return padded.find(' ' + word + ' ') != padded.npos; }))
            found += line + '\n';
    }
    if (found.empty()) throw std::runtime_error("not among\n" + lines);
    return found;
}

// On the way there and back, so the server needn't know.
std::string Delay(const std::vector<std::string>& words) {
    // Number throws when the delays are missing, so words[1] is sure to exist below.
    const double up = Driver::Number(words, 2), down = Driver::Number(words, 3), times = Driver::Number(words, 4, 1);
    for (int i = 0; i < times; ++i) engine::theHttp.Delay(words[1], up, down);
    return words[1] + " is slow";
}
} // namespace

GameServer::GameServer(const std::string& program, const std::string& content, const std::string& data,
                       const std::vector<std::string>& moreArguments) {
    std::vector<std::string> words = {program,     "--control", "--port", "0", "--trust-sign-ins",
                                      "--content", content,     "--data", data};
    words.insert(words.end(), moreArguments.begin(), moreArguments.end());
    std::vector<char*> arguments;
    // These point into the strings of words, which must not change or grow until the process is
    // started.
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    // When the last end of the first pipe is closed, and be it by our death, the server ends.
    int in[2], out[2];
    // The flag keeps the child from inheriting these ends; only the copies made by adddup2 stay
    // open in it. Otherwise it would hold the writing end of its own input and never see that
    // closed.
    if (pipe2(in, O_CLOEXEC) != 0 || pipe2(out, O_CLOEXEC) != 0) throw std::runtime_error("no pipe");
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, in[0], 0);
    posix_spawn_file_actions_adddup2(&actions, out[1], 1);
    int fault = posix_spawn(&process, program.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    close(in[0]);
    // While we held this end ourselves, reading would not come to an end after the server's death.
    close(out[1]);
    commands = fdopen(in[1], "w");
    answers = fdopen(out[0], "r");
    // After a failed start the number is not to be relied on. Nobody holds the writing end then,
    // so ReadLine returns at once with nothing and the check below throws.
    if (fault != 0) process = -1;
    address = ReadLine();
    if (!address.starts_with("http")) {
        // A constructor that throws gets no destructor call, so the pipes and the process are
        // given back here.
        Wait();
        throw std::runtime_error("the game server does not start: " + program);
    }
}

GameServer::~GameServer() { Wait(); }

// Empty at the end of the output as well as for an empty line; Do takes both for a failure.
std::string GameServer::ReadLine() {
    std::string line;
    for (int c; (c = std::fgetc(answers)) != EOF && c != '\n';) line += static_cast<char>(c);
    return line;
}

// The command must be a single line: a second one would bring an answer of its own, which the next
// call would take for its own.
std::string GameServer::Do(const std::string& command) {
    std::fprintf(commands, "%s\n", command.c_str());
    // Without this the command could stay in the buffer while both sides wait for each other.
    std::fflush(commands);
    std::string text, line;
    while ((line = ReadLine()) != "ok") {
        if (line.empty() || line.starts_with("failed")) throw std::runtime_error("server: " + command + ": " + line);
        text += line + '\n';
    }
    return text;
}

// The commands keep the pointer, so the server must outlive their use.
void GameServer::AddCommands(Driver& driver, GameServer* server) {
    driver.Add("server COMMAND...",
               "refuse PAGE CODE, drop PAGE, repeat, down, up, edit FILE FROM TO,\n"
               "delay PAGE UP DOWN [TIMES]: so many seconds on the way there and back,\n"
               "give TYPE ID COUNT, letter TYPE ID COUNT TEXT, fact NAME NUMBER, companion-leaves",
               [server](std::vector<std::string> words) {
                   if (!words.empty() && words[0] == "delay") return Delay(words);
                   std::ostringstream line;
                   // The script's quotes are gone by now; words with blanks or quotes get them
                   // again, so that the server reads them as one.
                   for (const std::string& word : words)
                       if (word.find_first_of(" \"") == word.npos)
                           line << word << ' ';
                       else
                           line << std::quoted(word) << ' ';
                   server->Do(line.str());
                   return "server " + line.str();
               });
    driver.Add("sent [PAGE] [KEY=VALUE...]",
               "the requests since the last time; with words fails unless one has them all, and keeps the list",
               [server](std::vector<std::string> words) {
                   std::string& sent = server->sent;
                   sent += server->Do("sent");
                   // Without words the list is handed over and emptied; with words it stays, so
                   // several checks can look at the same requests.
                   return words.empty() ? std::exchange(sent, "") : Matching(sent, words);
               });
    driver.Add("stored TABLE [COLUMN=VALUE...]", "fails unless the newest player's record has such a row",
               [server](std::vector<std::string> words) { return Matching(server->Do("stored"), words); });
}

void GameServer::Join(Driver& driver) {
    AddCommands(driver, this);
    // Takes the place of any earlier hook and keeps this, so the server must outlive the driver's
    // stepping.
    driver.beforeFrame = [this, told = int64_t(0)]() mutable {
        int64_t now = engine::theClock.Now() / 1000;
        // Sent only when the quotient changes: 5999 and 5001 both give 5, and 6000 gives 6. The
        // frames between cost no exchange with the server.
        if (now != told) Do("now " + std::to_string(told = now));
    };
}

void GameServer::Kill() {
    // The test matters: kill with -1 would signal every process that we may signal.
    if (process > 0) kill(process, SIGKILL);
    Wait();
}

// The order counts: closing the commands is what tells the server to end, and waiting first could
// last forever. The answers stay open until it has ended, so it can still write. The resets let
// the destructor call this again after Kill.
void GameServer::Wait() {
    if (commands) std::fclose(commands);
    if (process > 0) waitpid(process, nullptr, 0);
    if (answers) std::fclose(answers);
    commands = answers = nullptr;
    process = -1;
}
