#include <gmock/gmock.h>

#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "pack/Tables.h"

using namespace testing;

namespace {

// A folder of tables; a part of a table is named like "db_x.more".
std::filesystem::path WriteTables(const std::map<std::string, std::string>& tables) {
    std::filesystem::path folder = std::filesystem::path(TempDir()) / "tables";
    std::filesystem::remove_all(folder);
    for (const auto& [name, text] : tables) engine::WriteFile(folder / (name + ".tsv"), text);
    return folder;
}

TEST(TableSet, AllFaultsOfFormAtOnce) {
    Faults faults;
    TableSet tables = ReadTables(WriteTables({{"db_vip", "id\tTitle\n1\tRoyal\n2\n3\t\n"},
                                              {"db_vip.more", "id\tTitle\n4\t Star\r\n"},
                                              {"db_vip.odd", "id\tName\n5\tMoon\n"}}),
                                 faults);
    EXPECT_EQ(tables.size(), 1u);
    EXPECT_THAT(faults, ElementsAre(HasSubstr("db_vip.tsv:3: 1 cells under 2 columns: 'Title'"),
                                    HasSubstr("db_vip.tsv:4: Title: the cell is empty"),
                                    HasSubstr("db_vip.more.tsv:2: the line ends with a carriage return"),
                                    HasSubstr("db_vip.more.tsv:2: Title: a blank"),
                                    HasSubstr("db_vip.odd.tsv:1: the columns differ from those of db_vip.tsv")));
}

TEST(TableSet, AllFaultsOfContentAtOnce) {
    Faults faults;
    TableSet tables =
        ReadTables(WriteTables({
                       {"db_ladybug_list",
                        "id\tdelay_time\tprob\tsprite\tcooltime\n1000\t2.5\tmany\tbug\t60\n1000\t-\t5\tbug\t60\n"},
                       {"db_ladybug_reward",
                        "ladybug_id\tprob\titem_type\titem_id\titem_count\n"
                        "1000\t0\t1\t1\t5\n1000\t0\t6\t77\t1\n3000\t1\t1\t3\t1\n"},
                       {"db_combine_mate_list_v2", "id\tname\tname_eng\n1\t꽃봉오리 {0}\tBud\n"},
                       {"db_event_daily_reward",
                        "version\tday\treward_type\treward_id\treward_count\n"
                        "newbie\t3\t9\t4\t1\nnewbie\t3\t9\t5\t1\nnewbie_replace\t7\t9\t4\t1\n"},
                       {"db_setting", "name\tvalue\nquest_system_use\t1\nvezezu_friend_bonus\t2\n"},
                       {"db_gnar_list_rare", "id\tvezezu_reduce\n1\t10\n2\t4\n"},
                       {"db_vezezu_list", "id\tlimit\ttime\tfriend\n1\t1\t31\t1\n2\t1\t30\t1\n3\t0\t5\t1\n"},
                       {"db_login_calendar", "day\treward_type\treward_id\treward_count\n1\t1\t1\t5\n3\t10000\t1\t5\n"},
                   }),
                   faults);
    ASSERT_THAT(faults, IsEmpty());
    CheckTables(tables, faults);
    for (const char* fault : {
             "db_text_v2.tsv:1: the table is missing",
             "db_ladybug_list.tsv:2: prob: 'many' is no whole number",
             "db_ladybug_list.tsv:3: id: '1000' comes twice",
             "db_ladybug_list.tsv:3: delay_time: '-' is no number",
             "db_ladybug_list.tsv:1: id: the game needs a row with 2000",
             "db_ladybug_reward.tsv:3: item_id: db_combine_mate_list_v2 has no id '77'",
             "db_ladybug_reward.tsv:4: ladybug_id: db_ladybug_list has no id '3000'",
             "db_ladybug_reward.tsv:4: item_id: '3' is no currency",
             "db_ladybug_reward.tsv:2: prob: nothing can be drawn for ladybug_id 1000",
             "db_combine_mate_list_v2.tsv:1: the column 'icon' is missing",
             "db_combine_mate_list_v2.tsv:2: name_eng: fills in other places",
             "db_event_daily_reward.tsv:2: day: a choice needs one row of newbie_replace",
             "db_event_daily_reward.tsv:4: reward_type: a seed in place of seeds",
             "db_vezezu_list.tsv:3: time: explorers can save 30 minutes",
             "db_setting.tsv:2: value: '1' is neither True nor False",
             "db_login_calendar.tsv:3: day: '3' where 2 follows",
             "db_login_calendar.tsv:3: reward_type: '10000' is none of",
             "db_setting.tsv:1: the setting day_start_time is missing",
         })
        EXPECT_THAT(faults, Contains(StartsWith(fault)));
}

TEST(TableSet, DataFileHoldsThemEnciphered) {
    Faults faults;
    TableSet tables =
        ReadTables(WriteTables({{"db_tip", "tip\t_note\n하나\tx\n"}, {"db_tip.b", "tip\t_note\n둘\ty\n"}}), faults);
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
