// The store's own goods: packages, passes, and stars, coins and watering cans by the handful. What it sells one by one
// is in the game's tables.
#include "Page.h"
#include "Secret.h"
#include "World.h"
#include "wire/Pages.h"
#include "wire/records/ItemRecords.h"

namespace {

// Answers the shop list and sells goods from it. Both pages read the goods table and join the
// contents table to it by goods_id. The list carries a digest of both tables, and a purchase must
// send it back, so nothing is sold against prices or contents that have since changed. What a
// player has bought is kept as a fact on the player: List reads it to show what is still on offer,
// Buy checks it and writes it.
constexpr const char *goodsTable = "db_goods", *contentsTable = "db_goods_contents";
constexpr int64_t secondsOfDay = 86400;

// Another one whenever prices or contents change: old lists buy nothing more.
std::string Version(const GameData& data) {
    // Each cell ends with a line break, so that text cannot slide between neighbours unnoticed:
    // "1", "23" and "12", "3" digest differently.
    std::string cells;
    for (const char* table : {goodsTable, contentsTable})
        for (const DataRow& row : data.Rows(table))
            for (const std::string& column : row.Columns()) cells.append(row[column]).append("\n");
    return Secret::Digest(cells).substr(0, 8);
}

bool IsOnce(const DataRow& goods) { return goods["once"] == "1"; } // each player may buy it once
// For goods 7 the fact is "bought_7". It holds the time of the last purchase, and zero means not
// bought.
std::string BoughtFact(const DataRow& goods) { return "bought_" + std::string(goods["id"]); }

std::vector<ShopList_v5::PackageInfo> Contents(const GameData& data, const DataRow& goods) {
    std::vector<ShopList_v5::PackageInfo> lines;
    for (const DataRow& row : data.Rows(contentsTable))
        if (row["goods_id"] == goods["id"])
            lines.push_back({goods.Int("id"), row.Int("item_type"), row.Int("item_id"), row.Int("item_count")});
    return lines;
}

// The form has the player's key alone: one that is not known was replaced when he signed in elsewhere.
Player Reader(Request& request) {
    // The list page is open to everyone, so the player is found by the form's key and not taken
    // from request.player, as Buy does.
    const auto player = World::UseKey(request.db, request.Text("UserKey"));
    if (!player) throw Refusal{ErrorNumber::IsExistAccountFromUUID};
    return *player;
}

ShopList_v5 List(Request& request) {
    static const std::map<std::string_view, int> marks = {{"new", 1}, {"hot", 2}, {"best", 4}};
    const Player player = Reader(request);
    ShopList_v5 list{.m_Version = Version(request.data), .market_type = request.Int("market_type")};
    for (const DataRow& goods : request.data.Rows(goodsTable)) {
        // A mark that is not among the three, an empty one included, shows as 0.
        const auto mark = marks.find(goods["mark"]);
        // Buy looks goods up by this same id. One-time goods are repurchasable_user until bought;
        // goods without that limit are repurchasable and never repurchasable_user.
        list.shopInfos.push_back({.idx = goods.Int("id"),
                                  .id = goods.Int("id"),
                                  .icon = goods["icon"],
                                  .description = goods[request.inEnglish ? "name_eng" : "name"],
                                  .price_type = Number(RewardItemType::Currency),
                                  .price_id = goods.Int("price_type"),
                                  .price_value = goods.Int("price"),
                                  .repurchasable = !IsOnce(goods),
                                  .repurchasable_user = IsOnce(goods) && !player.Int(BoughtFact(goods)),
                                  .show_new = mark == marks.end() ? 0 : mark->second,
                                  .show = 1,
                                  .iap_id = "goods_" + std::string(goods["id"])});
        // The contents of all goods go into one flat list; the goods id in each line tells which
        // package it belongs to.
        std::ranges::copy(Contents(request.data, goods), std::back_inserter(list.packageinfo));
    }
    return list;
}

// Longer, if the player has it already.
void ExtendPass(Request& request, int pass, int days) {
    const std::string id = std::to_string(pass);
    Player& player = request.player;
    const int64_t end = player.Int("pass_end_" + id);
    // A pass that has run out, or was never there, starts now. One that still runs keeps its
    // start: with 5 days left, 30 more make it end 35 days from now.
    if (end <= request.now) player.SetInt("pass_start_" + id, request.now);
    player.SetInt("pass_end_" + id, std::max(end, request.now) + days * secondsOfDay);
}

response_Purchase_v5 Buy(Request& request) {
    const DataRow goods = request.data.ById(goodsTable, request.Int("Idx"));
    // An unknown id gives an empty row, which is refused just like an outdated list. Every check
    // stands before Pay, so a refusal costs nothing.
    if (request.Text("ShopVersion") != Version(request.data) || !goods) throw Refusal{ErrorNumber::NEED_SYNC};
    // The client must have the same balance as the server before anything is sold.
    if (request.Int("Money") != request.player.Coins() || request.Int("Star") != request.player.Stars())
        throw Refusal{ErrorNumber::NEED_SYNC_CURRENCY};
    if (IsOnce(goods) && request.player.Int(BoughtFact(goods))) throw Refusal{ErrorNumber::NEED_SYNC};
    request.Pay(Request::PriceOf(goods["price_type"], goods.Int("price")));
    response_Purchase_v5 reply{.payment_type = Number(RewardItemType::Currency),
                               .payment_id = goods.Int("price_type"),
                               .payment_value = goods.Int("price"),
                               .packageinfo = Contents(request.data, goods),
                               .server_datetime = request.Date()};
    // The goods are given from the reply's own lines, so what is reported is what was given. For a
    // pass, item_id says which one and item_amount is a number of days.
    for (const ShopList_v5::PackageInfo& item : reply.packageinfo)
        if (const auto type = static_cast<RewardItemType>(item.item_type); type == RewardItemType::SubScribe)
            ExtendPass(request, item.item_id, item.item_amount);
        else
            request.player.Give(type, item.item_id, item.item_amount);
    // Written for all goods, though only one-time goods are ever refused because of it.
    request.player.SetInt(BoughtFact(goods), request.now);
    return reply;
}

const Page storePages[] = {
    {Pages::ajax_GetShopInfo_v5, {"UserKey", "market_type"}, List, Page::Everyone},
    {Pages::ajax_Purchase_v5, {"Star", "Money", "Idx", "ShopVersion"}, Buy},
};

} // namespace
