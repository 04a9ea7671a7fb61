/*
 * Collects copies of the explorations whose column holds the value, in Select's order.
 */
#include "core/VezezuData.h"

OwnRows VezezuData::VezezuListFind(std::string_view column, std::string_view value) const {
    OwnRows found;
    for (const DataRow& exploration : Select(VezezuList, column, value)) found.push_back(exploration.Copy());
    return found;
}
