#pragma once
#include "core/data/RowIndex.h"

// The recipes of the combine lab.
struct CombineGnar {
    DataRows GnarList;
    RowIndex GnarListWithID;

    // Ids of the recipes that use that creature.
    std::vector<std::string> GetCombineList(std::string_view gnarType, std::string_view gnarId,
                                            std::string_view get) const;
};
