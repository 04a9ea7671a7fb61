#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "core/data/ClientConsts.h"

// Who lives in each seed's town house.
struct TownData {
    struct HouseInfo {
        GnarType gnarType = GnarType::Normal;
        int gnarId = 0;
        bool isUseClip = false; // shown with its walking animation
    };
    std::unordered_map<std::string, std::vector<HouseInfo>> House; // by seed item id

    // From the town's table; without one every house is empty.
    void InitData();
    void SetHouseInfo(const std::string& seedID, GnarType gnarType, int gnarId, bool isUseClip);
    bool IsValid(const std::string& seedID) const { return !GetHouseInfo(seedID).empty(); }
    const std::vector<HouseInfo>& GetHouseInfo(const std::string& seedID) const;
};
