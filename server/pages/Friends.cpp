// Friends: found, asked, kept and let go; a watering can a day to each of them.
#include "Explorations.h"
#include "Friendship.h"
#include "Nick.h"
#include "Page.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/FriendRecords.h"

namespace {

// HasRoom enforces mostFriends and ListFriends reports it to the client. mostRequests caps the
// unanswered requests that may lie with one player. onPage is the page length of the search and of
// the requests, and the upper bound of a recommendation.
constexpr int mostFriends = 50, mostRequests = 50, onPage = 5;
constexpr int64_t trialDays = 3; // whoever has been a friend for less is let go at a price only

// A friendship is two rows in friends, one from each side; Befriend writes both and Part deletes
// both. Mind the direction: in friends, waiting counts what the friend has sent to the player,
// while in presents the player is the giver and the friend the one who got it.
const Family friendFamily(R"(
CREATE TABLE IF NOT EXISTS friends (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    friend INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    since INTEGER NOT NULL,
    waiting INTEGER NOT NULL DEFAULT 0, -- so many presents from him lie there
    PRIMARY KEY (player, friend)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS presents ( -- kept when the two part: one a day, however often they meet anew
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    friend INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    given INTEGER NOT NULL, -- the day of the last one
    PRIMARY KEY (player, friend)
) WITHOUT ROWID;
CREATE TABLE IF NOT EXISTS friend_requests (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, -- who is asked
    sender INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    sent INTEGER NOT NULL,
    PRIMARY KEY (player, sender)
) WITHOUT ROWID;
)");
// Who was shown to whom, and when. The key allows one row a pair, so showing somebody again only
// renews the time. Recommend writes here and WasRecommended reads.
const Family recommendedFamily(R"(
CREATE TABLE IF NOT EXISTS recommended (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, -- to whom
    other INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    at INTEGER NOT NULL,
    PRIMARY KEY (player, other)
) WITHOUT ROWID;
)",
                               nullptr, nullptr, 3);
// By the other one: whoever leaves is looked for in everybody's rows.
const Family otherSideFamily(R"(
CREATE INDEX IF NOT EXISTS friends_friend ON friends (friend);
CREATE INDEX IF NOT EXISTS presents_friend ON presents (friend);
CREATE INDEX IF NOT EXISTS friend_requests_sender ON friend_requests (sender);
CREATE INDEX IF NOT EXISTS recommended_other ON recommended (other);
)",
                             nullptr, nullptr, 5);

// COUNT yields a row even when nothing matches, so the result of Next() needs no check. Neighbours
// in the list are counted like anybody else.
int Friends(Request& request, const Player& player) {
    Rows row = request.db.Query("SELECT COUNT(*) FROM friends WHERE player = ?", player.id);
    row.Next();
    return row.Int(0);
}

// Counts the requests that wait for this player's answer, not those he has sent.
int Requests(Request& request, const Player& player) {
    Rows row = request.db.Query("SELECT COUNT(*) FROM friend_requests WHERE player = ?", player.id);
    row.Next();
    return row.Int(0);
}

// The order of arguments matters: first who asks, then who is asked. Ask calls it both ways round,
// to tell a crossing request from a repeated one.
bool HasAsked(Request& request, const Player& sender, const Player& player) {
    return request.db.Query("SELECT 1 FROM friend_requests WHERE player = ? AND sender = ?", player.id, sender.id)
        .Next();
}

// Turns a handle from the request into another player; an unknown handle and the player's own are
// refused alike. It doesn't prove a friendship: RemoveAtOnce asks AreFriends afterwards, and the
// presents rely on their queries finding no row for a stranger.
Player Named(Request& request, const char* key) {
    auto player = Player::ByHandle(request.db, request.Text(key));
    if (!player || player->id == request.player.id) throw Refusal{ErrorNumber::NOT_EXIST_FRIEND};
    return *player;
}

bool IsNeighbour(const Player& player) { return player.Int("neighbour") != 0; }

