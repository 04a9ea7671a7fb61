// plumwick [--server ADDRESS]: the game in a window. The address takes the place of the build's own servers.
#include <iostream>

#include "engine/base/Random.h"
#include "engine/platform/Device.h"
#include "engine/scene/Scenes.h"
#include "startup/GameProgram.h"

int main(int count, char** words) {
    const auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    GameProgram::Options options{.content = program.parent_path() / "content/app",
                                 .data = engine::theDevice.DataHome() / "plumwick"};
    if (count == 3 && std::string_view(words[1]) == "--server")
        options.server = words[2];
    else if (count > 1)
        return std::cerr << "plumwick [--server ADDRESS]\n", 2;
    engine::theRandom.SeedFromDevice();
    if (!GameProgram::Open(options)) return 1;
    engine::theScenes.Load(GameProgram::firstScene);
    engine::theApp.Run();
    GameProgram::Close();
    return 0;
}
