#include "net/CollectionRewardServerBridge.h"

#include "core/Memory.h"
#include "net/ServerBridges.h"
#include "wire/DataSlotList.h"
#include "wire/Pages.h"
#include "wire/records/SocialRecords.h"

CollectionRewardServerBridge& ServerBridges::collectionReward = bridge<CollectionRewardServerBridge>;

void CollectionRewardServerBridge::GetCollectionQuestList(Action callback, Action onFailed) {
    Ask<CompleteCollectQuestList>(
        Pages::ajax_GetCompleteCollectQuestList, OfUuid(),
        [callback = std::move(callback)](const CompleteCollectQuestList& reply) {
            Memory::Instance().LoadCollectionReward = BitUtil::ToList(reply.completeChunkList);
            if (callback) callback();
        },
        std::move(onFailed));
}

void CollectionRewardServerBridge::GetCollectionReward(
    const CollectionRewardData& data, std::function<void(RequestCompleteCollectQuestResponse&)> callback,
    Action onFailed) {
    Form form = OfUuid();
    form("collect_quest_id", data.id)("reward_item_type", Number(data.rewardItem.type));
    form("reward_item_id", data.rewardItem.id)("reward_item_count", data.rewardItem.count);
    Ask<RequestCompleteCollectQuestResponse>(Pages::ajax_CompleteCollectQuest, std::move(form), std::move(callback),
                                             std::move(onFailed));
}