// Neighbours are everybody's friends.
bool HasRoom(Request& request, const Player& player) {
    // A neighbour is never full, however many rows he has. A player's own list is still held to
    // the limit when he befriends a neighbour.
    return IsNeighbour(player) || Friends(request, player) < mostFriends;
}

// Minutes since he last played. Neighbours are never far.
int64_t Away(const Request& request, const Player& player) {
    // A made-up but steady number below 600 minutes that depends on the id alone: id 20 gives 740
    // % 600 = 140.
    if (IsNeighbour(player)) return player.id * 37 % 600;
    // Who has no "seen" yet counts as here now, and a time ahead of the request's clock gives 0
    // instead of a negative number.
    return std::max<int64_t>(0, request.now - player.Int("seen", request.now)) / 60;
}

// Makes the friendship from both sides: for players 3 and 8 the loop writes (3, 8) and (8, 3). It
// doesn't look at the limits, so callers ask HasRoom for both first.
void Befriend(Request& request, const Player& a, const Player& b) {
    for (auto [player, other] : {std::pair(a.id, b.id), std::pair(b.id, a.id)}) {
        // IGNORE keeps a row that is already there, and with it the old since and the presents
        // waiting in it.
        request.db.Run("INSERT OR IGNORE INTO friends (player, friend, since) VALUES (?, ?, ?)", player, other,
                       request.now);
        // Requests go in both directions, since the two may have asked each other or only one of
        // them the other. One left behind could still be answered after they are friends.
        request.db.Run("DELETE FROM friend_requests WHERE player = ? AND sender = ?", player, other);
    }
}

// The one place that names the item of the presents, so that the mail, the inventory and the
// replies all mean the same thing.
int Can(const Request& request) { return request.data.SettingInt("default_watercan_item_id", 140); }

// Takes the friend from the player's list. Presents that still wait come by mail.
void TakeFriend(Request& request, int64_t player, int64_t friendId) {
    int waiting = 0;
    // The number of waiting presents stands only in the friends row, so it has to be read before
    // the DELETE below. Without a row it stays 0 and no mail is sent.
    if (Rows row = request.db.Query("SELECT waiting FROM friends WHERE player = ? AND friend = ?", player, friendId);
        row.Next())
        waiting = row.Int(0);
    if (waiting > 0)
        Player(request.db, player)
            .SendMail(request.now, Request::Bilingual("친구가 두고 간 선물", "A present left behind"),
                      Request::Bilingual("헤어지기 전에 친구가 보내 준 물뿌리개예요.",
                                         "Your friend sent you this before you parted."),
                      RewardItemType::InventoryItem, Can(request), waiting);
    // The row in presents stays. Whoever parts and becomes a friend again on the same day is still
    // found there as having given today.
    request.db.Run("DELETE FROM friends WHERE player = ? AND friend = ?", player, friendId);
}

// Each side loses the other, and each gets his own waiting presents by mail. Taking only one side
// would leave a friendship that AreFriends sees from one player and not from the other.
void Part(Request& request, const Player& other) {
    TakeFriend(request, request.player.id, other.id);
    TakeFriend(request, other.id, request.player.id);
}

// --- Lists

struct Facts {
    // One stored fact and its two names on the wire: attribute in the friend list, element in the
    // lists that WriteUser writes. A null element leaves the fact out of the latter.
    const char *attribute, *element, *fact;
};
// The order here is the order in the reply. The friend list gets all nine, the other lists seven,
// without the two illustrations.
constexpr Facts profile[] = {
    {"friendname", "nickname", "nick"},
    {"comment", "comment", "Comment"},
    {"friendavata", "avata", "Avata"},
    {"avata2", "avata2", "Avata2"},
    {"avataillust", nullptr, "AvataIllust"},
    {"cntgnarlet", "cnt_gnarlet", "cnt_Gnarlet"},
    {"cntillust", nullptr, "cnt_Illust"},
    {"badge_slot_1", "badge_slot_1", "badge_slot_1"},
    {"badge_slot_2", "badge_slot_2", "badge_slot_2"},
};

