#pragma once
#include <string>
#include <unordered_map>

#include "core/rules/PlayerView.h"

// The lists of conditions that unlock things, by the name that other tables refer to. ConditionCheckSystem judges them.
struct ConditionData {
    using Condition = PlayerView::Condition;
    std::unordered_map<std::string, std::vector<Condition>> ConditionList;

    void AddData(const std::string& key, const Condition& condition) { ConditionList[key].push_back(condition); }
    // Null for an unknown name.
    const std::vector<Condition>* GetData(const std::string& key) const {
        auto found = ConditionList.find(key);
        return found == ConditionList.end() ? nullptr : &found->second;
    }
};
