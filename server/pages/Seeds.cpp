// The seed shop: seeds and skins for sale, organic seeds, and how much everybody loves each seed.
#include "Organic.h"
#include "Page.h"
#include "PlayerRules.h"
#include "core/rules/EarlyEnd.h"
#include "wire/Pages.h"
#include "wire/records/SeedRecords.h"

namespace {

// Sells seeds and skins, takes organic seeds from locked to unlocked through a timed wait, and
// counts the hearts given to seeds. ShopPrice finds a price in the content and BuyIllust charges
// it. RegistOrganicSeed moves a seed one level at a time and keeps the time of the last move in
// organic_seeds. A player's own hearts stand in seed_hearts and the totals in seed_fame;
// RegistSeedScore and TakeHeartsBack change a total by exactly what the player's share changes, so
// the two tables must be kept in step.
constexpr int firstSeed = 1;
// A buy_price of this amount is a mark, not a price: ShopPrice refuses the seed.
constexpr int notSold = 9999999;

// Stored just as a purchase is, so BuyIllust refuses to sell this seed again.
void GiveFirstSeed(Request& request) { request.player.Set(Owned::Seed, firstSeed, 1); }

// On the first day the village has its favourites already: seeds that follow one another are loved differently.
void AskTheVillage(Request& request, const char* table) {
    // The item's remainder picks the score: with six scores, item 7 gets 14580, item 8 gets 4860
    // and item 12 gets 60.
    constexpr std::array scores = {60, 14580, 4860, 1620, 540, 180};
    for (const DataRow& seed : request.data.Rows(table)) {
        const int item = seed.Int("item_id");
        if (seed["use_heart"] != "TRUE" || item == 0) continue;
        // Added to a score that is already there, so hearts from players are kept. For the same
        // reason a second run over one table would count its scores twice.
        request.db.Run(
            "INSERT INTO seed_fame (seed, score) VALUES (?, ?)"
            " ON CONFLICT DO UPDATE SET score = score + excluded.score",
            item, scores[static_cast<size_t>(item) % scores.size()]);
    }
}

// Deleting a player removes his rows from the first two tables by cascade. seed_fame has no player
// column, so his share there has to be subtracted separately, by TakeHeartsBack.
const Family seedFamily(R"(
CREATE TABLE IF NOT EXISTS organic_seeds (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    seed INTEGER NOT NULL, level INTEGER NOT NULL, registered INTEGER NOT NULL,
    PRIMARY KEY (player, seed)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS seed_hearts (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    seed INTEGER NOT NULL, score INTEGER NOT NULL, given INTEGER NOT NULL,
    PRIMARY KEY (player, seed)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS seed_fame ( -- the scores of all players together
    seed INTEGER PRIMARY KEY, score INTEGER NOT NULL
);
)",
                        GiveFirstSeed, [](Request& request) { AskTheVillage(request, DBNames::SEED_LIST); });
// It brings no table of its own and writes to seed_fame, which seedFamily creates, so that table
// must exist before this runs.
const Family organicFameFamily(
    "", nullptr, [](Request& request) { AskTheVillage(request, DBNames::ORGARNIC_LIST); }, 5);

// A player's hearts are the village's for as long as he plays.
void TakeHeartsBack(Request& request) {
    // This must run while the player's seed_hearts rows still exist, because the amounts come from
    // them. A total of 14585 with 5 from this player goes back to 14580. The primary key allows
    // one row for each seed, so nothing is subtracted twice.
    request.db.Run(
        "UPDATE seed_fame SET score = seed_fame.score - given.score"
        " FROM (SELECT seed, score FROM seed_hearts WHERE player = ?) AS given WHERE seed_fame.seed = given.seed",
        request.player.id);
}
const Family heartFamily("", nullptr, nullptr, 1, TakeHeartsBack);

// --- For sale

// "illust_id" is a seed's item, or what a skin's row asks the player to own.
Request::Price ShopPrice(const GameData& data, int item) {
    // Seeds come first. An item found among them that is not for sale ends in the refusal below
    // and is not looked for among the skins.
    if (DataRow seed = data.Find(DBNames::SEED_LIST, "item_id", item)) {
        const int price = seed.Int("buy_price");
        if (item > 0 && price > 0 && price != notSold) return Request::PriceOf(seed["buy_type"], price);
    } else if (DataRow skin = data.Find(DBNames::ITEM_SKINS, "check_id_v2", item)) {
        // A skin is sold only if both hold: con_cnv is "5" and the price is above 0.
        if (skin["con_cnv"] == "5" && skin.Int("price") > 0)
            return Request::PriceOf(skin["price_type"], skin.Int("price"));
    }
    throw Refusal{ErrorNumber::INVALID_ILLUST_ID};
}

BuyIllustResult BuyIllust(Request& request) {
    const int item = request.Int("illust_id");
    // The price comes from the content, not from the form, and an item that is not for sale is
    // refused here before anything changes.
    const Request::Price price = ShopPrice(request.data, item);
    // The client does not offer what he has: it must have missed something.
    if (request.player.Count(Owned::Seed, item) > 0) throw Refusal{ErrorNumber::NEED_SYNC_ILLUST};
    // Paid before it is handed over, so that if Pay throws, the player does not get the item.
    request.Pay(price);
    // Skins are stored as Owned::Seed too, under their check_id_v2, the same id that MayWear in
    // Skins.cpp passes to the rules.
    request.player.Set(Owned::Seed, item, 1);
    // The reply carries what was paid, not the balance that is left.
    return {.illust_id = item, .money = price.coins, .star = price.stars};
}

// --- Organic seeds

struct Shelf {
    // The defaults stand for a seed without a row, so callers need no special case for one the
    // player has never started.
    int level = Number(OrganicSeedState::Locked);
    int64_t registered = 0;
};

Shelf OnShelf(const Request& request, int seed) {
    Rows row = request.db.Query("SELECT level, registered FROM organic_seeds WHERE player = ? AND seed = ?",
                                request.player.id, seed);
    return row.Next() ? Shelf{row.Int(0), row.Int64(1)} : Shelf();
}

// Only seeds with a row are listed; one that is missing from the reply is still locked.
response_GetOrganicSeed GetOrganicSeed(Request& request) {
    response_GetOrganicSeed reply;
    for (Rows row =
             request.db.Query("SELECT seed, level, registered FROM organic_seeds WHERE player = ?", request.player.id);
         row.Next();)
        reply.organic_seed_list_user.push_back({row.Int(0), row.Int(1), Request::Date(row.Int64(2))});
    return reply;
}

// Every condition must be met, and an empty list of them passes.
bool MayUnlock(const Request& request, const DataRow& seed) {
    const PlayerRules player(request);
    return std::ranges::all_of(player.Conditions(seed["condition_id"]),
                               [&](const auto& condition) { return player.Meets(condition); });
}

// One wakes at a time.
bool IsAnyWaking(const Request& request) {
    // Only seeds at UnlockStart are examined, and one whose wait has run out does not block
    // another even if it was never completed.
    for (Rows row = request.db.Query("SELECT seed, registered FROM organic_seeds WHERE player = ? AND level = ?",
                                     request.player.id, Number(OrganicSeedState::UnlockStart));
         row.Next();) {
        const DataRow seed = request.data.Find(DBNames::ORGARNIC_LIST, "item_id", row.Int(0));
        // Registered at 1000 with a cooltime of 600, a seed has 100 left at 1500. The allowance of
        // Request::slack is the same as in FinishPrice, so a seed that can be finished for nothing
        // no longer counts as waking.
        if (row.Int64(1) + seed.Int("unlock_cooltime") - request.now > Request::slack) return true;
    }
    return false;
}

// The time left may be negative when the wait is long over; that falls under the first test and
// costs nothing.
int FinishPrice(const GameData& data, int64_t left) {
    if (left <= Request::slack) return 0;
    return EarlyEnd::Price(left, data.SettingInt("organic_seed_fast_min", 30),
                           data.SettingInt("organic_seed_fast_cost", 20));
}

response_RegistOrganicSeed RegistOrganicSeed(Request& request) {
    const int item = request.Int("seed_id"), level = request.Int("level");
    const DataRow seed = request.data.Find(DBNames::ORGARNIC_LIST, "item_id", item);
    Shelf shelf = OnShelf(request, item);
    // A request may name the level the seed has or the next one. Skipping a level, going back or
    // passing UnlockComplete is refused.
    if (!seed || (level != shelf.level && level != shelf.level + 1) || level > Number(OrganicSeedState::UnlockComplete))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    response_RegistOrganicSeed reply{.seed_id = item, .level = level};
    // Naming the present level changes nothing and costs nothing; the reply then just gives the
    // stored time.
    if (level != shelf.level) {
        Request::Price price;
        if (level == Number(OrganicSeedState::UnlockStart)) {
            if (!MayUnlock(request, seed) || IsAnyWaking(request)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
            price = Request::PriceOf(seed["unlock_price_type"], seed.Int("unlock_price"));
        } else {
            // Here registered is still the time at which the unlocking began, written by the step
            // before.
            const int64_t left = shelf.registered + seed.Int("unlock_cooltime") - request.now;
            // The price falls while the player looks at it: he pays what it is now.
            price.stars = FinishPrice(request.data, left);
            // A client that sends no stars believes the wait is over. It is told to sync and the
            // player is not charged a price he did not see.
            if (price.stars > 0 && request.Count("use_star") == 0) throw Refusal{ErrorNumber::NEED_SYNC_COOLTIME};
        }
        // Both balances are tested before Pay, so each shortage gets its own refusal and nothing
        // has changed yet.
        if (request.player.Coins() < price.coins) throw Refusal{ErrorNumber::NOT_ENOUGH_COIN};
        if (request.player.Stars() < price.stars) throw Refusal{ErrorNumber::NOT_ENOUGH_STAR};
        request.Pay(price);
        reply.use_coin = price.coins;
        reply.use_star = price.stars;
        // Each step restarts the time: first it marks the beginning of the wait, then the moment
        // of completion.
        shelf.registered = request.now;
        // REPLACE, because from the second step on the player already has a row for this seed.
        request.db.Run("INSERT OR REPLACE INTO organic_seeds (player, seed, level, registered) VALUES (?, ?, ?, ?)",
                       request.player.id, item, level, request.now);
    }
    reply.timestamp_register = Request::Date(shelf.registered);
    return reply;
}

// --- Hearts

response_GetSeedScore GetSeedScore(Request& request) {
    response_GetSeedScore reply;
    for (Rows row = request.db.Query("SELECT seed, score FROM seed_hearts WHERE player = ?", request.player.id);
         row.Next();)
        reply.scorelist_Mine.push_back({row.Int(0), row.Int(1)});
    // Not limited to seeds this player has scored: he gets the total of each seed that has one.
    for (Rows row = request.db.Query("SELECT seed, score FROM seed_fame"); row.Next();)
        reply.scorelist_Total.push_back({row.Int(0), row.Int(1)});
    return reply;
}

response_RegistSeedScore RegistSeedScore(Request& request) {
    const int seed = request.Int("seed_id"), score = request.Count("score");
    // The seed may come from either list. The score is a new total from this player, not an
    // addition, so the limit applies to it as a whole.
    if ((!request.data.Find(DBNames::SEED_LIST, "item_id", seed) &&
         !request.data.Find(DBNames::ORGARNIC_LIST, "item_id", seed)) ||
        score > request.data.SettingInt("seed_heart_max", 5))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // Must be read before the REPLACE below, which overwrites the old score and would leave no
    // difference to add.
    Rows row = request.db.Query("SELECT score FROM seed_hearts WHERE player = ? AND seed = ?", request.player.id, seed);
    const int before = row.Next() ? row.Int(0) : 0;
    request.db.Run("INSERT OR REPLACE INTO seed_hearts (player, seed, score, given) VALUES (?, ?, ?, ?)",
                   request.player.id, seed, score, request.now);
    // Going from 3 to 5 adds 2 to the total, and going from 5 to 1 takes 4 away. The whole score
    // is inserted only where the seed has no total yet.
    request.db.Run("INSERT INTO seed_fame (seed, score) VALUES (?, ?) ON CONFLICT DO UPDATE SET score = score + ?",
                   seed, score, score - before);
    // Read back after the change, so the reply includes it. The statement above ensures that there
    // is a row.
    Rows total = request.db.Query("SELECT score FROM seed_fame WHERE seed = ?", seed);
    total.Next();
    return {.SeedId = seed, .SeedScore = score, .SeedTotalScore = total.Int(0)};
}

const Page seedPages[] = {
    {Pages::ajax_BuyIllust, {"illust_id", "current_money", "current_star"}, BuyIllust},
    {Pages::ajax_GetOrganicSeed, {}, GetOrganicSeed},
    {Pages::ajax_RegistOrganicSeed, {"seed_id", "level", "use_star"}, RegistOrganicSeed},
    {Pages::ajax_GetSeedScore, {}, GetSeedScore},
    {Pages::ajax_RegistSeedScore, {"seed_id", "score"}, RegistSeedScore},
};

} // namespace

// A seed whose wait has run out is not unlocked until RegistOrganicSeed has completed it; one
// without a row counts as locked.
bool Organic::IsUnlocked(const Request& request, int seedItem) {
    return OnShelf(request, seedItem).level == Number(OrganicSeedState::UnlockComplete);
}
