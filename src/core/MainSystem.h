#pragma once
#include <pugixml.hpp>

#include "core/ConditionData.h"
#include "core/ConfirmData.h"
#include "core/GnarletInfo.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/SaveKeyName.h"
#include "core/StoredRecord.h"
#include "wire/records/FlowerRecords.h"

// The game's rules over tables and state; functions, no state worth knowing. They read and change Memory: what the
// player has, what grows next, what things are called and cost. The server decides; these operations mirror what it has
// confirmed, and callers check a balance before they ask.
//
// One class, a source for each group: MainSystemText, -Storage, -Inventory, -Gnarlet, -Garden, -Collection, -Reward.
class MainSystem {
public:
    static MainSystem& Instance();

    // --- Texts, names and times (MainSystemText.cpp)

    // False for names that hold a forbidden word, however it is written.
    static bool IsApprovedWord(std::string_view text);
    // The same for sentences, where a word may begin with the end of the one before it: only single letters are read
    // together.
    static bool IsApprovedComment(std::string_view text);
    // Latin letters, digits and the given characters only.
    static bool IsEnableString(std::string_view text, std::string_view allowedCharacters = "");
    // At least one Latin letter.
    static bool IsCheckEnglish(std::string_view text);

    // What the server's pages and stored nicknames use.
    static std::string EscapeURL(std::string_view text);
    static std::string UnEscapeURL(std::string_view text);
    // With "%20" for blanks, as mail links want it.
    static std::string MyEscapeURL(std::string_view text);
    // Opens the page or the letter through which players reach support. `contactAddress` is a link with places for the
    // user code, the device and the version; a mail address with `forceEmail`.
    static void ContactUS(std::string_view contactAddress, bool forceEmail);

    static std::string ConvertFileSize(double bytes); // "1.5 MB"
    static std::string getSize(int64_t bytes) { return ConvertFileSize(static_cast<double>(bytes)); }
    static std::string ConvertSecToDateType(int seconds); // "25:00:07"
    static std::string ConvertTimeToString(int seconds);  // in words; "" for none
    static std::pair<std::string, std::string> ConvertTimeHMToString(int seconds);
    struct TimeParts {
        int days = 0, hours = 0, minutes = 0, seconds = 0;
    };
    static TimeParts SplitSeconds(int seconds);
    static std::string TimeSettingText();     // the hours of day and night
    static std::string LastDayText(int days); // since a friend was last there
    static Color SetColor(int r, int g, int b, float alpha = 1) { return Color::Bytes(r, g, b).WithAlpha(alpha); }

    // By the device's hour and the player's choice of when day begins and ends.
    static bool IsDay();

    static std::string GnarletName(const DataRow& gnarlet);       // with its title
    static std::string GnarletTypeString(const DataRow& gnarlet); // "N", "R", "R+", "M", "O"
    static bool CheckGnarletRareCondition(GnarType type, const DataRow& gnarlet);
    static std::string EmtryIcon(GnarType type, bool organic); // in place of what was not found yet
    static std::string EmtryIcon(IllustType type);
    static void SaleIcon(Image& icon, std::string_view tag); // "new", "sale"...; "-" hides it
    static SeedType GetSeedTypeFromDB(std::string_view word);
    static std::vector<std::string> GetRelateSeeds(std::string_view text);
    // Without the word for seed; the hard form also without "organic".
    static std::string ReplaceSeedName(std::string_view name);
    static std::string ReplaceSeedNameHard(std::string_view name);
    static std::string ReplaceSeedNameGLB(std::string_view name);
    // Short enough for a small label.
    static std::string ChangeSeedName(std::string_view name, bool spaceToNewline);
    static std::string ChangeSeedNameHard(std::string_view name, bool spaceToNewline);

    // The profile as the server sends it at the start and to the friends' screens.
    void InitUserProperties(pugi::xml_node document);
    void InitUserData(std::string_view text); // balances
    // Lets go of everything that must not reach into the next start; part of a restart.
    void ResetGameData();

    // --- What stays on the device (MainSystemStorage.cpp)

    // Enciphered, key and value. A value may be text, a number or a flag.
    void SaveLocal_String(std::string_view key, const engine::FormatArgument& value);
    // Stores the default where there was nothing. A damaged entry reads as the default and stays as it is.
    std::string LoadLocal_String(std::string_view key, const engine::FormatArgument& byDefault);
    std::optional<std::string> LoadLocal_String(std::string_view key);
    void DeleteLocal_String(std::string_view key);
    static std::string EncryptString(std::string_view text);
    static std::string DecryptString(std::string_view text); // "" for anything else

