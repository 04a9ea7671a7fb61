#include <malloc.h>

#include <csignal>
#include <iostream>

#include "Server.h"
#include "engine/base/Log.h"
#include "engine/platform/Device.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/text/Numbers.h"

namespace fs = std::filesystem;

namespace {

constexpr const char* help = R"(The game server: players' records and the files that the game downloads.

server [options]
  --port N           where to listen (default 8430; 0: any free port, which is then printed)
  --host ADDRESS     on which address (default 127.0.0.1: this machine only)
  --data FOLDER      where the players are kept (default $XDG_DATA_HOME/plumwick/server)
  --content FOLDER   what tools/pack wrote (default: the folder "content" beside the program's own)
  --trust-sign-ins   accounts of other services are believed without proof; for development
  --control          takes commands from standard input, and ends with it; for played scripts
  --pages            prints the table of pages and ends
  --help             this text
)";

struct Options {
    int port = 8430;
    std::string host = "127.0.0.1";
    fs::path data, content;
    bool trustSignIns = false, control = false, pages = false, help = false;
};

Options ReadOptions(std::vector<std::string> words) {
    Options options{.data = engine::theDevice.DataHome() / "plumwick/server",
                    .content = fs::read_symlink("/proc/self/exe").parent_path() / "../content"};
    std::map<std::string, bool*> flags = {{"--trust-sign-ins", &options.trustSignIns},
                                          {"--control", &options.control},
                                          {"--pages", &options.pages},
                                          {"--help", &options.help}};
    std::map<std::string, std::function<void(const std::string&)>> values = {
        {"--port",
         [&](auto& text) {
             options.port = engine::ParseInt(text).value_or(-1);
             if (options.port < 0 || options.port > 65535) throw std::runtime_error("no port: " + text);
         }},
        {"--host", [&](auto& text) { options.host = text; }},
        {"--data", [&](auto& text) { options.data = text; }},
        {"--content", [&](auto& text) { options.content = text; }}};
    for (size_t i = 0; i < words.size(); ++i) {
        if (auto flag = flags.find(words[i]); flag != flags.end())
            *flag->second = true;
        else if (auto value = values.find(words[i]); value != values.end() && i + 1 < words.size())
            value->second(words[++i]);
        else
            throw std::runtime_error("unknown option " + words[i] + "; see --help");
    }
    return options;
}

void PrintPages() {
    std::cout << "| Page | Form, beside the identity | Reply |\n|---|---|---|\n";
    for (const auto& [name, page] : Page::All()) {
        std::string keys;
        for (const std::string& key : page->keys) keys += (keys.empty() ? "" : ", ") + key;
        std::cout << "| " << name << (page->access == Page::Everyone ? " (everyone)" : "") << " | " << keys << " | "
                  << (page->record.empty() ? "-" : page->record) << " |\n";
    }
}

// What asks the program to end. ./play lets Ctrl+C go to the game alone, and has it ignored here: so it stays.
sigset_t Ends() {
    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGTERM);
    struct sigaction interrupt;
    sigaction(SIGINT, nullptr, &interrupt);
    if (interrupt.sa_handler != SIG_IGN) sigaddset(&ends, SIGINT);
    return ends;
}

[[noreturn]] void Run(const Options& options) {
    const sigset_t ends = Ends();
    pthread_sigmask(SIG_BLOCK, &ends, nullptr); // here and in all threads to come
    auto text = engine::ReadFile(options.content / "app/GameConfigData.json");
    auto config = engine::JsonDocument::Parse(text.value_or(""));
    if (!config) throw std::runtime_error("no packed content in " + options.content.string());
    engine::JsonValue keys = config->Root()["Keys"], names = config->Root()["DevelopmentServerSetting"];
    fs::path files = options.content / "resource";
    GameData data({files / "bundles" / names["DatabaseName"].Text(), options.content / "server/tables.dat"},
                  std::string(keys["DataFileKey"].Text()));

    // ./play starts it so on purpose, for this machine alone.
    if (options.trustSignIns && !(options.control && options.host == Options().host))
        std::cerr << "server: --trust-sign-ins lets anybody into the garden of any outside account: never online\n";
    World world({.folder = options.data, .trustSignIns = options.trustSignIns}, std::move(data));
    Server server(world, files, std::string(keys["encripy_string"].Text()));
    int port = server.Bind(options.host, options.port);
    std::cout << "http://" << options.host << ":" << port << std::endl;

    std::thread([&] {
        server.Listen();
        std::_Exit(1); // it has stopped listening, which nobody asked for
    }).detach();
    if (options.control)
        std::thread([&] {
            for (std::string line; std::getline(std::cin, line);) std::cout << server.Control(line) << std::endl;
            kill(getpid(), SIGTERM);
        }).detach();
    int signal = 0;
    sigwait(&ends, &signal);
    world.End();
    std::_Exit(0); // whoever still waits for an answer asks again
}

} // namespace

int main(int count, char** words) {
    mallopt(M_MMAP_THRESHOLD, 1 << 20); // what hashes and files take is given back, not kept for each thread
    mallopt(M_TRIM_THRESHOLD, 1 << 20); // what each request takes anew is kept
    try {
        Options options = ReadOptions({words + 1, words + count});
        if (options.help) return std::cout << help, 0;
        if (options.pages) return PrintPages(), 0;
        Run(options);
    } catch (const std::exception& error) {
        std::cerr << "server: " << error.what() << '\n';
        return 1;
    }
}
