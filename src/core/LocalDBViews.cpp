// The collection book, skins, town, explorations, recipes and rewards.
#include "core/LocalDB.h"
#include "core/TableRows.h"
#include "core/data/QorExtensions.h"

void LocalDB::CreateIllustList() {
    IllustList = TableRows(DBNames::ILLUST);
    IndexRows(IllustListData, IllustList, "id");
    IllustListByGroup.Clear();
    for (const DataRow& illust : IllustList) IllustListByGroup.Add(illust, "group");
}

DataRow LocalDB::GetIllustData(std::string_view id) const {
    if (id == "0") return {};
    DataRow illust = IllustListData[id];
    // If the table has no illustration 1 either, the result is an empty row, so callers still have
    // to be ready for one.
    return illust ? illust : IllustListData["1"];
}

void LocalDB::CreateStoryList() {
    // Many stories share a table of lines; each is read once.
    auto readLines = [](const DataRows& stories, auto& lines) {
        lines.clear();
        for (const DataRow& story : stories) {
            std::string table = story["db_set"];
            // An empty result is stored as well, so a story whose table has no lines is no error
            // and its table is not asked for again.
            if (!lines.contains(table)) lines[table] = OptionalTableRows(table);
        }
    };
    StoryData.StoryList = TableRows(DBNames::STORY);
    IndexRows(StoryData.StoryListData, StoryData.StoryList, "id");
    StoryData.StoryListByGroup.Clear();
    for (const DataRow& story : StoryData.StoryList) StoryData.StoryListByGroup.Add(story, "group");
    readLines(StoryData.StoryList, StoryData.StoryDetailList);

    DataRows subStories = TableRows(DBNames::STORY_SUB);
    IndexRows(StoryData.SubStoryListData, subStories, "id");
    readLines(subStories, StoryData.SubStoryDetailList);
}

// Builds the rewards on offer from the rows whose "get" is not "0", while the index by save_slot
// covers all rows, those not on offer too.
void LocalDB::CreateCollectionRewardList() {
    DataRows rows = TableRows(DBNames::COLLECTIONS);
    IndexRows(CollectionRewardWitSaveID, rows, "save_slot");
    CollectionRewardList.clear();
    CollectionCategoryVaild.clear();
    // Only sets up the four categories with empty lists; the loop below does not sort the rewards
    // into them.
    InitCollectionRewardList();
    for (const DataRow& row : rows) {
        if (row["get"] == "0") continue;
        // This reference is good only until the next emplace_back, which may move the elements, so
        // it must not be kept beyond this turn of the loop.
        CollectionRewardData& reward = CollectionRewardList.emplace_back();
        reward.category = row["cate"];
        reward.id = row.Int("save_slot");
        reward.frameColor = Color::Bytes(row.Int("color_R"), row.Int("color_G"), row.Int("color_B"));
        reward.title = row["title"];
        reward.get = row.Int("get");
        reward.rewardItem = {static_cast<RewardItemType>(row.Int("reward_type")), row.Int("reward_id"),
                             row.Int("reward_value")};
        reward.subStoryID = row["sub_story"];
        reward.isSubStory = reward.subStoryID != "-";
        // The table counts its slots from 1: checkSlot[0] reads sprite_1, check_type1, check_id1
        // and check_cnt1. Only the sprite column has the underscore before the number.
        for (size_t i = 0; i < reward.checkSlot.size(); ++i) {
            const std::string number = std::to_string(i + 1);
            CollectionSlot& slot = reward.checkSlot[i];
            slot.conditionIconName = row["sprite_" + number];
            // Comes after the icon is read, so a slot without a condition still gets its icon name
            // and keeps the default values for the rest.
            if (row["check_type" + number] == "-") continue;
            slot.checkType = static_cast<ConditionType>(row.Int("check_type" + number));
            slot.checkID = row.Int("check_id" + number);
            slot.checkCount = row.Int("check_cnt" + number);
        }
        // Notes a category at its first reward on offer, so the categories stand in table order
        // without duplicates.
        if (std::ranges::find(CollectionCategoryVaild, reward.category) == CollectionCategoryVaild.end())
            CollectionCategoryVaild.push_back(reward.category);
    }
}

// Assigning the whole map also removes categories that were added beyond these four.
void LocalDB::InitCollectionRewardList() { CollectionDataForCatetory = {{"1", {}}, {"2", {}}, {"3", {}}, {"4", {}}}; }

void LocalDB::CreateEquipItemData() {
    EquipData.Data = TableRows(DBNames::EQUIP_ITEMS);
    EquipData.WithItemID.Clear();
    for (const DataRow& item : EquipData.Data) EquipData.WithItemID.AddFirst(item, "item_id");
}

void LocalDB::CreateSkinItemData() {
    SkinData.Data = TableRows(DBNames::ITEM_SKINS);
    IndexRows(SkinData.DataWithID, SkinData.Data, "id");
    SkinData.SkinItems.Clear();
    SkinData.SkinDataList.clear();
    // The column is compared as text, so the number of the condition type is turned into text
    // once, ahead of the loop.
    const std::string boughtAsItem = std::to_string(Number(ConditionType::SkinItem));
    for (const DataRow& skin : SkinData.Data) {
        SkinData.AddSkinData(static_cast<SkinType>(skin.Int("type")), skin);
        // Only skins with this condition enter SkinItems, under check_id_v2 and not their own id;
        // IsSkinItemID and GetSkinItemData therefore expect that item id.
        if (skin["con_cnv"] == boughtAsItem) SkinData.SkinItems.AddFirst(skin, "check_id_v2");
    }
    SkinData.SetData = TableRows(DBNames::ITEM_SKINS_SET);
    IndexRows(SkinData.SetDataWithID, SkinData.SetData, "id");
}

