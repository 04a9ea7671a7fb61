#pragma once
#include <string_view>

// The game's enumerations and names. Their numbers are shared with the server, the data tables and the preferences of
// players: they never change, gaps and misspellings included.

inline constexpr int RANDOM_SEED_PREFIX = 1000;
inline constexpr int EVENT_SEED_PREFIX = 2000;
inline constexpr int ORGANIC_SEED_PREFIX = 3000;

// An enumeration's number, as it travels.
template <class Enum>
constexpr int Number(Enum value) {
    return static_cast<int>(value);
}

// Creatures, seeds and the collection.

// A creature's grade, and the table it stands in. Avata marks an avatar id in place of a creature.
enum class GnarType { Normal = 0, Rare = 1, Mix = 2, Avata = 99 };
enum class MixGnarletType { MIX = 0, EVENT = 1, SPECIAL = 2 };
enum class NewGnarletType { NewGnarlet = 0, MasterGnarlet = 1, RewardInfo = 2 };
// Which creatures a draw for a flower may yield.
enum class HarvestExtractionType { All = 0, OnlyNormal = 1, OnlyRare = 2, OnlyRarePlus = 3, OnlyRareOrHigher = 4 };
// Total stands for all kinds.
enum class SeedType { Total = -1, NormalSeed = 0, RandomSeed = 1, EventSeed = 2, OrganicSeed = 3, SideSeed = 4 };
enum class SeedSpriteType { Normal = 0, Side = 1, Event = 2, Organic = 3 };
enum class SeedSearchType { NoOption = 0, OnlyHeart = 1, OnlyOwned = 2, OnlyMissing = 3 };
enum class OrganicSeedState { Locked = 0, UnlockStart = 1, UnlockComplete = 2 };
// Japcho is a weed.
enum class FlowerType { Normal = 0, Rare = 1, Special = 2, Japcho = 99 };
enum class IllustType { None = 0, Normal = 1, Rare = 2, Event = 3 };
enum class StoryType { Normal = 0, Rare = 1, Event = 2 };
enum class CollectionCategory { Gnarlet = 0, Illust = 1, Story = 2 };
enum class InfoType { Gnarlet = 0, Illust = 1, Seed = 2 };
enum class CombineState { NotEnoughMaterial = 0, NotEnoughMoney = 1, DoCombine = 2, NoCollectedGnarlet = 3 };
enum class GachaFx { Normal = 0, Rare = 1, Special = 2 };
enum class WebResourceType {
    Gnarlet = 0,
    GnarletIcon = 1,
    IllustIcon = 2,
    VoiceDetail = 3,
    CollectionIcon = 4,
    Gardens = 5,
    StoryBG = 6,
    Town = 7
};
enum class ResourceFolderPath { Notice = 0, Illust = 1, IllustFriend = 2, Logo = 3 };

// Rewards, currencies and timers.

