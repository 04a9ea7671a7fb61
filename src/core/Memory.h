#pragma once
#include "core/CollectionRecords.h"
#include "core/GameConfigData.h"
#include "core/PlayerRecords.h"
#include "core/QuestData.h"
#include "core/UIStacks.h"
#include "core/UserData.h"
#include "core/VipState.h"
#include "engine/asset/Bundle.h"
#include "engine/audio/AudioClip.h"
#include "wire/DataSlotList.h"
#include "wire/GlobalConsts.h"
#include "wire/records/SkinRecords.h"

using AudioClipPtr = std::shared_ptr<const engine::AudioClip>;
using AudioClips = std::unordered_map<std::string, AudioClipPtr>;

// Everything that the running game knows: which servers it talks to, whose garden it is, what the player owns and what
// grows, and the content loaded so far. Plain data that lives as long as the program. What changes it by the game's
// rules is MainSystem; the server's bridges fill it in.
class Memory {
public:
    static Memory& Instance();

    // Where to find the servers: copied at start from the build configuration.
    std::string serverUrl, serverUrl_Resource, serverUrl_ResFolder, serverUrl_AssetbundlePath;
    std::string serverUrl_Notice, serverUrl_Illust, serverUrl_Logo;
    std::vector<std::string> AssetBundlesUpdateList;
    std::string databaseName, databaseNameOld, noticeFileName, eventListFileName;
    ::GameMode GameMode = GameMode::T;
    StoreType MarketInfo = StoreType::G;
    std::string BuildVersion = "000";
    std::string URL_MoreGames;
    // Takes over the set of servers that ConfigSettingIndex names, and the rest of the build's settings.
    void UseConfiguration(const GameConfigData& config);
    // 0 release, 1 test, 2 development: which servers and advertising are in use.
    int ConfigSettingIndex() const;
    // The full address of one of the game server's Pages.
    std::string connectURL(std::string_view page) const { return serverUrl + std::string(page); }
    // What depends on the store; once the data tables are there.
    void InitDataSettingByOS();

    // The language whose texts are shown: "kor", "eng". Empty until one was chosen, then the build's own holds.
    std::string LangPath;
    const std::string& GetLandPath() const;

    // Whose garden it is. The keys prove it to the server: they go into requests and nowhere else.
    std::string uuid, userkey;
    std::string svkey = "000000000000"; // shown to the player as "User Code" for support
    std::string PushToken;

    // The player.
    ::UserData UserData;
    VipState VIP_Data;
    QuestData Quest;
    bool QUEST_System_Enable = false;
    RotationFlowerChangeWithAds RotationAds;
    int friendcount = 0, friendMax = 0;
    bool EnableGameService = false; // the player wants the platform's account
    bool TownSkin_System_Enable = false;
    bool Town_ShowMyAvata = false;
    bool ReviewMode = false;                             // hides rewards and sharing while a store looks at the build
    bool IsAllConctent = false;                          // the collection book shows everything
    int SetGnarletCountTemp = 0, SetIllustCountTemp = 0; // as last told to the server

    // What the player owns. Counts go by id from 1; read and change them through MainSystem.
    DataSlotList LoadGnarInvenNormal, LoadGnarInvenRare, LoadInventoryItem, LoadMaterialItem, LoadTutoData;
    std::vector<int> LoadGnarInvenMix;      // by id
    std::vector<bool> LoadSeedInven;        // by seed item id; skins bought in the seed shop too
    std::vector<bool> LoadExplorerInven;    // finished explorations, by id
    std::vector<bool> LoadBadgeInventory;   // by item id - 1
    std::vector<bool> LoadCollectionReward; // taken rewards, by id - 1
    std::vector<bool> SNSResultNormal, SNSResultRare, SNSResultMix; // rewarded shares, by creature id - 1
    InventoryItemCombinFailCount CombineFailCountItem;

    std::map<int, OrganicSeedData> OrganicSeedDatas; // by seed item id
    void ClearOrganicSeedDatas() { OrganicSeedDatas.clear(); }
    // A new record, which is not kept, for a seed that has none.
    OrganicSeedData LoadOrganicSeedInvenData(int seedItemID) const;
    void SetOrganicSeedInvenData(int seedItemID, const OrganicSeedData& data) { OrganicSeedDatas[seedItemID] = data; }

