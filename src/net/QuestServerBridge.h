#pragma once
#include "core/RewardItemInfo.h"
#include "engine/task/Task.h"
#include "net/ServerBridge.h"

// The daily quests' progress and rewards.
class QuestServerBridge : public ServerBridge {
public:
    // Reads today's progress into Memory's Quest. The first is for the start, and calls back also after a refusal. The
    // second asks only when it has to, and covers the game meanwhile.
    void InitQuestInfo(Action callback);
    void GetQuestInfo(Action callback, Action onfailed);

    // Call it when what counts has happened; nobody waits for it. What the server refused is kept and sent again by the
    // task below.
    void IncreaseQuestValue(QuestType questType, int value);
    // Sends what was refused once more, in its order; then tells how many there were.
    engine::Task cor_RetryAllFailedQuestUpdates(std::function<void(int)> onComplete);

    // Cover the game meanwhile. The reward is given and shown here; a refusal is told to the player.
    void ReceiveQuestReward(int questSlot, bool isVIP, const RewardItemInfo& rewardItem, Action callback,
                            Action onFailed);
    void ReceiveCompleteReward(bool isVIP, const RewardItemInfo& rewardItem, Action callback, Action onFailed);

private:
    void SendQuestValue(QuestType questType, int value, Action callback);
    void Load(Action callback, Action onfailed);
    // The answer to both receipts when nothing is asked.
    static bool IsOff(const Action& callback);
};
