// What the garden and the town wear.
#include "core/Player.h"
#include "core/PublicManager.h"
#include "core/data/QorExtensions.h"

namespace {

using Skins = response_garden_skin_data::garden_skin;

// Ties a place to the member that holds its skin. The pointer to member names no day or night, so
// one table serves both sets; SkinsAt picks the set when it is applied.
struct Place {
    int32_t Skins::* field;
    SkinType dress; // whose default an unset one gets
};

Place PlaceOf(Player::SkinPlace place) {
    switch (place) {
    case Player::SkinPlace::GARDEN_BG:
        return {&Skins::background_1, SkinType::GardenBG};
    case Player::SkinPlace::TABLE:
        return {&Skins::table_1, SkinType::GardenTable};
    case Player::SkinPlace::TOWN_BG:
        return {&Skins::town_1, SkinType::TownBG};
    case Player::SkinPlace::TOWN_FLOOR:
        return {&Skins::floor_1, SkinType::TownFloor};
    case Player::SkinPlace::SPRINKLER:
        return {&Skins::sprinkler_1, SkinType::Sprinkler};
    case Player::SkinPlace::WOBRIN:
        break;
    }
    // The mascot's case breaks out of the switch to get here, so that every path returns a place.
    return {&Skins::wobrin_1, SkinType::WobrinSkin};
}

// Null for any index outside 0 to 5; callers must test it before they use it.
int32_t Skins::* PotField(int potID) {
    constexpr int32_t Skins::* pots[] = {&Skins::pot_0, &Skins::pot_1, &Skins::pot_2,
                                         &Skins::pot_3, &Skins::pot_4, &Skins::pot_5};
    return potID >= 0 && potID < 6 ? pots[potID] : nullptr;
}

// Slots count from 1, unlike pots: slot 1 is skin_1, and 0 gives null.
int32_t Skins::* SetField(int slot) {
    constexpr int32_t Skins::* sets[] = {&Skins::skin_1, &Skins::skin_2, &Skins::skin_3, &Skins::skin_4};
    return slot >= 1 && slot <= 4 ? sets[slot - 1] : nullptr;
}

// Null where there is no such part.
int32_t Skins::* ServerField(SkinPart part, int location) {
    // Only pots and sets have several places, so only they look at the location; for the parts in
    // the list below it is ignored.
    if (part == SkinPart::Pot) return PotField(location);
    if (part == SkinPart::Set) return SetField(location);
    using Field = std::pair<SkinPart, int32_t Skins::*>;
    constexpr Field fields[] = {{SkinPart::Background, &Skins::background_1},
                                {SkinPart::Table, &Skins::table_1},
                                {SkinPart::Town, &Skins::town_1},
                                {SkinPart::Floor, &Skins::floor_1},
                                {SkinPart::Sprinkler, &Skins::sprinkler_1},
                                {SkinPart::Mascot, &Skins::wobrin_1}};
    const auto found = std::ranges::find(fields, part, &Field::first);
    return found == std::end(fields) ? nullptr : found->second;
}

const std::string& Default(SkinType type) { return PublicManager::skinDefaultData.GetSkinDefaultDataID(type); }

} // namespace

// Gives the number just as it is stored, so a place that was never dressed reads "0". Only SetSkin
// puts the default in.
std::string Player::Skin(SkinPlace place, bool isDay) const {
    return std::to_string(SkinsAt(isDay).*PlaceOf(place).field);
}

void Player::SetSkin(SkinPlace place, bool isDay, std::string_view itemID) {
    auto [field, dress] = PlaceOf(place);
    // Default returns a reference to a string that lives on in PublicManager, so the view made
    // from it stays valid until ToInt has read it.
    SkinsAt(isDay).*field = QorExtensions::ToInt(itemID == "0" ? std::string_view(Default(dress)) : itemID);
}

std::string Player::SKIN_POT(bool isDay, int potID) const {
    auto field = PotField(potID);
    int id = field ? SkinsAt(isDay).*field : 0;
    // An undressed pot and an index that is no pot both show the default. Nothing is stored here;
    // that is left to SetSkinPot.
    return id == 0 ? Default(SkinType::Pot) : std::to_string(id);
}

void Player::SetSkinPot(bool isDay, int potID) {
    auto field = PotField(potID);
    if (!field) return;
    // A reference into the player's own record, so the assignment below is kept. A pot that
    // already wears something stays as it is.
    int32_t& id = SkinsAt(isDay).*field;
    if (id == 0) id = QorExtensions::ToInt(Default(SkinType::Pot));
}

void Player::UpdateSkinInfo(const response_update_garden_skin& result) {
    auto field = ServerField(static_cast<SkinPart>(result.skin_type), result.skin_location);
    // A part or location that the client does not know changes nothing.
    if (!field) return;
    // The server writes 0 for day; any other value goes to the night's set.
    SkinsAt(result.day_night == 0).*field = result.skin_id;
}
