#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The device's preferences as they are; MainSystem has the enciphered ones. SaveKeyName lists the keys.
struct Load {
    static std::string LoadString(std::string_view name, std::string_view byDefault = "");
    // Split at every "#"; none without the entry.
    static std::optional<std::vector<std::string>> LoadStringArray(std::string_view name);
    static int LoadInt(std::string_view name); // 0 without the entry
    static bool LoadBool(std::string_view name, bool byDefault);
    static bool Has(std::string_view name);
};

struct Save {
    static void SaveString(std::string_view name, std::string_view text);
    static void SaveInt(std::string_view name, int value);
    static void SaveBool(std::string_view name, bool value);
    static void Delete(std::string_view name);
    static void DeleteAll();
    static void Now(); // what must not be lost; the rest is written a moment later
    // These changes together, now; false when the device has no room for them: then none of them has happened.
    static bool AtOnce(const std::function<void()>& changes);
    static bool HasRoom();
};