// What the player pays with. Never cast from StoreCategory: its tabs are numbered otherwise.
enum class CurrnecyType { Cash = 0, Coin = 1, Star = 2 };
// The kind of a reward or item, as tables and server number it.
enum class RewardItemType {
    None = 0,
    Currency = 1,
    InventoryItem = 2,
    GnarletNormal = 3,
    GnarletRare = 4,
    GnarletMix = 5,
    MaterialItem = 6,
    Explore = 7,
    Badge = 8,
    Seed = 9,
    SubScribe = 10000
};
// What a server-issued timer is for. Pots are timers too: the planted seed and how long it lasts.
enum class CooltimeType {
    None = 0,
    Sprinker = 1,
    WildGnarlet = 3,
    GachaMachine_Free = 4,
    Pot_1 = 5,
    Pot_2 = 6,
    Pot_3 = 7,
    Pot_4 = 8,
    Pot_5 = 9,
    LadyBug_Small = 10,
    LadyBug_Big = 11,
    LadyBug_Event = 12,
    RewardVideoRandom = 13,
    Pot_Rotation = 14,
    Change_InventoryItem1 = 15,
    Wobrin_Vezezu = 16,
    Town_Present = 17,
    temp2 = 18,
    temp3 = 19
};
// The garden's pots from the left; PotR is the rotation pot.
enum class PotID { PotR = 0, Pot1 = 1, Pot2 = 2, Pot3 = 3, Pot4 = 4, Pot5 = 5 };
enum class BadgeCheckType { Badge = 1, Emoticon = 2 };
enum class LoginRewardState { AlreadyReceived = 0, CanGetIt = 1, NotYet = 2 };
// The five daily quests.
enum class QuestType {
    HarvestGnarlet = 1,
    UseWateringCan = 2,
    TouchedLadybug = 3,
    GetMarerialFromGatchaMachine = 4,
    GetPresentFromTownGnarlet = 5
};
// Reminders that this device shows by itself.
enum class PushType { VEZEZU = 100, SPRINKLER = 101, FLOWER = 102, GACHA = 103 };
// Where an event or banner leads.
enum class EventTypeCode {
    DailyLogin = 1,
    EventDailyLogin = 2,
    NewbieDailyLogin = 3,
    VIPDailyReward = 4,
    ShopStore = 5,
    Ruvuveruvu = 6,
    Mail = 7,
    CollectionReward = 8,
    CombineLab = 9,
    Vezezu = 10,
    Town = 11,
    Friend = 12,
    OpenUrl = 99
};
// Tabs of the in-game store.
enum class StoreCategory { Package = 0, Star = 1, Coin = 2, Watercan = 3, Items = 4 };
enum class FxDestinationType { Star = 0, Coin = 1, Item = 2, TreasureHuntCoin = 3, TreasureHuntBox = 4 };

// Skins and town.

// What a skin dresses, as the skin table numbers it. The server's skin codes and the editor's InteriorType are
// numberings of their own.
enum class SkinType {
    None = -1,
    Sprinkler = 0,
    Pot = 1,
    GardenBG = 2,
    GardenTable = 3,
    TownBG = 4,
    TownFloor = 5,
    RotationPot = 6,
    Tower = 7,
    WobrinSkin = 8,
    Set = 9
};
enum class InteriorType { Set = 0, Garden = 1, Table = 2, Pot = 3, PotRotation = 4, Sprinkler = 5 };
enum class TownEditButtonCategory { Town = 0, TownSkin = 1 };
// How the mascot moves in the garden.
enum class WobrinAniType { None = 0, Swing = 1, UpDown = 2, Scale = 3 };

// Interface, sound and build.

// Which button answered a dialog: the first, second or third.
enum class ConfirmList { Result1 = 0, Result2 = 1, Result3 = 2 };
// What the button of a message box does.
enum class AlertType { Default = 0, Restart = 1, OpenURL = 2, QuitGame = 3 };
// From where the account panel was opened.
enum class Scenes { Title = 0, Menu = 1 };
enum class UIAnimationType { None = 0, Scale = 1, ScaleHorizontal = 2, SlideVertical = 3 };
enum class UIPanelState { None = 0, Showing = 1, Showed = 2, Closing = 3, Closed = 4 };
enum class TimeShow { M = 0, H = 1 };
enum class SoundIndex {
    Alert = 0,
    Cancel = 1,
    Touch = 2,
    Camera_Shutter = 3,
    Coin_Get = 4,
    Coin_Use = 5,
    Item_Use = 6,
    Success = 7,
    Touch_Flower = 8,
    Window_Open = 9,
    Complete_Flower = 10,
    Level_Up = 11,
    Dial = 12,
    Kill_Spider = 13,
    Kill_Ladybug_1 = 14,
    Kill_Ladybug_2 = 15,
    Bubble_Pop = 16,
    MachineMove = 17
};
// How a rewarded video ended; only Finished counts as watched.
enum class ShowResult { Finished = 0, Failed = 1, Skipped = 2 };
// The networks of rewarded videos.
enum class AdsType { VIDREEL = 0, ADMOB = 1, FBAudience = 2 };
enum class NoticeData { Device = 0, Type = 1, No = 2, File = 3, Link = 4, ButtonText = 5, Text = 6 };
enum class ServerState { None = 0, Temporary = 1, Regular = 2, Emergency = 3 };
enum class CheckResult { VersionMatch = 0, VersionMiss = 1, ConnectFailed = 2 };
// A test build (T) or the one that players get (R).
enum class GameMode { T = 0, R = 1 };
// The store that the build is made for.
enum class StoreType { A = 0, G = 1, O = 2 };
// What an unlock condition asks for.
enum class ConditionType {
    None = -1,
    GnarletNormal = 0,
    GnarletRare = 1,
    GnarletMix = 2,
    Seed = 4,
    SkinItem = 5,
    Vezezu = 6,
    BadgeCount = 7,
    BadgeID = 8,
    EmoticonCount = 9,
    EmoticonID = 10,
    SprinklerLevel = 11,
    GnarCollectCount = 12,
    IllustCollectCount = 13,
    CollectionRewardID = 14,
    StoryCollectCount = 15,
    OrganicSeedUnlocked = 16,
    InventoryItemCount = 17,
    MaterialItemCount = 18,
    SideSeedOwned = 19
};