// Must follow CreateStoryList, because explorations without a group of their own borrow one from
// the stories.
void LocalDB::CreateVezezuData() {
    VezezuData.VezezuList = TableRows(DBNames::VEZEZU_LIST);
    IndexRows(VezezuData.VezezuListWithID, VezezuData.VezezuList, "id");
    VezezuData.VezezuByCheckGnarId.Clear();
    for (const DataRow& exploration : VezezuData.VezezuList) {
        if (!exploration.Has("group")) {
            // The story with the same id lends its group: exploration 12 takes that of story 12,
            // or "999" if there is no such story. Edit writes to the shared row, so the list and
            // the index by id show the group too.
            DataRow story = StoryData.GetStoryData(exploration["id"]);
            Edit(exploration).Set("group", story ? story["group"] : Cell("999"));
        }
        if (PlayerView::AsksForCreature(exploration)) VezezuData.VezezuByCheckGnarId.Add(exploration, "check_gnar_id");
    }
    // The index below is built from this selection, so an area whose "get" is not "1" cannot be
    // found by id either.
    VezezuData.VezezuMapList = Select(TableRows(DBNames::VEZEZU_MAP), "get", "1");
    IndexRows(VezezuData.VezezuMapData, VezezuData.VezezuMapList, "id");
}

// Gives the area of the first exploration, in table order, that names one of the seed's creatures,
// normal or rare. The type is compared along with the id because creatures of different grades can
// have the same id. An unknown seed has an empty list and so ends at "-1".
std::string LocalDB::GetCurrentSeedExploreLocation(std::string_view itemId, bool isOrganic) const {
    const GnarletList& list = isOrganic ? GetGnarletListInOrganicSeed(itemId) : GetGnarletListInSeed(itemId);
    for (const DataRow& exploration : VezezuData.VezezuList)
        for (const GnarletInfo& gnarlet : list.gnarList)
            if (exploration["check_gnar_id"] == gnarlet.gnarData["id"] &&
                QorExtensions::ToGnartype(exploration["check_gnar_type"]) == gnarlet.gnarType)
                return exploration["area_id"];
    return "-1";
}

void LocalDB::CreateGardenItemData() {
    GardenItemData.Data = TableRows(DBNames::SPRINKLER);
    IndexRows(GardenItemData.DataWithID, GardenItemData.Data, "id");
}

void LocalDB::CreateHouseBlockData() {
    HouseBlockData.Data = TableRows(DBNames::HOUSE_BLOCKS);
    IndexRows(HouseBlockData.WithID, HouseBlockData.Data, "id");
}

void LocalDB::CreateCombineGnarData() {
    CombineGnar.GnarList = TableRows(DBNames::COMBINE_GNAR_LIST);
    IndexRows(CombineGnar.GnarListWithID, CombineGnar.GnarList, "id");
}

void LocalDB::CreateRePottingData() { RepottingData.RepottingDB = OptionalTableRows(DBNames::RE_POTTING); }

void LocalDB::CreateGameServiceData() {
    DataRows rows = TableRows(DBNames::GAME_SERVICE);
    // One table serves both lists; a row of any other type goes into neither.
    GameService.LeaderboardList = Select(rows, "type", "Leaderboard");
    GameService.AchievementList = Select(rows, "type", "Acievement");
}

// Event rows are picked by the version that the setting names, newbie rows by the fixed word
// "newbie". The newbie setting does not choose rows; it only supplies rewardVersion.
void LocalDB::CreateRewardData() {
    const std::string eventVersion = SettingLoad("event_daily_version"),
                      newbieVersion = SettingLoad("newbie_daily_version");
    // The loop appends to the lists and only ever raises the maximum, so all three must be reset
    // or a rebuild would carry over old values.
    LoginReward_Event.rewardList.clear();
    LoginReward_Newbie.rewardList.clear();
    LoginReward_Newbie.maxRewardCount = 0;
    for (const DataRow& row : TableRows(DBNames::DAILY_REWARD_EVENT)) {
        const DailyReward reward{row["text_day"], DailyReward::Of(row), row.Int("day")};
        if (row["version"] == eventVersion) {
            LoginReward_Event.rewardList.push_back(reward);
        } else if (row["version"] == "newbie") {
            LoginReward_Newbie.rewardList.push_back(reward);
            // Holds the highest day, not the number of rows: days 1, 2 and 7 give 7.
            LoginReward_Newbie.maxRewardCount = std::max(LoginReward_Newbie.maxRewardCount, reward.day);
        }
    }
    LoginReward_Event.rewardVersion = QorExtensions::ToInt(eventVersion);
    LoginReward_Newbie.rewardVersion = QorExtensions::ToInt(newbieVersion);
}

// Reads the settings, so it must run after CreateSettings. The defaults are text because
// SettingLoad returns text, which is turned into a number only afterwards.
void LocalDB::InitTicketItems() {
    auto number = [this](const char* name, const char* byDefault) {
        return QorExtensions::ToInt(SettingLoad(name, byDefault));
    };
    // One watering can is used at a time whatever the settings say; the two tickets below read
    // their count as well, and are 0 and 0 where the settings are missing.
    TicketItem.Watercan = {number("default_watercan_item_id", "140"), 1};
    TicketItem.Badge = {number("social_item_badge_ticket_id", "0"), number("social_item_badge_ticket_use_count", "0")};
    TicketItem.TreasureHunt = {number("treasure_retry_ticket_id", "0"), number("treasure_retry_ticket_use_count", "0")};
}
