#include "net/ShopStoreServerBridge.h"

#include "core/Above.h"
#include "core/AnalyticsKeys.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/ShopStore.h"
#include "core/TapjoyManager.h"
#include "net/GachaMachineServerBridge.h"
#include "net/Pages.h"
#include "net/ServerBridges.h"
#include "net/records/SeedRecords.h"
#include "ui/UIControl.h"

static ShopStoreServerBridge bridge;
ShopStoreServerBridge& ServerBridges::shopStore = bridge;

namespace {

enum Failure { Refused = -3000, BalancesDiffered = -1000 };
constexpr int materialEndtime = 60;

void Idle() { GameSystem::Instance().store->NowBuying = false; }

void Tell(SoundIndex sound, int text) {
    const LocalDB& texts = Memory::Instance().localDB;
    UIControl::MessageBox(sound, texts.TextLoad(text), texts.TextLoad(3), Action(), AlertType::Default, "");
}

} // namespace

void ShopStoreServerBridge::Fail_Connect(int result, const std::string& message) {
    ServerBridge::Fail_Connect(result, message);
    ShowFailure();
}

void ShopStoreServerBridge::BuyInventoryItem(const DataRows& storyInvenItemList, int buyInventoryItemIndex,
                                             Action callback, std::function<void(Action)> onFailedWithCurrency) {
    const DataRow goods = storyInvenItemList.at(static_cast<size_t>(buyInventoryItemIndex));
    const int id = goods.Int("item_id"), count = goods.Int("item_count");
    const ConfirmMoneyData price{QorExtensions::ToCurrency(goods["price_type"]), goods.Int("price_value")};
    if (QorExtensions::ToRewardType(goods["item_type"]) == RewardItemType::InventoryItem) {
        Idle();
        return Requester().RequestForStructured<response_BuyInventoryItem>(
            Pages::ajax_BuyInventoryItem, GachaMachineServerBridge::BuyItemForm(price, id, count),
            [this, callback = std::move(callback)](const response_BuyInventoryItem& reply) {
                Idle();
                if (reply.ReasonsForError) return Fail_Connect(Refused, "error");
                Bought(reply.use_money, reply.use_star, RewardItemType::InventoryItem, reply.item_id, reply.item_count,
                       callback);
            });
    }
    if (!MainSystem::CheckMateInvenLimit(id, count, "")) {
        Tell(SoundIndex::Alert, 395);
        Idle();
        return UIControl::CloseLoading();
    }
    Requester().RequestForStructured<AcquireMaterialForCurrencyResult>(
        Pages::ajax_AcquireMaterialForCurrency,
        GachaMachineServerBridge::BuyMaterialForm(price, id, count, materialEndtime),
        [=, this](const AcquireMaterialForCurrencyResult& reply) {
            Idle();
            if (reply.result == ErrorNumber::NEED_SYNC_CURRENCY) {
                if (onFailedWithCurrency)
                    onFailedWithCurrency([this] { Fail_Connect(BalancesDiffered, "Sync Currency"); });
                return;
            }
            if (reply.result) return Fail_Connect(Refused, "Error");
            Bought(reply.money, reply.star, RewardItemType::MaterialItem, reply.material_id, reply.material_count,
                   callback);
        });
}

void ShopStoreServerBridge::Bought(int coins, int stars, RewardItemType type, int id, int count,
                                   const Action& callback) {
    Sounds::PlaySE_ID(SoundIndex::Coin_Use);
    Tell(SoundIndex::Success, 111);
    TakePrice(coins, stars);
    TapjoyManager& statistics = TapjoyManager::Instance();
    if (coins > 0)
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::STORE_USE_COIN, AnalyticsValueString::UseCoin, coins);
    if (stars > 0)
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::STORE_USE_STAR, AnalyticsValueString::UseStar, stars);
    MainSystem::UpdateRewardItem(type, id, count);
    if (callback) callback();
}

void ShopStoreServerBridge::GetCurrencyData(Action callback) {
    Requester().RequestForStructured<GetCurrencyResult>(
        Pages::ajax_GetCurrency, Form::OfPlayer(),
        [this, callback = std::move(callback)](const GetCurrencyResult& reply) {
            if (reply.result) return Fail_Connect(reply.result, "error");
            Memory::Instance().UserData.userCoin = reply.money;
            Memory::Instance().UserData.userStar = reply.star;
            if (callback) callback();
        });
}

void ShopStoreServerBridge::GetInventoryData(Action callback) {
    const int can = Memory::Instance().localDB.TicketItem.Watercan.itemID;
    Form form = Form::OfPlayer();
    form("item_table_key", MainSystem::GetItemKey(can))("item_id", can);
    Requester().RequestForStructured<GetInventoryResult>(
        Pages::ajax_GetInventoryValue, std::move(form),
        [this, callback = std::move(callback)](const GetInventoryResult& reply) {
            Idle();
            if (reply.result) return Fail_Connect(reply.result, "error");
            MainSystem::SetInventory(reply.item_id, reply.item_count);
            if (callback) callback();
        });
}
