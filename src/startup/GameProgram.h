#pragma once
#include <filesystem>

#include "engine/platform/App.h"

// What every way of running the game has in common: the real program, played scripts, tools that show its screens.
struct GameProgram {
    struct Options {
        std::filesystem::path content; // what is shipped beside the program
        std::filesystem::path data;    // preferences and downloads of this player; made where missing
        std::string server;            // "http://127.0.0.1:8430", in place of the build's own servers
        bool testBuild = false;        // with the developers' tools and short waits, whatever the configuration says
        engine::App::Options app{.title = "Plumwick"};
    };
    // Opens window, pictures, letters, texts and settings; then a scene can be loaded. False, with the reason in the
    // log, when something of that is missing.
    static bool Open(const Options& options);
    static void Close();

    static constexpr const char* firstScene = "0_boot";
};
