#pragma once
#include "Request.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// What the daily pages share.
namespace Rewards {

// As a table's row has it; empty (type None) where it has none.
RewardItemInfo In(const DataRow& row, const char* type = "reward_type", const char* id = "reward_id",
                  const char* count = "reward_count");
// As a setting has it: "type=2, id=12, count=1".
RewardItemInfo FromText(std::string_view text);
// The one that the form names under these keys.
RewardItemInfo Asked(const Request& request, const char* type, const char* id, const char* count);
inline bool Same(const RewardItemInfo& a, const RewardItemInfo& b) {
    return a.type == b.type && a.id == b.id && a.count == b.count;
}
inline void Give(Request& request, const RewardItemInfo& reward) {
    if (reward.type != RewardItemType::None) request.player.Give(reward.type, reward.id, reward.count);
}

// Seconds until the calendar's next day.
int LeftToday(const Request& request);

// Whether the player holds that pass (0: any), or did so many seconds ago.
bool HasPass(const Request& request, int pass = 0, int ago = 0);

} // namespace Rewards
