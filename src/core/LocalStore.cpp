/*
 * Passes typed reads and writes by name straight to one shared preferences object, which all
 * callers therefore see alike.
 */
#include "core/LocalStore.h"

#include "engine/store/Preferences.h"
#include "engine/text/Utf.h"

using engine::thePreferences;

std::string Load::LoadString(std::string_view name, std::string_view byDefault) {
    return thePreferences.GetText(name, byDefault);
}

std::optional<std::vector<std::string>> Load::LoadStringArray(std::string_view name) {
    // Without this check a missing entry would look like one that holds empty text.
    if (!Has(name)) return {};
    const std::string text = LoadString(name);
    std::vector<std::string> entries;
    // The pieces are views into the local text, so each is copied before it goes: "3#7" gives "3"
    // and "7".
    for (std::string_view entry : engine::Split(text, '#')) entries.emplace_back(entry);
    return entries;
}

int Load::LoadInt(std::string_view name) { return thePreferences.GetInt(name); }

bool Load::LoadBool(std::string_view name, bool byDefault) { return thePreferences.GetBool(name, byDefault); }

bool Load::Has(std::string_view name) { return thePreferences.Has(name); }

void Save::SaveString(std::string_view name, std::string_view text) { thePreferences.SetText(name, text); }

void Save::SaveInt(std::string_view name, int value) { thePreferences.SetInt(name, value); }

void Save::SaveBool(std::string_view name, bool value) { thePreferences.SetBool(name, value); }

void Save::Delete(std::string_view name) { thePreferences.Delete(name); }

void Save::DeleteAll() { thePreferences.DeleteAll(); }

void Save::Now() { thePreferences.Flush(); }

bool Save::AtOnce(const std::function<void()>& changes) {
    // The whole set is copied because the callback may change any entry; putting it back after a
    // failed flush undoes them all in memory.
    const engine::Preferences before = thePreferences;
    changes();
    if (thePreferences.Flush()) return true;
    thePreferences = before;
    return false;
}

bool Save::HasRoom() { return thePreferences.HasRoom(); }
