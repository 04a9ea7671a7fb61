/*
 * Reads and writes one player's things, names, facts, timers and mail, each call going straight to
 * the database. The object holds only an id and the database, so copies cost little and cannot
 * fall out of step. Changes that can fail raise a Refusal and count on the whole request being
 * undone. Names live twice: as written among the facts, and in comparable form in a table of their
 * own.
 */
#include "Player.h"

#include "GameData.h"
#include "Nick.h"
#include "core/rules/ForbiddenWords.h"
#include "engine/net/Url.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "wire/DataSlotList.h"
#include "wire/GlobalConsts.h"

namespace {

constexpr int slotsPerRow = 10;
// Add stops here, which still fits an int.
constexpr int most = 2'000'000'000;
constexpr int64_t mailDays = 30;
constexpr size_t longestNick = 10;

// Kinds without a case of their own share the inventory's code, new ones too.
int RefusalCode(Owned kind) {
    switch (kind) {
    case Owned::Currency:
        return ErrorNumber::NEED_SYNC_CURRENCY;
    case Owned::Material:
        return ErrorNumber::NEED_SYNC_MATERIAL;
    default:
        return ErrorNumber::NEED_SYNC_INVENTORY;
    }
}

} // namespace

// The way to a player by a handle from outside: unlike the constructor, it makes sure that the row
// exists.
std::optional<Player> Player::ByHandle(Database& db, std::string_view handle) {
    Rows row = db.Query("SELECT id FROM players WHERE handle = ?", handle);
    if (!row.Next()) return {};
    return Player(db, row.Int64(0));
}

std::string Player::Handle() const {
    Rows row = db->Query("SELECT handle FROM players WHERE id = ?", id);
    return row.Next() ? row.Text(0) : "";
}

bool Player::NickTaken(Database& db, std::string_view nick) {
    // The table holds comparable forms, so the nick must be brought into the same form before it
    // is looked up.
    return db.Query("SELECT 1 FROM nicks WHERE nick = ?", ComparableNick(nick)).Next();
}

bool Player::IsLine(std::string_view escaped, size_t longest) {
    // Unescaped first, or a line break could pass as "%0A". Composed too, so that a Hangul
    // syllable written in parts counts as one unit, not two or three.
    const std::string text = engine::ComposeHangul(engine::UnescapeUrl(escaped));
    for (size_t at = 0; at < text.size();) {
        const char32_t c = engine::NextCodePoint(text, at);
        if (c < ' ' || c == 127 || c == 0xFFFD) return false; // the last stands for broken ones
    }
    // Characters beyond U+FFFF count as two. An empty text passes, which is why IsNick tests for
    // that itself.
    return engine::Utf16Length(text) <= longest;
}

bool Player::IsNick(std::string_view nick, const GameData& data) {
    const std::string plain = ComparableNick(nick);
    // Forbidden words are sought in the comparable form, where unseen letters cannot split them;
    // the length is taken of the nick as written.
    return !plain.empty() && IsLine(nick, longestNick) &&
           !ForbiddenWords::InName(plain, ForbiddenWords::Read(data.Rows(DBNames::WORD_FILTERING)));
}

