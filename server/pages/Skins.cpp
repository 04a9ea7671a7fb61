// What garden, town and mascot wear, and the houses of the town. Skins are bought in the seed shop.
#include "Page.h"
#include "PlayerRules.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "wire/Pages.h"
#include "wire/records/SkinRecords.h"

namespace {

// Keeps what is worn in the garden and town by day and by night, which seeds have houses, and how
// those houses look. ChangeSkin and GetSkins share the places table, so a skin is stored under the
// same part and location by which it is read back. The list of houses is one text on the player,
// checked by ChangeTowers and spread over numbered slots by WriteTowers. MayWear decides whether a
// skin may be used, for garden and houses alike.
constexpr const char* towerList = "towers"; // seed ids, joined by commas

const Family skinFamily(R"(
CREATE TABLE IF NOT EXISTS skins (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    night INTEGER NOT NULL, type INTEGER NOT NULL, location INTEGER NOT NULL, -- see Places
    skin INTEGER NOT NULL,
    PRIMARY KEY (player, night, type, location)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS tower_skins (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    seed INTEGER NOT NULL, sprite TEXT NOT NULL,
    PRIMARY KEY (player, seed)
) WITHOUT ROWID;
)");

using Skins = response_garden_skin_data::garden_skin;
// Ties a part and location, as form and database know them, to a field of the reply and the type
// of skin allowed there. The field is a pointer to member, so one entry serves both the day and
// the night half.
struct Place {
    SkinPart part;
    int location;
    int32_t Skins::* field;
    SkinType skin; // that fits there; None: any
};
// Part and location together must be unique, since FindPlace returns the first match. Location 0
// of the pot takes a RotationPot, while 1 to 5 take a Pot.
constexpr Place places[] = {
    {SkinPart::Background, 1, &Skins::background_1, SkinType::GardenBG},
    {SkinPart::Table, 1, &Skins::table_1, SkinType::GardenTable},
    {SkinPart::Pot, 0, &Skins::pot_0, SkinType::RotationPot},
    {SkinPart::Pot, 1, &Skins::pot_1, SkinType::Pot},
    {SkinPart::Pot, 2, &Skins::pot_2, SkinType::Pot},
    {SkinPart::Pot, 3, &Skins::pot_3, SkinType::Pot},
    {SkinPart::Pot, 4, &Skins::pot_4, SkinType::Pot},
    {SkinPart::Pot, 5, &Skins::pot_5, SkinType::Pot},
    {SkinPart::Town, 1, &Skins::town_1, SkinType::TownBG},
    {SkinPart::Floor, 1, &Skins::floor_1, SkinType::TownFloor},
    {SkinPart::Sprinkler, 1, &Skins::sprinkler_1, SkinType::Sprinkler},
    {SkinPart::Mascot, 1, &Skins::wobrin_1, SkinType::WobrinSkin},
    {SkinPart::Set, 1, &Skins::skin_1, SkinType::None},
    {SkinPart::Set, 2, &Skins::skin_2, SkinType::None},
    {SkinPart::Set, 3, &Skins::skin_3, SkinType::None},
    {SkinPart::Set, 4, &Skins::skin_4, SkinType::None},
};

// Takes raw numbers from the form or a row, so the lookup is also their validation: null means
// there is no such place.
const Place* FindPlace(int type, int location) {
    auto found = std::ranges::find_if(
        places, [&](const Place& place) { return Number(place.part) == type && place.location == location; });
    return found == std::end(places) ? nullptr : found;
}

response_garden_skin_data GetSkins(Request& request) {
    response_garden_skin_data reply;
    for (Rows row =
             request.db.Query("SELECT night, type, location, skin FROM skins WHERE player = ?", request.player.id);
         row.Next();) {
        // The reply starts with its defaults, and each row overwrites one field in one half.
        Skins& worn = row.Int(0) ? reply.night : reply.day;
        // A row with night 1 for the pot at location 3 sets reply.night.pot_3. Rows for places not
        // in the table are passed over.
        if (const Place* place = FindPlace(row.Int(1), row.Int(2))) worn.*place->field = row.Int(3);
    }
    return reply;
}

// Some are bought, some come with the collection, some everybody has.
bool MayWear(const Request& request, const DataRow& skin) {
    // The row is tested first, so a skin that was not found is refused without asking the rules
    // about it.
    return skin &&
           PlayerRules(request).Meets({static_cast<ConditionType>(skin.Int("con_cnv", Number(ConditionType::None))),
                                       skin.Int("check_id_v2"), skin.Int("check_count_v2")});
}

// The type has to match as well as the item, which keeps a table skin out of a pot. SkinType::None
// accepts the first skin with that item.
DataRow FindSkin(const GameData& data, SkinType type, int item) {
    for (const DataRow& skin : data.Rows(DBNames::ITEM_SKINS))
        if (skin.Int("item_id") == item && (type == SkinType::None || skin.Int("type") == Number(type))) return skin;
    return {};
}

response_update_garden_skin ChangeSkin(Request& request) {
    // Any number but 0 becomes 1. The value is part of the primary key, so 2 stored as it came
    // would make a third set beside day and night.
    const int night = request.Int("day_night") != 0, type = request.Int("skin_type"),
              location = request.Int("skin_location"), skin = request.Int("skin_id");
    const Place* place = FindPlace(type, location);
    // Skin 0 clears the place and needs no permission, but the place itself must exist.
    if (!place || (skin != 0 && !MayWear(request, FindSkin(request.data, place->skin, skin))))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.db.Run("INSERT OR REPLACE INTO skins (player, night, type, location, skin) VALUES (?, ?, ?, ?, ?)",
                   request.player.id, night, type, location, skin);
    return {.day_night = night, .skin_type = type, .skin_location = location, .skin_id = skin};
}

// --- Houses

void WriteTowers(const Request& request, pugi::xml_node reply) {
    reply.append_child("error").text() = 0;
    // The pieces below are views into this string, so it has to stay alive until the loop is done.
    const std::string text = request.player.Text(towerList);
    const std::vector<std::string_view> seeds = engine::Split(text, ',');
    // There are always as many slots as houses, however short the list is. From "12,,40" come 12,
    // -1 and 40, then -1 for the rest.
    for (size_t i = 0; i < housesInTown; ++i) {
        const std::string seed(i < seeds.size() && !seeds[i].empty() ? seeds[i] : "-1");
        reply.append_child(("slot_" + std::to_string(i + 1)).c_str()).text().set(seed.c_str());
    }
}

void GetTowers(Request& request, pugi::xml_node reply) { WriteTowers(request, reply); }

void ChangeTowers(Request& request, pugi::xml_node reply) {
    std::string_view text = request.Text("seed_list");
    // The size is tested first: a lone "[" or an empty text has no pair of brackets, and size() -
    // 2 would wrap around below.
    if (text.size() < 2 || text.front() != '[' || text.back() != ']')
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    text = text.substr(1, text.size() - 2);
    const std::vector<std::string_view> seeds = engine::Split(text, ',');
    // An empty piece is allowed and stands for a slot without a house; WriteTowers turns it into
    // -1.
    const bool numbers = std::ranges::all_of(seeds, [](auto seed) { return seed.empty() || engine::ParseInt(seed); });
    if (seeds.size() > housesInTown || !numbers) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // Stored without the brackets, which is the form WriteTowers splits. The reply is then made
    // from the stored text.
    request.player.SetText(towerList, text);
    WriteTowers(request, reply);
}

// Only houses whose look was once changed are listed, including those set back, whose sprite is
// empty.
response_tower_seed_skin_list GetTowerSkins(Request& request) {
    response_tower_seed_skin_list reply;
    for (Rows row = request.db.Query("SELECT seed, sprite FROM tower_skins WHERE player = ?", request.player.id);
         row.Next();)
        reply.tower_seed_skin_list.push_back({row.Int(0), row.Text(1)});
    return reply;
}

// Ordinary and organic seeds both have houses, so either list will do.
bool HasHouse(const Request& request, int seed) {
    return request.data.Find(DBNames::SEED_LIST, "item_id", seed) ||
           request.data.Find(DBNames::ORGARNIC_LIST, "item_id", seed);
}

// A skin's pictures end in 1 to 3; its row names the last.
bool MayBuild(const Request& request, std::string sprite) {
    // Must come first, as back() is not allowed on an empty string. It also lets the player return
    // to the plain house.
    if (sprite.empty()) return true;
    // "tower_a1" is looked up as "tower_a3". The parameter is a copy, so the caller's text keeps
    // its own ending.
    sprite.back() = '3';
    const DataRow skin = request.data.Find(DBNames::ITEM_SKINS, "sprite", sprite);
    // The fallback of -1 keeps a sprite without a row from passing as a type.
    return skin.Int("type", -1) == Number(SkinType::Tower) && MayWear(request, skin);
}

response_tower_seed_skin_update ChangeTowerSkin(Request& request) {
    const int seed = request.Int("seed_id");
    const std::string& sprite = request.Text("seed_skin"); // empty: the house looks as it did
    if (!HasHouse(request, seed) || !MayBuild(request, sprite)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // The sprite is stored as it was sent, with its own last digit, not the 3 used for the lookup.
    request.db.Run("INSERT OR REPLACE INTO tower_skins (player, seed, sprite) VALUES (?, ?, ?)", request.player.id,
                   seed, sprite);
    return {};
}

const Page skinPages[] = {
    {Pages::ajax_GetGardenSkinsData, {}, GetSkins},
    {Pages::ajax_UpdateGardenSkins, {"day_night", "skin_type", "skin_location", "skin_id"}, ChangeSkin},
    {Pages::ajax_GetTowerList, {}, GetTowers},
    {Pages::ajax_UpdateTowerList, {"seed_list"}, ChangeTowers},
    {Pages::ajax_GetTowerSeedSkinList, {}, GetTowerSkins},
    {Pages::ajax_UpdateTowerSeedSkin, {"seed_id", "seed_skin"}, ChangeTowerSkin},
};

} // namespace
