#include <gmock/gmock.h>

#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "pack/Pack.h"

using namespace testing;

namespace {

// A folder of tables, read; a part of a table is named like "db_x.more".
TableSet Read(const std::map<std::string, std::string>& tables, Faults& faults) {
    const std::filesystem::path folder = std::filesystem::path(TempDir()) / "tables";
    std::filesystem::remove_all(folder);
    for (const auto& [name, text] : tables) engine::WriteFile(folder / (name + ".tsv"), text);
    return ReadTables(TempDir(), "tables", faults);
}

TEST(TableSet, AllFaultsOfFormAtOnce) {
    Faults faults;
    TableSet tables = Read({{"db_vip", "id\tTitle\n1\tRoyal\n2\n3\t\n"},
                            {"db_vip.more", "id\tTitle\n4\t Star\r\n"},
                            {"db_vip.odd", "id\tName\n5\tMoon\n"}},
                           faults);
    EXPECT_EQ(tables.size(), 1u);
    EXPECT_THAT(faults, ElementsAre(HasSubstr("db_vip.tsv:3: 1 cells under 2 columns: 'Title'"),
                                    HasSubstr("db_vip.tsv:4: Title: the cell is empty"),
                                    HasSubstr("db_vip.more.tsv:2: the line ends with a carriage return"),
                                    HasSubstr("db_vip.more.tsv:2: Title: a blank"),
                                    HasSubstr("db_vip.odd.tsv:1: the columns differ from those of")));
}

// One slip of the pen after the other in the game's own tables: each is told where it was made.
TEST(TableSet, EachMistakeIsTold) {
    Faults faults;
    const std::string rules = engine::ReadFile(SOURCE_DIR "/content/tables/rules.txt").value();
    TableSet tables = ReadTables(SOURCE_DIR "/content", "tables", faults);
    tables.merge(ReadTables(SOURCE_DIR "/content", "tables/server", faults));
    AddNames(tables, SOURCE_DIR "/content", CONTENT_OUT);
    CheckTables(tables, rules, faults);
    ASSERT_THAT(faults, IsEmpty());
    const struct {
        const char *table, *key, *column, *cell, *says;
    } cases[] = {
        {"db_seed_list_v2", "4", "buy_price", "-40", "'-40' is not "},
        {"db_seed_list_v2", "7", "sprite", "seed_rot", "'seed_rot' is not "},
        {"db_seed_list_v2", "7", "mid_prob_2", "0", "goes with mid_2"},
        {"db_gnar_list_normal", "4", "voice", "voice_sea_1", "'voice_sea_1' is not "},
        {"db_gnar_list_normal", "4", "anime_clip", "raddish", "'raddish' is not "},
        {"db_gnar_list_normal", "4", "no", "003", "'003' comes twice"},
        {"db_gnar_list_rare", "22", "check_rare_id", "22", "leads round in a circle"},
        {"db_vezezu_list", "3", "check_tam_1", "3", "leads round in a circle"},
        {"db_vezezu_list", "3", "go_gnar_id", "400", "'400' is not "},
        {"db_vezezu_list", "3", "reward_id", "3", "'3' is not "},
        {"db_vezezu_list", "3", "reward_text", "선물", "'선물' is not "},
        {"db_collection_reward", "3", "color_G", "256", "'256' is not "},
        {"db_collection_reward", "3", "check_cnt2", "-", "goes with"},
        {"db_combine_gnar_list", "2", "mate2_cnt", "0", "goes with mate2_id"},
        {"db_combine_gnar_list", "3", "result_id", "2", "'2' comes twice"},
        {"db_story_list", "2", "key", "part_9", "'part_9' is not "},
        {"db_story_sea", "part_1", "cutin_fx1", "jmup", "'jmup' is not "},
        {"db_story_sea", "part_1", "cutin_fx1", "fade_inn", "'fade_inn' is not "},
        {"db_setting", "day_start_time", "value", "25", "'25' is not "},
        {"db_setting", "WateringTime", "value_eng", "12", "'12' stands beside '10'"},
        {"db_setting", "seed_heart_max", "value", "five", "'five' is not 0.."},
        {"db_vidreel", "Wobrin_v2_Sprite", "value", "99", "'99' is not "},
        {"db_equip_item", "7", "skill", "sprinkler_powr", "'sprinkler_powr' is not "},
        {"db_item_skins", "2", "price_type", "0", "goes with price"},
        {"db_garden_items", "2", "upgrade", "1", "leads round in a circle"},
        {"db_conditions", "badge_jacket", "key", "badge_jaket", "nothing leads to 'badge_jaket'"},
        {"db_combine_mate_result", "mate_bud", "item_id", "999", "'999' is not reward(item_type)"},
        {"db_text_v2", "9201", "id", "9299", "nothing leads to '9299'"},
        {"db_quest", "quest", "no", "3", "'3' where 1 follows"},
        {"db_login_calendar", "3", "day", "4", "'4' where 3 follows"},
        {"db_goods", "3", "icon", "package_lap", "'package_lap' is not "},
        {"db_vezezu_list", "5", "time", "9", "explorers can save"},
        {"db_event_daily_reward", "newbie_replace", "reward_type", "9", "'9' is not 1|2|6"},
    };
    for (const auto& [name, key, column, cell, says] : cases) {
        Table& table = tables.at(name);
        const auto row = std::ranges::find(table.rows, key, [](const Table::Row& one) { return one.cells[0]; });
        ASSERT_NE(row, table.rows.end()) << name << " " << key;
        const std::string before = std::exchange(row->cells.at(size_t(table.Column(column))), cell);
        CheckTables(tables, rules, faults);
        EXPECT_THAT(faults, Contains(StartsWith(table.Fault(*row, column, says))));
        row->cells[size_t(table.Column(column))] = before;
        faults.clear();
    }

    tables["db_tip"].columns[0] = "kind";
    tables["db_setting"].rows.erase(tables["db_setting"].rows.begin());
    tables.erase("db_ng_word");
    std::erase_if(tables["db_quest"].rows,
                  [](const auto& row) { return row.cells[0] == "quest" && row.cells[1] == "5"; });
    CheckTables(tables, rules + "x\n  y z\n", faults);
    for (const char* fault :
         {"tables/db_tip.tsv:1: kind: rules.txt has no rule", "tables/db_tip.tsv:1: type: it is missing",
          "tables/db_setting.tsv:1: Version_contents: it is missing", "tables/db_ng_word.tsv:1: the table is missing",
          "tables/db_quest.tsv:1: no: '5' is missing", "this is no rule"})
        EXPECT_THAT(faults, Contains(HasSubstr(fault)));
}

TEST(TableSet, DataFileHoldsThemEnciphered) {
    Faults faults;
    TableSet tables = Read({{"db_tip", "tip\t_note\n하나\tx\n"}, {"db_tip.b", "tip\t_note\n둘\ty\n"}}, faults);
    const std::string key(32, 'K');
    std::string file = EncodeDataFile(tables, key);
    EXPECT_EQ(file.substr(0, 8), std::string("PWDB\2\0\0\0", 8));
    int32_t length = 0;
    std::memcpy(&length, file.data() + 8, 4);
    ASSERT_EQ(size_t(length) + 12, file.size());
    auto packed = engine::AesDecrypt(file.substr(28), key, file.substr(12, 16));
    ASSERT_TRUE(packed);
    EXPECT_EQ(engine::Gunzip(*packed, 1000), R"({"tables":{"db_tip":{"headers":["tip"],"rows":[["하나"],["둘"]]}}})");
}

} // namespace