// The name of a value, as it stands in texts and logs.
std::string_view NameOf(GameMode mode);
std::string_view NameOf(StoreType store);
std::string_view NameOf(AdsType network);
std::string_view NameOf(ShowResult result);
std::string_view NameOf(PushType kind);

// The data tables.
namespace DBNames {
inline constexpr const char* SETTING = "db_setting";
inline constexpr const char* VIDREEL = "db_vidreel";
inline constexpr const char* SEED_LIST = "db_seed_list_v2";
inline constexpr const char* DBS = "db_list";
inline constexpr const char* TIP = "db_tip";
inline constexpr const char* TEXT = "db_text_v2";
inline constexpr const char* ORGARNIC_LIST = "db_organic_seed_list";
inline constexpr const char* GNARLET_N = "db_gnar_list_normal";
inline constexpr const char* GNARLET_R = "db_gnar_list_rare";
inline constexpr const char* GNARLET_M = "db_gnar_list_mix";
inline constexpr const char* ILLUST = "db_illust_list_v2";
inline constexpr const char* STORY = "db_story_list";
inline constexpr const char* STORY_SUB = "db_sub_story_list";
inline constexpr const char* COLLECTIONS = "db_collection_reward";
inline constexpr const char* GACHA_MACHINE = "db_gacha_machine";
inline constexpr const char* GACHA_REWARD = "db_gacha_reward";
inline constexpr const char* FRIEND_INVITE = "db_friend_invite";
inline constexpr const char* MATERIAL_LIST = "db_combine_mate_list_v2";
inline constexpr const char* MATERIAL_RESULT = "db_combine_mate_result";
inline constexpr const char* INVENTORY_ITEM = "db_inventory_item_list";
inline constexpr const char* RES_LIST = "db_res_list";
inline constexpr const char* AVATA_ICON = "db_avata_icon_list";
inline constexpr const char* DAILY_REWARD_EVENT = "db_event_daily_reward";
inline constexpr const char* GAME_SERVICE = "db_game_service";
inline constexpr const char* COMBINE_GNAR_LIST = "db_combine_gnar_list";
inline constexpr const char* CONDITIONS = "db_conditions";
inline constexpr const char* HOUSE_BLOCKS = "db_house_block";
inline constexpr const char* SPRINKLER = "db_garden_items";
inline constexpr const char* LADYBUG = "db_ladybug_list";
inline constexpr const char* LADYBUG_REWARD = "db_ladybug_reward";
inline constexpr const char* VEZEZU_LIST = "db_vezezu_list";
inline constexpr const char* VEZEZU_MAP = "db_vezezu_map";
inline constexpr const char* TREASURE_ITEM = "db_treasure_item";
inline constexpr const char* ITEM_SKINS = "db_item_skins";
inline constexpr const char* ITEM_SKINS_SET = "db_item_skins_set";
inline constexpr const char* EQUIP_ITEMS = "db_equip_item";
inline constexpr const char* TOWN = "db_town";
inline constexpr const char* WORD_FILTERING = "db_ng_word";
inline constexpr const char* DOGAM_STORY = "db_dogam_story_list_v3";
inline constexpr const char* STAFF = "db_staff";
inline constexpr const char* STORE_ITEMS = "db_store_item";
inline constexpr const char* TUTORIAL_LIST = "db_tutorial_list";
inline constexpr const char* TUTORIAL_VEZEZU = "db_tutorial_vezezu_list";
inline constexpr const char* TUTORIAL_DETAIL = "db_tutorial_detail";
inline constexpr const char* RE_POTTING = "db_repotting";
inline constexpr const char* VIP = "db_vip";
inline constexpr const char* QUEST = "db_quest";
} // namespace DBNames

