#include "net/SeedServerBridge.h"

#include "core/Above.h"
#include "core/AnalyticsKeys.h"
#include "core/Dialogs.h"
#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/SeedSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

namespace {

int PotTimer(int potIndex) { return Number(Memory::pot_id.at(static_cast<size_t>(potIndex))); }

Form PlantingForm(int potIndex, int itemID, TimerChange kind) {
    Form form = OfPlayer();
    form("id", PotTimer(potIndex))("item_id", itemID)("key_category", Number(kind));
    return form;
}

Form ChosenSeedForm(int potIndex, std::string_view itemID) {
    Form form = PlantingForm(potIndex, QorExtensions::ToInt(itemID), TimerChange::ChosenSeed);
    form("money", 0)("star", 0)("endtime", 0);
    return form;
}

// Players count down by their own clock, wherever they live.
DateTime OnDeviceClock(const DateTime& serverTime) {
    return DateTime::UtcNow().AddSeconds(serverTime.SecondsSince(ServerClock::Now()));
}

void CountSpending(const char* coinEvent, int coins, const char* starEvent, int stars) {
    TapjoyManager& statistics = TapjoyManager::Instance();
    if (coins > 0) statistics.Tapjoy_TrackEvent(coinEvent, AnalyticsValueString::UseCoin, coins);
    if (stars > 0) statistics.Tapjoy_TrackEvent(starEvent, AnalyticsValueString::UseStar, stars);
}

} // namespace

SeedServerBridge& ServerBridges::seed = bridge<SeedServerBridge>;

void SeedServerBridge::AddSeedPrice(Form& form, const DataRow& seed) {
    AddPrice(form, {QorExtensions::ToCurrency(seed["buy_type"]), seed.Int("buy_price")}, "money", "star");
}

// --- The shop

void SeedServerBridge::BuySeed(const DataRow& seed, Action callback, Action onFailed, Action onSyncCurrencyData) {
    BuyIllust(seed["item_id"], {QorExtensions::ToCurrency(seed["buy_type"]), seed.Int("buy_price")},
              std::move(callback), std::move(onFailed), std::move(onSyncCurrencyData));
}

void SeedServerBridge::BuyIllust(const std::string& illustID, const ConfirmMoneyData& price, Action callback,
                                 Action onFailed, Action onSyncCurrencyData) {
    const UserData& user = Memory::Instance().UserData;
    Form form = OfPlayer();
    form("current_money", user.userCoin)("current_star", user.userStar)("illust_id", illustID);
    AddPrice(form, price, "money", "star");
    Requester().RequestForStructured<BuyIllustResult>(
        Pages::ajax_BuyIllust, std::move(form),
        [callback = std::move(callback)](BuyIllustResult& reply) {
            MainSystem::SaveSeedShopData(reply.illust_id);
            TakePrice(reply.money, reply.star);
            if (callback) callback();
        },
        [=, this](int result) {
            if (result == ErrorNumber::NEED_SYNC_ILLUST)
                return Dialogs::MessageBox(SoundIndex::Alert, Text(Words::GardenAndServerDisagree), Text(Words::OK),
                                           Action(), AlertType::Restart, "");
            Refuse(result, result == ErrorNumber::NEED_SYNC_CURRENCY ? onSyncCurrencyData : onFailed);
        });
}

// --- Planting

void SeedServerBridge::SendPlanting(Form form, std::function<void(const ChangeCoolTimeInfoResult&)> count,
                                    Planted callback) {
    Log(form.ForLog());
    Ask<ChangeCoolTimeInfoResult>(
        Pages::ajax_ChangeCoolTimeInfo_v2, std::move(form),
        [count = std::move(count), callback](ChangeCoolTimeInfoResult& reply) {
            MainSystem::SaveCoolTimeFromServer(reply.id, reply.endtime, reply.endtime, reply.item_id);
            TakePrice(reply.money, reply.star);
            count(reply);
            if (callback) callback(reply);
        },
        [callback] {
            ChangeCoolTimeInfoResult nothing;
            if (callback) callback(nothing);
        });
}

void SeedServerBridge::CountChosenSeed(const ChangeCoolTimeInfoResult& reply) {
    CountSpending(AnalyticsEventKey::BUY_SEED_COIN, reply.money, AnalyticsEventKey::BUY_SEED_STAR, reply.star);
}

void SeedServerBridge::PlantSeedOnPot(int potIndex, const DataRow& seed, Planted callback) {
    SendPlanting(ChosenSeedForm(potIndex, seed["item_id"]), CountChosenSeed, std::move(callback));
}

void SeedServerBridge::PlantOrganicSeed(int potIndex, const std::string& itemID, Planted callback) {
    SendPlanting(ChosenSeedForm(potIndex, itemID), CountChosenSeed, std::move(callback));
}