    // Whole records.
    template <class Record>
    void SaveFileToLocal(const Record& value, std::string_view name) {
        SaveLocal_String(name, StoredRecord::Write(value));
    }
    // None when nothing of that kind is stored.
    template <class Record>
    std::optional<Record> LoadFileFromLocal(std::string_view name) {
        std::optional<std::string> text = LoadLocal_String(name);
        return text ? StoredRecord::Read<Record>(*text) : std::nullopt;
    }
    void SaveRecommendFriendData(const SettingFriendData& data) {
        SaveFileToLocal(data, SaveKeyName::FRIEND_RECOMMEND);
    }
    std::optional<SettingFriendData> LoadRecommendFriendData() {
        return LoadFileFromLocal<SettingFriendData>(SaveKeyName::FRIEND_RECOMMEND);
    }

    // The account's keys.
    void LoadUUID();
    // With them goes what the device keeps of a player before. False when there is no room for them: all is as it was.
    bool SaveUUID(const std::string& uuid, const std::string& userkey, const std::string& svkey);
    bool CheckUUID() const { return !Memory::Instance().uuid.empty(); }
    // Somebody else plays from now on: in Memory all that belongs to the player begins anew, and nothing reminds him.
    void ForgetPlayer();
    // The same, and nothing stays on the device either.
    void DeleteUserData();

    // The garden's background as the title shows it, which knows nothing of the player yet; "0" for a new one.
    void SaveTitleBackground(); // those worn now, by day and by night
    std::string LoadTitleBackground(bool isDay);

    // Files of the data folder; names that would lead out of it name nothing.
    static int64_t GetFileSize(std::string_view name);
    static void DeleteLocalFile(std::string_view name);
    static void DeleteLocalFolder(std::string_view name);

    // --- Currencies and things owned (MainSystemInventory.cpp)

    static int GetCurrency(CurrnecyType type);
    static int GetCurrency(int type) { return GetCurrency(static_cast<CurrnecyType>(type)); }
    static int GetCurrency(std::string_view type);
    // Of coins (1) or stars (2); a balance may fall below 0 until the server is asked again.
    static void ChangeCurrency(int type, int count, bool increase);
    static std::string GetCurrencyName(int type);
    static std::string GetIconFromPriceType(int type, bool isRewardType);

    void InitSeedInven(std::string_view text);
    static bool LoadSeedInven(int id);
    static bool LoadSeedInven(std::string_view id);
    static void SaveSeedShopData(int id);
    static bool isBuySeed(const DataRow& seed); // it is for sale

    static int GetItemHaveCount(int id);
    static void ChangeItemCount(int id, bool buy, int count);
    static void SetItemCount(int id, int count);
    static void SetInventory(int id, int count) { SetItemCount(id, count); }
    static std::string GetItemKey(int id); // the server's key of its row
    static void SetTutorialData(int id, int count);
    static int GetTutorialData(int id);

    static int GetMaterialCount(int id);
    static void ChangeMaterialCount(int id, int change);
    // Whether so many more fit; id 0 asks for every material but the excluded one.
    static bool CheckMateInvenLimit(int materialID, int addCount, std::string_view excludeID);
    static bool isLimitWatercanItem(int addCount); // too many watering cans to take more from friends

    // Badges and emoticons.
    static bool LoadEquipInven(int id);
    static bool LoadEquipInven(std::string_view id);
    static void SaveEquipInven(int id);
    static bool CheckEquipItemState(const DataRow& item); // owned, by itself or with its set
    static int GetEquipItemHaveCount(BadgeCheckType kind);
    static int CheckEquipItemSetItemCount(std::string_view setId);
    static std::vector<std::string> GetEquipItemSetItems(std::string_view setId, std::string_view parentClipName);

    static CombineState CheckComineListState(const DataRow& recipe);
    // Failed tries in a row; more of them make the main result likelier.
    int LoadCombineTryCount(RewardItemType itemType, int id);
    void SaveCombineTryCount(RewardItemType itemType, int id, int count);

    // Counters behind the offerwall's video.
    void InitHarvestCount();
    void ResetHarvestCount();
    void ResetTapjoyCount();
    void SaveHarvestCount(); // after each change

    // --- Creatures and draws (MainSystemGnarlet.cpp)

    static int GetGnarCount(GnarType type, int id);
    static int GetGnarCount(GnarType type, std::string_view id);
    static void AddGnarletCount(GnarType type, int id, int count);
    void InitGnarletMixInven(std::string_view text);
    static std::string GetGnarletTableKey(GnarType type, int id); // the server's key of its row
    // The player has harvested enough of a normal creature for rare ones to appear.
    static bool GetGnarMasterCheck(int id);
    // A rare creature is in the game and its conditions are met. Rare-plus ones also want another rare one first.
    static bool MayAppear(const DataRow& rare);

