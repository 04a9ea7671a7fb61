/*
 * Translates a badge slot between its number and its name on the wire, refusing names outside 1 to
 * 10.
 */
#include "wire/records/BadgeRecords.h"

#include "engine/text/Numbers.h"

static constexpr std::string_view prefix = "BadgeSlot";

bool ReadValue(pugi::xml_node element, BadgeSlotNumber& value) {
    std::string text;
    if (!ReadValue(element, text)) return false;
    const auto number = text.starts_with(prefix) ? engine::ParseInt(text.substr(prefix.size())) : std::nullopt;
    // "BadgeSlot11" and "Slot3" both throw; value is set after this check and so stays untouched.
    if (!number || *number < 1 || *number > 10) throw RecordError("no slot: " + text);
    value = static_cast<BadgeSlotNumber>(*number);
    return true;
}

std::string ValueText(BadgeSlotNumber value) { return std::string(prefix) + std::to_string(static_cast<int>(value)); }
