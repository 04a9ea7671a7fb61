// The gacha machines and the store: things for coins, stars and tickets.
#include "Machines.h"

#include "Page.h"
#include "wire/Pages.h"
#include "wire/records/InventoryRecords.h"

namespace {

using enum RewardItemType;

// The store and the machines share these pages, and a prize may cost more in one than in another: what the client
// offers must be the price in one of them.
Request::Price PayFor(Request& request, const RewardItemInfo& goods, const char* coinKey, const char* starKey) {
    const Request::Price offer{request.Count(coinKey), request.Count(starKey)};
    auto costs = [&](const DataRow& row, const char* column) {
        const Request::Price price = Request::PriceOf(row["price_type"], row.Int(column));
        return price.coins == offer.coins && price.stars == offer.stars;
    };
    auto sells = [&](const DataRow& row) {
        return row["get"] == "1" && row.Int("item_type") == Number(goods.type) && row.Int("item_id") == goods.id &&
               row.Int("item_count") == goods.count && costs(row, "price_value");
    };
    auto draws = [&](const DataRow& machine) { return costs(machine, "price"); };
    if (!std::ranges::any_of(request.data.Rows(DBNames::STORE_ITEMS), sells) &&
        !(Machines::IsLabOpen(request) && std::ranges::any_of(Machines::With(request.data, goods), draws)))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    request.Pay(offer);
    request.player.Give(goods.type, goods.id, goods.count);
    return offer;
}

response_BuyInventoryItem BuyItem(Request& request) {
    const RewardItemInfo goods{InventoryItem, request.Int("item_id"), request.Count("item_count")};
    const Request::Price price = PayFor(request, goods, "use_money", "use_star");
    return {.use_money = price.coins, .use_star = price.stars, .item_id = goods.id, .item_count = goods.count};
}

AcquireMaterialForCurrencyResult BuyMaterial(Request& request) {
    const RewardItemInfo goods{MaterialItem, request.Int("material_id"), request.Count("material_count")};
    const Request::Price price = PayFor(request, goods, "money", "star");
    return {.money = price.coins, .star = price.stars, .material_id = goods.id, .material_count = goods.count};
}

AcquireMaterialForItemResult MaterialForTicket(Request& request) {
    const RewardItemInfo prize{MaterialItem, request.Int("material_id"), request.Count("material_count")};
    const int ticket = request.Int("item_id"), count = Machines::PutTicket(request, ticket, prize);
    if (count == 0) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    return {.item_id = ticket, .item_count = count, .material_id = prize.id, .material_count = prize.count};
}

const Page machinePages[] = {
    {Pages::ajax_BuyInventoryItem, {"use_star", "use_money", "item_id", "item_count"}, BuyItem},
    {Pages::ajax_AcquireMaterialForCurrency,
     {"current_star", "current_money", "star", "money", "material_id", "material_count"},
     BuyMaterial},
    {Pages::ajax_AcquireMaterialForItem, {"item_id", "material_id", "material_count"}, MaterialForTicket},
};

} // namespace

DataRows Machines::With(const GameData& data, const RewardItemInfo& prize) {
    DataRows machines;
    for (const DataRow& row : data.Rows(DBNames::GACHA_REWARD)) {
        if (row.Int("item_type") != Number(prize.type) || row.Int("item_id") != prize.id ||
            row.Int("item_count") != prize.count || row.Int("prob") <= 0)
            continue;
        const DataRow machine = data.ById(DBNames::GACHA_MACHINE, row.Int("machine_id"));
        if (machine["show"] == "1") machines.push_back(machine);
    }
    return machines;
}

int Machines::PutTicket(Request& request, int ticket, const RewardItemInfo& prize) {
    if (!IsLabOpen(request)) return 0;
    for (const DataRow& machine : With(request.data, prize)) {
        if (machine.Int("ticket_id") != ticket || ticket == 0) continue;
        const int count = machine.Int("ticket_count", 1);
        request.Pay(Owned::Item, ticket, count);
        request.player.Give(prize.type, prize.id, prize.count);
        return count;
    }
    return 0;
}

bool Machines::IsLabOpen(const Request& request) {
    return request.player.FindTimer(CooltimeType::GachaMachine_Free).has_value();
}

bool Machines::IsReady(const Request& request, CooltimeType timer) {
    const auto running = request.player.FindTimer(timer);
    return !running || running->Left(request.now) <= Request::slack;
}
