/*
 * Looks up the device's language under the list's "localizing" element and returns the path
 * attribute found there; a language that isn't listed gets that of the "Korean" element.
 */
#include "core/DeviceLanguage.h"

#include "engine/platform/Device.h"
#include "engine/store/Files.h"

std::string DeviceLanguage(const engine::XmlDocument& list) {
    if (!list) return "";
    pugi::xml_node found = engine::FindElement(*list, "localizing").child(engine::theDevice.Language().c_str());
    if (!found) found = engine::FindElement(*list, "Korean");
    return found.attribute("path").as_string();
}

std::string DeviceLanguage(const std::filesystem::path& listFile) {
    auto text = engine::ReadFile(listFile);
    return text ? DeviceLanguage(engine::ParseXml(*text)) : "";
}
