#include "core/QuestSystem.h"

#include "core/Memory.h"
#include "core/ServerClock.h"

bool QuestSystem::IsToday() const { return ServerClock::IsToday(Memory::Instance().Quest.validDate); }

bool QuestSystem::UpdateAlertIcon() const {
    QuestData& quests = Memory::Instance().Quest;
    return std::ranges::any_of(quests.questList, [&](const QuestData::QuestInfo& quest) {
        const QuestData::QuestState& state = quests.GetQuestState(quest.questType);
        return state.reward == 0 && state.value >= quests.QuestValueLimit(quest.questType);
    });
}
