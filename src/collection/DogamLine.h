#pragma once
#include "core/CollectionRecords.h"
#include "core/GnarletInfo.h"

enum class LineType { GroupTitle = 0, ContentsList = 1 };

// One line of a page of the collection book: a title, or entries of the page's own kind.
struct DogamLine {
    bool isCollected = false; // the player has something of its group
    LineType type = LineType::GroupTitle;
    std::string groupName;
    std::vector<GnarletInfo> gnarlets;
    std::vector<IllustInfo> illusts;
    std::vector<StoryInfo> story;
};
