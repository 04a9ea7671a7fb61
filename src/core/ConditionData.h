#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "core/ClientConsts.h"

// The lists of conditions that unlock things, by the name that other tables refer to. ConditionCheckSystem judges them.
struct ConditionData {
    struct Condition {
        ConditionType type = ConditionType::None;
        int id = 0;    // of what is asked for; counting types need none
        int count = 0; // how many, for counting types
    };
    std::unordered_map<std::string, std::vector<Condition>> ConditionList;

    void AddData(const std::string& key, const Condition& condition) { ConditionList[key].push_back(condition); }
    // Null for an unknown name.
    const std::vector<Condition>* GetData(const std::string& key) const {
        auto found = ConditionList.find(key);
        return found == ConditionList.end() ? nullptr : &found->second;
    }
};