    // What a pot grows next: the seed's normal creature, then perhaps one of its rare children. 0 is none.
    static int Get_Gnarlet_NormalID_From_SeedID(std::string_view seedItemID, SeedType seedType);
    static int Get_Gnarlet_RareID_From_NormalID(int normalID, bool rarePlusAllowed);
    // For the paid change of a flower. The id says nothing of the grade: use it for draws of rare ones only.
    static int Get_GnarletsID_for_Harvest(const DataRow& seed, HarvestExtractionType kind);
    static int GetRotationSeedGnarletID();
    static NextHarvestGnarletInfo GetNextGnarletDataWithRotationSeed();
    // A row drawn by the weights in that column; an empty one from no rows.
    static DataRow GetProbData(const DataRows& rows, std::string_view probKey);

    static int GetAllGnarletCount();
    static int GetGnarletCollectedCount(bool addonMix);
    static int GetGnarletMixCollectedCount();
    static int GetMixGnarletTotalCount();
    // Of one seed's creatures.
    static int GetCollectedCount(const GnarletList& family);
    static bool IsComplete(const GnarletList& family); // none at all is not complete

    static GnarletInfo GetGnarDatafromAvata(int avataID);
    static int GetMyAvataTime(); // by how much the player's avatar shortens explorations

    static DataRows GetRandomGnarletDataAll(int grade);
    static std::vector<std::shared_ptr<TreasureWalker>> TreasureGnarletList(); // six walkers for a new treasure hunt

    static bool CheckSNSResult(GnarType type, int id); // a share of it was rewarded
    static void SaveSNSResult(GnarType type, int id);

    // --- Flowers and timers (MainSystemGarden.cpp)

    static void InitFlowerData(const FlowerDataList2::FlowerData& flower);
    // Null where nothing grows. Ask again after each reply: records are replaced, not changed.
    static const FlowerData* LoadFlowerData(int flowerId);
    static void UpdateFlowerTime(int flowerId, int nextTime, std::string gnarlet, GnarType rare, std::string flowerType,
                                 int totalTime);
    static std::optional<Cooltime> GetCoolTime(CooltimeType type);
    static DateTime GetCoolTimeForEndTime(CooltimeType type); // now, when there is no such timer
    // `rest` seconds are left of `total`.
    static void SaveCoolTimeFromServer(CooltimeType type, int rest, int total, std::string itemid);
    static void SaveCoolTimeFromServer(int type, int rest, int total, int itemid) {
        SaveCoolTimeFromServer(static_cast<CooltimeType>(type), rest, total, std::to_string(itemid));
    }

    // --- Collection, explorations and town (MainSystemCollection.cpp)

    void InitExplorerData(std::string_view text);
    static bool LoadVezezuData(int id); // finished
    static void SaveVezezuData(int id);
    static bool CheckVezezuConditions(const DataRow& exploration);

    using Progress = PlayerView::Progress;
    static Progress GetStoryCount();
    static Progress GetIllustCount();
    static int GetIllustHaveCount() { return GetIllustCount().unlocked; }
    static bool LoadCollectionReward(int id);
    static void SaveCollectionReward(int id, bool state);
    static int GetCompleteSeedCount();

    static bool CheckHaveGnarlet_From_Seed(const DataRow& seed); // so its house stands in the town
    static DataRows GetCollectedHouseList(bool newestFirst);
    static bool IsHouseComplete(std::string_view seedItemID);
    static int GetHouseLevel(std::string_view seedItemID); // 1 to 3

    // Lines of so many rows, for grids.
    template <class Row>
    static std::vector<std::vector<Row>> GenerateGroupList(const std::vector<Row>& rows, int slotCountFromLine) {
        std::vector<std::vector<Row>> lines;
        for (size_t at = 0; at < rows.size(); at += static_cast<size_t>(slotCountFromLine))
            lines.emplace_back(rows.begin() + at,
                               rows.begin() + std::min(rows.size(), at + static_cast<size_t>(slotCountFromLine)));
        return lines;
    }

    // --- Rewards (MainSystemReward.cpp)

    static std::string GetRewardItemName(RewardItemType type, int id);
    // Puts a reward on a slot; the labels may be null. Pictures of creatures arrive later.
    static void RewardItemInfo(Image& icon, Label* itemName, Label* itemInfo, RewardItemType type, int id,
                               bool isStoreTypeCurrency);
    // Mirrors a granted reward without a word.
    static void UpdateRewardItem(RewardItemType type, int id, int count);
    // The same and shows it; `then` runs when the player has seen it.
    static void RewardItemMessageBox(RewardItemType type, int id, int count, const std::string& noneMsg, Action then);

private:
    MainSystem() = default;
};
