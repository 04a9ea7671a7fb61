#pragma once
#include "core/ConfirmData.h"
#include "net/ServerBridge.h"

// New pots for the garden.
class GardenPotServerBridge : public ServerBridge {
public:
    // `potIndex` is a PotID. The pot comes with a seed in it.
    void BuyPot(const ConfirmMoneyData& price, Action callback, int potIndex);
};
