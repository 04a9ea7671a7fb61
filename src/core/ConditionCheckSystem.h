#pragma once
#include "core/CollectionRecords.h"
#include "core/ConditionData.h"
#include "core/MonoSingleton.h"

// How far one slot of a collection reward is.
struct CollectionCondition {
    bool isConditionCheck = false; // reached
    int value = 0, max = 0;
};

// What unlocks skins, creatures, seeds and rewards, and the words for it. The rules see the player through it: it reads
// his state afresh each time.
class ConditionCheckSystem : public MonoSingleton<ConditionCheckSystem>, public PlayerView {
public:
    int Have(ConditionType type, int id = 0) const override;
    std::vector<Condition> Conditions(std::string_view name) const override;

    bool CheckCondition(ConditionType type, int id, int value) const { return Meets({type, id, value}); }
    CollectionCondition CheckConditionState(const CollectionSlot& slot) const;
    // All conditions of a named list. An unknown name is never met.
    bool CheckConditionsWithDB(const std::string& conditionID) const;

    // A line for the player, one for each condition of the list.
    std::vector<std::string> StringConditions(const std::string& conditionID) const;
    std::string StringCondition(ConditionType type, int id, int count) const;
    // From cells of a table.
    std::string StringCondition(std::string_view type, std::string_view id, std::string_view count) const;
};

inline const PlayerView& Me() { return ConditionCheckSystem::Instance(); }
