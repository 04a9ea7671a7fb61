// The store's own goods: packages, passes, and stars, coins and watering cans by the handful. What it sells one by one
// is in the game's tables.
#include "Page.h"
#include "Rewards.h"
#include "Secret.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

namespace {

using enum RewardItemType;

constexpr const char* version = "1"; // a new one whenever prices or contents change: old lists buy nothing more
constexpr int64_t secondsOfDay = 86400;
enum Mark { Plain = 0, New = 1, Hot = 2, Best = 4 };

struct Goods {
    int id;
    const char *icon, *korean, *english;
    RewardItemInfo price;
    Mark mark;
    bool once; // each player may buy it once
    std::vector<RewardItemInfo> contents;
};
const std::vector<Goods> goods = {
    {1,
     "package_starter",
     "새싹 정원사 꾸러미",
     "Young Gardener Package",
     {Currency, 2, 10},
     Best,
     true,
     {{InventoryItem, 140, 15}, {Currency, 1, 1000}, {InventoryItem, 13, 3}}},
    {2,
     "package_royal",
     "로열 가드너 30일",
     "Royal Gardener, 30 days",
     {Currency, 2, 300},
     Hot,
     false,
     {{SubScribe, 1, 30}, {InventoryItem, 15, 2}, {InventoryItem, 5, 1}}},
    {3,
     "package_lab",
     "합성 연구소 꾸러미",
     "Mixing Lab Package",
     {Currency, 2, 30},
     New,
     false,
     {{InventoryItem, 7, 12}, {InventoryItem, 8, 6}, {MaterialItem, 17, 5}}},
    {4,
     "package_trip",
     "먼 길 떠나는 꾸러미",
     "Long Journey Package",
     {Currency, 2, 15},
     Plain,
     false,
     {{InventoryItem, 3, 8}, {InventoryItem, 6, 2}, {InventoryItem, 41, 1}}},
    {11, "icon_currency_star", "별 5개", "5 Stars", {Currency, 1, 1500}, Plain, false, {{Currency, 2, 5}}},
    {12, "icon_star_04", "별 20개", "20 Stars", {Currency, 1, 5600}, Plain, false, {{Currency, 2, 20}}},
    {13, "icon_star_05", "별 60개", "60 Stars", {Currency, 1, 15000}, Best, false, {{Currency, 2, 60}}},
    {21, "icon_currency_coin", "코인 600개", "600 Coins", {Currency, 2, 5}, Plain, false, {{Currency, 1, 600}}},
    {22, "icon_coin_04", "코인 2,600개", "2,600 Coins", {Currency, 2, 20}, Plain, false, {{Currency, 1, 2600}}},
    {23, "icon_coin_04", "코인 8,400개", "8,400 Coins", {Currency, 2, 60}, Best, false, {{Currency, 1, 8400}}},
    {31, "item_can", "물뿌리개 5개", "5 Watering Cans", {Currency, 1, 550}, Plain, false, {{InventoryItem, 140, 5}}},
    {32, "item_can", "물뿌리개 30개", "30 Watering Cans", {Currency, 2, 20}, Plain, false, {{InventoryItem, 140, 30}}},
    {33,
     "item_can",
     "물뿌리개 100개",
     "100 Watering Cans",
     {Currency, 2, 60},
     Best,
     false,
     {{InventoryItem, 140, 100}}},
};

std::string BoughtFact(const Goods& each) { return "bought_" + std::to_string(each.id); }

std::vector<ShopList_v5::PackageInfo> Contents(const Goods& each) {
    std::vector<ShopList_v5::PackageInfo> lines;
    for (const RewardItemInfo& item : each.contents) lines.push_back({each.id, Number(item.type), item.id, item.count});
    return lines;
}

// The form has the player's key alone.
Player Reader(Request& request) {
    Rows row = request.db.Query("SELECT id FROM players WHERE key = ?", Secret::Digest(request.Text("UserKey")));
    if (!row.Next()) throw Refusal{ErrorNumber::NotExistAccountFromUUID};
    return Player(request.db, row.Int64(0));
}

ShopList_v5 List(Request& request) {
    const Player player = Reader(request);
    ShopList_v5 list{.m_Version = version, .market_type = request.Int("market_type")};
    for (const Goods& each : goods) {
        list.shopInfos.push_back({.idx = each.id,
                                  .id = each.id,
                                  .icon = each.icon,
                                  .description = request.Read(Request::Bilingual(each.korean, each.english)),
                                  .price_type = Number(each.price.type),
                                  .price_id = each.price.id,
                                  .price_value = each.price.count,
                                  .repurchasable = !each.once,
                                  .repurchasable_user = each.once && !player.Int(BoughtFact(each)),
                                  .show_new = each.mark,
                                  .show = 1,
                                  .iap_id = "goods_" + std::to_string(each.id)});
        std::ranges::copy(Contents(each), std::back_inserter(list.packageinfo));
    }
    return list;
}

// Longer, if the player has it already.
void ExtendPass(Request& request, int pass, int days) {
    const std::string id = std::to_string(pass);
    Player& player = request.player;
    const int64_t end = player.Int("pass_end_" + id);
    if (end <= request.now) player.SetInt("pass_start_" + id, request.now);
    player.SetInt("pass_end_" + id, std::max(end, request.now) + days * secondsOfDay);
}

response_Purchase_v5 Buy(Request& request) {
    const auto found = std::ranges::find(goods, request.Int("Idx"), &Goods::id);
    if (request.Text("ShopVersion") != version || found == goods.end()) throw Refusal{ErrorNumber::NEED_SYNC};
    if (request.Int("Money") != request.player.Coins() || request.Int("Star") != request.player.Stars())
        throw Refusal{ErrorNumber::NEED_SYNC_CURRENCY};
    if (found->once && request.player.Int(BoughtFact(*found))) throw Refusal{ErrorNumber::NEED_SYNC};
    const bool coins = found->price.id == 1;
    request.Pay(coins ? found->price.count : 0, coins ? 0 : found->price.count);
    for (const RewardItemInfo& item : found->contents)
        if (item.type == SubScribe)
            ExtendPass(request, item.id, item.count);
        else
            Rewards::Give(request, item);
    request.player.SetInt(BoughtFact(*found), request.now);
    return {.payment_type = Number(found->price.type),
            .payment_id = found->price.id,
            .payment_value = found->price.count,
            .packageinfo = Contents(*found)};
}

const Page storePages[] = {
    {Pages::ajax_GetShopInfo_v5, {"UserKey", "market_type"}, List, Page::Everyone},
    {Pages::ajax_Purchase_v5, {"Star", "Money", "Idx", "ShopVersion"}, Buy},
};

} // namespace
