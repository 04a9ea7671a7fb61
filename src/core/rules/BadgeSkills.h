#pragma once
#include "core/rules/PlayerView.h"

// What badges do for a player. Every owned badge adds a little by its "possession_value"; the one worn in the slot of
// its skill adds its "equip_value" instead. Percentages are worked out in single precision in a fixed order: game and
// server come to the same coin.
class BadgeSkills {
public:
    // Whether it improves anything by being owned.
    static bool Counts(const DataRow& badge, const PlayerView& player);

    // `worn` is the badge in the slot of the skills that will be asked for; an empty row for none.
    BadgeSkills(const DataRows& badges, const DataRow& worn, const PlayerView& player);

    int TripMinutes(int minutes, int finishedSeeds) const;
    // `pass`: the percent that a pass takes off. Prices in stars stay as they are.
    int TripPrice(std::string_view priceType, int price, int pictures, int pass) const;
    int HarvestCoins(int coins) const;
    int FreeDrawWait(int minutes) const;     // seconds
    int SprinklerWait(int minutes) const;    // seconds
    int SprinklerPower(int seconds) const;   // by which it hastens all that grows
    int TreasureSteps(bool ownWalker) const; // the creatures that walk have badges of their own
    int TreasureBoxes() const;
    // A skill that adds whole numbers.
    int Sum(std::string_view skill) const;
    // The ladybug that comes by that timer.
    int Ladybug(CooltimeType timer) const;

private:
    struct Skill {
        DataRow badge;
        const char* column;
        bool Is(std::string_view key) const { return badge["skill"] == key; }
        int Value() const { return badge.Int(column); }
        float Percent() const { return badge.Float(column); }
    };
    std::vector<Skill> owned; // but the worn one
    Skill worn;
};
