/*
 * Finds out about the desktop from its environment: language, system and the user's folders. Each
 * folder comes from a variable or a settings file if that names an absolute path, else from a
 * fixed place below the home. Nothing is cached, so a changed variable shows at the next call.
 */
#include "engine/platform/Device.h"

#include <SDL.h>
#include <pwd.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <array>
#include <cstdlib>
#include <utility>

#include "engine/store/Files.h"
#include "engine/text/Utf.h"

namespace engine {

Device theDevice;

namespace {
// Several codes may share one name, as no, nb and nn do. Chinese and Hindi are missing because
// Language handles them before it looks here.
constexpr std::array<std::pair<std::string_view, std::string_view>, 43> languages{{
    {"af", "Afrikaans"}, {"ar", "Arabic"},    {"eu", "Basque"},        {"be", "Belarusian"},    {"bg", "Bulgarian"},
    {"ca", "Catalan"},   {"cs", "Czech"},     {"da", "Danish"},        {"nl", "Dutch"},         {"en", "English"},
    {"et", "Estonian"},  {"fo", "Faroese"},   {"fi", "Finnish"},       {"fr", "French"},        {"de", "German"},
    {"el", "Greek"},     {"he", "Hebrew"},    {"hu", "Hungarian"},     {"is", "Icelandic"},     {"id", "Indonesian"},
    {"it", "Italian"},   {"ja", "Japanese"},  {"ko", "Korean"},        {"lv", "Latvian"},       {"lt", "Lithuanian"},
    {"no", "Norwegian"}, {"nb", "Norwegian"}, {"nn", "Norwegian"},     {"pl", "Polish"},        {"pt", "Portuguese"},
    {"ro", "Romanian"},  {"ru", "Russian"},   {"sh", "SerboCroatian"}, {"sr", "SerboCroatian"}, {"hr", "SerboCroatian"},
    {"sk", "Slovak"},    {"sl", "Slovenian"}, {"es", "Spanish"},       {"sv", "Swedish"},       {"th", "Thai"},
    {"tr", "Turkish"},   {"uk", "Ukrainian"}, {"vi", "Vietnamese"},
}};

// An unset variable and an empty one are the same to the callers.
std::string Environment(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}

std::filesystem::path Home() {
    if (const std::string home = Environment("HOME"); !home.empty()) return home;
    // Without HOME the user database is asked, and /tmp is the last resort.
    const passwd* user = getpwuid(getuid());
    return user ? user->pw_dir : "/tmp";
}

// The desktop's convention: a variable, else a folder below the home.
std::filesystem::path Standard(const char* variable, const char* otherwise) {
    std::filesystem::path named = Environment(variable);
    // A relative path counts as not set. With XDG_CACHE_HOME unset and a home of /home/me the
    // cache is /home/me/.cache.
    return named.is_absolute() ? named : Home() / otherwise;
}
} // namespace

std::string Device::Language() const {
    if (!standIn.language.empty()) return standIn.language;
    // The first variable that isn't empty decides alone, even if its language is unknown: LC_ALL=C
    // with LANG=fr_FR gives Unknown.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        std::string locale = Environment(variable);
        if (locale.empty()) continue;
        if (locale.starts_with("zh")) {
            bool traditional = locale.find("TW") != locale.npos || locale.find("HK") != locale.npos;
            return traditional ? "ChineseTraditional" : "ChineseSimplified";
        }
        if (locale.starts_with("hi")) return "Hindi";
        // Region, encoding and variant are cut off before comparing: pt_BR.UTF-8 becomes pt, and
        // sr@latin becomes sr.
        for (auto [code, name] : languages)
            if (locale.substr(0, locale.find_first_of("_.@")) == code) return std::string(name);
        break;
    }
    return "Unknown";
}

std::string Device::System() const {
    utsname about{};
    ::uname(&about);
    return std::string(about.sysname) + " " + about.release + " " + about.machine;
}

void Device::Quit() {
    // Takes the same way as closing the window: App::PumpEvents finds the event and calls Quit.
    SDL_Event event{};
    event.type = SDL_QUIT;
    SDL_PushEvent(&event);
}

std::filesystem::path Device::DataHome() const { return Standard("XDG_DATA_HOME", ".local/share"); }
std::filesystem::path Device::CacheHome() const { return Standard("XDG_CACHE_HOME", ".cache"); }

std::filesystem::path Device::PicturesHome() const {
    // The desktop names the folder in the user's language, and writes down which it is.
    std::string settings = ReadFile(Standard("XDG_CONFIG_HOME", ".config") / "user-dirs.dirs").value_or("");
    constexpr std::string_view key = "XDG_PICTURES_DIR=\"";
    for (std::string_view line : Split(settings, '\n')) {
        if (!line.starts_with(key)) continue;
        line.remove_prefix(key.size());
        // The rest of the line is cut at the closing quote and the home is filled in:
        // $HOME/Bilder" becomes /home/me/Bilder. A path that still isn't absolute is passed over,
        // and without a usable line the folder is Pictures.
        std::filesystem::path folder = Replace(line.substr(0, line.find('"')), "$HOME", Home().string());
        if (folder.is_absolute()) return folder;
    }
    return Home() / "Pictures";
}

} // namespace engine