void SeedServerBridge::PlantRandomSeed(int potIndex, const DataRow& randomSeed, Planted callback) {
    const DataRow drawn = randomSeed["seed_type"] == "group"
                              ? SeedSystem::GetGroupSeedID(randomSeed)
                              : SeedSystem::GetRandomSeedID(randomSeed.Int("get_min"), randomSeed.Int("get_max"));
    if (!drawn) {
        Fail_Connect(0, "no seed to draw from");
        ChangeCoolTimeInfoResult nothing;
        if (callback) callback(nothing);
        return;
    }
    Form form = PlantingForm(potIndex, drawn.Int("item_id") + RANDOM_SEED_PREFIX, TimerChange::RandomSeed);
    AddSeedPrice(form, randomSeed);
    form("endtime", randomSeed["sinsundo"]);
    auto count = [](const ChangeCoolTimeInfoResult& reply) {
        if (reply.money <= 0) TapjoyManager::Instance().Tapjoy_TrackEvent(AnalyticsEventKey::RANDOM_SEED_FREE);
        CountSpending(AnalyticsEventKey::RANDOM_SEED_COIN, reply.money, AnalyticsEventKey::RANDOM_SEED_STAR,
                      reply.star);
    };
    SendPlanting(std::move(form), count, std::move(callback));
}

void SeedServerBridge::PlantEventSeed(int potIndex, int lastItemID, const DataRow& seed,
                                      std::function<void(ChangeCoolTimeForEventResult&)> callback) {
    const UserData& user = Memory::Instance().UserData;
    Form form = OfPlayer();
    form("event_key", EventManager::Instance().GetEventKey_Seed(seed.Int("item_id")));
    form("cooltime_id", PotTimer(potIndex))("cooltime_item_id", lastItemID + EVENT_SEED_PREFIX);
    form("cooltime_interval", seed["sinsundo"]);
    form("use_money", 0)("use_star", 0)("current_money", user.userCoin)("current_star", user.userStar);
    Requester().RequestForStructured<ChangeCoolTimeForEventResult>(
        Pages::ajax_ChangeCoolTimeForEvent, std::move(form), [this, callback](ChangeCoolTimeForEventResult& reply) {
            if (reply.result == ErrorNumber::Success) {
                MainSystem::SaveCoolTimeFromServer(reply.cooltime_id, reply.cooltime_interval, reply.cooltime_interval,
                                                   reply.cooltime_item_id);
                TakePrice(reply.use_money, reply.use_star);
                TapjoyManager::Instance().Tapjoy_TrackEvent(AnalyticsEventKey::APPLY_EVENT_SEED);
                EventManager::Instance().RemoveEvent(EventType::Seed, reply.event_key);
            } else {
                Refuse(reply.result);
            }
            if (callback) callback(reply);
        });
}

// --- Organic seeds

void SeedServerBridge::GetOrganicSeed(std::function<void(response_GetOrganicSeed&)> callback) {
    Requester().RequestForStructured<response_GetOrganicSeed>(
        Pages::ajax_GetOrganicSeed, OfPlayer(), [callback](response_GetOrganicSeed& reply) {
            for (auto& seed : reply.organic_seed_list_user)
                seed.timestamp_register = OnDeviceClock(seed.timestamp_register);
            if (callback) callback(reply);
        });
}

void SeedServerBridge::RegistOrganicSeed(const std::string& seedID, OrganicSeedState state,
                                         const ConfirmMoneyData& useCurrency, const std::string& useInventoryItem,
                                         int useInventoryItemCount, std::function<void(OrganicResult)> resultHandler) {
    Form form = OfPlayer();
    form("seed_id", seedID)("level", Number(state));
    AddPrice(form, useCurrency, "use_coin", "use_star");
    form("use_inventory_item", useInventoryItem)("use_inventory_item_count", useInventoryItemCount);
    const auto answer = [resultHandler = std::move(resultHandler)](OrganicResult result) {
        if (resultHandler) resultHandler(result);
    };
    Requester().RequestForStructured<response_RegistOrganicSeed>(
        Pages::ajax_RegistOrganicSeed, std::move(form), Awaited([answer](const response_RegistOrganicSeed& reply) {
            Memory::Instance().OrganicSeedDatas[reply.seed_id] = {static_cast<OrganicSeedState>(reply.level),
                                                                  OnDeviceClock(reply.timestamp_register), true};
            TakePrice(reply.use_coin, reply.use_star);
            TakeItem(reply.use_inventory_item, reply.use_inventory_item_count);
            answer(OrganicResult::Success);
        }),
        [this, answer](int result) {
            auto lacks = [&](OrganicResult what) { MainScene::ReadAnew(Awaited([=] { answer(what); })); };
            if (result == ErrorNumber::NOT_ENOUGH_STAR) return lacks(OrganicResult::Not_enough_Star);
            if (result == ErrorNumber::NOT_ENOUGH_COIN) return lacks(OrganicResult::Not_enough_Coin);
            if (result == ErrorNumber::NOT_ENOUGH_INVEN_ITEM) return lacks(OrganicResult::Not_enough_Item);
            Refuse(result, [answer] { answer(OrganicResult::Failed); });
        });
}