// Pictures of the interface. "{0}" stands for a skin's id.
namespace UI_Sprite {
inline constexpr const char* Reward_Cash = "icon_currency_cash";
inline constexpr const char* Reward_Star = "icon_currency_star";
inline constexpr const char* Reward_Coin = "icon_currency_coin";
inline constexpr const char* Reward_Store_Star = "icon_star_04";
inline constexpr const char* Reward_Store_Coin = "icon_coin_04";
inline constexpr const char* ICON_Present = "UI_present_icon";
inline constexpr const char* ICON_GardenSkin = "seed_garden";
inline constexpr const char* BUTTON_Friend_delete_ON = "ui_button_friend_delete_on";
inline constexpr const char* BUTTON_Friend_delete_OFF = "ui_button_friend_delete_off";
inline constexpr const char* TYPE_ICON_STAR_Rare = "UI_detail_icon_rare";
inline constexpr const char* TYPE_ICON_STAR_Event = "UI_event_icon";
inline constexpr const char* TYPE_ICON_STAR_Special = "UI_detail_icon_special";
inline constexpr const char* VEZEZU_WorldMap_Name = "Vezezu_WorldMap1";
inline constexpr const char* VEZEZU_Island_Name = "Vezezu_Flowerisland";
inline constexpr const char* SpriteGardenBG_Day = "Garden_BG_{0}_0";
inline constexpr const char* SpriteGardenBG_Night = "Garden_BG_{0}_1";
inline constexpr const char* SpriteGardenTable = "Garden_BG_Table_{0}";
inline constexpr const char* SpriteTownSkin_Day = "{0}_day";
inline constexpr const char* SpriteTownSkin_Night = "{0}_night";
inline constexpr const char* TYPE_ICON_ORGANIC = "ui_type_icon_organic";
inline constexpr const char* TYPE_ICON_SIDE = "ui_type_icon_side";
inline constexpr const char* TYPE_ICON_RARE = "ui_type_icon_rare";
inline constexpr const char* TYPE_ICON_RAREPLUS = "ui_type_icon_rareplus";
} // namespace UI_Sprite

// Preferences of the side menu and the town; the others are in SaveKeyName.
namespace SAVE_KEYS {
inline constexpr const char* Savekey_Store = "SUB_MENU_CONFIG_STORE";
inline constexpr const char* Savekey_Collections = "SUB_MENU_CONFIG_COLLECTIONS";
inline constexpr const char* Savekey_CollectionReward = "SUB_MENU_CONFIG_COLLECTIONREWARD";
inline constexpr const char* Savekey_Inventory = "SUB_MENU_CONFIG_INVENTORY";
inline constexpr const char* Savekey_Mail = "SUB_MENU_CONFIG_MAIL";
} // namespace SAVE_KEYS

// Files on the resource server.
namespace DefineFileNames {
inline constexpr const char* LocalizationCFG = "localizing_code.cfg";
inline constexpr const char* PermissionInfo = "permissioninfo_v2.jpg";
} // namespace DefineFileNames
