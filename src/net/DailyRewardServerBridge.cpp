#include "net/DailyRewardServerBridge.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/Pages.h"
#include "wire/records/SocialRecords.h"

DailyRewardServerBridge& ServerBridges::dailyReward = bridge<DailyRewardServerBridge>;

static LoginProgress& Progress(EventTypeCode calendar) { return Memory::Instance().Calendars[calendar]; }

struct DailyRewardServerBridge::Calendar {
    EventTypeCode code;
    RewardDataList LocalDB::* view;
    const char *statePage, *resetPage, *receivePage;
    const char* mailTitle;
    int mailText;

    LoginProgress& Mine() const { return Progress(code); }
    // In days; newcomers choose among several presents on some.
    int Length() const {
        const RewardDataList& list = Tables().*view;
        return view == &LocalDB::LoginReward_Newbie ? list.maxRewardCount : static_cast<int>(list.rewardList.size());
    }
    void Check() const;
};

const DailyRewardServerBridge::Calendar DailyRewardServerBridge::event{
    EventTypeCode::EventDailyLogin,    &LocalDB::LoginReward_Event,         Pages::ajax_GetStateEventLoginReward,
    Pages::ajax_ResetEventLoginReward, Pages::ajax_ReceiveEventLoginReward, "Event Login {0} Day(s)",
    Words::ThanksForEventDay};
const DailyRewardServerBridge::Calendar DailyRewardServerBridge::newbie{EventTypeCode::NewbieDailyLogin,
                                                                        &LocalDB::LoginReward_Newbie,
                                                                        Pages::ajax_GetStateNewbieLoginReward,
                                                                        Pages::ajax_ResetNewbieLoginReward,
                                                                        Pages::ajax_ReceiveNewbieLoginReward,
                                                                        "New Gardener {0} Day(s)",
                                                                        Words::DayAsGardener};

namespace {

using enum LoginRewardState;

// As it was at that time: what is of an earlier day is due to be read anew.
void Set(LoginProgress& list, LoginRewardState state, const DateTime& time) {
    list.todayState = state;
    list.nextTime = state == CanGetIt ? time.Date() : time.Date().AddDays(1);
}

} // namespace

Action DailyRewardServerBridge::UntilReload(Action callback) const {
    return [this, callback = std::move(callback), asked = reloads] {
        if (callback && asked == reloads) callback();
    };
}

// --- Common

void DailyRewardServerBridge::GetDailyRewardCommonList(Action callback, Action onFailed) {
    Requester().RequestForStructured<LoginRewardInfoList>(
        Pages::ajax_GetLoginRewardInfoList, OfUuid(),
        [callback = UntilReload(std::move(callback))](const LoginRewardInfoList& reply) {
            auto& days = Memory::Instance().LoginReward_Common.rewardList;
            days.clear();
            const std::string dayText = Text(Words::DayNumber, "{0} Day");
            for (const auto& day : reply.loginRewardList)
                days.push_back({Format(dayText, {day.loginDay}),
                                {static_cast<RewardItemType>(day.itemType), day.itemID, day.itemCount}});
            Progress(EventTypeCode::DailyLogin).isEnableRewardSystem = !days.empty();
            callback();
        },
        [onFailed = std::move(onFailed)](int) {
            Progress(EventTypeCode::DailyLogin).isEnableRewardSystem = false;
            if (onFailed) onFailed();
        });
}

void DailyRewardServerBridge::GetDailyRewardCommonState(Action callback, Action onFailed) {
    Requester().RequestForStructured<Replies::LoginRewardState>(
        Pages::ajax_GetLoginRewardState, OfUuid(),
        [callback = UntilReload(std::move(callback)),
         time = ServerClock::Now()](const Replies::LoginRewardState& reply) {
            const auto& days = Memory::Instance().LoginReward_Common.rewardList;
            LoginProgress& mine = Progress(EventTypeCode::DailyLogin);
            const bool now = reply.leftNextLoginRewardSecond < 1;
            // After the last day the next is the first again, yet today all are taken.
            mine.lastReceiveDay =
                !now && reply.nextLoginRewardDay <= 1 ? static_cast<int>(days.size()) : reply.nextLoginRewardDay - 1;
            Set(mine, now ? CanGetIt : AlreadyReceived, time);
            callback();
        },
        Quietly(std::move(onFailed)));
}

void DailyRewardServerBridge::ReceiveDailyRewardCommon(int nowDay, const RewardItemInfo& reward,
                                                       std::function<void(RewardItemInfo)> callback, Action onFailed) {
    Form form = OfPlayer();
    form("rewardLoginDay", nowDay)("rewardItemType", Number(reward.type))("rewardItemID", reward.id);
    form("rewardItemCount", reward.count);
    Requester().RequestForStructured<LoginRewardAcquireResponse>(
        Pages::ajax_AcquireLoginReward, std::move(form),
        [=, this, asked = reloads, time = ServerClock::Now()](const LoginRewardAcquireResponse& reply) {
            LoginProgress& common = Progress(EventTypeCode::DailyLogin);
            common.lastReceiveDay = reply.rewardLoginDay;
            common.receiveDatetime = time.DayCode();
            Set(common, AlreadyReceived, time);
            if (callback && asked == reloads)
                callback(
                    {static_cast<RewardItemType>(reply.rewardItemType), reply.rewardItemID, reply.rewardItemCount});
        },
        Quietly(std::move(onFailed)));
}

// --- Event and newcomers

void DailyRewardServerBridge::Calendar::Check() const {
    LoginProgress& list = Mine();
    if (list.lastReceiveDay == 0) {
        list.todayState = CanGetIt;
        return;
    }
    const DateTime now = ServerClock::Now();
    Set(list, now.DayCode() == list.receiveDatetime ? AlreadyReceived : CanGetIt, now);
    if (list.lastReceiveDay >= Length()) {
        list.isEnableRewardSystem = false;
        list.todayState = AlreadyReceived;
    }
}

