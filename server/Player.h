#pragma once
#include <map>
#include <optional>

#include "Database.h"
#include "core/data/ClientConsts.h"

class GameData;

// What players have, by kind and id. The first kinds are those of rewards (RewardItemType), with the same numbers.
enum class Owned {
    Currency = 1, // 1 coins, 2 stars, 3 hearts
    Item = 2,
    CreatureNormal = 3,
    CreatureRare = 4,
    CreatureMix = 5,
    Material = 6,
    Exploration = 7, // finished ones
    Badge = 8,
    Seed = 9, // by item id; skins that the seed shop sold too
    TutorialStep = 101,
    CollectionReward = 102, // taken ones
    SharedNormal = 103,     // creatures whose sharing was rewarded
    SharedRare = 104,
    SharedMix = 105
};

// Raised by a page that will not do what was asked: nothing of it stays, and the reply carries the code (one of
// ErrorNumber).
struct Refusal {
    int code;
};

// One player's record. Everything is read from and written to the database at once: several handles on one player
// agree.
class Player {
public:
    Player(Database& db, int64_t id) : id(id), db(&db) {}
    // Other players are named by their handle, which opens nothing. None for an unknown one.
    static std::optional<Player> ByHandle(Database& db, std::string_view handle);
    std::string Handle() const; // a number above 0: some replies have no room for text

    int64_t id; // 0: nobody is signed in

    // --- Things by the number
    int Count(Owned kind, int64_t id) const;
    void Set(Owned kind, int64_t id, int count);
    // Refuses to go below 0, with the code by which the client reads that kind anew.
    void Add(Owned kind, int64_t id, int change);
    std::map<int, int> All(Owned kind) const; // counts above 0
    // Rewards as tables, mail and shops describe them.
    void Give(RewardItemType type, int64_t id, int count) { Add(static_cast<Owned>(type), id, count); }

    int Coins() const { return Count(Owned::Currency, 1); }
    int Stars() const { return Count(Owned::Currency, 2); }

    // The forms in which start-up replies carry whole lists, most up to the highest id of their table: see DataSlotList
    // and BitUtil. Flags is "0_1_1" by id from 0, as far as he has any.
    std::string SlotList(Owned kind, int highestId) const;
    std::string Flags(Owned kind) const;
    std::vector<int64_t> Chunks(Owned kind, int highestId) const;

    // --- Names. They travel URL-escaped and are kept so. Two that nobody can tell apart are the same.
    static bool NickTaken(Database& db, std::string_view nick);
    // Others read what a player writes: one line without control characters or broken ones, of so many UTF-16 units at
    // most.
    static bool IsLine(std::string_view escaped, size_t longest);
    // A short line that holds no forbidden word.
    static bool IsNick(std::string_view nick, const GameData& data);
    // Refuses one that is taken, or none.
    void Rename(std::string_view nick, const GameData& data);

    // --- Single facts by name: "nick", "Comment", "Avata"...
    std::string Text(std::string_view name, std::string_view byDefault = "") const;
    int64_t Int(std::string_view name, int64_t byDefault = 0) const;
    void SetText(std::string_view name, std::string_view value);
    void SetInt(std::string_view name, int64_t value) { SetText(name, std::to_string(value)); }

    // --- Timers. Pots are timers too: the item is their seed.
    struct Timer {
        CooltimeType id = CooltimeType::None;
        int item = 0;
        int64_t start = 0, end = 0; // seconds since 1970
        int Left(int64_t now) const { return static_cast<int>(std::max<int64_t>(0, end - now)); }
    };
    std::optional<Timer> FindTimer(CooltimeType id) const;
    std::vector<Timer> Timers() const;
    void SetTimer(const Timer& timer);

    // --- Mail with a present (type None: without). Title and message are shown as they are.
    void SendMail(int64_t now, std::string_view title, std::string_view message, RewardItemType type, int64_t itemId,
                  int count);

private:
    Database* db;
};
