#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// One creature in a seed's list, behind an avatar id, or in the collection book.
struct GnarletInfo {
    int gnarGroup = 0; // item id of the seed it comes from
    GnarType gnarType = GnarType::Normal;
    int gnarID = 0;
    int parentID = 0; // the normal creature it descends from; a normal one is its own parent
    DataRow gnarData;
};

// The id of a creature as an avatar.
inline int GnarIDToAvataID(GnarType type, int id) { return id + Number(type) * 10000 + 10000; }

// The creatures that one seed can grow: each of its up to three normal ones, followed by its rare children.
struct GnarletList {
    std::string groupName; // the seed's title
    std::vector<GnarletInfo> gnarList;
};
