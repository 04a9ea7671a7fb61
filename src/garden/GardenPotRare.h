#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class GardenPot;

// Beside the window that tells about a pot: the rare creature that the player can buy next, and the flower that was
// changed for a better one.
class GardenPotRare : public Component {
public:
    void Init(GardenPot& pot, const DataRow& seed);
    void SetRareSystemUse(); // looks for the next one
    void OnChangeFlowerToRareOrHigher(int flowerIndex);

    std::string NextRareGnarletID, NextRareGnarletName;

private:
    Ref<GardenPot> thePot;
    DataRow SeedDB;
};