// Reads a fact with the value to show if the player has none: empty for nick and Comment, 10001
// for Avata and Avata2, 0 for the rest. AvataIllust begins like the avatars but belongs to the
// zeros, hence its exception.
std::string Fact(const Player& player, const Facts& each) {
    const std::string_view fact = each.fact;
    return player.Text(fact, fact == "nick" || fact == "Comment"                  ? ""
                             : fact.starts_with("Avata") && fact != "AvataIllust" ? "10001"
                                                                                  : "0");
}

void ListFriends(Request& request, pugi::xml_node reply) {
    // This is about the player himself, so it is read once and comes out the same for every friend
    // in the list. is_there_explore_reward below asks the same fact of the friend.
    const bool helpWaits = request.player.Int(Explorations::helpCount) > 0;
    reply.append_child("friend_count").text() = Friends(request, request.player);
    reply.append_child("maxfriend_count").text() = mostFriends;
    // The LEFT JOIN keeps friends to whom the player has never given anything; their day becomes
    // 0, which isn't today. The inner SELECT finds the latest end among the explorations where the
    // friend is the helper, and 0 if there are none. The friend's id settles the order of those
    // who came in the same second.
    for (Rows row = request.db.Query(
             "SELECT friend, COALESCE(given, 0), waiting, COALESCE((SELECT MAX(end) FROM explorations"
             " JOIN companions USING (player) WHERE helper = friend), 0)"
             " FROM friends LEFT JOIN presents USING (player, friend) WHERE player = ? ORDER BY since, friend",
             request.player.id);
         row.Next();) {
        const Player other(request.db, row.Int64(0));
        pugi::xml_node node = reply.append_child("friend");
        auto write = [&node](const char* name, auto value) { node.append_attribute(name) = value; };
        write("fuuid", other.Handle().c_str());
        // pugixml copies the text, so the temporary string need only live until the end of the
        // statement.
        for (const Facts& each : profile) write(each.attribute, Fact(other, each).c_str());
        write("logintime", Away(request, other));
        write("didisendapresent", int(row.Int(1) == request.Today()));
        write("istheremypresent", int(row.Int(2) > 0));
        write("is_explore_help_reward", int(helpWaits));
        write("is_there_explore_reward", int(!IsNeighbour(other) && other.Int(Explorations::helpCount) > 0));
        // An exploration that is over shows 0: with an end of 1000, 940 leaves 60 seconds and 1200
        // leaves none.
        write("left_explore_help_second", std::max<int64_t>(0, row.Int64(3) - request.now));
    }
}

// Writes one player as child elements rather than attributes. Requests, search and recommendations
// share it and differ only in the name of the outer element.
void WriteUser(const Request& request, pugi::xml_node reply, const char* name, const Player& player) {
    pugi::xml_node node = reply.append_child(name);
    node.append_child("uuid").text().set(player.Handle().c_str());
    for (const Facts& each : profile)
        if (each.element) node.append_child(each.element).text().set(Fact(player, each).c_str());
    node.append_child("logintime").text() = Away(request, player);
}

// Pages count from 1: page 1 skips nothing, page 3 skips 10. Zero and negative pages are taken as
// the first. The sum is done in 64 bits, as the largest int times five would overflow.
int64_t Offset(const Request& request) { return int64_t{std::max(1, request.Int("CurrentPage")) - 1} * onPage; }

void ListRequests(Request& request, pugi::xml_node reply) {
    // The second element of all: the game finds it by its place.
    reply.append_child("totalrequestedusers").text() = Requests(request, request.player);
    // The oldest requests come first. A page past the end is empty, while the total above still
    // counts them all.
    for (Rows row =
             request.db.Query("SELECT sender FROM friend_requests WHERE player = ? ORDER BY sent LIMIT ? OFFSET ?",
                              request.player.id, onPage, Offset(request));
         row.Next();)
        WriteUser(request, reply, "requestedusers", Player(request.db, row.Int64(0)));
}

