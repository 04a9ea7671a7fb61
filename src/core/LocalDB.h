#pragma once
#include "core/CollectionRecords.h"
#include "core/CombineGnar.h"
#include "core/ConditionData.h"
#include "core/EquipItemData.h"
#include "core/GameServiceData.h"
#include "core/GardenItemData.h"
#include "core/GnarletInfo.h"
#include "core/HouseBlockData.h"
#include "core/RewardDataList.h"
#include "core/SkinItemData.h"
#include "core/StoryData.h"
#include "core/TicketItems.h"
#include "core/TownData.h"
#include "core/VezezuData.h"
#include "core/rules/RePottingData.h"

// The game's data as its rules ask for it: texts by id, settings by name, creatures, seeds, skins and all the rest
// indexed, in the player's language. Built from the data tables once at every start and read from then on. Look-ups of
// something that does not exist give an empty row or list. Rows are shared by all views.
class LocalDB {
public:
    // Texts alone, from the tables built into the program: before the game data file is there.
    void InitTextDB(const std::string& language);
    // Everything, from the installed tables. Wrong data raises DataError; views of earlier steps then hold the new
    // data.
    void InitDB(const std::string& language);
    // A row of these tables, to complete it.
    OwnRow Edit(const DataRow& row) { return OwnRow(row); }

    // Texts with their line breaks. The default also where the text is "-".
    std::string TextLoad(int id, std::string_view byDefault = "") const;
    // As it stands in the table, "-" included; the default only where the name is missing.
    std::string SettingLoad(std::string_view name, std::string_view byDefault = "-") const;
    bool SettingLoad_BoolType(std::string_view name, bool byDefault = false) const;
    // Texts and odds around rewarded videos.
    std::string GetVidReelDB(std::string_view id) const;
    // Of a file that the resource server holds, by its name without extension; 0 when unknown.
    int GetResourceVersion(WebResourceType type, const std::string& fileName) const;
    void SetResourceVersionList(WebResourceType type, std::string_view fileName, int version);

    // Seeds. An item id is what the shop sells and pots hold; the id is the row's own.
    DataRows SeedList, NormalSeedList, SideSeedList, EventSeedList, RandomSeeds, RotationSeeds, HouseSeedList;
    DataRow GetSeedByItemID(std::string_view itemID) const { return SeedListByItemID[itemID]; } // no random seeds
    DataRow GetSeedById(std::string_view id) const { return SeedListByID[id]; }
    DataRow GetSideSeedByItemID(std::string_view itemID) const { return SideSeedListByItemID[itemID]; }
    // Seeds that need no shop but time; empty while the setting "organic_seed_use" is off.
    DataRows OrganicSeedList;
    int OrganicSeedListCount() const { return static_cast<int>(OrganicSeedList.size()); }
    std::string GetOrganicSeedItemIdByIndex(int index) const;
    DataRow GetOrganicSeedByItemID(std::string_view itemID) const { return OrganicSeedListByItemID[itemID]; }
    DataRow GetOrganicSeedByID(std::string_view id) const { return OrganicSeedListByID[id]; }

    // Creatures: all, normal, rare and mixed. Every row also has "gnarType" ("0", "1", "2") and the marks "IsOrganic",
    // "IsSide", "IsRare" and "IsRarePlus" ("True" or "False").
    DataRows GnarListA, GnarListN, GnarListR, GnarListM;
    DataRow GetGnarletData(GnarType type, std::string_view id) const { return Gnarlets(type)[id]; }
    DataRow GetGnarletData(GnarType type, int id) const { return Gnarlets(type)[id]; }
    DataRow GetGnarletData(RewardItemType type, std::string_view id) const { return Gnarlets(Grade(type))[id]; }
    DataRow GetGnarletData(RewardItemType type, int id) const { return Gnarlets(Grade(type))[id]; }
    DataRows GetGnarletDataWithFilter(GnarType type, std::string_view column, std::string_view value,
                                      bool except = false) const;
    // The rare creatures that a normal one can turn into.
    const DataRows& RareChildren(std::string_view normalID) const { return GnarListRByParent[normalID]; }
    const DataRows& RareChildren(int normalID) const { return GnarListRByParent[normalID]; }
    // MainSystem knows how many of them the player has met.
    const GnarletList& GetGnarletListInSeed(std::string_view seedItemID) const;
    const GnarletList& GetGnarletListInOrganicSeed(std::string_view seedItemID) const;

