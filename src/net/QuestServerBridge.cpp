/*
 * Keeps Memory's Quest in step with the server's daily quests: it loads them, reports progress and
 * collects rewards. Loading, progress and single rewards remember when they were asked, because an
 * answer that comes on another day must not be written into the new day's states. Progress that is
 * refused goes into Quest.refused, from where the retry task sends it again through the same
 * method as new progress.
 */
#include "net/QuestServerBridge.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/QuestSystem.h"
#include "core/ServerClock.h"
#include "engine/task/Task.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"
#include "wire/records/RewardRecords.h"

QuestServerBridge& ServerBridges::quest = bridge<QuestServerBridge>;

void QuestServerBridge::Load(Action callback, Action onfailed) {
    Requester().RequestForStructured<response_daily_quest_data>(
        Pages::ajax_QuestGetInfo, OfPlayer(),
        [=, this, asked = ServerClock::Now()](const response_daily_quest_data& reply) {
            // Asked at 23:59:58 and answered at 00:00:02, the reply may hold the old day's
            // progress. It is dropped and the question put again with the same handlers, which
            // hear of the second answer only.
            if (!ServerClock::IsToday(asked)) return Load(callback, onfailed);
            if (!reply.response_result) {
                QuestData& quests = Memory::Instance().Quest;
                // The reply has no quest numbers; the place in the list is the number. Entry 0 is
                // QuestType 1, entry 1 is QuestType 2, and so on.
                for (size_t i = 0; i < reply.quests.size(); ++i)
                    quests.SetQuestState(static_cast<QuestType>(i + 1), reply.quests[i].value,
                                         reply.quests[i].receive_reward, reply.quests[i].receive_vip_reward);
                quests.SetTotalRewardState(reply.complete_receive_reward, reply.complete_receive_count,
                                           reply.complete_receive_vip_reward, reply.complete_receive_vip_count);
                quests.validDate = reply.valid_date;
                // Set after all states are in, as GetQuestInfo then answers from memory. A refusal
                // leaves both the states and this flag as they were.
                GameSystem::Instance().quest->IsGetQuestInfo = true;
            }
            if (const Action& answer = reply.response_result ? onfailed : callback) answer();
        });
}

// The same action is given for both outcomes, so the start goes on after a refusal too; Load calls
// just one of them.
void QuestServerBridge::InitQuestInfo(Action callback) { Load(callback, callback); }

void QuestServerBridge::GetQuestInfo(Action callback, Action onfailed) {
    const QuestSystem& quests = *GameSystem::Instance().quest;
    // Both are needed: the flag alone could still stand from a day before. When they hold, the
    // callback runs at once, before this method returns.
    if (quests.IsToday() && quests.IsGetQuestInfo) {
        if (callback) callback();
        return;
    }
    Load(Awaited(std::move(callback)), [this, onfailed = std::move(onfailed)] { Refuse(0, onfailed); });
}

void QuestServerBridge::IncreaseQuestValue(QuestType questType, int value) {
    // Must stay alive until SendQuestValue has made its request, which notes then that nobody
    // asked for it. The retry task calls the same method without it.
    const Unasked byItself;
    SendQuestValue(questType, value, {});
}

void QuestServerBridge::SendQuestValue(QuestType questType, int value, Action callback) {
    Memory& memory = Memory::Instance();
    // An answer from before midnight may have come after it: only today's can be done already.
    const bool isDone = GameSystem::Instance().quest->IsToday() &&
                        memory.Quest.GetQuestState(questType).value >= memory.Quest.QuestValueLimit(questType);
    // With quests switched off or the limit reached, say 5 of 5, nothing is sent. The callback
    // still has to run, or the retry task would wait for ever.
    if (!memory.QUEST_System_Enable || isDone) {
        if (callback) callback();
        return;
    }
    Form form = OfPlayer();
    form("quest_number", Number(questType))("update_value", value);
    Requester().RequestForStructured<response_daily_quest_update_quest_value>(
        Pages::ajax_QuestUpdateValue, std::move(form),
        [=, asked = ServerClock::Now()](const response_daily_quest_update_quest_value& reply) {
            QuestData& quests = Memory::Instance().Quest;
            // The day is checked before the result: an answer from another day is neither counted
            // nor kept for a retry. Clearing the flag makes the next GetQuestInfo load everything
            // anew.
            if (!ServerClock::IsToday(asked))
                GameSystem::Instance().quest->IsGetQuestInfo = false; // only the server knows for which day it counted
            else if (reply.response_result)
                quests.refused.push_back({questType, value});
            else
                quests.UpdateQuestValue(questType, reply.update_value);
            MainScene::ShowQuestMark();
            MainScene::ShowQuestProgress();
            // Runs after a refusal as well: it means answered, not accepted.
            if (callback) callback();
        });
}

