#pragma once
#include "core/data/RowIndex.h"

// The stories that explorations tell, and the chat-like ones that collection rewards open.
struct StoryData {
    DataRows StoryList;
    RowIndex StoryListData; // by id
    RowGroups StoryListByGroup;
    RowIndex SubStoryListData;

    DataRow GetStoryData(std::string_view id) const { return StoryListData[id]; }
    const DataRows& GetStoryGroup(std::string_view group) const { return StoryListByGroup[group]; }
    // The lines of one story, in order. The table is the one that the story's "db_set" names; unknown: no lines.
    DataRows GetStoryDetailList(const std::string& detailDBName, std::string_view key) const;
    DataRows GetSubStoryDetailList(const std::string& detailDBName, std::string_view key) const;

private:
    friend class LocalDB;
    std::unordered_map<std::string, DataRows> StoryDetailList, SubStoryDetailList;
};