void Search(Request& request, pugi::xml_node reply) {
    // The count and the page share this text and its two parameters, so the total always speaks of
    // the same players as the list.
    constexpr std::string_view from = " FROM nicks WHERE player <> ? AND instr(nick, ?)";
    const std::string nick = ComparableNick(request.Text("NickName"));
    // In SQLite instr finds an empty text in every nick, so without this an empty search would
    // list all players.
    if (nick.empty()) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    Rows total = request.db.Query("SELECT COUNT(*)" + std::string(from), request.player.id, nick);
    total.Next();
    reply.append_child("totalfoundeduser").text() = total.Int(0);
    // The match may lie anywhere in the nick. Short nicks come first, as they are nearest to what
    // was typed; the id keeps the order steady from page to page.
    for (Rows row =
             request.db.Query("SELECT player" + std::string(from) + " ORDER BY length(nick), player LIMIT ? OFFSET ?",
                              request.player.id, nick, onPage, Offset(request));
         row.Next();)
        WriteUser(request, reply, "recommandeduser", Player(request.db, row.Int64(0)));
}

void Recommend(Request& request, pugi::xml_node reply) {
    // The game keeps a companion for as long.
    const int lasts = request.data.SettingInt("change_choochun_friend_time") * 3600 + Request::grace;
    // Only this player's old rows are cleared, each time he asks for new recommendations.
    request.db.Run("DELETE FROM recommended WHERE player = ? AND at < ?", request.player.id, request.now - lasts);
    // Others each second, but the same ones whenever a script is played: of all players, or of a few hundred who came
    // one after the other.
    constexpr int among = 500;
    // The inner SELECT takes up to 500 players from a starting id that moves with the clock. The
    // start stays below the 501st highest id, so enough players follow it: with ids 1 to 2000 that
    // is 1500, and the start lies between 0 and 1499. With 500 players or fewer the modulus is 1,
    // the start 0, and all are considered. The outer ORDER BY then mixes only these few, after
    // ownWritingFirst.
    for (Rows row = request.db.Query(
             "SELECT player FROM (SELECT nick, player FROM nicks WHERE player <> ?1 AND player NOT IN"
             " (SELECT friend FROM friends WHERE player = ?1) AND player >= ?2 * 7919 %"
             " COALESCE((SELECT player FROM nicks ORDER BY player DESC LIMIT 1 OFFSET ?3), 1)"
             " ORDER BY player LIMIT ?3) ORDER BY " +
                 std::string(ownWritingFirst) + ", player * ?2 % 997 LIMIT ?5",
             request.player.id, request.now, among, int(request.inEnglish), std::min(onPage, request.Count("count")));
         row.Next();) {
        // REPLACE renews the time of somebody shown before, so his term begins again. The query
        // that is still being read doesn't touch this table.
        request.db.Run("INSERT OR REPLACE INTO recommended (player, other, at) VALUES (?, ?, ?)", request.player.id,
                       row.Int64(0), request.now);
        WriteUser(request, reply, "recommandeduser", Player(request.db, row.Int64(0)));
    }
}

// --- Asking

void Ask(Request& request, pugi::xml_node reply) {
    using enum FriendAsked;
    // The lambda lets each case leave with its outcome, which becomes the code below. Only the
    // player's own full list is thrown as a refusal. The order counts: friends are recognised
    // before any limit is looked at, so a full list doesn't hide that they are friends already.
    auto outcome = [&] {
        const auto other = Player::ByHandle(request.db, request.Text("uuid_receiver"));
        if (!other || other->id == request.player.id) return Impossible;
        if (AreFriends(request, *other)) return Friend;
        if (!HasRoom(request, request.player)) throw Refusal{ErrorNumber::FRIEND_FULL};
        // The other's full list is an ordinary outcome, not a refusal. Both limits must be checked
        // before Befriend, which doesn't check them itself.
        if (!HasRoom(request, *other)) return Impossible;
        // Neighbours accept at once. If the other has already asked this player, the two requests
        // meet and stand for a yes from both; the reply is the same as for a request that still
        // waits.
        if (IsNeighbour(*other) || HasAsked(request, *other, request.player)) {
            Befriend(request, request.player, *other);
            return Sent;
        }
        // Must come before the INSERT, which has no OR IGNORE and would fail on the key of a
        // second request.
        if (HasAsked(request, request.player, *other)) return AskedBefore;
        if (Requests(request, *other) >= mostRequests) return Impossible; // each wants an answer of its own
        request.db.Run("INSERT INTO friend_requests (player, sender, sent) VALUES (?, ?, ?)", other->id,
                       request.player.id, request.now);
        return Sent;
    }();
    reply.append_child("error").append_attribute("code") = Number(outcome);
}

