#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// The rules in this folder are the same for game and server: plain functions over the rows of the data tables and what
// they ask about a player. The game answers from its state, the server from its records.
class PlayerView {
public:
    virtual ~PlayerView() = default;

    // How many he has of what a condition asks for; of what one has or not, 1 or 0. Kinds that count all of their sort
    // need no id.
    virtual int Have(ConditionType what, int id = 0) const = 0;

    struct Condition {
        ConditionType type = ConditionType::None;
        int id = 0;    // of what is asked for; counting types need none
        int count = 0; // how many, for counting types
    };
    // Those of "db_conditions" under a name; none for an unknown one.
    virtual std::vector<Condition> Conditions(std::string_view name) const = 0;

    // Numbers of the tables that name no kind of condition are met by everybody.
    static bool IsKnown(ConditionType type);
    static int Needed(const Condition& condition); // one, of what one has or not
    bool Meets(const Condition& condition) const;
    // All of a name; an unknown name is never met.
    bool MeetsAll(std::string_view name) const;

    // --- What is counted over a table
    struct Progress {
        int unlocked = 0, total = 0;
    };
    Progress Pictures(const DataRows& pictures) const; // those of events don't count
    Progress Stories(const DataRows& stories) const;
    int Creatures(GnarType grade, const DataRows& creatures) const; // kinds of them
    int Badges(BadgeCheckType kind, const DataRows& badges) const;  // those that come with others don't count

    bool HasCreature(GnarType grade, int id) const { return Have(static_cast<ConditionType>(grade), id) > 0; }
    bool HasBadge(const DataRow& badge) const; // by itself, or with its set

    // Such badges and emoticons come with others, never from a draw.
    static bool IsOfSet(const DataRow& badge);

    // --- Trips
    static bool IsOfEvent(const DataRow& trip);
    static bool AsksForCreature(const DataRow& trip);
    // The creature to have met, and the trips to finish before.
    static std::vector<Condition> ConditionsOf(const DataRow& trip);
    // An event's trips tell a story. Of those conditions only its own chapters count: who comes to the first is not
    // asked for more.
    static std::vector<Condition> ChaptersBefore(const DataRow& trip, const DataRows& trips);
    // Its conditions are met, and it is not done. Events have trips of their own, which the server opens.
    bool MaySetOff(const DataRow& trip) const;
    // Walked, and once is all.
    bool IsDone(const DataRow& trip) const;
};
