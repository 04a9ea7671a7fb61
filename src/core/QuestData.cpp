#include "core/QuestData.h"

#include "core/Tables.h"

namespace {

RewardItemInfo Reward(const DataRow& row, const char* type, const char* id, const char* count) {
    return {static_cast<RewardItemType>(row.Int(type)), row.Int(id), row.Int(count)};
}

template <class Key>
RewardItemInfo FindReward(const std::map<Key, RewardItemInfo>& rewards, Key key) {
    auto found = rewards.find(key);
    return found == rewards.end() ? RewardItemInfo() : found->second;
}

} // namespace

void QuestData::InitQuestData() {
    questList.clear();
    totalRewardList.clear();
    limitMax.clear();
    for (auto* rewards : {&reward, &rewardVIP}) rewards->clear();
    for (auto* rewards : {&totalReward, &totalRewardVIP}) rewards->clear();

    for (const DataRow& row : Tables().QuestDB) {
        const bool isQuest = row["type"] == "quest";
        if (!isQuest && row["type"] != "total_reward") continue;
        const int number = row.Int("no");
        const RewardItemInfo common = Reward(row, "item_type", "item_id", "Reward_Count");
        const RewardItemInfo forVIP = Reward(row, "item_vip_type", "item_vip_id", "Reward_VIP_Count");
        if (isQuest) {
            const auto quest = static_cast<QuestType>(number);
            questList.push_back({quest, row["name"]});
            limitMax[quest] = row.Int("condition_value");
            reward[quest] = common;
            rewardVIP[quest] = forVIP;
        } else {
            totalRewardList.push_back({number, Format(row["name"], {row["condition_value"]})});
            totalReward[number] = common;
            totalRewardVIP[number] = forVIP;
        }
    }
}

void QuestData::UpdateQuestValue(QuestType type, int value) {
    auto found = questValue.find(type);
    if (found != questValue.end()) found->second.value = std::max(found->second.value, value);
}

void QuestData::SetTotalRewardState(int totalReward, int totalRewardCount, int totalRewardVIP,
                                    int totalRewardCountVIP) {
    totalRewardState = {totalRewardCount, totalReward};
    totalRewardVIPState = {totalRewardCountVIP, totalRewardVIP};
}

RewardItemInfo QuestData::QuestRewardItem(QuestType type, bool isVIP) const {
    return FindReward(isVIP ? rewardVIP : reward, type);
}

RewardItemInfo QuestData::TotalReward(int day, bool isVIP) const {
    return FindReward(isVIP ? totalRewardVIP : totalReward, day);
}

int QuestData::QuestValueLimit(QuestType type) const {
    auto found = limitMax.find(type);
    return found == limitMax.end() ? 0 : found->second;
}
