#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// The rules over the seed table: seeds drawn by chance, what a seed offers towards its rare creatures, and how many
// organic and side seeds the player has come by, which conditions ask for.
struct SeedSystem {
    static int OrganicUnlockTotalCount();
    static int SideOwnTotalCount();

    // One of the seeds of these random sets, by their weights; an empty row when there is none.
    static DataRow GetRandomSeedID(int min, int max);
    // One of a group seed's members.
    static DataRow GetGroupSeedID(const DataRow& groupSeed);

    // In any pot, creatures left over from an earlier planting included.
    static bool IsGrowing(std::string_view seedItemID);
    // Seeds that must not grow twice: whether this one is in that pot, or in another one. There a creature of it that
    // is left over from an earlier planting counts too.
    enum class Growing { Nowhere, Here, Elsewhere };
    static Growing GetGrowing(const std::string& seedItemID, int potID);

    // Which of the two a seed offers; with both or neither it is Normal.
    enum class State { Normal = 0, Get_Rare = 1, Change_Flower = 2 };
    static State IsCheckState(const DataRow& seed);
    // Buying the next rare creature.
    enum class RareState {
        CantAllNormalMaster = 0,
        NotEnoughNormalCount = 1,
        CompleteAllRare = 2,
        UseGetRareSystem = 3
    };
    static RareState GetRareState(const DataRow& seed);
    // Putting a rare or better creature in a flower's place. Without one that may come now there is NoMoreRare.
    enum class RareOrHigherState { NotEnoughNormalCount = 0, NoMoreRare = 1, Possible = 2 };
    static RareOrHigherState GetRareOrHigherState(const DataRow& seed);
    // The seed's normal creatures that the player has, all together.
    static int GetCheckGnarletCount(const DataRow& seed);
    // The first rare creature of the seed that the player is missing; "0" when there is none.
    static std::string GetRareGnarletId(const DataRow& seed);
};
