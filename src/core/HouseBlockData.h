#pragma once
#include "core/data/RowIndex.h"

// The blocks of the town where combined creatures live.
struct HouseBlockData {
    DataRows Data;
    RowIndex WithID;
};
