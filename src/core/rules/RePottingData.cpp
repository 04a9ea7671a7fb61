#include "core/rules/RePottingData.h"

#include "core/data/ClientConsts.h"

std::pair<int, int> RePottingData::GetRepottingIndex(std::string_view seedGrade, std::string_view seedID,
                                                     int gnarCount) const {
    // The last row reached and the first still ahead, among those of the seed, of its grade, and of all seeds.
    struct Steps {
        int now = -1, next = -1;
        void Look(int row, bool reached) {
            if (reached)
                now = row;
            else if (next < 0)
                next = row;
        }
    } ofSeed, ofGrade, ofAll;
    for (int i = 0; i < static_cast<int>(RepottingDB.size()); ++i) {
        const DataRow& row = RepottingDB[static_cast<size_t>(i)];
        const bool reached = gnarCount >= row.Int("range");
        if (row["seed_id"] == seedID) ofSeed.Look(i, reached);
        if (ofSeed.now >= 0) continue; // once one of its own holds, the rows behind it are for others
        if (row["grade"] == seedGrade) ofGrade.Look(i, reached);
        if (row["grade"] == "0") ofAll.Look(i, reached);
    }
    // So a row of its grade that holds stands before the seed's own, and was put there to have its way.
    const Steps& found = ofGrade.now >= 0 ? ofGrade : ofSeed.now >= 0 ? ofSeed : ofAll;
    return {found.now, found.next};
}

bool RePottingData::GetUseItems(std::string_view seedGrade, std::string_view seedID, int gnarCount,
                                const Result& result) const {
    auto [now, next] = GetRepottingIndex(seedGrade, seedID, gnarCount);
    if (now < 0) return false;
    const DataRow& row = RepottingDB[static_cast<size_t>(now)];
    auto cost = [&](RewardItemType type, int id, const char* count) {
        return ConfirmUseItemData{"", type, id, row.Int(count)};
    };
    Costs costs = {cost(RewardItemType::Currency, Number(CurrnecyType::Coin), "coin"),
                   cost(RewardItemType::Currency, Number(CurrnecyType::Star), "star"),
                   cost(RewardItemType::InventoryItem, row.Int("item_1_id"), "item_1_count"),
                   cost(RewardItemType::InventoryItem, row.Int("item_2_id"), "item_2_count")};
    int remaining = next < 0 ? -1 : RepottingDB[static_cast<size_t>(next)].Int("range") - gnarCount;
    result(costs, row.Has("step") ? std::string(row["step"]) : "", remaining);
    return true;
}
