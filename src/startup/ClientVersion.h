#pragma once
#include <string>

// The program's version with its store and mode, as players tell it to support: "1.0.0.G.R".
std::string ClientVersion();
