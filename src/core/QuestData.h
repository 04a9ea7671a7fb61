#pragma once
#include <deque>
#include <map>

#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"

// The daily quests: what is asked and given, from the data tables, and how far the player is, from the server.
struct QuestData {
    struct QuestInfo {
        QuestType questType;
        std::string questName;
    };
    struct TotalRewardInfo {
        int day = 0;
        std::string title;
    };
    struct QuestState {
        int value = 0;
        int reward = 0, rewardVIP = 0; // 1: taken
    };
    // A streak of days with all quests done.
    struct QuestTotalReward {
        int day = 0;
        int reward = 0;
    };

    std::vector<QuestInfo> questList;
    std::vector<TotalRewardInfo> totalRewardList;
    DateTime validDate;                            // the server's day that the progress belongs to
    std::deque<std::pair<QuestType, int>> refused; // progress that the server has yet to take

    // Reads the quests; progress stays.
    void InitQuestData();

    void SetQuestState(QuestType type, int value, int reward, int rewardVIP) {
        questValue[type] = {value, reward, rewardVIP};
    }
    // Nothing is done yet; the streaks go on.
    void BeginDay() {
        for (auto& [type, state] : questValue) state = {};
        refused.clear();
    }
    // Within a day it never falls, in whatever order answers come. Nothing for a quest without progress.
    void UpdateQuestValue(QuestType type, int value);
    // All zero for a quest without progress.
    QuestState& GetQuestState(QuestType type) { return questValue[type]; }
    void SetTotalRewardState(int totalReward, int totalRewardCount, int totalRewardVIP, int totalRewardCountVIP);
    const QuestTotalReward& GetTotalRewardState(bool isVIP) const {
        return isVIP ? totalRewardVIPState : totalRewardState;
    }

    // Nothing (type None) where the table has no such reward.
    RewardItemInfo QuestRewardItem(QuestType type, bool isVIP) const;
    RewardItemInfo TotalReward(int day, bool isVIP) const;
    int QuestValueLimit(QuestType type) const;

private:
    std::map<QuestType, int> limitMax;
    std::map<QuestType, RewardItemInfo> reward, rewardVIP;
    std::map<int, RewardItemInfo> totalReward, totalRewardVIP;
    std::map<QuestType, QuestState> questValue;
    QuestTotalReward totalRewardState, totalRewardVIPState;
};
