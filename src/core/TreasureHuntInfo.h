#pragma once
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// A treasure hunt that was played, as the server is told of it.
struct TreasureHuntInfo {
    // What another go with a walker who was there already has cost.
    std::string use_star = "0";
    int use_ticket_id = 0, use_ticket_count = 0;
    DataRows move_direction;                              // one row a step
    int get_box_result_coin = 0, get_box_result_star = 0; // from boxes
};

// What else the boxes of a hunt held, summed: kinds in the order in which they were first found, and so are the things
// of each kind.
class TreasureRewards {
public:
    void Add(RewardItemType type, int id, int count);
    const std::vector<RewardItemInfo>& List() const { return list; }

private:
    std::vector<RewardItemInfo> list;
};
