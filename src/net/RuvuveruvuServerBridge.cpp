/*
 * Gets badges and emoticons for currency, or a badge for inventory items. Both purchases for
 * currency end in Buy and differ only in where the price comes from and in how the callback is
 * wrapped. The badge is saved and the price taken as the reply states them, before the caller
 * hears of it.
 */
#include "net/RuvuveruvuServerBridge.h"

#include "core/Cover.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

RuvuveruvuServerBridge& ServerBridges::ruvuveruvu = bridge<RuvuveruvuServerBridge>;

void RuvuveruvuServerBridge::Buy(const std::string& id, const ConfirmMoneyData& price,
                                 std::function<void(BuyBadgeResponse&)> callback, Action onFailed) {
    const UserData& user = Memory::Instance().UserData;
    Form form = OfPlayer();
    // The balances are sent beside the price; they are those before the purchase, as TakePrice
    // runs only with the answer.
    form("current_money", user.userCoin)("current_star", user.userStar)("badge_id", id);
    AddPrice(form, price, "use_money", "use_star");
    Ask<BuyBadgeResponse>(
        Pages::ajax_BuyBadge, std::move(form),
        [callback = std::move(callback)](BuyBadgeResponse& reply) {
            MainSystem::SaveEquipInven(reply.badgeId);
            TakePrice(reply.useMoney, reply.useStar);
            if (callback) callback(reply);
        },
        std::move(onFailed));
}

void RuvuveruvuServerBridge::BuyBadgeItem(const std::string& resultBadgeID,
                                          std::function<void(BuyBadgeResponse&)> callback, Action onFailed) {
    // One price from the settings holds for all badges bought this way, whatever their id.
    // Emoticons have theirs in their own row.
    const ConfirmMoneyData price{QorExtensions::ToCurrency(Setting("social_item_badge_price_type")),
                                 SettingInt("social_item_badge_price_value")};
    Buy(resultBadgeID, price, std::move(callback), std::move(onFailed));
}

void RuvuveruvuServerBridge::BuyEmoticonItem(const DataRow& emoticon, Action callback, Action onFailed) {
    // An emoticon is bought as a badge: its item_id goes out as badge_id and is saved through the
    // same handler. Its caller gets no reply, only the word that it is done.
    Buy(emoticon["item_id"], {QorExtensions::ToCurrency(emoticon["price_type"]), emoticon.Int("price")},
        Awaited([callback = std::move(callback)](BuyBadgeResponse&) {
            if (callback) callback();
        }),
        std::move(onFailed));
}

void RuvuveruvuServerBridge::BuyBadgeItemWithInventoryItem(
    int useItemID, int useItemCount, const std::string& resultBadgeID,
    std::function<void(response_ChangeInventoryItemToBadgeItem&)> callback, Action onFailed) {
    Form form = OfPlayer();
    form("use_inventory_item_id", useItemID)("use_inventory_item_count", useItemCount);
    // The badge is paid for with items alone, so both prices go out as 0.
    form("get_badge_id", resultBadgeID)("use_money", 0)("use_star", 0);
    // Has to stand before the request, which moves the form away.
    Log(form.ForLog());
    Ask<response_ChangeInventoryItemToBadgeItem>(
        Pages::ajax_ChangeInventoryItemToBadgeItem, std::move(form),
        [callback = std::move(callback)](response_ChangeInventoryItemToBadgeItem& reply) {
            MainSystem::SaveEquipInven(reply.get_badge_id);
            // Taken as the reply says, not by the zeros that were sent; the same goes for the
            // items below.
            TakePrice(reply.use_money, reply.use_star);
            TakeItem(reply.use_inventory_item_id, reply.use_inventory_item_count);
            if (callback) callback(reply);
        },
        std::move(onFailed));
}
