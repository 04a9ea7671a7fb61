#pragma once
#include "core/Game.h"
#include "core/UserData.h"

// What the badges that the player has and wears do for him now. BadgeSkills has the rules.
class EquipBadgeSkill : public Component {
public:
    int GetVezezuTimeReduceFromBadgeItem(int minutes) const; // how long an exploration then takes
    int GetVezezuPrice(std::string_view priceType, int price, int vipValue) const;
    int GetHarvestCoin(int coin) const;
    // A table's percent, in hundredths: 5.5 is 550 of 10000.
    static int GetRareChance(float percent);
    int GetMaterialGachaTime(int minutes) const;                  // seconds
    int GetCombineMaterialID1Prob(std::string_view mateId) const; // percent x 1000
    int GetSprinklerCoolTime(int minutes) const;                  // seconds
    int GetSprinklerFlowerReduceTime(int seconds) const;          // seconds
    int GetTreasureHuntBoxCount() const;
    int GetTreasureHuntWalkCount(int slot) const; // 0: the player's own walker
    std::string GetBugID(CooltimeType bug) const; // the ladybug's reward

    // What badges add that are owned but not worn in their place, in the table's order.
    struct Owned {
        std::string skill;
        int value = 0;
    };
    std::vector<Owned> GetPossessionSkillList() const;
    bool isFindPassessionSkill(std::string_view skill) const;
    // Whether badges change these values, so that screens can mark them.
    bool IsVezezuTimeReduceType() const;
    bool IsVezezuPriceSkill() const;
    bool IsHarvestSkill() const;
    bool IsSprinklerSkill() const;

private:
    bool Active(std::initializer_list<std::string_view> skills, UserData::EquipSlotType slot) const;
};
