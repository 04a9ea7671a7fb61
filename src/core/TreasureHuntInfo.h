#pragma once
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// One of those who can walk on the treasure hunt.
struct TreasureWalker {
    DataRow gnarlet;
    int slot_idx = 0; // from 1
    bool is_complete = false;
};

// Rows and columns of its board count from 1.
struct TreasureCell {
    int row = 0, column = 0;
    auto operator<=>(const TreasureCell&) const = default;
};

struct TreasureStep {
    TreasureCell way, to; // by how much, and where it leads
    std::optional<RewardItemInfo> box;
};

// A treasure hunt that was played, as the server is told of it.
struct TreasureHuntInfo {
    // What another go with a walker who was there already has cost.
    std::string use_star = "0";
    int use_ticket_id = 0, use_ticket_count = 0;
    std::vector<TreasureStep> move_direction;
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
