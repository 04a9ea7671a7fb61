// Mail, friends and invitations against the real server.
#include "BridgesTest.h"
#include "net/FriendInviteServerBridge.h"
#include "net/FriendServerBridge.h"
#include "net/MailServerBridge.h"

namespace {

struct FriendBridges : Bridges {
    FriendServerBridge& friends = ServerBridges::friend_;
    // The first of these in the reply; of elements or attributes.
    FriendServerBridge::Document Reads(const char* element, const char* value, std::string& into) {
        return [=, this, &into](const engine::XmlDocument& reply) {
            const pugi::xml_node node = engine::FindElement(*reply, element);
            into = node.attribute(value) ? node.attribute(value).as_string() : node.child(value).text().as_string();
            answers += "ok";
        };
    }
};

TEST_F(FriendBridges, Mail) {
    MailServerBridge& mail = ServerBridges::mail;
    MailInfo info;
    MailList_v3 list;
    EXPECT_EQ(Run([&] { mail.GetMailCount([&](MailInfo& reply) { info = reply; }); }), "ajax_GetMailCount_v2 U\n");
    EXPECT_EQ(Run([&] { mail.GetMailList(1, [&](MailList_v3& reply) { list = reply; }); }),
              "ajax_GetMailList_v3 U page=1\n");
    EXPECT_EQ(info.item_not_recv_count, 1);
    ASSERT_EQ(list.mails.size(), 1u);
    const auto& letter = list.mails[0];
    std::string taken;
    auto take = [&](int count) {
        return Run([&] {
            mail.GetAttachedItem(letter.idx, letter.item_type, letter.item_id, count,
                                 [&](RewardItemInfo reward) { taken += std::to_string(reward.count); });
        });
    };
    take(1000);
    EXPECT_EQ(taken + boxes, "!");
    EXPECT_EQ(take(10), "ajax_RecvMail K mail_key=" + std::to_string(letter.idx) +
                            " reward_item_type=1 reward_item_id=2 reward_item_count=10\n");
    EXPECT_EQ(taken + boxes, "10");
    take(10);
    EXPECT_EQ(taken + boxes, "10!");
    // A key beyond 32 bits comes to the server whole.
    EXPECT_EQ(Run([&] {
                  mail.GetAttachedItemAsGetAll(5000000000, 0, 0, 0,
                                               [&](bool ok, RewardItemInfo) { taken = ok ? "yes" : "no"; });
              }),
              "ajax_RecvMail K mail_key=5000000000 reward_item_type=0 reward_item_id=0 reward_item_count=0\n");
    EXPECT_EQ(taken + boxes, "no");
    EXPECT_EQ(Run([&] { mail.CheckMailItem("2", Hears<response_CheckMail>("free")); }),
              "ajax_CheckMail U item_type=9 item_id=2\n");
    EXPECT_EQ(answers, "free");
}

// Neighbours agree at once, and return presents.
TEST_F(FriendBridges, FriendsAndPresents) {
    std::string key, name;
    Run([&] { friends.GetRecommendFriendListToFind(Reads("recommandeduser", "uuid", key)); });
    ASSERT_FALSE(key.empty());
    Run([&] { friends.RequestFriend(key, Says("asked")); });
    EXPECT_EQ(answers + boxes, "asked!");
    std::string listed;
    Run([&] { friends.GetFriendList(Reads("friend", "fuuid", listed)); });
    EXPECT_EQ(listed, key);
    EXPECT_EQ(memory.friendcount, 1);

    Run([&] { friends.TakePresent(key, Hears<RecvPresentFromFriendResult>("can")); });
    EXPECT_EQ(answers + boxes, "!");
    std::string sent;
    Run([&] { friends.SendPresentAll(Reads("totalsent", "count", sent)); });
    EXPECT_EQ(sent, "1");
    Run([&] { friends.SendPresentAll(Reads("totalsent", "count", sent)); });
    EXPECT_EQ(sent, "0");
    int cans = 0;
    Run([&] { friends.TakePresentAll([&](RecvPresentFromFriendAllResult& reply) { cans = reply.item_count; }); });
    EXPECT_EQ(cans, 1);

    // New friends are let go at a price only, which the player lacks.
    std::string outcome;
    Run([&] {
        friends.RemoveFriend(key, [&](const engine::XmlDocument& reply, std::string who) {
            outcome = engine::FindElement(*reply, "return").attribute("value").as_string();
            outcome += who == key ? "" : "?";
        });
    });
    EXPECT_EQ(outcome, "2");
    const std::vector<ConfirmUseItemData> price{{"", RewardItemType::InventoryItem, 12, 1}};
    EXPECT_THAT(Run([&] { friends.RemoveFriend(key, price, Says("done")); }),
                testing::StartsWith("ajax_RemoveFriendByItems U use_coin=0 use_star=0 use_inventory_item_id=12 "
                                    "use_inventory_item_count=1 uuid_friend="));
    EXPECT_EQ(answers + boxes, "done!");
    Run([&] { friends.GetFriendList({}); });
    EXPECT_EQ(memory.friendcount, 1);
}

TEST_F(FriendBridges, RequestsNamesAndInvitations) {
    // A second player, who asks the first.
    const std::string uuid = memory.uuid, userkey = memory.userkey;
    std::string code;
    FriendInviteServerBridge& invite = ServerBridges::friendInvite;
    Run([&] { invite.GetRecommendState([&](RecommendStateResult& reply) { code = reply.recommend_public_serial; }); });
    EXPECT_FALSE(code.empty());
    Run([&] {
        ServerBridges::account.CreateAccount(
            AccountType::GUEST, {}, [] {}, [] {});
    });
    ASSERT_NE(memory.uuid, uuid);
    auto name = [&](const std::string& nick) {
        int result = -1;
        Run([&] { friends.ChangeNickName(nick, [&](ChangeNickResult& reply) { result = reply.result; }); });
        return result;
    };
    EXPECT_EQ(name("콩이할머니"), ErrorNumber::NEED_SYNC_CURRENCY); // 30 stars; the player has 10
    std::vector<int> results;
    for (const std::string& each : {std::string("nobody"), code, code})
        Run([&] {
            invite.RegistRecommendTarget(each, [&](RecommendRegisterTargetResult& r) { results.push_back(r.result); });
        });
    EXPECT_THAT(results, testing::ElementsAre(612, 0, 613));

    // The code is the handle by which others know a player, too.
    Run([&] { friends.RequestFriend(code, {}); });
    memory.uuid = uuid;
    memory.userkey = userkey;
    std::string sender, answer;
    Run([&] { friends.GetFriendRequestList(1, Reads("requestedusers", "uuid", sender)); });
    ASSERT_FALSE(sender.empty());
    Run([&] {
        friends.ConfirmFriendRequest(
            sender, [&](const engine::XmlDocument& reply) { answer = engine::InnerText(reply->document_element()); });
    });
    EXPECT_EQ(answer, "SUCCESS");
    RecommendStateResult state;
    Run([&] { invite.GetRecommendState([&](RecommendStateResult& reply) { state = reply; }); });
    EXPECT_EQ(state.recommended_count, 1);
    EXPECT_FALSE(state.is_recommend_target);
}

} // namespace
