#include "net/CollectionRewardServerBridge.h"

#include "core/Memory.h"
#include "net/ServerBridges.h"
#include "wire/DataSlotList.h"
#include "wire/Pages.h"
#include "wire/records/SocialRecords.h"

static CollectionRewardServerBridge bridge;
CollectionRewardServerBridge& ServerBridges::collectionReward = bridge;

void CollectionRewardServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

void CollectionRewardServerBridge::GetCollectionQuestList(Action callback, Action onFailed) {
    Form form;
    form("uuid", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    Requester().RequestForStructured<CompleteCollectQuestList>(
        Pages::ajax_GetCompleteCollectQuestList, std::move(form), [=, this](const CompleteCollectQuestList& reply) {
            if (reply.result) return Refuse(0, onFailed);
            Memory::Instance().LoadCollectionReward = BitUtil::ToList(reply.completeChunkList);
            if (callback) callback();
        });
}

void CollectionRewardServerBridge::GetCollectionReward(
    const CollectionRewardData& data, std::function<void(RequestCompleteCollectQuestResponse&)> callback) {
    Form form;
    form("uuid", Memory::Instance().uuid)("user_key", Memory::Instance().userkey);
    form("collect_quest_id", data.id)("reward_item_type", Number(data.rewardItem.type));
    form("reward_item_id", data.rewardItem.id)("reward_item_count", data.rewardItem.count);
    Requester().RequestForStructured<RequestCompleteCollectQuestResponse>(
        Pages::ajax_CompleteCollectQuest, std::move(form), [callback](RequestCompleteCollectQuestResponse& reply) {
            if (callback) callback(reply);
        });
}
