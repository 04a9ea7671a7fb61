/*
 * Sends the explorers off and follows the trip to its end: start, state, shortening, cancelling
 * and completion. Trip() holds the running trip on the device, and the replies here update or
 * close it. A local push reminds the player of the return; it is set at the start, set again when
 * an item shortens the trip, and deleted on cancelling or completion. Starting, shortening and
 * completing book prices and items from the server's reply, and the callback comes last, when the
 * device is up to date. Tapjoy is told of the main steps.
 */
#include "net/VezezuServerBridge.h"

#include "core/AnalyticsKeys.h"
#include "core/Dialogs.h"
#include "core/EquipBadgeSkill.h"
#include "core/EventManager.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PushNotificationManager.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Unasked.h"
#include "core/Vezezu.h"
#include "core/Words.h"
#include "net/EventList.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/Pages.h"

VezezuServerBridge& ServerBridges::vezezu = bridge<VezezuServerBridge>;

namespace {

void Count(std::string_view event, std::string_view valueName = "", int value = 0) {
    TapjoyManager::Instance().Tapjoy_TrackEvent(event, valueName, value);
}

void CountItem(int id, int count) {
    // An id of 0 means that no item was used, and then no event is sent.
    if (id > 0) Count(Format(AnalyticsEventKey::START_EXPLORE_ITEM, {id}), AnalyticsValueString::UseItem, count);
}

void RemindIn(int seconds) {
    PushNotificationManager::Instance().SetLocalPush(PushType::VEZEZU, Text(Words::ExplorersAreBack),
                                                     Text(Words::SeeTheRucksack), seconds);
}

// Adds who comes along, and gives the minutes that they save.
int AddFriends(Form& form, const std::vector<HelpingFriend>& friends) {
    using Friend = HelpingFriend;
    // The recommended friend is no friend of the player's and has fields of his own in the form,
    // apart from the numbered ones.
    Friend recommended;
    std::array<Friend, friendsOnTrip> places; // the recommended one leaves his empty
    int minutes = 0;
    // Friends beyond friendsOnTrip neither come along nor save time.
    for (size_t i = 0; i < std::min<size_t>(friends.size(), friendsOnTrip); ++i) {
        (friends[i].choochun ? recommended : places[i]) = friends[i];
        // Minutes are added for the recommended friend as well as for the others.
        minutes += friends[i].reduce_time;
    }
    form("user_key_none_friend", recommended.friend_key)("user_avata_none_friend", recommended.avata_id);
    // Every numbered field is sent, filled or not. If the second friend is the recommended one,
    // user_key_friend_2 carries the key of a default Friend, while the third keeps number 3.
    for (size_t i = 0; i < places.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        form("user_key_friend_" + number, places[i].friend_key)("user_avata_friend_" + number, places[i].avata_id);
    }
    return minutes;
}

} // namespace

