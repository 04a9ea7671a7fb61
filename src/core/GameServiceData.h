#pragma once
#include "core/data/DataRow.h"

// What the platform's player account shows of this game.
struct GameServiceData {
    DataRows LeaderboardList, AchievementList;
};
