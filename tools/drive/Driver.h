#pragma once
#include <functional>
#include <iosfwd>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/scene/Node.h"

// Plays a running program by script: one command a line, one line of answer each, done at the first failure. Commands
// that need the game (its server, its requests) are added by whoever starts it.
class Driver {
public:
    Driver();

    // Throws std::runtime_error with the reason of a failure; the text returned is the answer.
    using Command = std::function<std::string(std::vector<std::string> words)>;
    // The usage begins with the command's name: "wait-for TEXT [SECONDS]".
    void Add(const std::string& usage, const std::string& help, Command does);
    // All commands, each with its line of help.
    std::string Help() const;

    // Runs the lines; the program's exit status. Where it fails, failed.png shows what the player saw.
    int Play(std::istream& script, std::ostream& answers);
    std::string Do(const std::string& line);
    // The word at that place; throws where it is no number, or is missing and has no default.
    static double Number(const std::vector<std::string>& words, size_t at, std::optional<double> byDefault = {});
    std::string Do(std::vector<std::string> words);

    // Frames of the stepped clock; requests under way are waited for in real time, so that runs are alike.
    void Step(int frames = 1);
    void StepSeconds(double seconds);

    // A widget that a player can see: by the text it shows or by its id; the `number`th of several. Without a number
    // the first that a finger reaches.
    engine::Node* Find(const std::string& textOrId, int number = 0) const;
    // All that answers a finger now.
    std::vector<engine::Node*> Touchable() const;
    // As a finger would; throws when something covers it.
    void Tap(engine::Node& node);

    std::function<void()> beforeFrame; // may be empty

    static constexpr float frameSeconds = 1 / 60.f;

private:
    int drawEach = 0; // 0: only pictures that are asked for
    struct Named {
        std::string usage, help;
        Command does;
    };
    std::map<std::string, Named> commands;
    double memoryBefore = 0; // bytes, at the last bare "memory"
    double longestFrame = 0; // seconds of work, since the last "longest-frame"
    engine::Node& Target(std::vector<std::string>& words) const;
};
