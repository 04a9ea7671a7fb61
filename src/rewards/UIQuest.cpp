/*
 * Shows the daily quests and the track of total rewards, and lets the player take what is done.
 * Opening is a chain: Show first sends the quest updates that failed earlier, SetUp then reads the
 * settings and asks for the quest state, and only its answer fills the rows and brings up the
 * window. A touch on a reward goes from the slot to the server bridge; on success Taken notes the
 * reward and redraws, on refusal the window closes. The rewards noted this way fly off together in
 * OnClose.
 */
#include "rewards/UIQuest.h"

#include "core/Above.h"
#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/QuestSystem.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "rewards/UIQuestRewardSlot.h"
#include "rewards/UIQuestSlot.h"
#include "ui/ShowRows.h"

template class engine::Kind<UIQuest>;
void UIControl::Open_Quest() { UIBasePanel::Create<UIQuest>().Show(); }

void MainScene::ShowQuestProgress() {
    // Progress made while the quest window is not on the stack needs nothing here, since opening
    // fills the rows anyway.
    if (UIQuest* open = Memory::Instance().UIStack.GetContains<UIQuest>()) open->UpdateQuestList();
}

static QuestData& Quests() { return Memory::Instance().Quest; }

void UIQuest::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("questSlots", questSlots)("completeText", completeText);
    f("totalRewardSlots", totalRewardSlots)("totalRewardVIPSlots", totalRewardVIPSlots);
    f("completeContents", completeContents)("vipContents", vipContents);
}

void UIQuest::Created() {
    UIBasePanel::Created();
    // A new day brings new quests, so the whole set-up runs again.
    ServerClock::WatchDay(*this, [this] { SetUp(); });
    closeButton->OnClick([this] { Close(); });
    for (UIQuestSlot* slot : questSlots)
        slot->onClickReward = [this](QuestType quest, bool isVIP) { OnClick_GetReward(quest, isVIP); };
    // The place and the slot are captured by value, because the handler runs long after the loop
    // has ended.
    for (const auto* track : {&totalRewardSlots, &totalRewardVIPSlots})
        for (size_t i = 0; i < track->size(); ++i)
            (*track)[i]->onClickAction = [this, i, slot = (*track)[i]] { OnClick_GetTotalReward(i, slot->isVIP); };
}

void UIQuest::Show() {
    // The count is only logged; SetUp follows whatever it is, zero included.
    Start(ServerBridges::quest.cor_RetryAllFailedQuestUpdates(Awaited([this](int count) {
        Log(Format("에러로 일괄 처리된 항목은 {0}개", {count}));
        SetUp();
    })));
}

// Both settings are off unless the table turns them on. isRewardVIP must be known before
// UpdateQuestList, which counts and shows rewards by it.
void UIQuest::SetUp() {
    const LocalDB& data = Tables();
    isRewardVIP = data.SettingLoad_BoolType("quest_vip_reward_use", false);
    isUseCompleteReward = data.SettingLoad_BoolType("quest_system_use_complete", false);
    for (Node* node : completeContents) node->SetActive(isUseCompleteReward);
    for (Node* node : vipContents) node->SetActive(isRewardVIP);
    ServerBridges::quest.GetQuestInfo(Bound(this,
                                            [this] {
                                                UpdateQuestList();
                                                UIBasePanel::Show();
                                            }),
                                      Bound(this, &UIQuest::OnRefused));
}

void UIQuest::Close() {
    MainScene::ShowQuestMark();
    UIBasePanel::Close();
}

void UIQuest::OnClose() {
    UIBasePanel::OnClose();
    // The list is emptied as it is handed over, so a later closing does not fly the same rewards
    // again.
    MainScene::FlyRewards(std::exchange(taken, {}));
}

// --- What it shows

void UIQuest::UpdateQuestList() {
    // Both counts are gathered while the rows are filled. ReceivedRewards must follow
    // UpdateContent, which tells the slot which quest it holds.
    int completed = 0, received = 0;
    const auto& quests = Quests().questList;
    ShowRows(questSlots, quests, [&](UIQuestSlot& slot, const auto& quest) {
        completed += slot.UpdateContent(quest, isRewardVIP);
        received += slot.ReceivedRewards(isRewardVIP);
    });
    // With the pass rewards in use each quest has two to take: five quests need ten taken rewards,
    // otherwise five.
    completeText->SetActive(received >= static_cast<int>(quests.size()) * (isRewardVIP ? 2 : 1));
    UpdateTrack(totalRewardSlots, false, completed);
    UpdateTrack(totalRewardVIPSlots, true, completed);
}

void UIQuest::UpdateTrack(const std::vector<UIQuestRewardSlot*>& slots, bool isVIP, int completed) {
    constexpr int length = QuestSystem::TotalRewardSlotCount;
    const QuestData::QuestTotalReward& state = Quests().GetTotalRewardState(isVIP);
    const bool takenToday = state.reward == 1 && GameSystem::Instance().quest->IsToday();
    // Places count from 0. Once today's reward is taken, the day count already includes today, so
    // one is taken off to stay on today's place: day 3 gives place 2 when taken and place 3 when
    // not. After a full track the remainder starts again at place 0.
    const int now = (takenToday ? state.day - 1 : state.day) % length;
    for (size_t i = 0; i < slots.size(); ++i) {
        const int place = static_cast<int>(i);
        // A slot beyond the end of the reward list keeps its content, but still gets its state
        // below.
        if (i < Quests().totalRewardList.size())
            slots[i]->UpdateRewardContent(Quests().TotalReward(Quests().totalRewardList[i].day, isVIP));
        slots[i]->SetNowEnable(place == now);
        // Places before today's show as done and taken, later ones as neither. Only today's place
        // can be done and still waiting.
        if (place == now)
            slots[i]->SetState(takenToday || completed >= length, takenToday);
        else
            slots[i]->SetState(place < now, place < now);
    }
}

// --- Taking

void UIQuest::OnClick_GetReward(QuestType quest, bool isVIP) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The reward is read before the request and copied into Taken, so what flies later is what was
    // asked for, even if the quest data changes meanwhile.
    const RewardItemInfo reward = Quests().QuestRewardItem(quest, isVIP);
    ServerBridges::quest.ReceiveQuestReward(Number(quest), isVIP, reward, Taken(reward),
                                            Bound(this, &UIQuest::OnRefused));
}

void UIQuest::OnClick_GetTotalReward(size_t index, bool isVIP) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The slot's place in the track is also the index in totalRewardList, whose day then leads to
    // the reward; the plain and the pass track share that list.
    const RewardItemInfo reward = Quests().TotalReward(Quests().totalRewardList[index].day, isVIP);
    ServerBridges::quest.ReceiveCompleteReward(isVIP, reward, Taken(reward), Bound(this, &UIQuest::OnRefused));
}

Action UIQuest::Taken(const RewardItemInfo& reward) {
    return Bound(this, [this, reward] {
        taken.push_back(reward);
        UpdateQuestList();
    });
}

// What is known here is not what the server has: the next opening asks anew.
void UIQuest::OnRefused() {
    GameSystem::Instance().quest->IsGetQuestInfo = false;
    Close();
}