void VezezuServerBridge::StartExplore(const DataRow& exploration, const std::vector<HelpingFriend>& friendList,
                                      int reduceTimeByItem, int vipDCValue, const ConfirmUseItemData& useItemData,
                                      Action callback) {
    const Cell currency = exploration["start_price_type"];
    // The badge skill and the VIP value are worked into the price here, before it is split into
    // coins or stars.
    const int price =
        GameSystem::Instance().badgeSkill->GetVezezuPrice(currency, exploration.Int("start_price"), vipDCValue);
    // "1" stands for coins; any other start_price_type is charged in stars. One of use_money and
    // use_star is therefore always 0.
    const bool coins = currency == "1";
    Form form = OfPlayer();
    form("explore_id", exploration["id"]);
    form("help_money", Setting("tahmum_help_price"));
    form("use_money", coins ? price : 0)("use_star", coins ? 0 : price)("is_unlimited_type", exploration["limit"]);

    // All savings are in minutes: the player's own avatar, the friends and the item. AddFriends
    // also writes the friends into the form, so this call must stay even if its sum were not
    // needed.
    const int saved = MainSystem::GetMyAvataTime() + AddFriends(form, friendList) + reduceTimeByItem;
    // A trip of 120 minutes with 10 + 30 + 20 saved lasts 60 * 60 = 3600 seconds. With 150 saved
    // the difference would be negative, and 0 is sent.
    const int seconds = std::max(0, Trip().GetVezezuApplyBadgeSkill(exploration) - saved) * 60;
    form("explore_deltatime_second", seconds);

    const bool reward = exploration["reward_type"] != "-";
    // Cutting the six letters of "reward" turns the column "reward_type" into the field
    // "reward_item_type". Without a reward all three fields are "0", as the table's "-" is no
    // number.
    for (const char* column : {"reward_type", "reward_id", "reward_count"})
        form("reward_item" + std::string(column).substr(6), reward ? std::string(exploration[column]) : "0");
    form("event_key", EventManager::Instance().GetEventKey_Explore(exploration.Int("id")));
    // The item's id is sent only with a count of at least 1; otherwise both fields are 0.
    const bool item = useItemData.itemCount >= 1;
    form("use_inventory_item_id", item ? useItemData.itemID : 0);
    form("use_inventory_item_count", item ? useItemData.itemCount : 0);

    Ask<request_start_explore_result_v3>(
        Pages::ajax_StartExploreV3, std::move(form),
        [=](const request_start_explore_result_v3& reply) {
            // The reminder allows for the server's time in the reply instead of counting the full
            // duration from its arrival.
            RemindIn(ServerClock::SecondsLeft(seconds, reply.server_datetime));
            // The event key comes back from the server, and the exploration event under it is
            // removed on the device.
            EventManager::Instance().RemoveEvent(EventType::Exploration, reply.event_key);
            TakePrice(reply.use_money, reply.use_star);
            if (reply.use_money > 0)
                Count(AnalyticsEventKey::START_EXPLORE_COIN, AnalyticsValueString::UseCoin, reply.use_money);
            if (reply.use_star > 0)
                Count(AnalyticsEventKey::START_EXPLORE_STAR, AnalyticsValueString::UseStar, reply.use_star);
            TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            CountItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            if (callback) callback();
        },
        // Whoever was recommended may be on the way with somebody else.
        [] { MainSystem::Instance().DeleteLocal_String(SaveKeyName::FRIEND_RECOMMEND); });
}

void VezezuServerBridge::GetRunningExploreState(std::function<void(GetRunningExploreResult_v2&)> callback,
                                                Action onFailed) {
    Requester().RequestForStructured<GetRunningExploreResult_v2>(
        Pages::ajax_GetRunningExploreState_v2, OfUuid(), [=](GetRunningExploreResult_v2& reply) {
            Log(Format("exploration: {0} s left, {1} explored", {reply.left_complete_in_second, reply.explred_count}));
            // No running trip is a normal answer: the trip on the device is closed and the
            // callback still runs. Success sets the state anew. Any other result offers a restart,
            // calls onFailed and returns before the callback.
            if (reply.result == ErrorNumber::NotExistRunningExpore) {
                Trip().CompleteOrCancelExplorer();
            } else if (reply.result == ErrorNumber::Success) {
                Trip().SetExplorerState(reply);
            } else {
                Dialogs::MessageBox(SoundIndex::Alert, Text(Words::GardenAndServerDisagree), Text(Words::OK), Action(),
                                    AlertType::Restart, "");
                if (onFailed) onFailed();
                return;
            }
            if (callback) callback(reply);
        });
}

