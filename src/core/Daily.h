#pragma once
#include <functional>

#include "core/Call.h"
#include "core/ClientConsts.h"

// What begins anew with each day of the server: the quests and the login rewards. See Call.
namespace Daily {
using Done = std::function<void()>;
// Counts `value` on towards a daily quest. `done` follows at once where there is nothing to count.
inline Call<void(QuestType, int value, Done done, Done failed)> IncreaseQuestValue{"Daily::IncreaseQuestValue"};
inline Call<void(Done done)> InitQuestInfo{"Daily::InitQuestInfo"}; // reads the quests anew
// Into LocalDB's LoginReward_Common.
inline Call<void(Done done, Done failed)> GetDailyRewardCommonState{"Daily::GetDailyRewardCommonState"};
// Reads all login rewards when their next day has come; else `sameDay`.
inline Call<void(Done newDay, Done sameDay)> CheckReloadRewardState{"Daily::CheckReloadRewardState"};
} // namespace Daily
