// Plays the game by script: commands from standard input or a file, answers on standard output. See Driver.
#include <fstream>
#include <iostream>

#include "Driver.h"
#include "GameServer.h"
#include "Wander.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "engine/platform/Gallery.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "rewards/Openers.h"
#include "startup/GameProgram.h"
#include "startup/Openers.h"
#include "ui/SceneLoadManager.h"

namespace {

// Also the message of the exception for a wrong option: main then prints it on standard error and
// returns 2, while --help prints it on standard output and returns 0.
constexpr const char* usage =
    "drive [options]\n"
    "  --script FILE     plays that file in place of standard input; its pictures lie where this runs\n"
    "  --fresh           begins with a new device and, where there is one, an empty server\n"
    "  --data FOLDER     where device and server keep what they know (default: beside the packed content)\n"
    "  --size WxH        the screen in pixels (default: 1080x1920; a window fits the screen)\n"
    "  --lang kor|eng    the device's language (default: that of this machine)\n"
    "  --scene NAME      begins there and not at the start\n"
    "  --alone           without a game server\n"
    "  --server ADDRESS  with one that runs already\n"
    "  --release         what players get, without the developers' tools and their short waits\n"
    "  --window          shows the scene in a window, to be played by hand\n"
    "  --help            lists the commands of a script, too\n";
// Every run begins at the same moment, wherever it runs: noon of a spring day.
constexpr int64_t startTime = 1'804'906'800'000;
// POSIX counts this offset westward, so -9 means nine hours ahead of UTC. startTime, in
// milliseconds, is 03:00 UTC and therefore 12:00 here.
constexpr const char* timeZone = "KST-9";

// Whatever else lies in the folder is not the game's.
void Forget(const std::filesystem::path& data) {
    // The -wal and -shm files belong to the SQLite database and must go with it, or a new database
    // of that name would find the log of the old one. A name that is not there is no error for
    // remove_all.
    for (const char* name : {"files", "preferences", "preferences.twin", "server/players.sqlite",
                             "server/players.sqlite-wal", "server/players.sqlite-shm"})
        std::filesystem::remove_all(data / name);
}

// Throws when the file cannot be opened. A directory needs its own test, since opening one as a
// stream can succeed and only reading it fails.
std::ifstream Script(const std::filesystem::path& path) {
    std::ifstream file(path);
    if (!file || std::filesystem::is_directory(path)) throw std::runtime_error("there is no script " + path.string());
    return file;
}

// Raised by the commands while scripts play, compared by main at the very end. It must match
// exactly: an expected error that stays away fails the run, too.
int expectedErrors = 0;

// The commands hold the driver by reference, so it must live as long as they do. The script's path
// is empty when commands come from standard input; names given to play are then relative to the
// working directory.
void AddCommands(Driver& driver, const std::string& script) {
    driver.Add("expect-errors COUNT", "so many in the log belong to the story; any other error fails a script",
               [](std::vector<std::string> words) {
                   // Adds up, so that each script played within another can announce its own.
                   expectedErrors += std::stoi(words.at(0));
                   return "expected";
               });
    driver.Add("restart", "the game starts anew, as after a change of language", [](std::vector<std::string>) {
        SceneLoadManager::Instance().RestartGame();
        return "restarted";
    });
    // Adds two commands, kor and eng. Each keeps its own copy of the language, because the loop's
    // variable is gone by the time a script uses them. In the other language the command is passed
    // over and answers so, without failing.
    for (const std::string language : {"Korean", "English"})
        driver.Add(language == "Korean" ? "kor COMMAND..." : "eng COMMAND...", "only in " + language,
                   [&driver, language](std::vector<std::string> words) {
                       return engine::theDevice.standIn.language == language ? driver.Do(words)
                                                                             : "in " + language + " only";
                   });
    driver.Add("luck [NUMBER]", "from here on all luck is the same, whatever the player did before",
               [](std::vector<std::string> words) {
                   // Without a number the seed is 1, the same that main sets before the game
                   // opens.
                   engine::theRandom.Seed(words.empty() ? 1 : std::stoull(words[0]));
                   return "decided";
               });
    driver.Add("paste", "what the player copied, into the field he writes in", [&driver](std::vector<std::string>) {
        driver.Do("type " + engine::theClipboard.GetText());
        return "pasted";
    });
    driver.Add("account", "opens the account's window, wherever the player is", [&driver](std::vector<std::string>) {
        UIControl::Open_AccountSetting();
        driver.Step(2);
        return "opened";
    });
    driver.Add("event-calendar", "opens the calendar of the event that runs, on whatever day",
               [&driver](std::vector<std::string>) {
                   UIControl::Open_DailyReward(EventTypeCode::EventDailyLogin, 0, {});
                   driver.Step(2);
                   return "opened";
               });
    driver.Add("wander SEED [TOUCHES]", "touches at random from the garden on, while answers are lost: see Wander",
               [&driver](std::vector<std::string> words) {
                   // The word at that place as a number, or the default where the word is missing
                   // or cannot be read as one: "wander 7" walks with seed 7 and 300 touches.
                   auto number = [&](size_t at, int byDefault) {
                       return at < words.size() ? engine::ParseInt(words[at]).value_or(byDefault) : byDefault;
                   };
                   Wander(driver, static_cast<uint64_t>(number(0, 1))).Run(number(1, 300));
                   return "came back";
               });
    // The path of the script being played stays in the command between calls, hence mutable. From
    // scripts/all, "play parts/a" plays scripts/parts/a, and a "play b" in there finds
    // scripts/parts/b.
    driver.Add("play SCRIPT...", "other scripts, named as seen from this one",
               [&driver, playing = std::filesystem::path(script)](std::vector<std::string> names) mutable {
                   for (const std::string& name : names) {
                       // The new path is worked out from the old one before the exchange stores
                       // it, so the parent folder is that of the calling script.
                       const std::filesystem::path from = std::exchange(playing, playing.parent_path() / name);
                       std::ifstream file = Script(playing);
                       const bool well = driver.Play(file, std::cout) == 0;
                       // Put back before a failure is thrown and before the next name, which again
                       // counts from the calling script's folder.
                       playing = from;
                       if (!well) throw std::runtime_error(name);
                   }
                   return "played";
               });
}

} // namespace

