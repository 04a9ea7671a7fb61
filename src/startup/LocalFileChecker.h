#pragma once
#include "core/Game.h"

// Tells whether a downloaded file is there.
class LocalFileChecker : public Component {
public:
    // By its name in the data folder. Answers later.
    void CheckFile(const std::string& relativePath, std::function<void(bool isThere)> done);
};
