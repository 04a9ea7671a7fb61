#pragma once
#include <string_view>

// What client and server have in common: account kinds, result codes and the sizes of packed lists.

enum class AccountType { GUEST = 0, FACEBOOK = 1, QORVANE = 2, APPLE_ID = 3, GOOGLE_PLAY = 4, GAME_CENTER = 5 };

// What went wrong on the way; never sent by the server, whose codes are not negative but for two.
enum class ERROR_CODE {
    TIME_OUT = -20,
    REQUESTER_ERROR = -10,
    PARAMETER_ERROR_NO_RESULT = -11,
    STRUCTURE_ERROR = -12,
    EXCEPTION = -13,
    XML_PARSE_ERROR = -14
};
std::string_view NameOf(ERROR_CODE code);

// What the server answers: 0 is success, all else a refusal or the wish to read a part of the state anew. Plain
// numbers, for replies carry them as such.
namespace ErrorNumber {
enum : int {
    ASP_Exception = -2,
    SQL_Exception = -1,
    Success = 0,
    SQL_Unkown = 1,
    UnkownFailed = 2,
    SQL_NotExist_Owner = 10,
    Invalid_UUID = 201,
    Invalid_InputParammeter = 202,
    NotExistAccountFromID = 500,
    IsExistAccountFromID = 501,
    NotExistAccountFromUUID = 502,
    IsExistAccountFromUUID = 503,
    WrongPassword = 504,
    WrongGnarletTableKey = 505,
    NEED_SYNC = 510,
    NEED_SYNC_CURRENCY = 511,
    NEED_SNYC_FLOWERS = 512,
    NEED_SNYC_MAIL = 513,
    NEED_SYNC_TUTORIAL = 514,
    NEED_SYNC_INVENTORY = 515,
    NEED_SYNC_ILLUST = 517,
    NEED_SYNC_POD_LEVEL = 518,
    NEED_SYNC_FRIEND = 519,
    NEED_SYNC_SHOP = 520,
    NEED_SYNC_DAILYREWARD = 521,
    NEED_SYNC_USERPUBLICDATA = 522,
    SHOP_SAME_VERSION = 530,
    DAILYREWARD_SAME_VERSION = 531,
    SAME_NICK = 532,
    FRIEND_FULL = 533,
    FRIEND_TARGET_FULL = 534,
    NEED_SYNC_MATERIAL = 535,
    INVALID_TABLE_KEY = 536,
    NEED_SYNC_COOLTIME = 537,
    NOT_EXIST_REQUEST_FRIEND = 538,
    NOT_ENOUGH_FRIEND_REMOVE_TIME = 539,
    INVITED_FRIEND = 540,
    ALREAY_INVITE_FRIEND = 541,
    NOT_EXIST_FRIEND = 542,
    ALREAY_PRESENT = 543,
    Failed_DELETE_ACCOUNT = 544,
    Duplicated_Nick_Name = 545,
    InvalidExplorationID = 546,
    ExistRunningExplore = 547,
    NotExistRunningExpore = 548,
    CannotHelpedExploreFriend = 549,
    CannotSuccessExplore = 550,
    AlradyCompletedExplore = 551,
    NotExistExploreReward = 552,
    INVALID_REWARD_ITEM = 553,
    DUPLICATED_SERVICE_SERIAL = 554,
    INVALID_ILLUST_ID = 555,
    EXIST_ILLUST = 556,
    NOT_EXIST_COOLTIME = 557,
    INVALID_EVENT_INFO = 558,
    NEED_SYNC_EVENT = 559,
    DUPLICATED_EVENT_TERM = 560,
    REWARD_SYSTEM_ALREADY_ACQUIRE = 561,
    REWARD_SYSTEM_INVALID_REWARD_RECORD_ID = 562,
    TREASURE_HUNT_FAILED_COMPLETE = 563,
    TREASURE_HUNT_FAILED_RESET = 564,
    NEED_SYNC_LOGINREWARD_ITEM = 565,
    NEED_SYNC_LOGINREWARD_DAY = 566,
    COUPON_INVALID = 601,
    COUPON_NOTEXIST_REWARD = 602,
    COUPON_ALREADY_EXPIRED = 603,
    COUPON_ALREADY_USED_SAME_EVENT = 604,
    COUPON_ALREADY_USED = 605,
    RECOMMAND_FAILED_REGISTER_PUBLIC_SERIAL = 611,
    RECOMMAND_FAIELD_REGISTER_TARGET_NOT_EXISTS = 612,
    RECOMMEND_FAIELD_REGISTER_TARGET_ALREADY_RECOMMENDED = 613,
    EVENT_REWARD_MAIL_NOT_ENOUGH_MAIL = 621,
    EVENT_REWARD_MAIL_ACQUIRE_FAILED = 622,
    EVENT_REWARD_MAIL_ALREAY_ACQUIRE = 623,
    EVENT_REWARD_MAIL_NOT_EXIST = 624,
    EVENT_REWARD_MAIL_SEND_FAILED = 625,
    COLLECTQUEST_WRONG_ID = 631,
    COLLECTQUEST_NOT_ENOUGH_CONDITION = 632,
    COLLECTQUEST_ALREADY_COMPLETE = 633,
    COLLECTQUEST_WRONG_REWARD = 634,
    VID_REEL_NOT_EXPIRE_COOLDOWN = 641,
    VID_REEL_NOT_ENOUGH_DAILY_PLAY_COUNT = 642,
    NEED_SYNC_VID_REEL = 643,
    BADGE_NOT_ENOUGH_MONEY = 644,
    BADGE_ALREADY_EXIST = 645,
    BADGE_NOT_EXIST = 646,
    WrongRequest_GET = 1033,
    Failed_IOSPush = 1034,
    Failed_AndroidPush = 1035,
    Failed_Regist_Facebook = 1036,
    INSERT_BLOCK_USER = 1037,
    REQUEST_FROM_BLOCK_USER = 1038,
    FAILED_CERTIFY_FACEBOOK = 1039,
    Failed_Excute_SQL = 1040,
    RESET_VALUES_BECAUSE_PASSED_VALID_DATE = 1044,
    NOT_VIP_USER = 1045,
    UnkownException = 1300,
    WrongRequest_WrongBrower = 1302,
    NOT_ENOUGH_COIN = 5048,
    NOT_ENOUGH_STAR = 5049,
    NOT_ENOUGH_INVEN_ITEM = 5050,
    NOT_A_SUBSCRIBER = 5055,
    RECEIVED_REWARD_ALREADY = 5056
};
} // namespace ErrorNumber

// The kinds of rewards for sharing, by the grade of the shared creature.
enum class RewardRecordType { TwitterShareGnarletNormal = 2, TwitterShareGnarletRare = 3, TwitterShareGnarletMix = 4 };

enum class BadgeSlotNumber {
    BadgeSlot1 = 1,
    BadgeSlot2,
    BadgeSlot3,
    BadgeSlot4,
    BadgeSlot5,
    BadgeSlot6,
    BadgeSlot7,
    BadgeSlot8,
    BadgeSlot9,
    BadgeSlot10
};

// How the registration of an organic seed ended.
enum class OrganicResult { Success = 0, Failed = 1, Not_enough_Star = 2, Not_enough_Coin = 3, Not_enough_Item = 4 };

// Flags that the server packs into one 64-bit number of a list: 60, not 64.
inline constexpr int CHUNK_SIZE_COMPLETE_COLLECT_REWARD_BLOCK = 60;
inline constexpr int CHUNK_SIZE_REWARDSYSTEM_ACQUIRE_BLOCK = 60;
inline constexpr int CHUNK_SIZE_BADGE_INVENTORY_ACQUIRE_BLOCK = 60;
