#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// What a caught ladybug leaves behind, and what a creature of the town has for the player. It flies off from this node.
class GardenLadybugReward : public Component {
public:
    // Draws and fetches it, under the timer of that visitor. `done` comes when the visit is over, however it went.
    void GetReward(CooltimeType timer, const DataRow& ladybug, Action done);
    // None when there is nothing that the player has room for. The first thing he had no room for is named.
    static std::optional<RewardItemInfo> GetRewardLadybug(std::string_view ladybugID, std::string& notTakenItemName);

private:
    void Fetch(CooltimeType timer, const DataRow& ladybug, const RewardItemInfo& reward, const Action& done);
    void Fly(CooltimeType timer, SoundIndex sound, RewardItemType type, int id, int count, FxDestinationType to);
};
