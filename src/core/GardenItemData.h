#pragma once
#include "core/data/RowIndex.h"

// Things that stand in the garden, such as the levels of the sprinkler.
struct GardenItemData {
    DataRows Data;
    RowIndex DataWithID;
    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
};
