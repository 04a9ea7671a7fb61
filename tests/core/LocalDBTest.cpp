/*
 * Builds a database from table rows and checks the lists, lookups, texts and settings that come
 * out of it. The fixture loads and installs the starter tables but leaves the building to each
 * test. A test that needs special rows swaps single tables with Replace and then calls InitDB, so
 * the rows have to be in place first. The repotting test skips InitDB and hands its rows straight
 * to the table it checks.
 */
#include "StarterData.h"

namespace {

class Views : public StarterData {
protected:
    void SetUp() override {
        StarterData::SetUp();
        // A failed ASSERT in SetUp makes GoogleTest skip the test body, so no test runs on tables
        // that did not load.
        ASSERT_TRUE(Load(file));
        Install();
    }
};

TEST_F(Views, AreTheSameAfterARestart) {
    // The second round loads and builds again within the same process; the same expectations must
    // hold for both rounds.
    for (int start = 0; start < 2; ++start) {
        if (start > 0) {
            ASSERT_TRUE(Load(file));
            Install();
        }
        db->InitDB("kor");
        db->TownData.InitData();
        EXPECT_EQ(db->TextLoad(3), "확인");
        EXPECT_NE(db->TextLoad(1).find('\n'), std::string::npos);
        EXPECT_EQ(db->GnarListA.size(), db->GnarListN.size() + db->GnarListR.size() + db->GnarListM.size());
        // A seed's mid_1 is the id of a normal gnarlet. An unknown id would give a row that tests
        // false, hence the ASSERT before the row is read.
        DataRow seed = db->NormalSeedList.at(0), normal = db->GetGnarletData(GnarType::Normal, seed["mid_1"]);
        ASSERT_TRUE(normal);
        EXPECT_EQ(db->GetSeedByItemID(seed["item_id"]), seed);
        EXPECT_EQ(normal["gnarType"], "0");
        // Normal gnarlets are keyed by 10000 plus their id, so id 5 stands under 10005. A missing
        // key makes at() throw, which fails the test.
        EXPECT_EQ(db->AvataID.at(10000 + normal.Int("id")).gnarData, normal);
        DataRow rare = db->GnarListR.at(0);
        EXPECT_EQ(rare["IsRare"], "True");
        EXPECT_EQ(db->RareChildren(rare["parent_id"]).at(0)["parent_id"], rare["parent_id"]);
        EXPECT_TRUE(db->SkinData.IsEnableSkinList(SkinType::GardenBG));
        DataRow story = db->StoryData.StoryList.at(0);
        EXPECT_FALSE(db->StoryData.GetStoryDetailList(story["db_set"], story["key"]).empty());
        EXPECT_TRUE(db->TownData.IsValid(db->HouseSeedList.at(0)["item_id"]));
        EXPECT_TRUE(db->RepottingData.EnableSystem());
    }
}

TEST_F(Views, SpeakThePlayersLanguage) {
    // InitTextDB is enough to get texts; InitDB has not been called in this test.
    db->InitTextDB("eng");
    EXPECT_EQ(db->TextLoad(3), "OK");
}

TEST_F(Views, StopAtWrongData) {
    // Setting names must be unique: the second "a" makes InitDB throw. Texts and vidreel rows, in
    // contrast, may repeat.
    Replace("db_setting", {"name", "value"}, {{"a", "1"}, {"a", "2"}});
    EXPECT_THROW(db->InitDB("kor"), DataError);
    // Brings the starter rows back, as otherwise the doubled setting could cause the second
    // exception too and the seed row would prove nothing.
    Install();
    // A seed that names a gnarlet which does not exist is an error, whereas the mid_1 of "0" used
    // further down is accepted.
    Replace("db_seed_list_v2", {"id", "item_id", "seed_type", "mid_1"}, {{"1", "1", "seed", "99999"}});
    EXPECT_THROW(db->InitDB("kor"), DataError);
}

TEST_F(Views, TextsAndSettingsHaveTheirDefaults) {
    // For a repeated id the last text wins, and its "/n" becomes a line break. A text of "-"
    // counts as absent and gives the caller's default, an empty text stays empty, and an id of "-"
    // reads as 0.
    Replace("db_text_v2", {"id", "text"}, {{"7", "first"}, {"7", "A/nB"}, {"8", "-"}, {"9", ""}, {"-", "zero"}});
    // Settings are handed out raw: "-" and "/n" come back unchanged. Read as a bool, "-" is false
    // even if the default is true; the default is only for a missing name.
    Replace("db_setting", {"name", "value"}, {{"none", "-"}, {"yes", "True"}, {"lines", "a/nb"}});
    // Here the first of two equal ids wins, unlike in the texts. An unknown id answers "-".
    Replace("db_vidreel", {"id", "value"}, {{"x", "first"}, {"x", "second"}});
    Replace("db_avata_icon_list", {"id", "new_id"}, {{"1", "10005"}, {"2", "20001"}, {"10000", "1"}});
    Replace("db_res_list", {"type", "file_name", "version"}, {{"6", "story_bg_3.png", "4"}});
    Replace("db_ng_word", {"word"}, {{"bad word "}, {"BADWORD"}});
    db->InitDB("kor");
    EXPECT_EQ(db->TextLoad(7, "x"), "A\nB");
    EXPECT_EQ(db->TextLoad(8, "x"), "x");
    EXPECT_EQ(db->TextLoad(9, "x"), "");
    EXPECT_EQ(db->TextLoad(10, "x"), "x");
    EXPECT_EQ(db->TextLoad(0), "zero");
    EXPECT_EQ(db->SettingLoad("none", "x"), "-");
    EXPECT_EQ(db->SettingLoad("lines"), "a/nb");
    EXPECT_EQ(db->SettingLoad("missing", "x"), "x");
    EXPECT_FALSE(db->SettingLoad_BoolType("none", true));
    EXPECT_TRUE(db->SettingLoad_BoolType("missing", true));
    EXPECT_EQ(db->GetVidReelDB("x"), "first");
    EXPECT_EQ(db->GetVidReelDB("y"), "-");
    EXPECT_EQ(db->ConvertAvataID(2), 20001);
    // Ids without a row, negative ones included, end at 10005. So does 10000, although it has a
    // row with another new_id.
    for (int unknown : {-3, 0, 77, 10000}) EXPECT_EQ(db->ConvertAvataID(unknown), 10005) << unknown;
    // Versions are looked up by the file name without its extension; the full name finds nothing
    // and gives 0.
    EXPECT_EQ(db->GetResourceVersion(WebResourceType::StoryBG, "story_bg_3"), 4);
    EXPECT_EQ(db->GetResourceVersion(WebResourceType::StoryBG, "story_bg_3.png"), 0);
    // Blanks are removed and letters raised, so "bad word " turns into "BADWORD" and merges with
    // the second row.
    EXPECT_EQ(db->NGWords, (std::vector<std::string>{"BADWORD"}));
}

TEST_F(Views, SeedsStandWhereTheirKindIsLookedFor) {
    Replace("db_seed_list_v2", {"id", "item_id", "seed_type", "rotation_seed", "house", "mid_1", "mid_2", "mid_3"},
            {{"1", "11", "seed", "TRUE", "a", "0", "0", "0"},
             {"2", "12", "side_seed", "true", "-", "0", "0", "0"},
             {"3", "13", "random", "-", "-", "0", "0", "0"},
             {"4", "14", "event_seed", "-", "-", "0", "0", "0"},
             {"5", "15", "unknown", "-", "-", "0", "0", "0"}});
    db->InitDB("kor");
    EXPECT_EQ(db->SeedList.size(), 5u);
    // Rows 1 and 2 both carry a true rotation_seed, in different case, but only one of them is
    // counted.
    EXPECT_EQ(db->RotationSeeds.size(), 1u);
    struct Case {
        const char* item;
        bool byItem, asSide;
    } cases[] = {
        {"11", true, false}, {"12", true, true}, {"13", false, false}, {"14", true, false}, {"15", false, false}};
    // Lookup by item finds the kinds seed, side_seed and event_seed; the side lookup finds
    // side_seed alone. Random and unknown kinds stay in SeedList without being found by item.
    for (const Case& each : cases) {
        EXPECT_EQ(bool(db->GetSeedByItemID(each.item)), each.byItem) << each.item;
        EXPECT_EQ(bool(db->GetSideSeedByItemID(each.item)), each.asSide) << each.item;
    }
    // The random seed that the item lookup refuses is still found by its id.
    EXPECT_TRUE(db->GetSeedById("3"));
}

TEST_F(Views, CollectionRewardsHaveThreeSlots) {
    Replace(
        "db_collection_reward",
        {"save_slot", "get", "cate", "title", "color_R", "color_G", "color_B", "reward_type", "reward_id",
         "reward_value", "sub_story", "check_type1", "check_id1", "check_cnt1", "sprite_1", "check_type2", "check_id2"},
        {{"1", "0"}, {"2", "1", "3", "T", "255", "0", "51", "1", "2", "30", "-", "-", "5", "5", "icon", "4", "-"}});
    db->InitDB("kor");
    // Row 1 has "get" 0: its save slot is known, but it adds no reward to the list, whose single
    // entry is row 2.
    EXPECT_TRUE(db->CollectionRewardWitSaveID.Has("1"));
    ASSERT_EQ(db->CollectionRewardList.size(), 1u);
    const CollectionRewardData& reward = db->CollectionRewardList[0];
    // Colour cells run from 0 to 255 and are scaled to 0 to 1: 51 / 255 = 0.2. Alpha is 1.
    EXPECT_EQ(reward.frameColor, (Color{1, 0, 0.2f, 1}));
    EXPECT_FALSE(reward.isSubStory);
    EXPECT_EQ(reward.rewardItem.count, 30);
    // With "-" as its type a slot holds no condition, and its id cell of 5 is dropped for 0, yet
    // the icon name is kept.
    EXPECT_EQ(reward.checkSlot[0].checkType, ConditionType::None);
    EXPECT_EQ(reward.checkSlot[0].checkID, 0);
    EXPECT_EQ(reward.checkSlot[0].conditionIconName, "icon");
    EXPECT_EQ(reward.checkSlot[1].checkType, ConditionType::Seed);
    EXPECT_EQ(db->CollectionCategoryVaild, (std::vector<std::string>{"3"}));
}

TEST_F(Views, RepottingCostsFollowTheCollection) {
    RePottingData& table = db->RepottingData;
    // Each triple becomes a full row with the same costs, so the cases differ only in which row
    // applies.
    auto Rows = [](const std::vector<std::array<const char*, 3>>& rows) {
        std::vector<std::vector<std::string>> cells;
        for (auto [seed, grade, range] : rows) cells.push_back({seed, grade, range, "100", "2", "0", "0", "0", "0"});
        Replace("db_repotting",
                {"seed_id", "grade", "range", "coin", "star", "item_1_id", "item_1_count", "item_2_id", "item_2_count"},
                cells);
        return QorDataAssetManager::Instance().FindList("db_repotting");
    };
    // A range is the count from which its row holds: with 0, 5 and 10, a count of 7 gives step 1
    // and next step 2, while 12 gives step 2 and -1 for no next. Seed rows and grade rows do not
    // form one ladder, whichever comes first.
    struct Case {
        const char* what;
        std::vector<std::array<const char*, 3>> rows;
        int count, now, next;
    } cases[] = {
        {"the seed's steps", {{"S", "-", "0"}, {"S", "-", "5"}, {"S", "-", "10"}}, 7, 1, 2},
        {"its last step", {{"S", "-", "0"}, {"S", "-", "5"}, {"S", "-", "10"}}, 12, 2, -1},
        {"its grade's steps", {{"-", "G", "0"}, {"-", "G", "20"}}, 3, 0, 1},
        {"a grade's row before the seed's", {{"-", "G", "0"}, {"S", "-", "0"}}, 3, 0, -1},
        {"a grade's row after the seed's", {{"S", "-", "0"}, {"-", "G", "0"}}, 3, 0, -1},
        {"rows for all", {{"-", "0", "0"}, {"-", "0", "4"}}, 3, 0, 1},
        {"nothing that holds", {{"T", "-", "0"}}, 3, -1, -1},
    };
    for (const Case& each : cases) {
        table.RepottingDB = Rows(each.rows);
        EXPECT_EQ(table.GetRepottingIndex("G", "S", each.count), std::pair(each.now, each.next)) << each.what;
        int calls = 0;
        EXPECT_EQ(table.GetUseItems("G", "S", each.count,
                                    [&](auto& costs, std::string, int) {
                                        ++calls;
                                        EXPECT_EQ(costs[0].itemCount, 100);
                                        EXPECT_EQ(costs[1].itemID, 2);
                                    }),
                  each.now >= 0)
            << each.what;
        // The checks inside the callback run only if it is called, so the calls are counted: one
        // if a step holds, none otherwise.
        EXPECT_EQ(calls, each.now >= 0 ? 1 : 0) << each.what;
    }
}

} // namespace
