#pragma once
#include "core/Game.h"

// Tells whether a downloaded file is there.
struct LocalFileChecker {
    // By its name in the data folder. Answers later.
    static void CheckFile(const std::string& relativePath, std::function<void(bool isThere)> done);
};
