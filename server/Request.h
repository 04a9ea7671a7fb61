#pragma once
#include "GameData.h"
#include "Player.h"
#include "engine/base/DateTime.h"
#include "wire/Form.h"
#include "wire/GlobalConsts.h"

// What a page gets to answer one request. All that it writes is one transaction.
struct Request {
    const Form& form;
    Database& db;
    const GameData& data;
    int64_t now;               // seconds since 1970, by the server's own clock
    Player player;             // who asks; id 0 on pages that are open to everyone
    bool trustSignIns = false; // proofs of outside accounts are taken as they are: for development only

    // What the reply says; whatever is not 0 is a refusal to the client. Changes stay, unlike with a Refusal.
    int result = 0;
    // The reply holds a key to the garden, and is not kept for a request that is sent again.
    bool secretReply = false;
    // The player that this request makes. It is there beforehand when the answer was lost, and the request comes again.
    int64_t made = 0;

    // --- Words. What is stored or shown in both languages is one text; `Read` gives the half that who asks can read,
    // and any other text as it is.
    bool inEnglish = false;
    static std::string Bilingual(std::string_view korean, std::string_view english);
    std::string Read(std::string_view text) const;

    // The version of the tables that the game has. "" from programs that don't say, which know their prices themselves.
    std::string tables;

    // --- The form. Text of another kind is refused as Invalid_InputParammeter.
    const std::string& Text(std::string_view key) const { return form[key]; }
    int64_t Int64(std::string_view key) const;
    int Int(std::string_view key) const;
    int Count(std::string_view key) const; // from 0 on

    // Refused with NEED_SYNC_SHOP when he was shown what other tables say: nobody gives or gets what he hasn't seen.
    void ExpectSameTables() const;

    // Takes the price, by the same tables. Refused with NEED_SYNC_CURRENCY when the player can't pay, and when the
    // balances that the form names ("current_money", "current_star") are not his: so a purchase that is sent again is
    // not charged again.
    void Pay(int coins, int stars);
    // The same for a price as tables have it; types 1 and "coin" are coins, 2 and "star" stars.
    struct Price {
        int coins = 0, stars = 0;
    };
    static Price PriceOf(std::string_view type, int value);
    void Pay(const Price& price) { Pay(price.coins, price.stars); }
    // And for items or materials, as many as the tables say.
    void Pay(Owned kind, int id, int count);

    // --- Time. A form may be a little older than the state that it meets, and is no less honest for it.
    static constexpr int slack = 3;    // seconds by which the player's clock may be ahead
    static constexpr int grace = 3600; // seconds for which what he was shown still holds: he thinks, or was in a tunnel
    // The calendar by which days change: the same everywhere, UTC+9.
    static engine::DateTime Date(int64_t seconds);
    engine::DateTime Date() const { return Date(now); }
    int Today() const { return Date().DayCode(); } // 20240531

    // --- Passwords and answers are kept as salted hashes that are slow to make. So that nobody else waits for one,
    // these raise SlowWork the first time: what the page has written is undone, the sender's own thread does the work,
    // and the page begins again with the hash at hand.
    std::string Hash(const std::string& secret);
    bool Matches(const std::string& secret, const std::string& hash);
    struct SlowWork {
        std::string name;
        std::function<std::string()> work;
    };
    std::map<std::string, std::string>& slowWork; // done so far, by name
};
