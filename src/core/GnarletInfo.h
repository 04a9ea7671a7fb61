#pragma once
#include "core/ClientConsts.h"
#include "core/DataRow.h"

// One creature in a seed's list, behind an avatar id, or in the collection book.
struct GnarletInfo {
    int gnarGroup = 0; // item id of the seed it comes from
    GnarType gnarType = GnarType::Normal;
    int gnarID = 0;
    int parentID = 0; // the normal creature it descends from; a normal one is its own parent
    DataRow gnarData;
};

// The creatures that one seed can grow: each of its up to three normal ones, followed by its rare children.
struct GnarletList {
    std::string groupName; // the seed's title
    int collectedCount = 0;
    bool isComplete = false;
    std::vector<GnarletInfo> gnarList;
};
