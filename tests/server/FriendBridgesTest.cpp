// Mail, friends and invitations against the real server.
#include "BridgesTest.h"
#include "net/FriendInviteServerBridge.h"
#include "net/FriendServerBridge.h"
#include "net/MailServerBridge.h"

namespace {

using enum RewardItemType;

// The callbacks made here add what they hear to answers, which is what the rows of Play are
// compared with.
struct FriendBridges : Bridges {
    // Hears that value of the first such element of the reply: an attribute, or a child's text.
    FriendServerBridge::Document Reads(const char* element, const char* value) {
        // Copies the two pointers, so they must outlive the call; the tests pass literals.
        return [=, this](const engine::XmlDocument& reply) {
            // A missing element gives an empty node, and its value an empty text: nothing is added
            // and nothing fails.
            const pugi::xml_node node = engine::FindElement(*reply, element);
            answers += node.attribute(value) ? node.attribute(value).as_string() : node.child(value).text().as_string();
        };
    }
    // For replies of which only the arrival matters. The using lines below are needed because the
    // functions declared here would otherwise hide those of the same name in Bridges.
    FriendServerBridge::Document Hears() {
        return [this](const engine::XmlDocument&) { answers += "ok"; };
    }
    using Bridges::Hears;
    using Bridges::Reads;
    // For a value that later steps need, such as a key that goes into the expected requests.
    std::string Ask(const Action& call) {
        Run(call);
        return answers;
    }
    // Another player signs in on this device; the first one's identity comes back.
    std::pair<std::string, std::string> SignInAnew() {
        // Copied before the new account is made, because that overwrites both in memory.
        std::pair<std::string, std::string> before{memory.uuid, memory.userkey};
        Run([] { ServerBridges::account.CreateAccount(AccountType::GUEST, {}, [] {}, [] {}); });
        // Without a new uuid the rest of the test would have the player deal with himself.
        EXPECT_NE(memory.uuid, before.first);
        ReadState();
        return before;
    }
    FriendServerBridge& friends = ServerBridges::friend_;
};

TEST_F(FriendBridges, Mail) {
    MailServerBridge& mail = ServerBridges::mail;
    MailList_v3 list;
    // The same single letter is read in both languages; the list of the last round stays for the
    // steps below.
    for (auto [language, title] : {std::pair("eng", "Welcome to Plumwick!"), {"kor", "플럼윅에 어서 오세요!"}}) {
        memory.LangPath = language;
        Run([&] { mail.GetMailList(1, [&](MailList_v3& reply) { list = reply; }); });
        // Stops the test before the first entry of an empty list is read.
        ASSERT_EQ(list.mails.size(), 1u);
        EXPECT_EQ(list.mails[0].mail_title, title);
    }
    // Refers into list, which therefore must not be filled again; the later GetMailList call only
    // listens for the reply.
    const auto& letter = list.mails[0];
    // The count is copied, since the parameter is gone when the step runs; letter and mail live on
    // in the test.
    auto take = [&](int count) {
        return [&, count] {
            mail.GetAttachedItem(letter.idx, letter.item_type, letter.item_id, count,
                                 [&](RewardItemInfo reward) { answers += std::to_string(reward.count); });
        };
    };
    const std::string form = "ajax_RecvMail K mail_key=" + std::to_string(letter.idx) +
                             " reward_item_type=1 reward_item_id=2 reward_item_count=10";
    // Asking for 1000 brings nothing and leaves the letter as it was, so the true 10 can still be
    // taken, once. 5000000000 is more than 4294967295, the most 32 bits hold; cut short, it would
    // go out as 705032704.
    Play({
        {[&] { mail.GetMailCount(Reads(&MailInfo::item_not_recv_count)); }, "ajax_GetMailCount_v2 U", "1"},
        {[&] { mail.GetMailList(3, Hears<MailList_v3>("list")); }, "ajax_GetMailList_v3 U page=3", "list"},
        {take(1000), "ajax_RecvMail .*", "!"},
        {take(10), form.c_str(), "10", "", "!"},
        {take(10), "ajax_RecvMail .*", "!"},
        // A key beyond 32 bits comes to the server whole.
        {[&] {
             mail.GetAttachedItemAsGetAll(5000000000, 0, 0, 0,
                                          [&](bool ok, RewardItemInfo) { answers += ok ? "yes" : "no"; });
         },
         "ajax_RecvMail K mail_key=5000000000 reward_item_type=0 reward_item_id=0 reward_item_count=0", "no", "", "no"},
        {[&] { mail.CheckMailItem("2", Reads(&response_CheckMail::exist), Says("no")); },
         "ajax_CheckMail U item_type=9 item_id=2", "0", "", "no!"},
    });
    ReadState(); // whoever opens the letter applies its present
    // A new player has 10 stars, and the letter brought 10 more.
    EXPECT_EQ(Balance(), "300/20");
}

// Neighbours agree at once, and return presents.
TEST_F(FriendBridges, FriendsAndPresents) {
    const std::string key = Ask([&] { friends.GetRecommendFriendListToFind(Reads("recommandeduser", "uuid")); });
    // The key becomes part of the patterns below, and an empty one would let them match the wrong
    // request.
    ASSERT_FALSE(key.empty());
    // The expected requests are regular expressions, so the stars that stand in place of uuid and
    // key are escaped.
    const std::string ask = "ajax_RequestFriend user_key=\\*\\*\\* uuid_sender=\\*\\*\\* uuid_receiver=" + key,
                      give =
                          "ajax_SendAPresent user_key=\\*\\*\\* UUID_Player=\\*\\*\\* UUID_Friend=" + key + " nick=.*",
                      take = "ajax_RecvPresentFromFriend K uuid_friend=" + key + " item_table_key=[0-9]+ item_id=140",
                      part = "ajax_RemoveFriend user_key=\\*\\*\\* UUID_Player=\\*\\*\\* UUID_Friend=" + key,
                      pay =
                          "ajax_RemoveFriendByItems U use_coin=0 use_star=0 use_inventory_item_id=12 "
                          "use_inventory_item_count=1 uuid_friend=" +
                          key;
    auto takeOne = [&] { friends.TakePresent(key, Reads(&RecvPresentFromFriendResult::item_count)); };
    // The price is one piece of item 12. The same step is refused while the player has none and
    // succeeds once he owns one.
    auto remove = [&] { friends.RemoveFriend(key, {{"", InventoryItem, 12, 1}}, Says("done"), Says("no")); };
    // The order matters: there is no present to take until one has been sent, and after the single
    // present neither sending to all nor taking from all finds anything left, hence the two zeros.
    Play({
        {[&] { friends.GetRecommendFriendListToSelect(Hears()); },
         "ajax_GetRecommandedUsers UUID_Player=\\*\\*\\* user_key=\\*\\*\\* count=1", "ok"},
        {[&] { friends.RequestFriend(key, Says("asked")); }, ask.c_str(), "asked!", "", "!"},
        {[&] { friends.GetFriendList(Reads("friend", "fuuid")); }, "ajax_GetFriendList_v2 U", key.c_str()},
        {takeOne, take.c_str(), "!", "", "!"},
        {[&] { friends.SendPresent(key, Says("sent")); }, give.c_str(), "sent"},
        {[&] { friends.SendPresentAll(Reads("totalsent", "count")); },
         "ajax_SendPresentsToAll user_key=\\*\\*\\* UUID_Player=\\*\\*\\* nick_name=.*", "0"}, // once a day
        {takeOne, take.c_str(), "1"},
        {[&] { friends.TakePresentAll(Reads(&RecvPresentFromFriendAllResult::item_count)); },
         "ajax_RecvPresentFromFriendAll K item_table_key=[0-9]+ item_id=140", "0", "", "!"},
        // New friends are let go at a price only, which the player lacks.
        {[&] {
             friends.RemoveFriend(key, [&](const engine::XmlDocument& reply, std::string who) {
                 answers += engine::FindElement(*reply, "return").attribute("value").as_string();
                 EXPECT_EQ(who, key);
             });
         },
         part.c_str(), "2"},
        {remove, pay.c_str(), "no!", "", "no!"},
    });
    // Both ways of parting were refused, so the friend is still counted.
    EXPECT_EQ(memory.friendcount, 1);
    Own({{InventoryItem, 12, 1}});
    EXPECT_EQ(rules.GetItemHaveCount(140), 6);
    Play({{remove, pay.c_str(), "done"}});
    ExpectSame();
    // No listener is given, yet the bridge itself brings the count up to date.
    Run([&] { friends.GetFriendList({}); });
    EXPECT_EQ(memory.friendcount, 0);
    // Friends again on the same day, who had his present.
    Run([&] { friends.RequestFriend(key, {}); });
    // Parting and meeting again doesn't start the day anew: the present sent before still counts.
    Play({{[&] { friends.SendPresentAll(Reads("totalsent", "count")); }, "ajax_SendPresentsToAll .*", "0"}});
}

// A second player asks the first.
TEST_F(FriendBridges, RequestsAndInvitations) {
    FriendInviteServerBridge& invite = ServerBridges::friendInvite;
    std::string code;
    // Asked while the first player is signed in, for the code must be his.
    Run([&] { invite.GetRecommendState([&](RecommendStateResult& reply) { code = reply.recommend_public_serial; }); });
    ASSERT_FALSE(code.empty());
    // From here on the second player acts, until the first one's identity is put back.
    const auto first = SignInAnew();
    auto name = [&](const std::string& target) {
        // The target is copied, because "nobody" is only a temporary string that ends before the
        // step runs.
        return [&, target] { invite.RegistRecommendTarget(target, Reads(&RecommendRegisterTargetResult::result)); };
    };
    const std::string form = "ajax_RegisterRecommendTarget K target_user_public_serial=" + code;
    // 612 answers a code that nobody has. The right code is accepted once; the second time it
    // gives 613, as the player has already named someone.
    Play({
        {[&] { invite.GetRecommendRewardInfoList(Hears<RecommendRewardInfoListResult>("list")); },
         "ajax_GetRecommendRewardInfoList K", "list", "", "!"},
        {name("nobody"), "ajax_RegisterRecommendTarget .*", "612"},
        {name(code), form.c_str(), "0", "", "!"},
        {name(code), form.c_str(), "613"},
    });
    // The code is the handle by which others know a player, too.
    Run([&] { friends.RequestFriend(code, {}); });
    // Only the identity changes back, which is enough for the server to answer as to the first
    // player.
    std::tie(memory.uuid, memory.userkey) = first;
    const std::string sender = Ask([&] { friends.GetFriendRequestList(1, Reads("requestedusers", "uuid")); });
    ASSERT_FALSE(sender.empty());
    // These replies carry their answer as bare text, without an element to look for.
    auto answer = [&](const engine::XmlDocument& reply) { answers += engine::InnerText(reply->document_element()); };
    const std::string yes =
        "ajax_ConfirmFriendRequest user_key=\\*\\*\\* UUID_Player=\\*\\*\\* UUID_Friend=" + sender + " Confirm=YES";
    // The request is used up by the YES, so the NO after it finds none. The count of 1 comes from
    // the second player, who named the code above.
    Play({
        {[&] { friends.GetFriendRequestList(2, Hears()); }, "ajax_GetRequestedFriendList U CurrentPage=2", "ok"},
        {[&] { friends.ConfirmFriendRequest(sender, answer); }, yes.c_str(), "SUCCESS"},
        {[&] { friends.DenyFriendRequest(sender, answer); }, "ajax_ConfirmFriendRequest .* Confirm=NO",
         "NOT_EXIST_REQUEST_FRIEND"},
        {[&] { invite.GetRecommendState(Reads(&RecommendStateResult::recommended_count)); },
         "ajax_UpdateRecommendState K", "1", "", "!"},
    });
}

TEST_F(FriendBridges, NamesAndProfile) {
    auto rename = [&](const char* nick) {
        return [&, nick] { friends.ChangeNickName(nick, Reads(&ChangeNickResult::result)); };
    };
    // Two requests are expected, parted by a line break: after the refusal the bridge asks for the
    // currency again.
    Play({{rename("봄날"), "ajax_ChangeNick K use_star=30 nick=%eb%b4%84%eb%82%a0\najax_GetCurrency K", "!", "",
           "!"}}); // 10 stars
    Own({{Currency, 2, 35}});
    // A blank doesn't hide a forbidden word, and the name one already bears is answered with 532.
    // Names come back percent-encoded; the search finds its word at the end of a longer name.
    Play({
        {rename("Sh it"), "ajax_ChangeNick .*", "!"},
        {rename("봄날"), "ajax_ChangeNick .*", "0"},
        {rename("봄날"), "ajax_ChangeNick .*", "532"},
        {[&] { friends.GetSearchFriendList("할머니", 1, Reads("recommandeduser", "nickname")); },
         "ajax_GetFoundedUsers UUID_Player=\\*\\*\\* user_key=\\*\\*\\* NickName=%.* CurrentPage=1",
         "%ec%bd%a9%ec%9d%b4%ed%95%a0%eb%a8%b8%eb%8b%88"},
        {[&] { friends.GetUserProperties(Reads("Reply", "nickname")); },
         "ajax_GetUserProperties_v3 U cnt_Gnarlet=0 cnt_Illust=[0-9]+", "%eb%b4%84%eb%82%a0"},
        {[&] { friends.GetUserPropertiesOnFriendEdit("hi there", "10002", "10003", "4", Reads("Reply", "avata2")); },
         "ajax_GetUserProperties_v3 U Comment=hi\\+there Avata=10002 Avata2=10003 AvataIllust=4", "10003"},
        {[&] { friends.GetFriendVezezuPresent(Reads(&RecvHelpExploreRewardResult::result)); },
         "ajax_RecvHelpExploreReward U", "552", "", "2"},
    });
    ReadState(); // whoever asked takes the price
    // 35 stars less the 30 for the one name that was accepted; the refused ones cost nothing.
    EXPECT_EQ(Balance(), "300/5");
}

} // namespace
