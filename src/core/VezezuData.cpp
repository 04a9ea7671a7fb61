#include "core/VezezuData.h"

DataRows VezezuData::VezezuListFind(std::string_view column, std::string_view value) const {
    DataRows found = Select(VezezuList, column, value);
    for (DataRow& exploration : found) exploration = exploration.Copy();
    return found;
}
