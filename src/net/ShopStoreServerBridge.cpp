#include "net/ShopStoreServerBridge.h"

#include "core/AnalyticsKeys.h"
#include "core/Dialogs.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/ShopStore.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/GachaMachineServerBridge.h"
#include "net/ServerBridges.h"
#include "net/Words.h"
#include "wire/Pages.h"
#include "wire/records/SeedRecords.h"

ShopStoreServerBridge& ServerBridges::shopStore = bridge<ShopStoreServerBridge>;

static constexpr int materialEndtime = 60;

void ShopStoreServerBridge::BuyInventoryItem(const DataRows& storyInvenItemList, int buyInventoryItemIndex,
                                             Action callback, Action onFailedWithCurrency) {
    const DataRow goods = storyInvenItemList.at(static_cast<size_t>(buyInventoryItemIndex));
    const int id = goods.Int("item_id"), count = goods.Int("item_count");
    const ConfirmMoneyData price{QorExtensions::ToCurrency(goods["price_type"]), goods.Int("price_value")};
    // In the store the balances and what else it shows are read together.
    const auto refused = [this, onFailedWithCurrency = std::move(onFailedWithCurrency)](int result) {
        if (result != ErrorNumber::NEED_SYNC_CURRENCY) return Refuse(result);
        if (onFailedWithCurrency) onFailedWithCurrency();
    };
    if (QorExtensions::ToRewardType(goods["item_type"]) == RewardItemType::InventoryItem) {
        return Requester().RequestForStructured<response_BuyInventoryItem>(
            Pages::ajax_BuyInventoryItem, GachaMachineServerBridge::BuyItemForm(price, id, count),
            [callback = std::move(callback)](const response_BuyInventoryItem& reply) {
                Bought(reply.use_money, reply.use_star, RewardItemType::InventoryItem, reply.item_id, reply.item_count,
                       callback);
            },
            refused);
    }
    if (!MainSystem::CheckMateInvenLimit(id, count, "")) return Say(Words::MaterialBoxFull);
    Requester().RequestForStructured<AcquireMaterialForCurrencyResult>(
        Pages::ajax_AcquireMaterialForCurrency,
        GachaMachineServerBridge::BuyMaterialForm(price, id, count, materialEndtime),
        [callback = std::move(callback)](const AcquireMaterialForCurrencyResult& reply) {
            Bought(reply.money, reply.star, RewardItemType::MaterialItem, reply.material_id, reply.material_count,
                   callback);
        },
        refused);
}

// The price is taken, and the player told that all went well.
void ShopStoreServerBridge::Thank(int coins, int stars) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    Say(Words::LovelyChoice, SoundIndex::Success);
    TakePrice(coins, stars);
    TapjoyManager& statistics = TapjoyManager::Instance();
    if (coins > 0)
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::STORE_USE_COIN, AnalyticsValueString::UseCoin, coins);
    if (stars > 0)
        statistics.Tapjoy_TrackEvent(AnalyticsEventKey::STORE_USE_STAR, AnalyticsValueString::UseStar, stars);
}

void ShopStoreServerBridge::Bought(int coins, int stars, RewardItemType type, int id, int count,
                                   const Action& callback) {
    Thank(coins, stars);
    MainSystem::UpdateRewardItem(type, id, count);
    if (callback) callback();
}

// --- The server's own goods

void ShopStoreServerBridge::GetStoreData(std::function<void(ShopList_v5&)> onCatalogue, Action onFailed) {
    const Memory& memory = Memory::Instance();
    Form form;
    form("UserKey", memory.userkey)("market_type", Number(memory.MarketInfo));
    Requester().RequestForStructured<ShopList_v5>(Pages::ajax_GetShopInfo_v5, std::move(form), [=](ShopList_v5& list) {
        if (list.shopInfos.empty()) return onFailed(); // the record of a refusal
        ShopStore& store = *GameSystem::Instance().store;
        store.marketType = list.market_type;
        store.marketVersion = list.m_Version;
        store.PackageInfoDB = list.packageinfo;
        store.NormalShopDB.clear();
        store.PackageShopDB.clear();
        for (const ShopList_v5::ShopInfo& goods : list.shopInfos) {
            if (!goods.repurchasable && !goods.repurchasable_user) continue;
            (store.IsPackage(goods.id) ? store.PackageShopDB : store.NormalShopDB).push_back(goods);
        }
        if (onCatalogue) onCatalogue(list);
    });
}

void ShopStoreServerBridge::PurchaseOnServer(int idx, const std::string& iapID, Action onComplete,
                                             Action onFailedPurchase, std::function<void(int)> onFailedConnection) {
    constexpr int goodsChanged = 1;
    const Memory& memory = Memory::Instance();
    const UserData& user = memory.UserData;
    const ShopStore& store = *GameSystem::Instance().store;
    Form form;
    form("ID", user.userID)("UUID", memory.uuid)("UserKey", memory.userkey);
    form("Star", user.userStar)("Heart", 0)("Money", user.userCoin)("Idx", idx)("IAPID", iapID);
    form("MarketType", store.marketType)("ShopVersion", store.marketVersion);
    Requester().RequestForStructured<response_Purchase_v5>(
        Pages::ajax_Purchase_v5, std::move(form), [=, this](const response_Purchase_v5& reply) {
            if (reply.ReasonsForError == ErrorNumber::NEED_SYNC) {
                if (onFailedConnection) onFailedConnection(goodsChanged);
                return;
            }
            if (reply.ReasonsForError == ErrorNumber::NEED_SYNC_CURRENCY) {
                if (onFailedPurchase) onFailedPurchase();
                return;
            }
            if (reply.ReasonsForError) return Refuse(reply.ReasonsForError);
            const bool coins = reply.payment_id == Number(CurrnecyType::Coin);
            Thank(coins ? reply.payment_value : 0, coins ? 0 : reply.payment_value);
            for (const ShopList_v5::PackageInfo& item : reply.packageinfo)
                if (const auto type = static_cast<RewardItemType>(item.item_type); type == RewardItemType::SubScribe)
                    Memory::Instance().VIP_Data.Extend(item.item_id, item.item_amount, reply.server_datetime);
                else
                    MainSystem::UpdateRewardItem(type, item.item_id, item.item_amount);
            if (onComplete) onComplete();
        });
}

// --- What the server has

void ShopStoreServerBridge::GetCurrencyData(Action callback) { SyncCurrency(std::move(callback)); }

void ShopStoreServerBridge::GetInventoryData(Action callback) {
    const int can = Tables().TicketItem.Watercan.itemID;
    Form form = OfPlayer();
    form("item_table_key", MainSystem::GetItemKey(can))("item_id", can);
    Ask<GetInventoryResult>(Pages::ajax_GetInventoryValue, std::move(form),
                            [callback = std::move(callback)](const GetInventoryResult& reply) {
                                MainSystem::SetInventory(reply.item_id, reply.item_count);
                                if (callback) callback();
                            });
}
