#pragma once
#include <array>

// The names of what is kept on the device. "Enciphered" entries go through MainSystem::SaveLocal_String and
// LoadLocal_String, "plain" ones through Save and Load; a "{0}" is filled in with an id first.
struct SaveKeyName {
    // enciphered: the account uuid
    static constexpr const char* USER_UUID = "UUID";
    // enciphered: the account user key
    static constexpr const char* USER_USERKEY = "USERKEY";
    // enciphered: the account's server code
    static constexpr const char* USER_SVKEY = "SVKEY";
    // plain bool, default false: set true when the main scene starts
    static constexpr const char* TUTO_COMPLETE = "TutorialEnd_GameStart";
    // enciphered number text, default 1: music volume 0-1
    static constexpr const char* SET_BGM_VOLUME = "SET_BGM_VOLUME2";
    // enciphered number text, default 1: effect volume 0-1
    static constexpr const char* SET_SE_VOLUME = "SET_SE_VOLUME2";
    // enciphered number text, default 1: voice volume 0-1
    static constexpr const char* SET_VOICE_VOLUME = "SET_VOICE_VOLUME2";
    // enciphered integer text, default the setting "day_start_time": hour at which day starts
    static constexpr const char* SET_TIMEZONE_DAY = "GardenTownTimeZoneDAY";
    // enciphered integer text, default the setting "night_start_time": hour at which night starts
    static constexpr const char* SET_TIMEZONE_NIGHT = "GardenTownTimeZoneNIGHT";
    // enciphered number text, default 1: amount of garden background particles (slider value)
    static constexpr const char* SET_PARTICLE_COUNT = "SET_PARTICLE_COUNT";
    // plain int: creature groups shown in the town; a value outside 1-4 means 4
    static constexpr const char* SET_HOUSE_GROUP = "HouseGroupCount";
    // plain bool; absent means true: exploration reminder switched on
    static constexpr const char* SET_PUSH_VEZEZU = "SET_PUSH_VEZEZU";
    // plain bool; absent means true: sprinkler reminder switched on
    static constexpr const char* SET_PUSH_SPRINKLER = "SET_PUSH_SPRINKLER";
    // plain bool; absent means true: gacha machine reminder switched on
    static constexpr const char* SET_PUSH_MATERIAL = "SET_PUSH_MATERIAL";
    // plain bool; absent means true: flower reminder switched on
    static constexpr const char* SET_PUSH_FLOWER = "SET_PUSH_FLOWER";
    // plain bool, default false: daytime notification topic chosen
    static constexpr const char* SET_PUSH_DAY = "PUSH_DAY";
    // plain bool, default false: night notification topic chosen
    static constexpr const char* SET_PUSH_NIGHT = "PUSH_NIGHT";
    // plain int: garden background effect option
    static constexpr const char* SET_GARDEN_BACKEFFECT = "GARDEN_BACKEFFECT";
    // plain bool, default false: garden table fixed
    static constexpr const char* SET_TABLE_FIX = "TABLE_FIX";
    // enciphered, "0" (default) or "1": the first-run voice prompt was answered
    static constexpr const char* SET_VOICE_INIT = "SettingVoiceFirstTime3";
    // enciphered, "0" (default) or "1": the permission notice was shown
    static constexpr const char* SET_PERMISSION_INFO = "PermissionInfoV2";
    // enciphered, "1" (default) or "0": title start voice on or off
    static constexpr const char* SET_START_VOICE = "STARTVOICE";
    // plain int: illustration id of the title screen, used when 0 < id < 1000; 0 after a wipe
    static constexpr const char* SET_TITLE_ILLUST = "TITLEILLUST";
    // plain text per illustration id {0}: version of a cached friend profile picture
    static constexpr const char* SET_AVATA_ILLUST_VER = "DOWNLOADILLUSTFRIENDVER{0}";
    // plain text per illustration id {0}: version of a cached illustration picture
    static constexpr const char* SET_ILLUST_VER = "DOWNLOADILLUSTVER{0}";
    // plain text: privacy-terms version the player agreed to
    static constexpr const char* SET_PRIVACY_AGREE = "PrivacyAgreed";
    // plain bool: game-service opt-in; the key's absence means the player was never asked
    static constexpr const char* SET_USE_GAMESERVICE = "SET_USE_GS";
    // plain text per notice slot {0}: version of a cached notice picture
    static constexpr const char* SET_NOTICE_VER = "DOWNLOADNOTICEVER{0}";
    // key and value enciphered, written with Save: the garden background that the title shows before login
    static constexpr const char* LOCAL_TITLE_BG_KEY_DAY = "KEY-GardenBG_ID";
    // key and value enciphered, written with Save: the garden background that the title shows before login
    static constexpr const char* LOCAL_TITLE_BG_KEY_NIGHT = "KEY-GardenBGNight_ID";
    // plain key, value enciphered: when a share was last rewarded
    static constexpr const char* SHARE_LAST_TIME = "EncryptedLastTimeOfRewardingTwitterPost";
    // plain key, value enciphered: failed tries of combining materials
    static constexpr const char* COMBINE_FAIL_COUNT_MATERIAL = "LastTryCountCombineMaterials";
    // enciphered serialized record: inventory item combine try counts (InventoryItemCombinFailCount)
    static constexpr const char* COMBINE_FAIL_COUNT_INVENTORY = "LastTryCountCombineInventoryItems";
    // enciphered integer text, default 0: coins earned by harvests since the last completed offerwall video
    static constexpr const char* TAPJOY_VIDEO_COIN_COUNT = "TAPJOY_VIDEO_COIN_COUNT";
    // enciphered integer text, default 0: offerwall videos completed on the stored day
    static constexpr const char* TAPJOY_VIDEO_COMP_COUNT = "TAPJOY_VIDEO_COMP_COUNT";
    // enciphered text, default "0": the device's date (default date-to-text form) of that count; another day resets
    // the count to 0
    static constexpr const char* TAPJOY_VIDEO_TODAY_DATE = "TAPJOY_VIDEO_TODAY_DATE";
    // enciphered serialized record: cached recommended friend (SettingFriendData)
    static constexpr const char* FRIEND_RECOMMEND = "LOCAL_RECOMMEND_FRIEND_V2";
    // enciphered serialized record: equipped badges of an older version (EquipSystemData): read once at the title,
    // sent to the server, then deleted
    static constexpr const char* EQUIP_SYSTEM_DATA = "EQUIPSYSTEMDATA";
    // enciphered text: temporary login key
    static constexpr const char* LOGINKEY_KEY = "ExpireLoginKey";
    // enciphered "yyyyMMddHHmmssfff" text: expiry of that key
    static constexpr const char* LOGINKEY_EXPIRE_TIME = "ExpireLoginKeyTime";
    // plain bool, default false: a guest wanted to log in to another garden, and gives this one an ID first
    static constexpr const char* WANTS_OTHER_GARDEN = "WANTS_OTHER_GARDEN";
    // key enciphered, value plain: when the next present of a town creature is due
    static constexpr const char* TOWN_GNAR_PRESENT_DELAY = "KEY-TOWNGNARDELAY";
    // plain bool, default true: town shows the player's own avatar group
    static constexpr const char* TOWN_MY_GROUP_SHOW = "KEY-TOWNMYGROUPSHOW";
    // enciphered serialized record: seed heart scores (SeedHeartPoint)
    static constexpr const char* SEED_HEART_POINT = "SEEDHEARDSCORE";
    // plain bool, default false: creature page sorted descending
    static constexpr const char* COLLECTION_BOOK_GNAR_SORT = "COLLECTION_OPTION_1";
    // plain bool, default false: creature page shows collected only
    static constexpr const char* COLLECTION_BOOK_GNAR_COLLECTED = "COLLECTION_OPTION_2";
    // plain bool, default false: illustration page sorted descending
    static constexpr const char* COLLECTION_BOOK_ILLUST_SORT = "COLLECTION_OPTION_3";
    // plain bool, default false: illustration page shows collected only
    static constexpr const char* COLLECTION_BOOK_ILLUST_COLLECTED = "COLLECTION_OPTION_4";
    // plain bool, default false: story page sorted descending
    static constexpr const char* COLLECTION_BOOK_STORY_SORT = "COLLECTION_OPTION_5";
    // plain bool, default false: story page shows collected only
    static constexpr const char* COLLECTION_BOOK_STORY_COLLECTED = "COLLECTION_OPTION_6";
    // plain int: creature page sub-category
    static constexpr const char* COLLECTION_BOOK_GNAR_CATEGORY = "COLLECTION_OPTION_7";
    // plain int: illustration page sub-category
    static constexpr const char* COLLECTION_BOOK_ILLUST_CATEGORY = "COLLECTION_OPTION_8";
    // plain int: story page sub-category
    static constexpr const char* COLLECTION_BOOK_STORY_CATEGORY = "COLLECTION_OPTION_9";
    // plain int: seed list filter, a SeedSearchType 0-3
    static constexpr const char* SEED_LIST_OPTION_ONLY_SHOW_PICKED = "SEED_LIST_OPTION_TYPE";
    // plain bool, default false: exploration list shows unfinished only
    static constexpr const char* VEZEZU_LIST_OPTION_ONLY_NOT_COMPLETE = "VEZEZU_LIST_OPTION_NOT_COMPLETE";
    // plain bool, default false: exploration list shows unlocked only
    static constexpr const char* VEZEZU_LIST_OPTION_ONLY_NOT_LOCKED = "VEZEZU_LIST_OPTION_NOT_LOCKED";
    // plain bool, default false: the town is seen from nearby
    static constexpr const char* TOWN_ZOOM = "TOWN_ZOOM";
    // plain list, and enciphered serialized record: the town's houses and their looks of an older version; read once at
    // the title, sent to the server, then deleted
    static constexpr const char* TOWN_LIST = "HOUSELIST";
    static constexpr const char* TOWN_SKINS = "SKIN_TOWNSKINDATA";

    // What belongs to the player, not to the device, and is forgotten when another one comes.
    static constexpr std::array ofPlayer = {USER_UUID,
                                            USER_USERKEY,
                                            USER_SVKEY,
                                            LOGINKEY_KEY,
                                            LOGINKEY_EXPIRE_TIME,
                                            WANTS_OTHER_GARDEN,
                                            SET_TITLE_ILLUST,
                                            LOCAL_TITLE_BG_KEY_DAY,
                                            LOCAL_TITLE_BG_KEY_NIGHT,
                                            SHARE_LAST_TIME,
                                            COMBINE_FAIL_COUNT_MATERIAL,
                                            COMBINE_FAIL_COUNT_INVENTORY,
                                            TAPJOY_VIDEO_COIN_COUNT,
                                            TAPJOY_VIDEO_COMP_COUNT,
                                            TAPJOY_VIDEO_TODAY_DATE,
                                            FRIEND_RECOMMEND,
                                            SEED_HEART_POINT,
                                            TOWN_GNAR_PRESENT_DELAY,
                                            EQUIP_SYSTEM_DATA,
                                            TOWN_LIST,
                                            TOWN_SKINS};
};
