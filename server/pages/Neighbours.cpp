// The gardeners who were here before: made-up players of a fresh server, so that nobody begins in an empty village.
// They can be recommended, found, befriended and visited like everybody else; friendship they accept at once.
#include "Nick.h"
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

// They came later, so that everybody has neighbours of his own language left to meet.
constexpr Neighbour moreNeighbours[] = {
    {"Marigold", "I talk to the toadstools. They are good listeners.", 7, 42, 16, 13, 1022},
    {"Otis", "Grandad of four, gardener of forty.", 60, 58, 21, 14, 1004},
    {"Wren", "Waters first, asks questions later.", 23, 33, 11, 15, 1011},
    {"Figgy", "Will swap terrible jokes for good compost.", 46, 29, 8, 2, 1013},
    {"Hazel", "Night nurse. My garden and I both bloom at three.", 29, 50, 20, 9, 103},
    {"Rufus", "The dog has a flowerpot of his own now.", 65, 37, 13, 6, 1021},
    {"Tansy", "My rows are straight. My stories are not.", 58, 45, 17, 5, 1012},
    {"Bramble", "Came for the cactus hugs. Stayed for the cactus hugs.", 13, 24, 7, 3, 1002},
    {"옥상텃밭", "7층 옥상이라 구름이 가까워요.", 22, 40, 14, 13, 1011},
    {"느린달팽이", "천천히 키워요. 꽃은 도망가지 않으니까요.", 58, 32, 10, 4, 1022},
    {"모모네", "고양이가 화분에서 자면 물 주기는 내일이에요.", 54, 47, 18, 8, 1004},
    {"비오는수요일", "비 오는 날은 물뿌리개도 쉬는 날.", 23, 38, 12, 7, 1012},
};

void MoveIn(Request& request, std::span<const Neighbour> newcomers) {
    for (const Neighbour& each : newcomers) {
        std::string nick = engine::EscapeUrl(each.nick);
        while (Player::NickTaken(request.db, nick)) nick += '2';
        Player player = World::CreatePlayer(request, nick);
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

// The first of them who write as he does would like to know every newcomer.
void Greet(Request& request) {
    constexpr size_t all = std::size(neighbours) + std::size(moreNeighbours), greeters = 2;
    std::vector<int64_t> here;
    for (Rows row = request.db.Query("SELECT player FROM nicks JOIN facts USING (player) WHERE name = 'neighbour'"
                                     " ORDER BY " +
                                         std::string(ownWritingFirst) + ", player",
                                     int(request.inEnglish));
         row.Next();)
        here.push_back(row.Int64(0));
    if (here.size() < all) return; // they are still moving in
    for (size_t i = 0; i < greeters; ++i)
        request.db.Run("INSERT INTO friend_requests (player, sender, sent) VALUES (?, ?, ?)", request.player.id,
                       here[i], request.now);
}

const Family neighbourFamily("", Greet, [](Request& request) { MoveIn(request, neighbours); });
const Family moreNeighboursFamily("", nullptr, [](Request& request) { MoveIn(request, moreNeighbours); }, 2);
const Family addressFamily("CREATE INDEX IF NOT EXISTS neighbours ON facts (player) WHERE name = 'neighbour'", nullptr,
                           nullptr, 5);

} // namespace
