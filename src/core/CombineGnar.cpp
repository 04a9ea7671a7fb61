/*
 * Compares the three cells as text, so "01" does not match "1". Ids come in the order of GnarList;
 * no match gives an empty list.
 */
#include "core/CombineGnar.h"

std::vector<std::string> CombineGnar::GetCombineList(std::string_view gnarType, std::string_view gnarId,
                                                     std::string_view get) const {
    std::vector<std::string> ids;
    for (const DataRow& recipe : GnarList)
        if (recipe["gnar_type"] == gnarType && recipe["gnar_id"] == gnarId && recipe["get"] == get)
            ids.push_back(recipe["id"]);
    return ids;
}