void AnswerRequest(Request& request, pugi::xml_node reply) {
    // Who has left the game has taken his request along.
    const Player other = Player::ByHandle(request.db, request.Text("UUID_Friend")).value_or(Player(request.db, 0));
    const char* word = "SUCCESS";
    if (!HasAsked(request, other, request.player))
        word = "NOT_EXIST_REQUEST_FRIEND";
    else if (request.Text("Confirm") != "YES")
        request.db.Run("DELETE FROM friend_requests WHERE player = ? AND sender = ?", request.player.id, other.id);
    else if (!HasRoom(request, request.player))
        word = "FRIEND_FULL";
    else if (!HasRoom(request, other))
        word = "FRIEND_TARGET_FULL";
    else
        Befriend(request, request.player, other);
    reply.remove_child("result"); // the game reads the whole reply's text
    reply.text().set(word);
}

// --- Letting go

void Remove(Request& request, pugi::xml_node reply) {
    using enum FriendRemoved;
    const auto other = Player::ByHandle(request.db, request.Text("UUID_Friend"));
    // For a player who exists, Failed holds until a friends row is found: letting go somebody who
    // isn't a friend fails.
    FriendRemoved outcome = other ? Failed : Removed; // who has left the game is gone already
    if (Rows row = request.db.Query("SELECT since FROM friends WHERE player = ? AND friend = ?", request.player.id,
                                    other ? other->id : 0);
        row.Next())
        outcome = request.now - row.Int64(0) < trialDays * 86400 ? TooEarly : Removed;
    if (other && outcome == Removed) Part(request, *other);
    reply.append_child("return").append_attribute("value") = Number(outcome);
}

// Lets a friend go without regard to the trial days, against a price. All checks stand before Pay,
// so a refusal here takes nothing.
response_remove_friend_by_items RemoveAtOnce(Request& request) {
    const Player other = Named(request, "uuid_friend");
    if (!AreFriends(request, other)) throw Refusal{ErrorNumber::NOT_EXIST_FRIEND};
    // The reply starts as what the client says it pays. It is then held against the prices on
    // offer, charged and sent back unchanged.
    response_remove_friend_by_items reply{.use_coin = request.Count("use_coin"),
                                          .use_star = request.Count("use_star"),
                                          .use_inventory_item_id = request.Int("use_inventory_item_id"),
                                          .use_inventory_item_count = request.Count("use_inventory_item_count")};
    // One of the prices on offer: "type=2, id=12, count=1".
    auto has = [&](const char* setting) {
        // An item price must match in both id and count. For a currency, id 1 is compared with the
        // coins and any other id with the stars.
        const RewardItemInfo price = Rewards::FromText(request.data.Setting(setting, ""));
        if (price.type == RewardItemType::InventoryItem)
            return reply.use_inventory_item_id == price.id && reply.use_inventory_item_count == price.count;
        return price.type == RewardItemType::Currency &&
               (price.id == 1 ? reply.use_coin : reply.use_star) == price.count;
    };
    if (!has("remove_friend_item_1") && !has("remove_friend_item_2"))
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    Player& player = request.player;
    if (player.Coins() < reply.use_coin) throw Refusal{ErrorNumber::NOT_ENOUGH_COIN};
    if (player.Stars() < reply.use_star) throw Refusal{ErrorNumber::NOT_ENOUGH_STAR};
    if (player.Count(Owned::Item, reply.use_inventory_item_id) < reply.use_inventory_item_count)
        throw Refusal{ErrorNumber::NOT_ENOUGH_INVEN_ITEM};
    request.Pay(reply.use_coin, reply.use_star);
    player.Add(Owned::Item, reply.use_inventory_item_id, -reply.use_inventory_item_count);
    Part(request, other);
    return reply;
}

