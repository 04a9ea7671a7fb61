#pragma once
#include <string_view>

// A number under a key of the device's preferences, or in a file of the data folder: which lessons were seen. Without
// an entry the default comes back; a damaged one raises DataError.
struct Storage {
    static void Save(std::string_view key, int data);
    static int Load(std::string_view key, int default_value);

    // False, with nothing written, for a name that would lead out of the data folder.
    static bool SaveDocument(std::string_view filename, int data);
    static int LoadDocument(std::string_view filename, int default_value);
};
