/*
 * Checks how Memory picks its servers, fills and reads garden skins and keeps the search word, and
 * how QorExtensions turns table texts into values. Memory is a singleton that outlives each test,
 * so the server and skin change tests put back what they altered. The conversions need no tables
 * and run without the fixture.
 */
#include "StarterData.h"
#include "core/LocalStore.h"
#include "core/data/QorExtensions.h"

namespace {

using State = StarterData;

// Visitor for Fields, which hands it each skin id by reference; the ids are gathered so that two
// sets of skins can be compared as lists.
struct SkinWalk {
    std::vector<int> all;
    SkinWalk& operator()(const char*, int32_t& id) { return all.push_back(id), *this; }
};
// Takes a copy, because Fields gives out writable references.
std::vector<int> Ids(response_garden_skin_data::garden_skin skins) {
    SkinWalk walk;
    skins.Fields(walk);
    return walk.all;
}

TEST_F(State, UsesTheServersOfItsBuild) {
    Memory& memory = Memory::Instance();
    // A copy, so the shared configuration stays untouched; the pointers in the cases refer to this
    // copy.
    GameConfigData config = PublicManager::configData;
    struct Case {
        GameMode mode;
        bool development;
        int index;
        const GameConfigData::UrlSettings* urls;
    } cases[] = {{GameMode::T, false, 1, &config.TestServerSetting},
                 {GameMode::T, true, 2, &config.DevelopmentServerSetting},
                 {GameMode::R, true, 0, &config.ReleaseServerSetting}};
    // The saved switch matters only in mode T, where it turns index 1 into 2. Mode R stays at 0
    // although the switch is on.
    for (const Case& each : cases) {
        config.GameMode = each.mode;
        Save::SaveBool("DevelopmentPath", each.development);
        memory.UseConfiguration(config);
        EXPECT_EQ(memory.ConfigSettingIndex(), each.index);
        // The page name is appended as it is, so the configured address must bring its own
        // separator.
        EXPECT_EQ(memory.connectURL("ajax_GetServerTime.aspx"), each.urls->GameServerUrl + "ajax_GetServerTime.aspx");
    }
    // The saved switch goes first, so that it is no longer set when the usual configuration is
    // applied again.
    Save::DeleteAll();
    memory.UseConfiguration(PublicManager::configData);
}

TEST_F(State, AnUndressedPlaceWearsTheDefault) {
    Memory& memory = Memory::Instance();
    const SkinDefaultData& defaults = PublicManager::skinDefaultData;
    memory.SetSkin(Memory::SkinPlace::TABLE, false, "0");
    // A stored "0" reads as the default under false, but the reads under true answer "0".
    EXPECT_EQ(memory.Skin(Memory::SkinPlace::TABLE, false), defaults.tableDefault);
    EXPECT_EQ(memory.Skin(Memory::SkinPlace::TABLE, true), "0");
    memory.SetSkin(Memory::SkinPlace::WOBRIN, true, "0");
    EXPECT_EQ(memory.Skin(Memory::SkinPlace::WOBRIN, true), "0");
    EXPECT_EQ(memory.SKIN_POT(true, 3), defaults.potDefault);
    // The pots run from 0 to 5; an index beyond them gets the default.
    EXPECT_EQ(memory.SKIN_POT(true, 6), defaults.potDefault);
    // Without a skin id, SetSkinPot writes the default into the slot itself, not merely into what
    // is read.
    memory.SetSkinPot(true, 0);
    EXPECT_EQ(std::to_string(memory.GardenSkinInfo.day.pot_0), defaults.potDefault);
    EXPECT_EQ(defaults.GetSkinDefaultDataID(SkinType::Set), "0");
}

TEST_F(State, AppliesOneSkinChangeOfTheServer) {
    Memory& memory = Memory::Instance();
    using Skins = response_garden_skin_data::garden_skin;
    // For type 3 the location counts pots from 0 to 5; for type 8 it counts from 1, so 4 means
    // skin_4 and 0 means nothing. An unknown type such as 9 is ignored.
    struct Case {
        int type, location;
        int32_t Skins::* field; // null: nothing changes
    } cases[] = {{2, 0, &Skins::table_1},
                 {3, 0, &Skins::pot_0},
                 {3, 5, &Skins::pot_5},
                 {3, 6, nullptr},
                 {4, 0, &Skins::town_1},
                 {5, 0, &Skins::floor_1},
                 {6, 0, &Skins::sprinkler_1},
                 {7, 0, &Skins::wobrin_1},
                 {8, 4, &Skins::skin_4},
                 {8, 0, nullptr},
                 {9, 0, nullptr}};
    for (const Case& each : cases) {
        memory.GardenSkinInfo = {};
        memory.UpdateSkinInfo({0, 1, each.type, each.location, 77});
        Skins expected;
        if (each.field) expected.*each.field = 77;
        // All fields are compared, so a write to a wrong slot shows up as well as a missing one.
        // The day's skins must stay empty.
        EXPECT_EQ(Ids(memory.GardenSkinInfo.night), Ids(expected)) << each.type << ' ' << each.location;
        EXPECT_EQ(Ids(memory.GardenSkinInfo.day), Ids({}));
    }
    memory.GardenSkinInfo = {};
}

TEST_F(State, SearchWordsAreLowerCase) {
    // Korean letters have no case and must pass through whole.
    Memory::Instance().SetSearch_Seed_Word("RoSe 장미");
    EXPECT_EQ(Memory::Instance().Search_Seed_Word(), "rose 장미");
}

TEST(Conversions, ReadTextsUnderTheRuleOfTheDash) {
    // A dash gives the caller's default, or 0 from ToInt64, while ToSingle refuses it. Empty or
    // fractional text is an error for ToInt, not a 0.
    EXPECT_EQ(QorExtensions::ToInt("-", 7), 7);
    EXPECT_EQ(QorExtensions::ToInt(" 42 "), 42);
    EXPECT_EQ(QorExtensions::ToInt64("-"), 0);
    EXPECT_THROW(QorExtensions::ToInt(""), DataError);
    EXPECT_THROW(QorExtensions::ToInt("1.5"), DataError);
    EXPECT_THROW(QorExtensions::ToSingle("-"), DataError);
    EXPECT_TRUE(QorExtensions::ToBoolean("tRUE"));
    EXPECT_FALSE(QorExtensions::ToBoolean("-"));
    EXPECT_EQ(QorExtensions::ToCurrency("star"), CurrnecyType::Star);
    EXPECT_EQ(QorExtensions::ToCurrency("0"), CurrnecyType::Cash);
    EXPECT_EQ(QorExtensions::ToGnartypeForString("Rare"), GnarType::Normal);
    // Keys may have blanks around them, but naming one twice is an error.
    RewardItemInfo item = QorExtensions::ToItemInfo("type=2, id = 15,count=3");
    EXPECT_EQ(std::tuple(item.type, item.id, item.count), std::tuple(RewardItemType::InventoryItem, 15, 3));
    EXPECT_THROW(QorExtensions::ToItemInfo("id=1,id=2"), DataError);
    EXPECT_EQ(QorExtensions::ToSeedTitle("Rose seed (rare)"), "Rose seed");
    EXPECT_EQ(QorExtensions::GetExtension("a.b.png"), ".png");
    EXPECT_EQ(QorExtensions::GetExtension("a."), "");
    // The decimals are cut, not rounded: 999 is 0.999 thousand and shows as 0.9K, not 1.0K.
    struct Case {
        float number;
        const char* text;
    } cases[] = {{12345, "12.3K"}, {999, "0.9K"}, {50, "0.0K"}};
    for (const Case& each : cases) EXPECT_EQ(QorExtensions::ToLetterK(each.number), each.text);
    // Seventeen digits down to the milliseconds; a closing Z must survive the round trip.
    for (const char* stamp : {"20240531093001045", "20240531093001045Z"})
        EXPECT_EQ(QorExtensions::ToDateTime2String(QorExtensions::ToString2DateTime(stamp)), stamp);
    EXPECT_EQ(QorExtensions::ToString2DateTime(""), DateTime());
}

} // namespace
