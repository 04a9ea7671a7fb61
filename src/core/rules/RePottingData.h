#pragma once
#include <array>
#include <functional>

#include "core/ConfirmData.h"
#include "core/data/DataRow.h"

// What it costs to have a growing flower replaced by a rare or better one: the more of the seed's creatures are
// collected, the dearer.
struct RePottingData {
    using Costs = std::array<ConfirmUseItemData, 4>; // coins, stars, and two items
    // `remaining`: creatures still missing until the next step, -1 on the last.
    using Result = std::function<void(const Costs& costs, std::string step, int remaining)>;

    DataRows RepottingDB;

    bool EnableSystem() const { return !RepottingDB.empty(); }
    // The row that holds now and that of the next step; -1 for none.
    std::pair<int, int> GetRepottingIndex(std::string_view seedGrade, std::string_view seedID, int gnarCount) const;
    // Calls back before it returns. False, without a call, when no row holds: then there is nothing to buy.
    bool GetUseItems(std::string_view seedGrade, std::string_view seedID, int gnarCount, const Result& result) const;
};