// --- Presents. Neighbours return them at once.

int Give(Request& request, int64_t only) {
    // With only = 0 the present goes to all friends, otherwise to that one: "? IN (0, friend)" is
    // true for every row or for the one that fits. Friends who already got theirs today are left
    // out by the query, so a repeated call sends nothing more.
    const int64_t me = request.player.id;
    // The ids are gathered first because the loop below changes both tables that the query reads.
    std::vector<int64_t> to;
    for (Rows row = request.db.Query("SELECT friend FROM friends LEFT JOIN presents USING (player, friend)"
                                     " WHERE player = ? AND COALESCE(given, 0) <> ? AND ? IN (0, friend)",
                                     me, request.Today(), only);
         row.Next();)
        to.push_back(row.Int64(0));
    int sent = 0;
    for (int64_t each : to) {
        Player other(request.db, each);
        const bool returns = IsNeighbour(other);
        // Someone who has reached his daily number is passed over without a presents row, so the
        // player's present for today isn't used up on him. Neighbours aren't counted.
        if (!returns && !GetsOneMore(request, other, "presents_today")) continue;
        ++sent;
        request.db.Run("INSERT OR REPLACE INTO presents (player, friend, given) VALUES (?, ?, ?)", me, each,
                       request.Today());
        // A present waits in the row of whoever receives it. From player 7 to friend 9 that is (9,
        // 7); if 9 is a neighbour it is (7, 9), and the present waits for player 7 himself.
        request.db.Run("UPDATE friends SET waiting = waiting + 1 WHERE player = ? AND friend = ?", returns ? me : each,
                       returns ? each : me);
    }
    return sent;
}

void SendPresent(Request& request, pugi::xml_node reply) {
    // A stranger, or a friend who had his present today, gives a count of 0 and no refusal.
    reply.append_child("totalsent").append_attribute("count") = Give(request, Named(request, "UUID_Friend").id);
}
void SendPresents(Request& request, pugi::xml_node reply) {
    reply.append_child("totalsent").append_attribute("count") = Give(request, 0);
}

// As many as there is room for; the others wait.
int TakePresents(Request& request, int64_t only) {
    Player& player = request.player;
    const int can = Can(request);
    // Whoever already holds more than the limit has room for 0, not for a negative number.
    const int room = std::max(0, request.data.SettingInt("water_limit_from_friend") - player.Count(Owned::Item, can));
    std::vector<std::pair<int64_t, int>> taken; // how many from whom
    int count = 0;
    for (Rows row = request.db.Query("SELECT friend, waiting FROM friends"
                                     " WHERE player = ? AND waiting > 0 AND ? IN (0, friend) ORDER BY since",
                                     player.id, only);
         count < room && row.Next();) {
        // The last friend may be emptied only in part. With room for 5 and friends with 3 and 4
        // waiting, 3 and then 2 are taken; the other 2 stay in the row. The updates wait until the
        // query has been read.
        taken.emplace_back(row.Int64(0), std::min(row.Int(1), room - count));
        count += taken.back().second;
    }
    for (auto [from, cans] : taken)
        request.db.Run("UPDATE friends SET waiting = waiting - ? WHERE player = ? AND friend = ?", cans, player.id,
                       from);
    player.Add(Owned::Item, can, count);
    return count;
}

RecvPresentFromFriendResult TakeFriendsPresent(Request& request) {
    const Player other = Named(request, "uuid_friend");
    const int count = TakePresents(request, other.id);
    // Nothing taken means that nothing waits, there is no room, or the two aren't friends. The
    // page for all friends answers the same case with a count of 0.
    if (count == 0) throw Refusal{ErrorNumber::NEED_SYNC_FRIEND};
    return {.uuid_friend = other.Handle(),
            .item_id = Can(request),
            .item_table_key = request.Int64("item_table_key"),
            .item_count = count};
}

RecvPresentFromFriendAllResult TakePresents(Request& request) {
    return {.item_id = Can(request),
            .item_table_key = request.Int64("item_table_key"),
            .item_count = TakePresents(request, 0)};
}

