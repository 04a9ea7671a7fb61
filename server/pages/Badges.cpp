// Badges and emoticons.
#include "Page.h"
#include "PlayerRules.h"
#include "wire/Pages.h"
#include "wire/records/BadgeRecords.h"
#include "wire/records/ItemRecords.h"

namespace {

constexpr int slots = 10;

BadgeInventoryListResponse GetBadges(Request& request) {
    const int highest = request.data.Highest(DBNames::EQUIP_ITEMS, "item_id");
    return {.badgeInventoryList = request.player.Chunks(Owned::Badge, highest)};
}

// One that the shop has, and the player not yet.
DataRow ForSale(const Request& request, int id) {
    const DataRow item = request.data.Find(DBNames::EQUIP_ITEMS, "item_id", id);
    if (!item || item["get"] == "0") throw Refusal{ErrorNumber::BADGE_NOT_EXIST};
    if (request.player.Count(Owned::Badge, id) > 0) throw Refusal{ErrorNumber::BADGE_ALREADY_EXIST};
    return item;
}

// Badges are drawn, all at one price; emoticons have their own.
Request::Price BadgePrice(const Request& request, const DataRow& item) {
    if (item["type"] == "1" && item.Int("random_prob") > 0)
        return Request::PriceOf(request.data.Setting("social_item_badge_price_type"),
                                request.data.SettingInt("social_item_badge_price_value"));
    if (item["type"] == "2" && item.Int("price") > 0) return Request::PriceOf(item["price_type"], item.Int("price"));
    throw Refusal{ErrorNumber::BADGE_NOT_EXIST};
}

BuyBadgeResponse BuyBadge(Request& request) {
    const int id = request.Int("badge_id");
    const Request::Price price = BadgePrice(request, ForSale(request, id));
    Player& player = request.player;
    if (player.Coins() < price.coins || player.Stars() < price.stars)
        throw Refusal{ErrorNumber::BADGE_NOT_ENOUGH_MONEY};
    request.Pay(price);
    player.Set(Owned::Badge, id, 1);
    return {.badgeId = static_cast<int16_t>(id),
            .useStar = price.stars,
            .useMoney = price.coins,
            .currentMoney = player.Coins(),
            .currentStar = player.Stars()};
}

response_ChangeInventoryItemToBadgeItem BadgeForTicket(Request& request) {
    const int id = request.Int("get_badge_id"), ticket = request.data.SettingInt("social_item_badge_ticket_id");
    const int count = request.data.SettingInt("social_item_badge_ticket_use_count", 1);
    if (ForSale(request, id).Int("random_prob") <= 0 || ticket == 0 || request.Int("use_inventory_item_id") != ticket)
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.Pay(Owned::Item, ticket, count);
    request.player.Set(Owned::Badge, id, 1);
    return {.use_inventory_item_id = ticket, .use_inventory_item_count = count, .get_badge_id = id};
}

ChangeBadgeResponse ChangeBadge(Request& request) {
    const int id = request.Int("badge_id"), slot = request.Int("badge_slot_number");
    if (slot < 1 || slot > slots) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    if (id != 0 && !PlayerRules(request).HasBadge(request.data.Find(DBNames::EQUIP_ITEMS, "item_id", id)))
        throw Refusal{ErrorNumber::BADGE_NOT_EXIST};
    request.player.SetInt("badge_slot_" + std::to_string(slot), id);
    return {.badgeId = static_cast<int16_t>(id), .badgeSlotNumber = static_cast<BadgeSlotNumber>(slot)};
}

const Page badgePages[] = {
    {Pages::ajax_GetBadgeInventoryList, {}, GetBadges},
    {Pages::ajax_BuyBadge, {"badge_id", "current_money", "current_star"}, BuyBadge},
    {Pages::ajax_ChangeInventoryItemToBadgeItem, {"use_inventory_item_id", "get_badge_id"}, BadgeForTicket},
    {Pages::ajax_ChangeBadge, {"badge_id", "badge_slot_number"}, ChangeBadge},
};

} // namespace