void VezezuServerBridge::CancelExplore(const std::string& vezezuID, int exploredCount, int return_coin, int return_star,
                                       Action callback, Action onFailed) {
    // The caller works out what is given back; the server receives the amounts along with the
    // count explored so far.
    Form form = OfPlayer();
    form("explore_id", vezezuID)("explored_count", exploredCount);
    form("return_money", return_coin)("return_star", return_star);
    Requester().RequestForStructured<RequestCancelExploreResult>(
        Pages::ajax_CancelExplore_v2, std::move(form),
        [=](const RequestCancelExploreResult&) {
            Trip().CompleteOrCancelExplorer();
            PushNotificationManager::DelLocalPush(PushType::VEZEZU);
            Count(AnalyticsEventKey::CANCEL_EXPLORE);
            // Giving back is a negative price: a return_coin of 300 calls TakePrice(-300, 0) when
            // no stars are returned.
            TakePrice(-return_coin, -return_star);
            if (callback) callback();
        },
        [=, this](int result) {
            // If the explorers were already home there is nothing to cancel, so the state is read
            // anew instead of telling a refusal. Other results go to Refuse with onFailed.
            if (result != ErrorNumber::AlradyCompletedExplore) return Refuse(result, onFailed);
            // Whoever shows the trip sees that they are home; with `callback` the cover stays until then.
            GetRunningExploreState([callback](GetRunningExploreResult_v2&) {}, onFailed);
        });
}

void VezezuServerBridge::ExploreComplete(const GetRunningExploreResult_v2& exploreState, const DataRow& exploration,
                                         const std::string& use_star,
                                         std::function<void(RequestCompleteExploreResult&)> callback, Action onFailed) {
    Form form = OfPlayer();
    // The explored count comes from the trip on the device, the id and the reward from the state
    // handed in. It is read before the reply closes the trip.
    form("explore_id", exploreState.explore_id)("explored_count", Trip().ExploreState().explred_count);
    form("is_unlimited_type", exploreState.is_unlimited_type ? 1 : 0)("use_star", use_star);
    form("reward_item_type", exploreState.reward_item_type)("reward_item_id", exploreState.reward_item_id);
    form("reward_item_count", exploreState.reward_item_count);
    Ask<RequestCompleteExploreResult>(
        Pages::ajax_CompleteExplore, std::move(form),
        [exploration, callback = std::move(callback)](RequestCompleteExploreResult& reply) {
            Count(AnalyticsEventKey::COMPLETE_EXPLORE);
            // A row with "-" for reward_illust opens no picture, so only the completion is
            // counted.
            if (exploration["reward_illust"] != "-") Count(AnalyticsEventKey::OPEN_ILLUST);
            PushNotificationManager::DelLocalPush(PushType::VEZEZU);
            // The reward booked is the one in the reply, not the one that was sent.
            MainSystem::UpdateRewardItem(static_cast<RewardItemType>(reply.reward_item_type), reply.reward_item_id,
                                         reply.reward_item_count);
            TakePrice(0, reply.use_star);
            MainSystem::SaveVezezuData(reply.explore_id);
            MainSystem::Instance().DeleteLocal_String(SaveKeyName::FRIEND_RECOMMEND); // another one next time
            Trip().CompleteOrCancelExplorer();
            if (PlayerView::IsOfEvent(exploration)) { // the next one has opened
                // Has to be a named object: it lives to the end of this block and so spans the
                // request for the event list.
                const Unasked byItself;
                EventManager::Instance().until = {};
                GetEventListFromServer({});
            }
            if (callback) callback(reply);
        },
        std::move(onFailed));
}

void VezezuServerBridge::ReduceExploreTimeWithItem(
    int totalReduceTime, int itemID, int itemCount,
    std::function<void(response_explore_reduce_time_inventory&)> callback) {
    Form form = OfPlayer();
    // `totalReduceTime` goes out as given, next to the item's count; nothing is multiplied here.
    form("reduce_time", totalReduceTime)("use_inventory_item_id", itemID)("use_inventory_item_count", itemCount);
    Ask<response_explore_reduce_time_inventory>(
        Pages::ajax_ReduceVezezuWithItem, std::move(form),
        [callback = std::move(callback)](response_explore_reduce_time_inventory& reply) {
            // The server's remaining seconds set both the trip and the reminder, so the two agree.
            // Nothing is subtracted on the device.
            Trip().UpdateCompleteLeftTime(reply.rest_second);
            RemindIn(reply.rest_second);
            TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            CountItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            if (callback) callback(reply);
        });
}
