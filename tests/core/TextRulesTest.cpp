/*
 * Checks the rules that turn text, numbers and server replies into what the game shows or keeps:
 * forbidden words, sizes, times, day and night, seed names and the player's profile. Most cases
 * stand in small tables of input and expected text that one loop runs through. The database and
 * memory of the fixture carry the word lists, the language and the player's state that these rules
 * read.
 */
#include "RulesFixture.h"
#include "core/ServerClock.h"
#include "core/WebViewManager.h"
#include "engine/platform/Links.h"

namespace {

using Texts = RulesFixture;

TEST_F(Texts, NamesAreChecked) {
    // The forbidden list shrinks to one entry, so the answers below depend on it alone.
    Use("db_ng_word", {"word"}, {{"bad word"}});
    // Case and blanks are ignored in a name, so this one still holds the forbidden word.
    EXPECT_FALSE(MainSystem::IsApprovedWord(" my B a dword "));
    EXPECT_TRUE(MainSystem::IsApprovedWord("bat"));
    // In a comment the match has to begin where a word begins: the b of superb followed by adword
    // passes. It may end inside a word, as BadWords shows, and blanks between its letters do not
    // hide it.
    for (auto [comment, approved] :
         {std::pair{"a superb adword", true}, {"my BadWords", false}, {"so b a  d w o r d it is", false}, {"", true}})
        EXPECT_EQ(MainSystem::IsApprovedComment(comment), approved) << comment;
    // The second text lists extra signs that are let through besides letters and digits. Korean
    // letters are refused even when they are listed.
    struct Case {
        const char *text, *allowed;
        bool enabled;
    } cases[] = {{"", "", true},      {"aZ09", "", true},  {"a!", "", false},
                 {"a!", "!@#", true}, {"가", "가", false}, {"ㄱ", "ㄱ", false}};
    for (const Case& each : cases)
        EXPECT_EQ(MainSystem::IsEnableString(each.text, each.allowed), each.enabled) << each.text;
    EXPECT_FALSE(MainSystem::IsCheckEnglish("12가"));
    EXPECT_EQ(MainSystem::MyEscapeURL("a b+"), "a%20b%2b");
}

TEST_F(Texts, SizesAndTimes) {
    // Units change at 1024, and a fraction is shown only where there is one: 1536 KB are 1.5 MB,
    // but 1024 bytes are plain 1 KB.
    struct Size {
        int64_t bytes;
        const char* text;
    } sizes[] = {{0, "0 Bytes"}, {512, "512 Bytes"}, {1024, "1 KB"}, {1536 * 1024, "1.5 MB"}};
    for (const Size& each : sizes) EXPECT_EQ(MainSystem::getSize(each.bytes), each.text);

    // The words for hours, minutes and days come from the text tables, so the language must be set
    // before they are compared.
    db->InitTextDB("eng");
    // In words, units that are zero are left out, so 0 seconds give an empty text. As a pair,
    // minutes have two digits unless they are zero, and hours are not padded. Neither form turns
    // 25 hours into a day.
    struct Time {
        int seconds;
        const char *clock, *words, *hours, *minutes;
    } times[] = {{0, "00:00:00", "", "0", "0"},
                 {61, "00:01:01", "1m 1s", "0", "01"},
                 {3600, "01:00:00", "1h", "1", "0"},
                 {3660, "01:01:00", "1h 1m", "1", "01"},
                 {90000, "25:00:00", "25h", "25", "0"}};
    for (const Time& each : times) {
        EXPECT_EQ(MainSystem::ConvertSecToDateType(each.seconds), each.clock);
        EXPECT_EQ(MainSystem::ConvertTimeToString(each.seconds), each.words);
        EXPECT_EQ(MainSystem::ConvertTimeHMToString(each.seconds),
                  std::pair(std::string(each.hours), std::string(each.minutes)));
    }
    EXPECT_EQ(MainSystem::LastDayText(0), "Here today");
    EXPECT_EQ(MainSystem::LastDayText(7), "7 d ago");
    // Seven days is the last exact number; from the eighth on the text stays at +7.
    EXPECT_EQ(MainSystem::LastDayText(8), "+7 d ago");
}

TEST_F(Texts, DayGoesByThePlayersHours) {
    // From 0 to 24 each hour is day, and from 12 to 12 none is, so both answers hold at whatever
    // hour the test runs.
    for (auto [day, night, isDay] : {std::tuple(0, 24, true), {12, 12, false}}) {
        memory.DayStartHour = day;
        memory.NightStartHour = night;
        EXPECT_EQ(MainSystem::IsDay(), isDay);
    }
    const int hour = ServerClock::DeviceHour();
    memory.DayStartHour = 0;
    // Night begins with its first hour: the present hour is night already, not only the next one.
    memory.NightStartHour = hour;
    EXPECT_FALSE(MainSystem::IsDay());
    memory.DayStartHour = 6;
    memory.NightStartHour = 19;
}

TEST_F(Texts, SeedNamesAreShortened) {
    // The ending Seed or Seeds is dropped, as is its Korean word. Of what remains Sunny Meadow
    // keeps both words, Strawberry Cream Cake only its first and Heather Strawberries only its
    // last.
    struct Case {
        const char *name, *brief;
    } cases[] = {{"Clover", "Clover"},
                 {"Rose Seeds", "Rose"},
                 {"Springtime Seed", "Springtime"},
                 {"Sunny Meadow Seeds", "Sunny Meadow"},
                 {"Strawberry Cream Cake", "Strawberry"},
                 {"Heather Strawberries", "Strawberries"},
                 {"데굴데굴 도토리 씨앗", "데굴데굴 도토리"}};
    for (const Case& each : cases) EXPECT_EQ(MainSystem::ChangeSeedName(each.name, false), each.brief);
    // The hard form also drops Organic and, in this case, breaks the line between the words left.
    EXPECT_EQ(MainSystem::ChangeSeedNameHard("Organic Beehive Box Seeds", true), "Beehive\nBox");
}

TEST_F(Texts, ReadsTheProfile) {
    pugi::xml_document reply;
    reply.load_string(
        "<r><data><nickname>%ea%b0%80</nickname><avata>0</avata><avataillust>3</avataillust>"
        "<badge_slot_8>12</badge_slot_8><badge_slot_9>0</badge_slot_9><ignore_push>0</ignore_push>"
        "<server_datetime>2024/05/31 21:00:00</server_datetime><flower_ads>2</flower_ads></data></r>");
    rules.InitUserProperties(reply);
    const UserData& user = memory.UserData;
    // The nickname stays escaped in memory; whoever shows it has to decode it.
    EXPECT_EQ(user.nickname, "%ea%b0%80");
    // Neither the 0 nor the 3 is kept as a picture number; both become 10001.
    EXPECT_EQ(std::pair(user.avataID, user.avataVezezuID), std::pair(10001, 10001));
    EXPECT_EQ(user.Equipped(UserData::EquipSlotType::LadyBugBig), "12");
    // The reply says what to ignore and memory what to allow, so the 0 turns into true.
    EXPECT_TRUE(user.enablePresentPush);
    EXPECT_EQ(memory.RotationAds.playCount, 2);
    reply.first_child().first_child().child("server_datetime").text() = "2024/05/30 21:00:00"; // a day late
    reply.first_child().first_child().child("flower_ads").text() = "5";
    // This reply bears an earlier server time than the one already read, so its 5 must not replace
    // the 2.
    rules.InitUserProperties(reply);
    EXPECT_EQ(memory.RotationAds.playCount, 2);
    // The fields are parted by underscores: the second is the coins, 120, and the third the stars,
    // -3. Blanks around the text and the x at the end do no harm.
    rules.InitUserData(" 9_120_-3_x ");
    EXPECT_EQ(std::pair(user.userCoin, user.userStar), std::pair(120, -3));
    // Here the third field is missing, which is an error and not a zero.
    EXPECT_THROW(rules.InitUserData("9_120"), DataError);
}

TEST_F(Texts, TheServersTimeIsNineHoursAhead) {
    EXPECT_EQ(ServerClock::Now().ToText("yyyy/MM/dd HH:mm:ss"), "2024/05/31 21:00:00");
    // Now and a parsed text have to use the same zone, since they are compared directly. Shifting
    // only one of them would put them hours apart.
    EXPECT_EQ(ServerClock::ConvertStringToDatetime("2024/05/31 21:00:00"), ServerClock::Now());
}

} // namespace
