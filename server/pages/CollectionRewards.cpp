// Rewards for completed sets of the collection, and for creatures shown to friends elsewhere.
#include "Page.h"
#include "PlayerRules.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/RewardRecords.h"
#include "wire/records/SocialRecords.h"

namespace {

CompleteCollectQuestList GetTaken(Request& request) {
    return {.completeChunkList = request.player.Chunks(Owned::CollectionReward,
                                                       request.data.Highest(DBNames::COLLECTIONS, "save_slot"))};
}

bool IsMet(const Request& request, const DataRow& set, const std::string& number) {
    const auto type = static_cast<ConditionType>(set.Int("check_type" + number, Number(ConditionType::None)));
    if (type == ConditionType::None) return true;
    return PlayerView::IsKnown(type) &&
           PlayerRules(request).Meets({type, set.Int("check_id" + number), set.Int("check_cnt" + number)});
}

RequestCompleteCollectQuestResponse CompleteCollection(Request& request) {
    const int id = request.Int("collect_quest_id");
    const DataRow set = request.data.Find(DBNames::COLLECTIONS, "save_slot", id);
    if (!set || set["get"] == "0") throw Refusal{ErrorNumber::COLLECTQUEST_WRONG_ID};
    if (request.player.Count(Owned::CollectionReward, id)) throw Refusal{ErrorNumber::COLLECTQUEST_ALREADY_COMPLETE};
    for (const char* number : {"1", "2", "3"})
        if (!IsMet(request, set, number)) throw Refusal{ErrorNumber::COLLECTQUEST_NOT_ENOUGH_CONDITION};
    const RewardItemInfo reward = Rewards::In(set, "reward_type", "reward_id", "reward_value");
    if (!Rewards::Same(reward, Rewards::Asked(request, "reward_item_type", "reward_item_id", "reward_item_count")))
        throw Refusal{ErrorNumber::COLLECTQUEST_WRONG_REWARD};
    Rewards::Give(request, reward);
    request.player.Set(Owned::CollectionReward, id, 1);
    return {.collectQuestID = id,
            .rewardItemType = static_cast<int16_t>(reward.type),
            .rewardItemID = reward.id,
            .rewardItemCount = reward.count};
}

// --- Shares

struct Grade {
    RewardRecordType record;
    Owned shared, creature;
    const char* table;
};
constexpr Grade grades[] = {
    {RewardRecordType::TwitterShareGnarletNormal, Owned::SharedNormal, Owned::CreatureNormal, DBNames::GNARLET_N},
    {RewardRecordType::TwitterShareGnarletRare, Owned::SharedRare, Owned::CreatureRare, DBNames::GNARLET_R},
    {RewardRecordType::TwitterShareGnarletMix, Owned::SharedMix, Owned::CreatureMix, DBNames::GNARLET_M},
};

RewardSystemAcquiredList GetShared(Request& request) {
    RewardSystemAcquiredList reply;
    for (const Grade& grade : grades)
        reply.recordChunkTable.push_back(
            {.recordType = static_cast<int16_t>(Number(grade.record)),
             .chunkList = request.player.Chunks(grade.shared, request.data.Highest(grade.table))});
    return reply;
}

void RewardShare(Request& request) {
    const int type = request.Int("reward_record_type"), id = request.Int("reward_record_id");
    const auto grade = std::ranges::find(grades, static_cast<RewardRecordType>(type), &Grade::record);
    if (grade == std::end(grades) || request.player.Count(grade->creature, id) == 0)
        throw Refusal{ErrorNumber::REWARD_SYSTEM_INVALID_REWARD_RECORD_ID};
    if (request.player.Count(grade->shared, id)) throw Refusal{ErrorNumber::REWARD_SYSTEM_ALREADY_ACQUIRE};
    request.player.Set(grade->shared, id, 1);
    request.player.SendMail(request.now, Request::Bilingual("자랑해 줘서 고마워요!", "Thank you for showing us off!"),
                            Request::Bilingual("친구에게 날레트를 소개해 준 답례예요.",
                                               "A little thank-you for introducing a Gnarlet to your friends."),
                            RewardItemType::Currency, 2, 1);
}

const Page collectionRewardPages[] = {
    {Pages::ajax_GetCompleteCollectQuestList, {}, GetTaken},
    {Pages::ajax_CompleteCollectQuest,
     {"collect_quest_id", "reward_item_type", "reward_item_id", "reward_item_count"},
     CompleteCollection},
    {Pages::ajax_GetRewardSystemAcquiredList, {}, GetShared},
    {Pages::ajax_RequestRewardOnRewardSystem, {"reward_record_type", "reward_record_id"}, RewardShare},
};

} // namespace