RecvHelpExploreRewardResult TakeHelpCoins(Request& request) {
    Player& player = request.player;
    const int count = static_cast<int>(player.Int(Explorations::helpCount));
    const int coins = static_cast<int>(player.Int(Explorations::helpCoins));
    // Both facts are set to 0 after the coins are paid, so a second call ends here and the coins
    // are paid once.
    if (count == 0) throw Refusal{ErrorNumber::NotExistExploreReward};
    player.Add(Owned::Currency, 1, coins);
    player.SetInt(Explorations::helpCount, 0);
    player.SetInt(Explorations::helpCoins, 0);
    return {.recv_reward_count = count, .reward_money = coins};
}

// --- Another name

ChangeNickResult ChangeNick(Request& request) {
    const std::string& nick = request.Text("nick");
    if (nick == request.player.Text("nick")) throw Refusal{ErrorNumber::SAME_NICK};
    // The price comes from the settings, not from the use_star that the client sends. The same
    // name was refused above, before anything is paid.
    const int price = request.data.SettingInt("friend_nick_change_price");
    request.Pay(0, price);
    request.player.Rename(nick, request.data);
    return {.use_star = price, .nick = nick};
}

// Each row ties a page to its fields and its handler. The spelling changes between pages,
// UUID_Friend here and uuid_friend there, and the handler must read the one in its row.
const Page friendPages[] = {
    {Pages::ajax_GetFriendList_v2, {}, ListFriends},
    {Pages::ajax_GetFoundedUsers, {"NickName", "CurrentPage"}, Search},
    {Pages::ajax_GetRecommandedUsers, {"count"}, Recommend},
    {Pages::ajax_GetRequestedFriendList, {"CurrentPage"}, ListRequests},
    {Pages::ajax_RequestFriend, {"uuid_receiver"}, Ask},
    {Pages::ajax_ConfirmFriendRequest, {"UUID_Friend", "Confirm"}, AnswerRequest},
    {Pages::ajax_RemoveFriend, {"UUID_Friend"}, Remove},
    {Pages::ajax_RemoveFriendByItem,
     {"use_coin", "use_star", "use_inventory_item_id", "use_inventory_item_count", "uuid_friend"},
     RemoveAtOnce},
    {Pages::ajax_SendAPresent, {"UUID_Friend", "nick"}, SendPresent},
    {Pages::ajax_SendPresentsToAll, {"nick_name"}, SendPresents},
    {Pages::ajax_RecvPresentFromFriend, {"uuid_friend", "item_table_key", "item_id"}, TakeFriendsPresent},
    {Pages::ajax_RecvPresentFromFriendAll, {"item_table_key", "item_id"}, TakePresents},
    {Pages::ajax_RecvHelpExploreReward, {}, TakeHelpCoins},
    {Pages::ajax_ChangeNick, {"use_star", "nick"}, ChangeNick},
};

} // namespace

// Looks from the requesting player's side only. That is enough as long as friendships are written
// and deleted in pairs, as Befriend and Part do.
bool AreFriends(const Request& request, const Player& other) {
    return request.db.Query("SELECT 1 FROM friends WHERE player = ? AND friend = ?", request.player.id, other.id)
        .Next();
}

// Doesn't look at the age of the row; old rows go when Recommend next runs for this player.
bool WasRecommended(const Request& request, const Player& other) {
    return request.db.Query("SELECT 1 FROM recommended WHERE player = ? AND other = ?", request.player.id, other.id)
        .Next();
}

// Counts up to 60 a day in a single number, day times 1000 plus count, so nothing has to be reset
// at midnight. On day 20000 a stored 19999057 is below 20000000, and the count starts anew.
// 20000059 still becomes 20000060, and after that the answer is false and nothing is written.
bool GetsOneMore(const Request& request, Player& player, const char* fact) {
    constexpr int most = 60; // a day
    const int64_t none = int64_t{request.Today()} * 1000, before = std::max(player.Int(fact), none);
    if (before >= none + most) return false;
    player.SetInt(fact, before + 1);
    return true;
}
