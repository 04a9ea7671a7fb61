#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

namespace engine {

// Small values that outlive the program: settings, and the keys of the player's account. Values are texts; numbers and
// flags ("True", "False") are stored as theirs.
class Preferences {
public:
    // Reads the file, or its twin where the file is damaged. Keep it outside the data folder, whose file names come
    // from a server. Without a file everything works and nothing is kept.
    void Open(const std::filesystem::path& file);

    bool Has(std::string_view key) const;
    // The default where the key is absent, or its text is no such value.
    std::string GetText(std::string_view key, std::string_view byDefault = "") const;
    int GetInt(std::string_view key, int byDefault = 0) const;
    bool GetBool(std::string_view key, bool byDefault = false) const;

    void SetText(std::string_view key, std::string_view value);
    void SetInt(std::string_view key, int value);
    void SetBool(std::string_view key, bool value);
    void Delete(std::string_view key);
    void DeleteAll();

    // At the end of each frame: writes what has changed once it has been quiet for a moment, so that a slider under the
    // finger does not wait for the disk. After a failure some seconds pass before the next try.
    void Update(double now);
    // Writes what has changed at once: before the program may end, and for what must not be lost. True when the next
    // Open finds it.
    bool Flush();
    // Whether the device can keep what it has been told, and so a little more.
    bool HasRoom();

private:
    std::map<std::string, std::string, std::less<>> values;
    std::filesystem::path file;
    bool changed = false;     // not in both files yet
    bool justChanged = false; // since the last update
    double writeAt = 0;
};

extern Preferences thePreferences;

} // namespace engine
