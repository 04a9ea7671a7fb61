/*
 * Keeps copies of the rewards not yet taken and tests their slots through ConditionCheckSystem.
 * The conditions are read anew at each check, but the list is only as fresh as its last rebuild.
 */
#include "core/CollectionReward.h"

#include "core/Above.h"
#include "core/ConditionCheckSystem.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Words.h"

void CollectionReward::Created() { UpdateCollectionRewardCheckData(); }

// The list comes first: a reward just taken would otherwise still count as ready and keep the mark
// lit.
void CollectionReward::UpdateCollectionRewardState() {
    UpdateCollectionRewardCheckData();
    CheckCollectionReward();
}

void CollectionReward::UpdateCollectionRewardCheckData() {
    checkData.clear();
    for (const CollectionRewardData& reward : Tables().CollectionRewardList)
        if (!MainSystem::LoadCollectionReward(reward.id)) checkData.push_back(reward);
}

bool CollectionReward::Ready(const CollectionRewardData& reward) {
    const ConditionCheckSystem& judge = ConditionCheckSystem::Instance();
    return std::ranges::all_of(reward.checkSlot, [&judge](const CollectionSlot& slot) {
        return judge.CheckConditionState(slot).isConditionCheck;
    });
}

void CollectionReward::CheckCollectionReward() {
    const std::ptrdiff_t ready = std::ranges::count_if(checkData, Ready);
    // The new count is stored even when it falls, so a later rise is told again: known 2, ready 1
    // stores 1 silently, then ready 2 notifies.
    if (ready > std::exchange(Memory::Instance().KnownCollectionRewards, ready))
        Dialogs::Notify(Text(Words::CollectorsGiftReady));
    MainScene::ShowCollectionRewardMark(ready > 0);
}

void CollectionReward::CheckCollectionReward(const Action& onCheckExist, const Action& onCheckNotExist) {
    // With an empty list the loop below never runs, so the answer is given here.
    if (checkData.empty() && onCheckNotExist) onCheckNotExist();
    for (const CollectionRewardData& reward : checkData) {
        const bool ready = Ready(reward);
        if (const Action& tell = ready ? onCheckExist : onCheckNotExist) tell();
        if (!ready) continue;
        // Unlike the check above, this notifies on every call that finds a ready reward and leaves
        // KnownCollectionRewards as it was.
        Dialogs::Notify(Text(Words::CollectorsGiftReady));
        return;
    }
}
