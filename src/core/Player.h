#pragma once
#include <set>

#include "core/PlayerRecords.h"
#include "core/QuestData.h"
#include "core/RewardDataList.h"
#include "core/TreasureHuntInfo.h"
#include "core/UserData.h"
#include "core/VipState.h"
#include "wire/DataSlotList.h"
#include "wire/GlobalConsts.h"
#include "wire/records/SkinRecords.h"

// Whose garden it is, and everything that is his: who plays next on this device begins with a fresh one
// (MainSystem::ForgetPlayer). Plain data, filled in by the server's bridges, read and changed by the rules of
// MainSystem. What he keeps on the device stands in SaveKeyName::ofPlayer.
struct Player {
    // The keys prove to the server whose garden it is: they go into requests and nowhere else.
    std::string uuid, userkey;
    // Names him to support and to outside services. It stays when his keys have become worthless: that tells whether
    // the same one signs in again.
    std::string svkey = "000000000000";

    ::UserData UserData;
    VipState VIP_Data;
    QuestData Quest;
    std::map<EventTypeCode, LoginProgress> Calendars; // of login rewards
    RewardDataList LoginReward_Common;                // the only one that the server names day by day
    RotationFlowerChangeWithAds RotationAds;
    int friendcount = 0, friendMax = 0;
    int SetGnarletCountTemp = 0, SetIllustCountTemp = 0; // as last told to the server
    std::vector<int> RepurchasableUserList;              // bought since the start and not for sale twice

    // What he owns. Counts go by id from 1; read and change them through MainSystem.
    DataSlotList LoadGnarInvenNormal, LoadGnarInvenRare, LoadInventoryItem, LoadMaterialItem, LoadTutoData;
    std::vector<int> LoadGnarInvenMix;         // by id
    std::vector<bool> LoadSeedInven;           // by seed item id; skins bought in the seed shop too
    std::vector<bool> LoadExplorerInven;       // finished explorations, by id
    std::vector<bool> LoadBadgeInventory;      // by item id - 1
    std::vector<bool> LoadCollectionReward;    // taken rewards, by id - 1
    std::ptrdiff_t KnownCollectionRewards = 0; // so many were ready when he was last told
    std::vector<bool> SNSResultNormal, SNSResultRare, SNSResultMix; // rewarded shares, by creature id - 1
    InventoryItemCombinFailCount CombineFailCountItem;

    std::map<int, OrganicSeedData> OrganicSeedDatas; // by seed item id
    // A new record, which is not kept, for a seed that has none.
    OrganicSeedData LoadOrganicSeedInvenData(int seedItemID) const;
    SeedHeartPoint SeedHearts; // how much he and everybody love each seed

    // The garden.
    bool isPractice = false;               // that of the first steps: the server knows nothing of it
    std::map<int, FlowerData> FlowerDatas; // by place
    std::map<CooltimeType, Cooltime> CoolTimeDatas;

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

    // The town. Seeds by item id, in the order of their houses' places; "0" is a plot kept empty. Empty when he has
    // chosen none: the town then builds the houses of all his seeds.
    std::vector<std::string> TowerList;
    // Pictures of houses that do not wear that of their level, by the seed's item id; the same by day and by night.
    std::map<std::string, std::string> TowerSkins;

    // The treasure hunt.
    // Those who walk. Others may take their place while one is under way.
    std::vector<std::shared_ptr<TreasureWalker>> TreasureGnarletList;
    bool ResetTreasureGnarlet = false;

    // Reward events are shown once a day of the server.
    bool IsRewardEventShownToday(EventTypeCode event) const { return isRewardEventShownToday.contains(event); }
    void UpdateRewardEventShownToday(EventTypeCode event) { isRewardEventShownToday.insert(event); }
    void ClearRewardEventShownToday() { isRewardEventShownToday.clear(); }

    // Rewarded videos and sharing.
    int Ads_PlayCount_Today = 0, Ads_PlayCount_Left = 0, Ads_PlayCount_Total = 0;
    DateTime Ads_CoolTime;
    int TapjoyVideoHarvestsCount = 0; // coins harvested since the last offerwall video
    int TapjoyVideoCompleteCount = 0;
    std::string EncryptedLastTimeOfRewardingTwitterPost;

    // At midnight the server counts anew; so does he.
    void BeginDay();

private:
    std::set<EventTypeCode> isRewardEventShownToday;
};
