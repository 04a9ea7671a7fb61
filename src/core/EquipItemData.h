#pragma once
#include "core/RowIndex.h"

// Badges and emoticons.
struct EquipItemData {
    DataRows Data;
    RowIndex WithItemID;
    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
};
