#pragma once
#include "core/ClientConsts.h"
#include "core/RowIndex.h"

// Badges and emoticons.
struct EquipItemData {
    DataRows Data;
    RowIndex WithItemID;
    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
};

// Things that stand in the garden, such as the levels of the sprinkler.
struct GardenItemData {
    DataRows Data;
    RowIndex DataWithID;
    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
};

// The blocks of the town where combined creatures live.
struct HouseBlockData {
    DataRows Data;
    RowIndex WithID;
};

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
