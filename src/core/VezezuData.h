#pragma once
#include "core/data/RowIndex.h"

// Where creatures go exploring. "check_gnar_id" names a creature that must have been met first; "-", "0" and an empty
// cell all mean none.
struct VezezuData {
    DataRows VezezuList;
    RowIndex VezezuListWithID;
    RowGroups VezezuByCheckGnarId;
    DataRows VezezuMapList; // areas on the map
    RowIndex VezezuMapData;

    DataRows VezezuListFind(std::string_view column, std::string_view value) const {
        return Select(VezezuList, column, value);
    }
};
