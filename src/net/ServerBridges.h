#pragma once

class AccountServerBridge;
class AdServerBridge;
class BadgeServerBridge;
class CollectionRewardServerBridge;
class CombineLabServerBridge;
class CooltimeServerBridge;
class CouponServerBridge;
class DailyRewardServerBridge;
class FriendServerBridge;
class FriendInviteServerBridge;
class GachaMachineServerBridge;
class GardenFlowerServerBridge;
class GardenLadybugServerBridge;
class GardenPotServerBridge;
class InventoryServerBridge;
class MailServerBridge;
class RuvuveruvuServerBridge;
class PushNotificationServerBridge;
class QuestServerBridge;
class SeedServerBridge;
class SeedHeartServerBridge;
class ShareSNSServerBridge;
class ShopStoreServerBridge;
class SkinServerBridge;
class StarRatingServerBridge;
class VezezuServerBridge;
class TreasureHuntServerBridge;
class TownPresentServerBridge;
class TutorialServerBridge;
class UserDataServerBridge;
class WaterSprinklerServerBridge;

template <class Bridge>
inline Bridge bridge;

// Every request to the server: the one bridge of each kind. Each bridge's source puts its own here:
//     SeedServerBridge& ServerBridges::seed = bridge<SeedServerBridge>;
struct ServerBridges {
    static AccountServerBridge& account;
    static AdServerBridge& ads;
    static BadgeServerBridge& badge;
    static CollectionRewardServerBridge& collectionReward;
    static CombineLabServerBridge& combineLab;
    static CooltimeServerBridge& cooltime;
    static CouponServerBridge& coupon;
    static DailyRewardServerBridge& dailyReward;
    static FriendServerBridge& friend_;
    static FriendInviteServerBridge& friendInvite;
    static GachaMachineServerBridge& gachaMachine;
    static GardenFlowerServerBridge& gardenFlower;
    static GardenLadybugServerBridge& gardenLadyBug;
    static GardenPotServerBridge& gardenPot;
    static InventoryServerBridge& inventory;
    static MailServerBridge& mail;
    static RuvuveruvuServerBridge& ruvuveruvu;
    static PushNotificationServerBridge& pushNotification;
    static QuestServerBridge& quest;
    static SeedServerBridge& seed;
    static SeedHeartServerBridge& seedHeart;
    static ShareSNSServerBridge& shareSNS;
    static ShopStoreServerBridge& shopStore;
    static SkinServerBridge& gardenTownSkin;
    static StarRatingServerBridge& rating;
    static VezezuServerBridge& vezezu;
    static TreasureHuntServerBridge& treasureHunt;
    static TownPresentServerBridge& townPresent;
    static TutorialServerBridge& tutorial;
    static UserDataServerBridge& userData;
    static WaterSprinklerServerBridge& waterSprinkler;
};