// Returns 2 for wrong options or a script that cannot be opened, 1 if the game does not open or
// the errors differ from those expected, and otherwise what the driver made of the script, 0 if
// all went well.
int main(int count, char** words) {
    GameProgram::Options options{.content = CONTENT_OUT "/app", .data = CONTENT_OUT "/../drive-data"};
    options.testBuild = true;
    options.app.mode = engine::Renderer::Mode::Offscreen;
    std::string scene = GameProgram::firstScene, script;
    bool fresh = false, alone = false;
    std::ifstream file; // of the script

    std::vector<std::string> left(words + 1, words + count);
    // Reversed so that next can take the words off the end in the order they were typed. An option
    // whose value is missing finds the list empty and ends with the usage.
    std::reverse(left.begin(), left.end());
    auto next = [&] {
        if (left.empty()) throw std::runtime_error(usage);
        std::string word = left.back();
        left.pop_back();
        return word;
    };
    try {
        while (!left.empty()) {
            const std::string option = next();
            if (option == "--help") {
                // This driver only serves to list the commands, so no game is opened and there is
                // no server to hand over.
                Driver driver;
                AddCommands(driver, script);
                GameServer::AddCommands(driver, nullptr);
                std::cout << usage
                          << "\nA script has one command a line; quotes keep words together, // begins a remark.\n"
                          << driver.Help();
                return 0;
            }
            if (option == "--fresh")
                fresh = true;
            else if (option == "--alone")
                alone = true;
            else if (option == "--server")
                options.server = next();
            else if (option == "--window")
                options.app.mode = engine::Renderer::Mode::Window;
            else if (option == "--lang") {
                const std::string language = next();
                if (language != "kor" && language != "eng") throw std::runtime_error(usage);
                engine::theDevice.standIn.language = language == "eng" ? "English" : "Korean";
            } else if (option == "--release")
                options.testBuild = false;
            else if (option == "--data")
                options.data = next();
            else if (option == "--scene")
                scene = next();
            else if (option == "--script")
                script = next();
            else if (option == "--size") {
                const std::string size = next();
                const auto sides = engine::Split(size, 'x');
                if (sides.size() != 2) throw std::runtime_error(usage);
                options.app.width = engine::ParseInt(sides[0]).value_or(0);
                options.app.height = engine::ParseInt(sides[1]).value_or(0);
            } else
                throw std::runtime_error(usage);
        }
        // Opened before anything is deleted or started, so a mistyped script name costs no saved
        // data even with --fresh.
        if (!script.empty()) file = Script(script);
    } catch (const std::exception& e) {
        return std::cerr << e.what() << '\n', 2;
    }

    const bool window = options.app.mode == engine::Renderer::Mode::Window;
    if (fresh) Forget(options.data);
    // Without a window, time zone, clock and luck are fixed before the game opens, so that a
    // script meets the same conditions in every run. In a window they stay as the machine has
    // them.
    if (!window) {
        setenv("TZ", timeZone, 1);
        engine::theClock.Step(Driver::frameSeconds, startTime);
        engine::theRandom.Seed(1);
        engine::theDevice.contained = true;
        engine::theGallery.standIn.folder = options.data / "pictures"; // runs side by side give theirs the same names
    }
    // Started before the game, whose options need its address, and kept until main ends, because
    // its errors are asked for after the game has closed. With --alone or --server it stays empty,
    // and only the game's own log is counted.
    std::optional<GameServer> server;
    if (!alone && options.server.empty()) {
        server.emplace(SERVER_PROGRAM, CONTENT_OUT, (options.data / "server").string());
        options.server = server->Address();
    }
    if (!GameProgram::Open(options)) return 1;
    engine::theScenes.Load(scene);

    int status = 0;
    if (window) {
        engine::theApp.Run();
    } else {
        Driver driver;
        if (server) server->Join(driver);
        AddCommands(driver, script);
        // Moves the loaded scene on before the script's first command.
        driver.Step(8);
        status = driver.Play(script.empty() ? std::cin : file, std::cout);
    }
    GameProgram::Close();
    // Counted after closing, so that errors logged on the way out are included. A wrong count
    // returns 1 even if every command of the script went well.
    const int errors = engine::theLog.errors + (server ? std::stoi(server->Do("errors")) : 0);
    if (errors == expectedErrors) return status;
    std::cout << "failed: errors in the log: " << errors << ", expected: " << expectedErrors << '\n';
    return 1;
}