void Player::Rename(std::string_view nick, const GameData& data) {
    if (!IsNick(nick, data)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // The player's own entry goes first, or changing "Ann" to "ANN" would be refused as taken. If
    // another has the name, the Refusal brings the entry back.
    db->Run("DELETE FROM nicks WHERE player = ?", id);
    if (NickTaken(*db, nick)) throw Refusal{ErrorNumber::Duplicated_Nick_Name};
    db->Run("INSERT INTO nicks (nick, player) VALUES (?, ?)", ComparableNick(nick), id);
    SetText("nick", nick);
}

int Player::Count(Owned kind, int64_t thing) const {
    Rows row = db->Query("SELECT count FROM owned WHERE player = ? AND kind = ? AND id = ?", id, kind, thing);
    return row.Next() ? row.Int(0) : 0;
}

// Sets the count itself, without the bounds that Add keeps. A count of 0 stays as a row, which All
// passes over.
void Player::Set(Owned kind, int64_t thing, int count) {
    db->Run(
        "INSERT INTO owned (player, kind, id, count) VALUES (?, ?, ?, ?)"
        " ON CONFLICT DO UPDATE SET count = excluded.count",
        id, kind, thing, count);
}

void Player::Add(Owned kind, int64_t thing, int change) {
    if (change == 0) return;
    // Summed in 64 bits: 2,000,000,000 and 500,000,000 would overflow an int before the cap could
    // apply.
    int64_t count = int64_t(Count(kind, thing)) + change;
    if (count < 0) throw Refusal{RefusalCode(kind)};
    Set(kind, thing, static_cast<int>(std::min<int64_t>(count, most)));
}

std::map<int, int> Player::All(Owned kind) const {
    std::map<int, int> counts;
    for (Rows row = db->Query("SELECT id, count FROM owned WHERE player = ? AND kind = ? AND count > 0", id, kind);
         row.Next();)
        counts[row.Int(0)] = row.Int(1);
    return counts;
}

std::string Player::SlotList(Owned kind, int highestId) const {
    // Rows are known by kind and place: every player's are the same, so that nothing needs to be looked up.
    DataSlotList slots;
    // Rounded up, and never less than one: 25 gives (25 + 9) / 10 = 3 rows, 0 gives 1. The third
    // row of kind 2 has the id 20003.
    int rows = std::max(1, (highestId + slotsPerRow - 1) / slotsPerRow);
    for (int row = 1; row <= rows; ++row)
        slots.list.push_back(
            {Number(kind) * 10000 + row, static_cast<uint16_t>(row), std::vector<int32_t>(slotsPerRow)});
    for (auto [thing, count] : All(kind)) slots.Set(thing, count);
    return slots.ToString();
}

// Tells only whether there is any, not how many: five of thing 2 and nothing else give "0_0_1".
// The first place belongs to id 0 and is always 0.
std::string Player::Flags(Owned kind) const {
    const std::map<int, int> counts = All(kind);
    const int highest = counts.empty() ? 0 : counts.rbegin()->first;
    std::string flags = "0";
    for (int thing = 1; thing <= highest; ++thing) flags += counts.contains(thing) ? "_1" : "_0";
    return flags;
}

std::vector<int64_t> Player::Chunks(Owned kind, int highestId) const {
    std::vector<bool> flags(static_cast<size_t>(std::max(1, highestId)));
    for (auto [thing, count] : All(kind))
        if (thing >= 1 && thing <= highestId) flags[static_cast<size_t>(thing - 1)] = true;
    return BitUtil::ToChunks(flags);
}

std::string Player::Text(std::string_view name, std::string_view byDefault) const {
    Rows row = db->Query("SELECT value FROM facts WHERE player = ? AND name = ?", id, name);
    return row.Next() ? row.Text(0) : std::string(byDefault);
}

int64_t Player::Int(std::string_view name, int64_t byDefault) const {
    // A fact that is missing and one that is no number both give the default.
    return engine::ParseInt64(Text(name)).value_or(byDefault);
}

void Player::SetText(std::string_view name, std::string_view value) {
    db->Run("INSERT INTO facts (player, name, value) VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET value = excluded.value",
            id, name, value);
}

// Timers that have run out are found as well, since the end is not compared with the time; callers
// such as Flowers::IsFresh do that.
std::optional<Player::Timer> Player::FindTimer(CooltimeType timer) const {
    Rows row = db->Query("SELECT item, start, end FROM timers WHERE player = ? AND id = ?", id, timer);
    if (!row.Next()) return {};
    return Timer{timer, row.Int(0), row.Int64(1), row.Int64(2)};
}

std::vector<Player::Timer> Player::Timers() const {
    std::vector<Timer> timers;
    for (Rows row = db->Query("SELECT id, item, start, end FROM timers WHERE player = ? ORDER BY id", id); row.Next();)
        timers.push_back({static_cast<CooltimeType>(row.Int(0)), row.Int(1), row.Int64(2), row.Int64(3)});
    return timers;
}

void Player::SetTimer(const Timer& timer) {
    // Replaces the whole row, so whoever needs the old item or start must read it before.
    db->Run("INSERT OR REPLACE INTO timers (player, id, item, start, end) VALUES (?, ?, ?, ?, ?)", id, timer.id,
            timer.item, timer.start, timer.end);
}

void Player::SendMail(int64_t now, std::string_view title, std::string_view message, RewardItemType type,
                      int64_t itemId, int count) {
    // The present is only noted in the mail here; the player's counts do not change. It expires 30
    // * 86400 = 2,592,000 seconds after sending.
    db->Run(
        "INSERT INTO mail (player, title, message, item_type, item_id, item_count, sent, expires, taken)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, 0)",
        id, title, message, type, itemId, count, now, now + mailDays * 86400);
}
