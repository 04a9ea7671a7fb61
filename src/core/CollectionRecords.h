#pragma once
#include <array>

#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// Entries of the collection book.
struct IllustInfo {
    int illustGroup = 0;
    IllustType illustType = IllustType::None;
    int illustID = 0;
    DataRow illustData;
};

struct StoryInfo {
    int storyGroup = 0;
    StoryType storyType = StoryType::Normal;
    int storyID = 0;
    DataRow storyData;
};

// One of the three conditions of a collection reward.
struct CollectionSlot {
    ConditionType checkType = ConditionType::None; // None: the slot is not used
    int checkID = 0;
    int checkCount = 0;
    std::string conditionIconName;
};

// A reward for completing a set, as long as it is on offer.
struct CollectionRewardData {
    std::string category;
    int id = 0; // under which server and client note that it was taken
    Color frameColor;
    std::string title;
    std::array<CollectionSlot, 3> checkSlot;
    RewardItemInfo rewardItem;
    bool isSubStory = false;
    std::string subStoryID; // "-": none
    int get = 0;
};
