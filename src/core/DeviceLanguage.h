#pragma once
#include <filesystem>
#include <string>

#include "engine/store/Xml.h"

// Which of the game's languages ("kor", "eng") belongs to the device's, by the list in localizing_code.cfg. Empty when
// the list can't be read or names none.
std::string DeviceLanguage(const engine::XmlDocument& list);
std::string DeviceLanguage(const std::filesystem::path& listFile);