    // Avatars are creatures: 10000 + 10000 x grade + id. Smaller numbers come from an older list.
    std::unordered_map<int, GnarletInfo> AvataID;
    // The avatar id of an old one; of an unknown one, that of old id 1.
    int ConvertAvataID(int oldID) const;

    // Pictures and stories of the collection book.
    DataRows IllustList;
    DataRow GetIllustData(std::string_view id) const; // "0" none, unknown: illustration 1
    const DataRows& GetIllustGroup(std::string_view group) const { return IllustListByGroup[group]; }
    ::StoryData StoryData;
    std::vector<CollectionRewardData> CollectionRewardList; // on offer
    RowIndex CollectionRewardWitSaveID;                     // all, by "save_slot"
    std::vector<std::string> CollectionCategoryVaild;       // categories with a reward on offer
    std::map<std::string, std::vector<CollectionRewardData>> CollectionDataForCatetory;
    void InitCollectionRewardList(); // empties the lists of the four categories

    // Items and machines.
    RowIndex InventoryItems, Materials;
    DataRows GachaMachine; // shown to players
    RowIndex GachaMachineData;
    ::EquipItemData EquipData;
    ::GardenItemData GardenItemData;
    TicketItems TicketItem;
    RePottingData RepottingData;

    // Skins and town.
    SkinItemData SkinData;
    bool IsSkinItemID(std::string_view itemID) const { return SkinData.SkinItems.Has(itemID); }
    DataRow GetSkinItemData(std::string_view itemID) const { return SkinData.SkinItems[itemID]; }
    ::HouseBlockData HouseBlockData;
    ::TownData TownData; // built by its own InitData, after this

    // Exploring and combining.
    ::VezezuData VezezuData;
    // The area where a creature of the seed may be met; "-1" for none.
    std::string GetCurrentSeedExploreLocation(std::string_view itemId, bool isOrganic) const;
    ::CombineGnar CombineGnar;

    // Rules, rewards and the rest.
    ConditionData Conditions;
    GameServiceData GameService;
    DataRows InviteData; // steps of the reward for inviting friends
    RewardDataList LoginReward_Event, LoginReward_Newbie;
    RowIndex VipLocalData;
    DataRows QuestDB;
    std::vector<std::string> NGWords; // see ForbiddenWords

private:
    void CreateSettings();
    void CreateResourceVersions();
    void CreateSeedList();
    void CreateOrganicSeedList();
    void CreateMakeGnarletList();
    void CreateGnarletDB(DataRows& rows, GnarType type, RowIndex& byID);
    GnarletList MakeGnarletList(const DataRow& seed) const;
    void CreateIllustList();
    void CreateStoryList();
    void CreateCollectionRewardList();
    void CreateEquipItemData();
    void CreateSkinItemData();
    void CreateVezezuData();
    void CreateGardenItemData();
    void CreateHouseBlockData();
    void CreateCombineGnarData();
    void CreateConditionData();
    void CreateGameServiceData();
    void CreateRewardData();
    void CreateRePottingData();
    void InitTicketItems();
    using GnarletLists = std::unordered_map<std::string, GnarletList>; // by seed item id
    static const GnarletList& Find(const GnarletLists& lists, std::string_view seedItemID);
    const RowIndex& Gnarlets(GnarType type) const;
    static GnarType Grade(RewardItemType type);

    DataRows textRows; // hold what Text shows
    std::unordered_map<int, Cell> Text;
    RowIndex Setting, VidReel;
    std::unordered_map<int, int> AvataIDConvert;
    std::map<WebResourceType, std::unordered_map<std::string, int>> ResourceVersionList;
    RowIndex SeedListByItemID, SeedListByID, SideSeedListByItemID, OrganicSeedListByID, OrganicSeedListByItemID;
    RowIndex GnarListNByID, GnarListRByID, GnarListMByID;
    RowGroups GnarListRByParent;
    GnarletLists GnarletListInSeed, GnarletListInOrganicSeed;
    RowIndex IllustListData;
    RowGroups IllustListByGroup;
};
