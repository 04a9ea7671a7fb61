#include "net/ShareSNSServerBridge.h"

#include "core/Memory.h"
#include "net/ServerBridges.h"
#include "wire/DataSlotList.h"
#include "wire/Pages.h"
#include "wire/records/SocialRecords.h"

ShareSNSServerBridge& ServerBridges::shareSNS = bridge<ShareSNSServerBridge>;

void ShareSNSServerBridge::GetSNSSharedState(Action callback, Action onFailed) {
    Requester().RequestForStructured<RewardSystemAcquiredList>(
        Pages::ajax_GetRewardSystemAcquiredList, OfUuid(),
        [callback = std::move(callback)](const RewardSystemAcquiredList& reply) {
            auto flags = [&](RewardRecordType type) {
                for (const auto& record : reply.recordChunkTable)
                    if (record.recordType == Number(type)) return BitUtil::ToList(record.chunkList);
                return std::vector<bool>();
            };
            Memory& memory = Memory::Instance();
            memory.SNSResultNormal = flags(RewardRecordType::TwitterShareGnarletNormal);
            memory.SNSResultRare = flags(RewardRecordType::TwitterShareGnarletRare);
            memory.SNSResultMix = flags(RewardRecordType::TwitterShareGnarletMix);
            if (callback) callback();
        },
        Quietly(std::move(onFailed)));
}

void ShareSNSServerBridge::GetSNSShardReward(GnarType gnarletType, const std::string& gnarletID,
                                             std::function<void(int)> callback) {
    Form form = OfUuid();
    if (gnarletType >= GnarType::Normal && gnarletType <= GnarType::Mix)
        form("reward_record_type", Number(gnarletType) + Number(RewardRecordType::TwitterShareGnarletNormal));
    form("reward_record_id", gnarletID);
    Requester().RequestNoneData(Pages::ajax_RequestRewardOnRewardSystem, std::move(form),
                                [callback](int result, const std::string&) {
                                    if (callback) callback(result);
                                });
}
