/*
 * Keeps table rows beside an index that finds one by item id.
 */
#pragma once
#include "core/data/RowIndex.h"

// Badges and emoticons.
struct EquipItemData {
    DataRows Data;
    RowIndex WithItemID;
    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
};
