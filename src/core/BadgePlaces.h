#pragma once
#include <algorithm>
#include <iterator>

#include "core/UserData.h"

// Where badges are worn, by their category: the column "type_number" of their table. 0 stands for all of them: any can
// be shown to friends.
inline constexpr UserData::EquipSlotType badgePlaces[] = {
    UserData::EquipSlotType::MainBadge,  UserData::EquipSlotType::Harvest,      UserData::EquipSlotType::Sprinkler,
    UserData::EquipSlotType::Material,   UserData::EquipSlotType::Explorer,     UserData::EquipSlotType::Treasuer,
    UserData::EquipSlotType::LadyBugBig, UserData::EquipSlotType::LadyBugSmall,
};

inline UserData::EquipSlotType BadgePlace(int category) {
    return category >= 0 && category < std::ssize(badgePlaces) ? badgePlaces[category] : badgePlaces[0];
}

inline int BadgeCategory(UserData::EquipSlotType place) {
    const auto found = std::ranges::find(badgePlaces, place);
    return found == std::end(badgePlaces) ? 0 : static_cast<int>(found - badgePlaces);
}
