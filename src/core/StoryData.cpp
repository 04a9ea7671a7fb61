#include "core/StoryData.h"

namespace {
DataRows Lines(const std::unordered_map<std::string, DataRows>& tables, const std::string& table,
               std::string_view key) {
    auto found = tables.find(table);
    return found == tables.end() ? DataRows() : Select(found->second, "key", key);
}
} // namespace

DataRows StoryData::GetStoryDetailList(const std::string& detailDBName, std::string_view key) const {
    return Lines(StoryDetailList, detailDBName, key);
}

DataRows StoryData::GetSubStoryDetailList(const std::string& detailDBName, std::string_view key) const {
    return Lines(SubStoryDetailList, detailDBName, key);
}