    // The garden.
    std::map<int, FlowerData> FlowerDatas; // by place
    std::map<CooltimeType, Cooltime> CoolTimeDatas;
    // In the garden's order; a pot's index here is its PotID.
    static constexpr std::array pot_id = {CooltimeType::Pot_Rotation, CooltimeType::Pot_1, CooltimeType::Pot_2,
                                          CooltimeType::Pot_3,        CooltimeType::Pot_4, CooltimeType::Pot_5};
    // Pots that take a chosen seed.
    static constexpr std::array checkPots = {CooltimeType::Pot_1, CooltimeType::Pot_2, CooltimeType::Pot_3,
                                             CooltimeType::Pot_4, CooltimeType::Pot_5};
    std::map<int, std::string> potSpriteDayDict, potSpriteNightDict;
    int DayStartHour = 6, NightStartHour = 19;

    // Skins, by day and by night. A property given "0" takes the build's default skin; mascots may go without.
    response_garden_skin_data GardenSkinInfo;
    enum class SkinPlace { GARDEN_BG, TABLE, TOWN_BG, TOWN_FLOOR, SPRINKLER, WOBRIN };
    std::string Skin(SkinPlace place, bool isDay) const;
    void SetSkin(SkinPlace place, bool isDay, std::string_view itemID);
    // Pots go by PotID and never read "0".
    std::string SKIN_POT(bool isDay, int potID) const;
    void SetSkinPot(bool isDay, int potID); // gives an undressed pot the default
    // After the server has changed one.
    void UpdateSkinInfo(const response_update_garden_skin& result);
    response_garden_skin_data::garden_skin& SkinsAt(bool isDay) {
        return isDay ? GardenSkinInfo.day : GardenSkinInfo.night;
    }
    const response_garden_skin_data::garden_skin& SkinsAt(bool isDay) const {
        return isDay ? GardenSkinInfo.day : GardenSkinInfo.night;
    }

    // The treasure hunt.
    DataRows TreasureGnarletList; // those who walk
    bool ResetTreasureGnarlet = false;

    // Reward events are shown once a day of the server.
    bool IsRewardEventShownToday(EventTypeCode event) const;
    void UpdateRewardEventShownToday(EventTypeCode event);
    void ClearRewardEventShownToday() { isRewardEventShownToday.clear(); }

    // Screens.
    std::string SetMenu; // the main screen on show: "home", "lab", "vezezu", "town", "friends", "menu"
    UIStackManager UIStack;
    UISceneManager UIScenes;
    UIPool Pool;
    bool backButtonDisable = false;
    // What the player searches for; kept in lower case.
    const std::string& Search_Seed_Word() const { return search_seed_word; }
    const std::string& Search_Combine_Word() const { return search_combine_word; }
    const std::string& Search_Vezezu_Word() const { return search_vezezu_word; }
    void SetSearch_Seed_Word(std::string_view word);
    void SetSearch_Combine_Word(std::string_view word);
    void SetSearch_Vezezu_Word(std::string_view word);

    // Sound.
    float VolumeBGM = 1, VolumeSE = 1, VolumeVOICE = 1;
    int MainBGM_Play_ID = 0; // 0 day, 5 night
    int MainBGM_Chanel = 0;
    int MainBGM_Prev = 0;
    bool VoicePlayState = false;
    AudioClips VoiceHarvest, VoiceDot, VoiceStory01, VoiceStory, VoiceTutorial, Asset_TitleSound;

    // Content that was loaded for the whole game; a restart lets go of it.
    std::vector<std::shared_ptr<engine::Bundle>> preLoadAssetbundleList;
    Ref<const engine::SpriteAtlas> IconAtlas, TreasureAtlas, TownAtlas, SkinsAtlas;
    Ref<const engine::ClipLibrary> AssetBundle_EquipItem_clip; // badges, emoticons and VIP marks
    Ref<const engine::FigureData> Asset_SekData_Ladybug;
    Ref<const engine::ClipLibrary> Asset_title_clip;
    std::unordered_map<std::string, std::string> MainFxList; // the garden's background effects, as layouts
    static constexpr const char* IconAssetField = "sprite";  // the column that names a creature's icon
    SpritePtr TreasuerEventBanner;
    std::unordered_map<std::string, SpritePtr> StorePackageBanners;

    // Rewarded videos and sharing.
    int Ads_PlayCount_Today = 0, Ads_PlayCount_Left = 0, Ads_PlayCount_Total = 0;
    DateTime Ads_CoolTime;
    int TapjoyVideoHarvestsCount = 0; // coins harvested since the last offerwall video
    int TapjoyVideoCompleteCount = 0;
    std::string EncryptedLastTimeOfRewardingTwitterPost;

private:
    Memory() = default;
    std::map<EventTypeCode, int> isRewardEventShownToday; // the day as yyyyMMdd
    std::string search_seed_word, search_combine_word, search_vezezu_word;
};

// The picture of a thing by its name. Nothing until the pictures are loaded, and for a name that is none.
SpritePtr Icon(std::string_view name);
