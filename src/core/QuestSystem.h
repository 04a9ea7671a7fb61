#pragma once
#include "core/Game.h"

// Whether the daily quests' progress is that of today, and whether a reward waits.
class QuestSystem : public Component {
public:
    static constexpr int TotalRewardSlotCount = 5; // on the quest screen's track

    bool IsGetQuestInfo = false; // fetched since the start
    bool IsToday() const;
    bool UpdateAlertIcon() const;
};
