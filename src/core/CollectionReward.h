#pragma once
#include "core/CollectionRecords.h"
#include "core/Game.h"

// Watches whether a collection reward can be taken, and marks the menu and the side bar.
class CollectionReward : public Component {
public:
    void Created() override;

    // After anything that may complete a set: a harvest, a bought seed, a combine, a badge...
    void UpdateCollectionRewardState();
    void UpdateCollectionRewardCheckData();
    // Tells the player when more are ready than he knows of; the marks show the others.
    void CheckCollectionReward();
    // For the menu: calls the one or the other for each reward up to the first that is ready.
    void CheckCollectionReward(const Action& onCheckExist, const Action& onCheckNotExist);
    // All of its conditions are met.
    static bool Ready(const CollectionRewardData& reward);

private:
    std::vector<CollectionRewardData> checkData; // not taken yet
};
