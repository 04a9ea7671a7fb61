#pragma once
#include "core/RewardDataList.h"
#include "core/RewardItemInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/RewardRecords.h"

// Presents for coming back: the common calendar, which never ends, those of an event and of newcomers, whose presents
// come by mail, and the two of each day for holders of a pass. The common calendar's days are Memory's
// LoginReward_Common, the others' are tables. But for the pass, words after a refusal are the caller's.
class DailyRewardServerBridge : public ServerBridge {
public:
    // --- Common
    void GetDailyRewardCommonList(Action callback, Action onFailed);
    void GetDailyRewardCommonState(Action callback, Action onFailed);
    // The caller gives the reward that the answer names.
    void ReceiveDailyRewardCommon(int nowDay, const RewardItemInfo& reward,
                                  std::function<void(RewardItemInfo)> callback, Action onFailed);

    // --- Event and newcomers. A new version of the calendar starts the player again at its first day.
    void GetDailyRewardEventState(Action callback, Action onFailed);
    void GetDailyRewardNewbieState(Action callback, Action onFailed);
    void ReceiveDailyRewardEvent(int nowDay, const RewardItemInfo& reward, Action callback, Action onFailed);
    void ReceiveDailyRewardNewbie(int nowDay, const RewardItemInfo& reward, Action callback, Action onFailed);
    // What today has to offer, by what is known already.
    void CheckDailyRewardEventState();
    void CheckDailyRewardNewbieState();

    // After midnight reads all three states anew, then calls `onComplete` whatever came of it; otherwise `onFailed` at
    // once.
    void CheckReloadRewardState(Action onComplete, Action onFailed);

    // --- Passes. Gives both rewards; covers the game meanwhile.
    void GetDailyRewardVIPState(int vipID, const RewardItemInfo& item1, const RewardItemInfo& item2, Action callback,
                                Action onFailed);

private:
    struct Calendar;
    static const Calendar event, newbie;

    template <class State, class Reset>
    void GetState(const Calendar& calendar, Action callback, Action onFailed);
    template <class Receipt>
    void Receive(const Calendar& calendar, int nowDay, const RewardItemInfo& reward, Action callback, Action onFailed);

    // Callers from before midnight are not called any more: what waits for them begins anew.
    Action UntilReload(Action callback) const;
    int reloads = 0;
};
