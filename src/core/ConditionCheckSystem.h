#pragma once
#include "core/CollectionRecords.h"
#include "core/ConditionData.h"
#include "core/MonoSingleton.h"

// How far one slot of a collection reward is.
struct CollectionCondition {
    bool isConditionCheck = false; // reached
    int value = 0, max = 0;
};

// The one judge of what unlocks skins, creatures, seeds and rewards, and the words for it. Reads the player's state
// afresh each time.
class ConditionCheckSystem : public MonoSingleton<ConditionCheckSystem> {
public:
    bool CheckCondition(ConditionType type, int id, int value) const;
    CollectionCondition CheckConditionState(const CollectionSlot& slot) const;
    // All conditions of a named list. An unknown name is never met.
    bool CheckConditionsWithDB(const std::string& conditionID) const;

    // A line for the player, one for each condition of the list.
    std::vector<std::string> StringConditions(const std::string& conditionID) const;
    std::string StringCondition(ConditionType type, int id, int count) const;
    // From cells of a table.
    std::string StringCondition(std::string_view type, std::string_view id, std::string_view count) const;

private:
    // What the player has of it: a count, or 0 and 1.
    int Have(ConditionType type, int id) const;
};
