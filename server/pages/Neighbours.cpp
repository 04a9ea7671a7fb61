// The gardeners who were here before: made-up players of a fresh server, so that nobody begins in an empty village.
// They can be recommended, found, befriended and visited like everybody else; friendship they accept at once.
#include "Page.h"
#include "World.h"
#include "engine/net/Url.h"

namespace {

struct Neighbour {
    const char *nick, *comment;
    int creature;            // whose face they show
    int creatures, pictures; // collected so far
    int badge, emoticon;
};

constexpr Neighbour neighbours[] = {
    {"콩이할머니", "물은 아침에 한 번, 칭찬은 하루 종일.", 57, 61, 24, 12, 1001},
    {"Basil", "Talks to plants. They have started to answer.", 19, 48, 19, 7, 1002},
    {"두부네정원", "잡초도 이름을 불러 주면 꽃이에요. 아마도요.", 27, 35, 12, 3, 1004},
    {"야근하는정원사", "퇴근하고 수확합니다. 새벽 두 시에 만나요.", 29, 52, 20, 9, 1003},
    {"Miso", "I came for one seed. That was in March.", 62, 27, 9, 4, 102},
    {"토리아빠", "딸이 심고 저는 물을 줍니다. 제가 더 열심이에요.", 2, 44, 15, 6, 1011},
    {"감자는감자", "감자 씨앗 언제 나오나요? 매일 물어볼 거예요.", 5, 18, 5, 2, 1012},
    {"Juniper", "My sprinkler has a name. It is Gerald.", 22, 39, 14, 8, 1013},
    {"달밤산책", "불 켜진 정원이 있으면 살금살금 구경하고 가요.", 28, 56, 22, 11, 103},
    {"선인장포옹단", "회원 모집 중. 장갑은 각자 챙겨 오세요.", 13, 31, 10, 5, 1021},
    {"Pip", "New here! Which end of the watering can is the front?", 1, 6, 1, 1, 1022},
    {"빵굽는정원", "토스티를 보면 배가 고파요. 미안해, 토스티.", 16, 41, 17, 10, 1023},
};

void MoveIn(Request& request) {
    for (const Neighbour& each : neighbours) {
        Player player = World::CreatePlayer(request, engine::EscapeUrl(each.nick));
        player.SetInt("neighbour", 1);
        player.SetText("Comment", engine::EscapeUrl(each.comment));
        player.SetInt("Avata", 10000 + each.creature);
        player.SetInt("Avata2", 10000 + each.creature);
        player.SetInt("cnt_Gnarlet", each.creatures);
        player.SetInt("cnt_Illust", each.pictures);
        player.SetInt("AvataIllust", each.pictures); // the newest that they found
        player.SetInt("badge_slot_1", each.badge);
        player.SetInt("badge_slot_2", each.emoticon);
        player.Set(Owned::CreatureNormal, each.creature, 30);
    }
}

// The first of them would like to know every newcomer.
void Greet(Request& request) {
    constexpr int greeters = 2;
    std::vector<int64_t> here;
    for (Rows row = request.db.Query("SELECT player FROM facts WHERE name = 'neighbour' ORDER BY player"); row.Next();)
        here.push_back(row.Int64(0));
    if (here.size() < std::size(neighbours)) return; // they are still moving in
    for (int i = 0; i < greeters; ++i)
        request.db.Run("INSERT INTO friend_requests VALUES (?, ?, ?)", request.player.id, here[static_cast<size_t>(i)],
                       request.now);
}

const Family neighbourFamily("", Greet, MoveIn);

} // namespace
