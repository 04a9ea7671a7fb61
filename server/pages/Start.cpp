// What the game asks for at every start: the time, events, the player's profile, balances and all that he has.
#include "Flowers.h"
#include "Page.h"
#include "Rewards.h"
#include "core/data/QorExtensions.h"
#include "wire/Pages.h"
#include "wire/records/ProfileRecords.h"
#include "wire/records/SeedRecords.h"

namespace {

// A new player has something to spend, cans to water with, and a letter.
void WelcomePlayer(Request& request) {
    Player& player = request.player;
    player.Add(Owned::Currency, 1, 300);
    player.Add(Owned::Currency, 2, 10);
    // The settings choose the can; 140 is the item if they do not name one.
    player.Add(Owned::Item, request.data.SettingInt("default_watercan_item_id", 140), 5);
    // The letter carries another 10 of currency 2, apart from the 10 added directly above.
    player.SendMail(request.now, Request::Bilingual("플럼윅에 어서 오세요!", "Welcome to Plumwick!"),
                    Request::Bilingual("작은 선물을 준비했어요. 정원이 무럭무럭 자라길 바라요.",
                                       "Here is a little something to begin with. May your garden grow and grow."),
                    RewardItemType::Currency, 2, 10);
}
// No tables are needed: the gifts go into the player's ordinary holdings and mail.
const Family startFamily("", WelcomePlayer);

GetServerTimeResult GetServerTime(Request& request) {
    // The adjustment is in minutes, so 540 is nine hours.
    return {.timezone_adjust_in_mins = 540, .server_datetime = request.Date()};
}

GetCurrencyResult GetCurrency(Request& request) {
    // Hearts are counted as currency 3, and GetUserData reads them the same way, so the two pages
    // agree.
    return {.money = request.player.Coins(),
            .star = request.player.Stars(),
            .heart = request.player.Count(Owned::Currency, 3)};
}

// Read at the start and written while playing: what the form has is stored first.
void GetUserProperties(Request& request, pugi::xml_node reply) {
    constexpr size_t longestComment = 60;
    Player& player = request.player;
    // Tested before anything is stored, so a refused comment leaves the other fields of the form
    // unsaved too.
    if (!Player::IsLine(request.Text("Comment"), longestComment)) throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // Updated on each call that gets this far, even if the form brings nothing to store.
    player.SetInt("seen", request.now);
    // A field the form leaves out keeps its stored value. The form's names are also the stored
    // names, so renaming one here would lose sight of what players already have.
    for (const char* key : {"cnt_Gnarlet", "cnt_Illust", "Avata", "Avata2", "AvataIllust"})
        if (request.form.Has(key)) player.SetInt(key, request.Count(key));
    for (const char* key : {"Comment", "PushToken"})
        if (request.form.Has(key)) player.SetText(key, request.Text(key));

    auto write = [&](const std::string& name, const std::string& value) {
        reply.append_child(name.c_str()).text().set(value.c_str());
    };
    write("nickname", player.Text("nick"));
    write("comment", player.Text("Comment"));
    // The second argument is what a player gets who has never stored a value, so the element is
    // never missing from the reply.
    write("avata", player.Text("Avata", "10001"));
    write("avata2", player.Text("Avata2", "10001"));
    write("avataillust", player.Text("AvataIllust", "0"));
    write("cntgnarlet", player.Text("cnt_Gnarlet", "0"));
    write("cntillust", player.Text("cnt_Illust", "0"));
    // All ten slots are written, badge_slot_1 to badge_slot_10, with "0" for an unused one. The
    // element and the stored value share one name.
    for (int slot = 1; slot <= 10; ++slot) {
        std::string name = "badge_slot_" + std::to_string(slot);
        write(name, player.Text(name, "0"));
    }
    // The creation time is a column of the players table and not one of the named values, so it
    // needs its own query, and Next() must be called before it can be read.
    Rows created = request.db.Query("SELECT created FROM players WHERE id = ?", player.id);
    created.Next();
    write("created_time", Request::Date(created.Int64(0)).ToText("yyyy/MM/dd HH:mm:ss"));
    // Written by SetOption in Profile.cpp: 1 when push is disabled, and "0" here for a player who
    // never chose.
    write("ignore_push", player.Text("ignore_push", "0"));
    write("server_datetime", request.Date().ToText("yyyy/MM/dd HH:mm:ss"));
    // Today's changes and the limit are sent side by side, so the client can tell how many are
    // left.
    write("flower_ads", std::to_string(Flowers::ChangedToday(request)));
    write("flower_ads_limit", std::to_string(Flowers::changesADay));
    write("left_next_day_per_second", std::to_string(Rewards::LeftToday(request)));
}

// Every pass the player ever had; the game knows the parts by their order.
void WritePasses(const Request& request, pugi::xml_node list) {
    const Player& player = request.player;
    // Walks the content and not the player's values, so a stored pass is listed only while its row
    // exists.
    for (const DataRow& row : request.data.Rows(DBNames::VIP)) {
        const std::string id = row["id"];
        const int64_t end = player.Int("pass_end_" + id);
        // An end of 0 means the player never had this pass. One that has run out keeps its end and
        // is still listed.
        if (end == 0) continue;
        pugi::xml_node pass = list.append_child("subscribe");
        auto write = [&](const char* name, const std::string& value) {
            pass.append_child(name).text().set(value.c_str());
        };
        // The name is the fact followed by the pass's id: for id "7", "pass_start_" reads
        // "pass_start_7".
        auto stamp = [&](const char* fact) {
            return QorExtensions::ToDateTime2String(Request::Date(player.Int(fact + id)));
        };
        write("id", id);
        write("start", stamp("pass_start_"));
        write("end", stamp("pass_end_"));
        // Never below 0. With an end of 2200 at time 1600, 600 are left; with an end of 1000, it
        // is 0 and not -600.
        write("left", std::to_string(std::max<int64_t>(0, end - request.now)));
        write("last_reward", stamp("pass_reward_"));
        // A pass that ends at this very moment is expired, in agreement with the 0 written as
        // left.
        write("expired", end > request.now ? "False" : "True");
    }
}

void GetUserData(Request& request, pugi::xml_node reply) {
    const Player& player = request.player;
    const GameData& data = request.data;
    auto write = [&](const char* name, const std::string& value) {
        reply.append_child(name).text().set(value.c_str());
    };
    // Counted from 0, coins are part 1, stars part 2 and hearts part 8; nobody reads the others.
    write("udata", "0_" + std::to_string(player.Coins()) + '_' + std::to_string(player.Stars()) + "_0_0_0_0_0_" +
                       std::to_string(player.Count(Owned::Currency, 3)));
    // The element names mislead: seeds and bought skins go out as uillust, while useed below
    // carries items.
    write("uillust", player.Flags(Owned::Seed));
    write("ubook_c", player.Flags(Owned::CreatureMix));
    write("explore", player.Flags(Owned::Exploration));
    // The bound for the list is the highest number in the content, so new rows there widen it
    // without a change here.
    write("ubookn", player.SlotList(Owned::CreatureNormal, data.Highest(DBNames::GNARLET_N)));
    write("ubookr", player.SlotList(Owned::CreatureRare, data.Highest(DBNames::GNARLET_R)));
    write("useed", player.SlotList(Owned::Item, data.Highest(DBNames::INVENTORY_ITEM)));
    // The tutorial's bound is fixed: steps above 100 would need this number raised.
    write("ututorial", player.SlotList(Owned::TutorialStep, 100));
    write("umaterial", player.SlotList(Owned::Material, data.Highest(DBNames::MATERIAL_LIST)));
    WritePasses(request, reply.append_child("subscribe_list"));
}

// Names ending in "?" are those the form may leave out, which is why GetUserProperties asks Has
// before storing one. GetServerTime alone is marked Page::Everyone; it uses nothing of the player.
const Page startPages[] = {
    {Pages::ajax_GetServerTime, {}, GetServerTime, Page::Everyone},
    {Pages::ajax_GetCurrency, {}, GetCurrency},
    {Pages::ajax_GetUserProperties_v3,
     {"ContentsVersion?", "BuildNo?", "DeviceType?", "PushToken?", "cnt_Gnarlet?", "cnt_Illust?", "Avata?", "Avata2?",
      "AvataIllust?", "Comment?"},
     GetUserProperties},
    {Pages::ajax_GetUserData_v3, {}, GetUserData},
};

} // namespace
