#pragma once
#include <array>

#include "core/Game.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// The small records that hold the player's state between replies of the server. Times are the device's clock: the
// server sends how many seconds are left, and the client counts from when the reply came.

// One place in a pot, where a creature grows.
struct FlowerData {
    int64_t potKey = 0; // the server's key
    int flowerId = 0;   // counts from 1 on in the rotation pot
    DateTime startTime, endTime;
    std::string gnarletID = weed;
    GnarType rareType = GnarType::Normal;
    std::string flowerType; // the kind of the pot's seed, as a number
    int totalTime = 0;      // full growth in seconds

    static constexpr const char* weed = "0"; // in a creature's place
    bool IsWeed() const { return gnarletID == weed; }
    static constexpr int placesInPot = 4;
    int PotID() const { return (flowerId - 1) / placesInPot; }
};

// A timer that the server gave. For pots it also says which seed grows there.
struct Cooltime {
    DateTime startTime, endTime;
    std::string realItemID; // as sent: random seeds have 1000 added, event seeds 2000
    std::string itemID;     // without that; organic seeds keep their 3000
    SeedType seedType = SeedType::NormalSeed;

    // Works out itemID and seedType from realItemID.
    Cooltime& GetData();
};

// How far the player has come with an organic seed.
struct OrganicSeedData {
    OrganicSeedState state = OrganicSeedState::Locked;
    DateTime registTime = DateTime::UtcNow();
    bool isRegist = false;
};

// How often today the rotation pot's flower may still be changed by watching a video.
struct RotationFlowerChangeWithAds {
    int playCount = 0, playCountLimit = 0;
};

// What the rotation pot grows next.
struct NextHarvestGnarletInfo {
    int gnarID = 0;             // the normal creature drawn
    std::string rareType = "0"; // "1" when a rare child took its place
    DataRow gnarDB;             // the creature that will grow; take its id from here
};

// Records that are kept on the device whole (MainSystem::SaveFileToLocal): one description serves writing and reading.

// How much players love each seed.
class SeedHeartPoint {
public:
    static constexpr int seedCount = 4000; // the organic ones begin at 3001

    // No score for ids outside the list; setting one there is ignored.
    int GetSeedPointTotal(int seedId) const { return Get(Total, seedId); }
    int GetSeedPointMine(int seedId) const { return Get(Mine, seedId); }
    void SetSeedPointTotal(int seedId, int score) { Set(Total, seedId, score); }
    void SetSeedPointMine(int seedId, int score) { Set(Mine, seedId, score); }

    DateTime RefreshDatetime; // when to ask the server again, by its clock

    template <class Walk>
    void Fields(Walk& f) {
        f("refreshDatetime", RefreshDatetime)("Total", Total)("Mine", Mine);
    }

private:
    using Scores = std::vector<int>;
    static int Get(const Scores& scores, int id) { return id >= 0 && id < seedCount ? scores[id] : 0; }
    static void Set(Scores& scores, int id, int score) {
        if (id >= 0 && id < seedCount) scores[id] = score;
    }
    Scores Total = Scores(seedCount), Mine = Scores(seedCount);
};

// A player whose creature comes along on an exploration, so that it takes less time.
struct HelpingFriend {
    std::string friend_key = "0", avata_id = "0";
    int reduce_time = 0;   // minutes
    bool choochun = false; // recommended by the game, no friend yet
};

// The neighbour recommended last, shown until the server names another.
struct SettingFriendData {
    std::string friend_key, friend_nick, friend_avata, friend_cntgnarlet, get_time, friend_badge_1, friend_badge_2;

    template <class Walk>
    void Fields(Walk& f) {
        f("friend_key", friend_key)("friend_nick", friend_nick)("friend_avata", friend_avata);
        f("friend_cntgnarlet", friend_cntgnarlet)("get_time", get_time);
        f("friend_badge_1", friend_badge_1)("friend_badge_2", friend_badge_2);
    }
};

// Combining an item that keeps failing gets likelier: how often it failed in a row, by item id.
struct InventoryItemCombinFailCount {
    static constexpr int itemCount = 151;
    std::vector<int> failCount = std::vector<int>(itemCount);

    template <class Walk>
    void Fields(Walk& f) {
        f("failCount", failCount);
    }
};

// The badges worn in an earlier release; read once, sent to the server and forgotten.
struct EquipSystemData {
    std::vector<std::string> EquipID;

    template <class Walk>
    void Fields(Walk& f) {
        f("EquipID", EquipID);
    }
};
