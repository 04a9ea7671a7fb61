#pragma once
#include <map>

#include "core/DataRow.h"
#include "core/Game.h"
#include "core/UserData.h"

// What badges do for the player. Every owned badge adds a little by its "possession_value"; the one worn in the slot of
// its skill adds its "equip_value" instead. Asked afresh each time. Percentages are worked out in single precision in a
// fixed order: the server gets these very numbers.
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

    std::map<std::string, int> GetPossessionSkillList() const;
    bool isFindPassessionSkill(std::string_view skill) const;
    // Whether badges change these values, so that screens can mark them.
    bool IsVezezuTimeReduceType() const;
    bool IsVezezuPriceSkill() const;
    bool IsHarvestSkill() const;
    bool IsSprinklerSkill() const;

private:
    // A skill's key ("-" for none) and what it is worth, as the table has it.
    struct Skill {
        Cell key, value;
        int Value() const;
        float Percent() const;
    };
    // Skills of owned badges but the one worn in the slot, and of that one.
    static std::vector<Skill> Owned(UserData::EquipSlotType slot);
    static Skill Worn(UserData::EquipSlotType slot);
    static int Sum(UserData::EquipSlotType slot, std::string_view key);
    bool Active(std::initializer_list<std::string_view> skills, UserData::EquipSlotType slot) const;
};
