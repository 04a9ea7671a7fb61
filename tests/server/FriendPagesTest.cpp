// Friends as the server keeps them.
#include "PagesTest.h"

using engine::Format;

namespace {

// Members are made in the order they stand in, so other has to come before theirs, which is asked
// for with his identity.
struct FriendPagesTest : PagesTest {
    Form other = NewPlayer();

    // The handle is the code by which others know a player. The tests use it both in forms and to
    // find his row in the database.
    std::string Handle(const Form& player) {
        return engine::FindElement(*Ask(Pages::ajax_UpdateRecommendState, player), "recommend_public_serial")
            .text()
            .as_string();
    }
    std::string mine = Handle(me), theirs = Handle(other);

    // For so long that they can part at any time.
    void Befriend() {
        // The two conditions and a.id <> b.id leave two rows, one for each direction. The edit
        // restarts the server, so it sees the new friends.
        Edit(
            Format("INSERT INTO friends (player, friend, since) SELECT a.id, b.id, 0 FROM players a, players b"
                   " WHERE a.handle IN ('{0}', '{1}') AND b.handle IN ('{0}', '{1}') AND a.id <> b.id",
                   {mine, theirs}));
    }
    // Always from the other player to me.
    void SendsACan() { Ask(Pages::ajax_SendAPresent, Read(other, "nick=x UUID_Friend=" + mine)); }
};

TEST_F(FriendPagesTest, NoPresentIsLost) {
    Befriend();
    // Six cans are sent and three count. The last skip also makes room for the can sent after the
    // loop.
    for (int day = 0; day < 3; ++day) {
        SendsACan();
        SendsACan(); // one a day
        Skip(86400);
    }
    const std::string take = "item_table_key=0 item_id=140 uuid_friend=" + theirs;
    // The one letter is the welcome: cans from friends don't count as mail while the friendship
    // lasts.
    Play({
        {Pages::ajax_GetMailCount_v2, "", "item_not_recv_count=1"},
        {Pages::ajax_RecvPresentFromFriend, take, "item_count=3"},
        {Pages::ajax_RecvPresentFromFriend, take, "item_count=0"},
    });
    // This can is still untaken when the friend leaves, and it becomes a second letter.
    SendsACan();
    Ask(Pages::ajax_RemoveFriend, Read(other, "UUID_Friend=" + mine));
    Play({{Pages::ajax_GetMailCount_v2, "", "item_not_recv_count=2"}});
}

// What he gave, and nobody has taken yet, goes with him: else guests that come and go would bring presents.
TEST_F(FriendPagesTest, WhoeverLeavesTheGame) {
    // Score is looked for inside the total, as the reply may hold other lists too.
    auto hearts = [&] {
        const auto scores = Ask(Pages::ajax_GetSeedScore, me);
        return engine::FindElement(engine::FindElement(*scores, "scorelist_Total"), "Score").text().as_int();
    };
    Befriend();
    SendsACan();
    // Taken before the other player adds his 4, to compare with after he is gone.
    const int before = hearts();
    Ask(Pages::ajax_RegistSeedScore, Read(other, "seed_id=1 score=4"));
    EXPECT_EQ(hearts(), before + 4);
    const Form stranger = NewPlayer();
    // Has to be asked while the account still exists.
    const std::string asker = Handle(stranger);
    Ask(Pages::ajax_RequestFriend, Read(stranger, "uuid_receiver=" + mine));
    for (const Form& player : {other, stranger}) EXPECT_EQ(Result(Pages::ajax_DeleteAccount, player), 0);
    EXPECT_EQ(hearts(), before);
    // Unlike after a mere parting, the untaken can does not turn into a letter.
    Play({{Pages::ajax_GetMailCount_v2, "", "item_not_recv_count=1"}, // the welcome
          {Pages::ajax_RecvPresentFromFriendAll, "item_table_key=0 item_id=140", "item_count=0"}});
    // My screen still shows them.
    auto reply = Ask(Pages::ajax_ConfirmFriendRequest, Read(me, "Confirm=NO UUID_Friend=" + asker));
    EXPECT_EQ(engine::InnerText(reply->document_element()), "NOT_EXIST_REQUEST_FRIEND");
    // The friend is gone already, and parting from him still answers 1.
    reply = Ask(Pages::ajax_RemoveFriend, Read(me, "UUID_Friend=" + theirs));
    EXPECT_EQ(engine::FindElement(*reply, "return").attribute("value").as_int(), 1);
}

// Guests cost nothing: neither their requests nor their presents come without end.
TEST_F(FriendPagesTest, ACrowdOfGuests) {
    std::vector<Form> guests;
    for (int i = 0; i < 70; ++i) guests.push_back(NewPlayer());
    // Gives the code of the error, or 0 if the reply holds none, which means the request was
    // accepted.
    const auto asks = [&](const Form& guest) {
        const auto reply = Ask(Pages::ajax_RequestFriend, Read(guest, "uuid_receiver=" + mine));
        return engine::FindElement(*reply, "error").attribute("code").as_int();
    };
    for (const Form& guest : guests) asks(guest);
    const auto requests = Ask(Pages::ajax_GetRequestedFriendList, Read(me, "CurrentPage=1"));
    // Of 70 requests 50 are kept; guest 69 is among those turned away, guest 0 among those kept.
    EXPECT_EQ(engine::FindElement(*requests, "totalrequestedusers").text().as_int(), 50);
    EXPECT_EQ(asks(guests[0]), 1) << "he has asked before";
    EXPECT_EQ(asks(guests[69]), 3) << "not now";
    // His request goes with his account, which frees one of the 50 places.
    Result(Pages::ajax_DeleteAccount, guests[0]);
    EXPECT_EQ(asks(guests[69]), 0) << "there is room again";

    // All at once, in place of one after the other.
    Edit(
        Format("INSERT INTO friends (player, friend, since) SELECT a.id, b.id, 0 FROM players a, players b"
               " WHERE (a.handle = '{0}') <> (b.handle = '{0}') AND 'neighbour' NOT IN"
               " (SELECT name FROM facts WHERE player IN (a.id, b.id))",
               {mine}));
    // The insert joined me, in both directions, with everybody who is not a neighbour: 69 guests
    // and the other player. One more is too many.
    EXPECT_EQ(Result(Pages::ajax_RequestFriend, Read(me, "uuid_receiver=" + Handle(NewPlayer()))),
              ErrorNumber::FRIEND_FULL);
    auto sends = [&](const Form& guest) { Ask(Pages::ajax_SendAPresent, Read(guest, "nick=x UUID_Friend=" + mine)); };
    for (const Form& guest : guests) sends(guest);
    const std::string take = "item_table_key=0 item_id=140";
    // 69 guests can send, but only 60 cans are given out in a day. The next day brings just the
    // new one, so the rest is not made up for.
    Play({{Pages::ajax_RecvPresentFromFriendAll, take, "item_count=60"}, {"skip", "86400", ""}});
    sends(guests[1]);
    Play({{Pages::ajax_RecvPresentFromFriendAll, take, "item_count=1"}});
}

TEST_F(FriendPagesTest, NeighboursAlwaysHaveRoom) {
    // Makes 50 players and gives them all to each neighbour as friends, so that a player in the
    // neighbours' place would be full.
    Edit(
        "WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 50)"
        " INSERT INTO players (uuid, key, service, handle, created) SELECT 'p' || i, '', -i, 'p' || i, 0 FROM n;"
        "INSERT INTO friends (player, friend, since) SELECT facts.player, players.id, 0 FROM facts, players"
        " WHERE name = 'neighbour' AND uuid LIKE 'p%'");
    // Neighbours ask a new player by themselves, so a request is waiting without any preparation.
    const auto requests = Ask(Pages::ajax_GetRequestedFriendList, Read(me, "CurrentPage=1"));
    const auto greeters = engine::FindElements(*requests, "requestedusers");
    ASSERT_FALSE(greeters.empty());
    const std::string greeter = greeters[0].child("uuid").text().as_string();
    const auto reply = Ask(Pages::ajax_ConfirmFriendRequest, Read(me, "Confirm=YES UUID_Friend=" + greeter));
    EXPECT_EQ(engine::InnerText(reply->document_element()), "SUCCESS");
}

// By what players read, not by how names travel.
TEST_F(FriendPagesTest, SearchesNames) {
    // "ea" would be found in the percent codes of Korean names, but no name reads so. "bAsi" finds
    // Basil by a part of his name and whatever the case.
    Play({
        {Pages::ajax_GetFoundedUsers, "CurrentPage=1 NickName=ea", "totalfoundeduser=0"},
        {Pages::ajax_GetFoundedUsers, "CurrentPage=1 NickName=bAsi", "totalfoundeduser=1"},
        {Pages::ajax_GetFoundedUsers, "CurrentPage=1 NickName=%eb%91%90%eb%b6%80", "totalfoundeduser=1"},
    });
}

} // namespace