void DailyRewardServerBridge::CheckDailyRewardEventState() { event.Check(); }
void DailyRewardServerBridge::CheckDailyRewardNewbieState() { newbie.Check(); }

template <class State, class Reset>
void DailyRewardServerBridge::GetState(const Calendar& calendar, Action callback, Action onFailed) {
    Requester().RequestForStructured<State>(
        calendar.statePage, OfPlayer(),
        [&calendar, callback = UntilReload(std::move(callback)), onFailed](const State& reply) {
            LoginProgress& list = calendar.Mine();
            list.receiveDatetime = reply.receive_date.DayCode();
            list.lastReceiveDay = reply.day;
            list.isEnableRewardSystem = reply.day < calendar.Length();
            calendar.Check();
            const int version = (Tables().*calendar.view).rewardVersion;
            if (version == reply.version) return callback();
            Form form = OfPlayer();
            form("version", version);
            Requester().RequestForStructured<Reset>(
                calendar.resetPage, std::move(form),
                [callback, &calendar](const Reset&) {
                    LoginProgress& anew = calendar.Mine();
                    anew.lastReceiveDay = 0;
                    anew.isEnableRewardSystem = calendar.Length() > 0;
                    anew.todayState = CanGetIt;
                    callback();
                },
                Quietly(onFailed));
        },
        Quietly(onFailed));
}

void DailyRewardServerBridge::GetDailyRewardEventState(Action callback, Action onFailed) {
    GetState<response_GetStateEvetLoginReard, response_ResetEventLoginReward>(event, std::move(callback),
                                                                              std::move(onFailed));
}

void DailyRewardServerBridge::GetDailyRewardNewbieState(Action callback, Action onFailed) {
    GetState<response_GetStateNewbieLoginReward, response_ResetNewbieLoginReward>(newbie, std::move(callback),
                                                                                  std::move(onFailed));
}

template <class Receipt>
void DailyRewardServerBridge::Receive(const Calendar& calendar, int nowDay, const RewardItemInfo& reward,
                                      Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("reward_item_type", Number(reward.type))("reward_item_id", reward.id)("reward_item_count", reward.count);
    form("mail_title", Format(calendar.mailTitle, {nowDay}));
    form("mail_message", Format(Text(calendar.mailText), {nowDay}));
    Requester().RequestForStructured<Receipt>(
        calendar.receivePage, std::move(form),
        [&calendar, callback = UntilReload(std::move(callback))](const Receipt& reply) {
            LoginProgress& list = calendar.Mine();
            list.lastReceiveDay = reply.day;
            list.receiveDatetime = reply.receive_date.DayCode();
            calendar.Check();
            callback();
        },
        Quietly(std::move(onFailed)));
}

void DailyRewardServerBridge::ReceiveDailyRewardEvent(int nowDay, const RewardItemInfo& reward, Action callback,
                                                      Action onFailed) {
    Receive<response_ReveiveEventLoginReward>(event, nowDay, reward, std::move(callback), std::move(onFailed));
}

void DailyRewardServerBridge::ReceiveDailyRewardNewbie(int nowDay, const RewardItemInfo& reward, Action callback,
                                                       Action onFailed) {
    Receive<response_ReceiveNewbieLoginReward>(newbie, nowDay, reward, std::move(callback), std::move(onFailed));
}

void DailyRewardServerBridge::CheckReloadRewardState(Action onComplete, Action onFailed) {
    if (Progress(EventTypeCode::DailyLogin).nextTime > ServerClock::Now().Date()) {
        if (onFailed) onFailed();
        return;
    }
    ++reloads;
    Action last = [this, onComplete] { GetDailyRewardNewbieState(onComplete, onComplete); };
    Action second = [this, last] { GetDailyRewardEventState(last, last); };
    GetDailyRewardCommonState(second, second);
}

// --- Passes

void DailyRewardServerBridge::GetDailyRewardVIPState(int vipID, const RewardItemInfo& item1,
                                                     const RewardItemInfo& item2, Action callback, Action onFailed) {
    Form form = OfPlayer();
    form("subscription_type", vipID);
    auto add = [&form](const std::string& number, const RewardItemInfo& item) {
        const bool none = item.type == RewardItemType::None;
        form("reward_type_" + number, Number(item.type))("reward_id_" + number, none ? 0 : item.id);
        form("reward_count_" + number, none ? 0 : item.count);
    };
    add("1", item1);
    add("2", item2);
    const std::string title = Tables().VipLocalData[vipID]["Title"];
    Requester().RequestForStructured<response_request_daily_reward_for_vip>(
        Pages::ajax_RequestDailyRewardForVIP, std::move(form),
        Awaited([=](const response_request_daily_reward_for_vip& reply) {
            Memory& memory = Memory::Instance();
            memory.VIP_Data.UpdateRewardReceiveTime(reply.subscription_type, reply.reward_last_update);
            MainSystem::UpdateRewardItem(static_cast<RewardItemType>(reply.reward_type_1), reply.reward_id_1,
                                         reply.reward_count_1);
            MainSystem::UpdateRewardItem(static_cast<RewardItemType>(reply.reward_type_2), reply.reward_id_2,
                                         reply.reward_count_2);
            if (callback) callback();
        }),
        [=](int error) {
            const int text = error == ErrorNumber::RECEIVED_REWARD_ALREADY ? Words::PassGiftTaken
                             : error == ErrorNumber::NOT_A_SUBSCRIBER      ? Words::PassNotActive
                                                                           : Words::DidNotWork;
            Say(Format(Text(text), {title}));
            if (onFailed) onFailed();
        });
}