engine::Task QuestServerBridge::cor_RetryAllFailedQuestUpdates(std::function<void(int)> onComplete) {
    // What is refused again joins the end and waits for the next time.
    auto& refused = Memory::Instance().Quest.refused;
    // Counted before the loop, because entries that are refused again are added to the same list
    // while it runs. With 3 kept and all 3 refused, three are sent and three are left. The test
    // for empty covers a list that gets shorter during the wait.
    const int count = static_cast<int>(refused.size());
    for (int sent = 0; sent < count && !refused.empty(); ++sent) {
        const auto [questType, value] = refused.front();
        // Copied and removed before sending, since the answer may add the same entry to the list
        // again.
        refused.pop_front();
        // Shared with the callback, so that the flag is still there if the answer comes after this
        // task is gone. Waiting for each answer before the next is sent keeps the order.
        auto answered = std::make_shared<bool>(false);
        SendQuestValue(questType, value, [answered] { *answered = true; });
        while (!*answered) co_await engine::NextFrame();
    }
    if (onComplete) onComplete(count);
}

// With quests switched off a receipt counts as done: the callback runs, though no reward is given
// or shown. True tells the caller to stop.
bool QuestServerBridge::IsOff(const Action& callback) {
    if (Memory::Instance().QUEST_System_Enable) return false;
    if (callback) callback();
    return true;
}

void QuestServerBridge::ReceiveQuestReward(int questSlot, bool isVIP, const RewardItemInfo& rewardItem, Action callback,
                                           Action onFailed) {
    if (IsOff(callback)) return;
    Form form = OfPlayer();
    form("quest_number", questSlot)("vip", isVIP ? 1 : 0)("reward_item_type", Number(rewardItem.type));
    form("reward_item_id", rewardItem.id)("reward_item_count", rewardItem.count);
    Requester().RequestForStructured<response_daily_quest_receive_reward_for_quest>(
        Pages::ajax_QuestReceiveReward, std::move(form),
        Awaited([=, this, asked = ServerClock::Now()](const response_daily_quest_receive_reward_for_quest& reply) {
            if (reply.response_result) return Refuse(reply.response_result, onFailed);
            QuestData::QuestState& state = Memory::Instance().Quest.GetQuestState(static_cast<QuestType>(questSlot));
            // The slot is marked only if the day is still the same, otherwise the new day's reward
            // would look taken. A reply.vip of 1 marks rewardVIP, any other value the plain
            // reward. The reward is shown in either case.
            if (ServerClock::IsToday(asked)) (reply.vip == 1 ? state.rewardVIP : state.reward) = 1;
            MainSystem::RewardItemMessageBox(static_cast<RewardItemType>(reply.reward_item_type), reply.reward_item_id,
                                             reply.reward_item_count, "", {});
            if (callback) callback();
        }));
}

void QuestServerBridge::ReceiveCompleteReward(bool isVIP, const RewardItemInfo& rewardItem, Action callback,
                                              Action onFailed) {
    if (IsOff(callback)) return;
    Form form = OfPlayer();
    form("vip", isVIP ? 1 : 0)("reward_item_type", Number(rewardItem.type))("reward_item_id", rewardItem.id);
    form("reward_item_count", rewardItem.count);
    Requester().RequestForStructured<response_daily_quest_completely_receive_reward>(
        Pages::ajax_QuestReceiveRewardTotal, std::move(form),
        Awaited([=, this](const response_daily_quest_completely_receive_reward& reply) {
            if (reply.response_result) return Refuse(reply.response_result, onFailed);
            QuestData& quests = Memory::Instance().Quest;
            // The reply carries the plain and the VIP state together, so both are replaced,
            // whichever of the two was asked for.
            quests.SetTotalRewardState(reply.complete_receive_reward, reply.complete_receive_count,
                                       reply.complete_receive_vip_reward, reply.complete_receive_vip_count);
            quests.validDate = reply.valid_date;
            // Shows the reward the caller passed in, unlike the receipt for a single quest, which
            // shows the one its reply names.
            MainSystem::RewardItemMessageBox(rewardItem.type, rewardItem.id, rewardItem.count, "", {});
            if (callback) callback();
        }));
}
