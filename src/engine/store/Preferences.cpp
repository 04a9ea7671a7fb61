/*
 * Keeps a sorted map of texts in memory and saves it to two files that each begin with a digest of
 * their content. Open loads the first file that passes its digest check. Setters change only the
 * map and mark it; Update, called each frame, decides when the change is due and leaves the
 * writing to Flush. The mark stays until both files are written, so a failed save is tried again.
 */
#include "engine/store/Preferences.h"

#include "engine/base/Log.h"
#include "engine/net/Url.h"
#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

namespace engine {

Preferences thePreferences;

namespace {
using Values = std::map<std::string, std::string, std::less<>>;

std::filesystem::path TwinOf(std::filesystem::path file) { return file += ".twin"; }

// The first line is the digest of everything behind it. The values may hold any bytes, so they are escaped.
std::string Sealed(const Values& values) {
    std::string text;
    // The map is sorted, so equal values give equal bytes.
    for (const auto& [key, value] : values) text += EscapeUrl(key) + "=" + EscapeUrl(value) + "\n";
    return ToBase64(Sha256(text)) + "\n" + text;
}

std::optional<Values> Unsealed(std::string_view bytes) {
    size_t line = bytes.find('\n');
    // The digest is compared before any entry is read. A file cut short fails here and isn't taken
    // over in part.
    if (line == bytes.npos || ToBase64(Sha256(bytes.substr(line + 1))) != bytes.substr(0, line)) return {};
    Values values;
    for (std::string_view entry : Split(bytes.substr(line + 1), '\n')) {
        size_t sign = entry.find('=');
        // The empty piece behind the last newline has no sign and is passed over.
        if (sign != entry.npos) values.emplace(UnescapeUrl(entry.substr(0, sign)), UnescapeUrl(entry.substr(sign + 1)));
    }
    return values;
}

std::optional<Values> Opened(const std::filesystem::path& path) {
    std::error_code unsure;
    // Only a file that is surely absent is passed over in silence. Where the check itself fails,
    // reading is still tried.
    if (!std::filesystem::exists(path, unsure) && !unsure) return {};
    std::optional<std::string> bytes = ReadFile(path);
    if (std::optional<Values> values = bytes ? Unsealed(*bytes) : std::nullopt) return values;
    Warn("damaged preferences, kept as " + path.string() + ".damaged");
    std::filesystem::path aside = path;
    // Moved aside so that the next flush doesn't write over it. A file that exists but can't be
    // read ends up here too.
    std::filesystem::rename(path, aside += ".damaged", unsure);
    return {};
}
} // namespace

// Two files with the same content, written one after the other: whatever befalls one of them, the other is whole.
void Preferences::Open(const std::filesystem::path& newFile) {
    file = newFile;
    std::optional<Values> first = Opened(file), second = Opened(TwinOf(file));
    // Must come before the values are moved out below. Two absent files are equal, so a first
    // start writes nothing.
    changed = first != second; // the next flush makes them equal again
    // If both are whole but differ, the first file wins: Flush writes it before the twin, so it is
    // the newer one.
    values = first ? std::move(*first) : std::move(second).value_or(Values());
}

bool Preferences::Has(std::string_view key) const { return values.contains(key); }

std::string Preferences::GetText(std::string_view key, std::string_view byDefault) const {
    auto found = values.find(key);
    return found == values.end() ? std::string(byDefault) : found->second;
}

int Preferences::GetInt(std::string_view key, int byDefault) const {
    auto found = values.find(key);
    // The default also stands in for a stored text that is no number.
    return found == values.end() ? byDefault : ParseInt(found->second).value_or(byDefault);
}

bool Preferences::GetBool(std::string_view key, bool byDefault) const {
    auto found = values.find(key);
    return found == values.end() ? byDefault : ParseBool(found->second).value_or(byDefault);
}

void Preferences::SetText(std::string_view key, std::string_view value) {
    auto found = values.find(key);
    // Setting the same value again costs no write, even if it is done in each frame.
    if (found != values.end() && found->second == value) return;
    if (found != values.end())
        found->second = value;
    else
        values.emplace(key, value);
    changed = justChanged = true;
}

void Preferences::SetInt(std::string_view key, int value) { SetText(key, ToText(value)); }
void Preferences::SetBool(std::string_view key, bool value) { SetText(key, value ? "True" : "False"); }

void Preferences::Delete(std::string_view key) {
    auto found = values.find(key);
    if (found == values.end()) return;
    values.erase(found);
    changed = justChanged = true;
}

void Preferences::DeleteAll() {
    values.clear();
    changed = justChanged = true;
}

void Preferences::Update(double now) {
    constexpr double quiet = 0.5, afterFailure = 5;
    // A change at 10.0 sets the time to 10.5, and another at 10.3 moves it to 10.8. The maximum
    // keeps a later time set after a failure: 15.8 is not brought forward by a change at 11.
    if (std::exchange(justChanged, false)) writeAt = std::max(writeAt, now + quiet);
    if (!changed || now < writeAt) return;
    Flush();
    // Still marked means that one of the two files was not written, though Flush may have answered
    // true.
    if (changed) writeAt = now + afterFailure;
}

bool Preferences::Flush() {
    if (!changed || file.empty()) return true;
    std::string bytes = Sealed(values);
    // The twin is left alone until the first file is safely replaced. If this fails, both keep
    // their old content and the mark stays.
    if (!WriteFile(file, bytes, {.synced = true, .ownerOnly = true})) return false;
    // The twin may reach the disk a little later, or with the next try: until then the first is there.
    changed = !WriteFile(TwinOf(file), bytes, {.synced = false, .ownerOnly = true});
    return true;
}

bool Preferences::HasRoom() {
    // Marking the values as changed forces a real write even when nothing is new. Without a file
    // Flush answers true at once.
    changed = true;
    return Flush();
}

} // namespace engine
