// Texts, names and times.
#include "core/Belongings.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/SoundManager.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "core/rules/ForbiddenWords.h"
#include "engine/net/Url.h"
#include "engine/platform/Device.h"
#include "engine/platform/Links.h"
#include "engine/store/Xml.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

namespace {

// Makes texts for the screen out of names, times and sizes, checks what players type, and takes
// the server's user data into Memory. Seed names go through two steps: words such as " Seeds" are
// cut out, then ShortName keeps what fits. InitUserProperties fills the profile and InitUserData
// the balances, each from its own answer. ResetGameData drops loaded resources and leaves both of
// these alone.
std::string Without(std::string text, std::initializer_list<const char*> words) {
    for (const char* word : words) text = engine::Replace(text, word, "");
    return text;
}

bool IsLatinLetter(char32_t c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

// Of a name's words at most two fit, and of long ones only one.
std::string ShortName(const std::string& name, bool spaceToNewline) {
    std::vector<std::string_view> words = engine::Split(name, ' ');
    // A single word is kept however long it is.
    if (words.size() < 2) return name;
    const size_t first = engine::Utf16Length(words[0]), second = engine::Utf16Length(words[1]);
    // Lengths are in UTF-16 units. "Sunflower Marigold" has 9 and 8, so the first word stays
    // alone; "Peach Chrysanthemum" has 5 and 13, so the second does; "Tiny Marigold" has 4 and 8
    // and keeps both. Words after the second are dropped in each case.
    if (first >= 8 && (second >= 8 || (first >= 10 && second >= 5))) return std::string(words[0]);
    if (first >= 5 && second >= 10) return std::string(words[1]);
    return std::string(words[0]) + (spaceToNewline ? '\n' : ' ') + std::string(words[1]);
}

} // namespace

bool MainSystem::IsApprovedWord(std::string_view text) { return !ForbiddenWords::InName(text, Tables().NGWords); }

bool MainSystem::IsApprovedComment(std::string_view text) {
    std::string words; // letters that stand alone are put together
    bool afterLetter = false;
    for (std::string_view word : engine::Split(text, ' ')) {
        // Skipped without touching afterLetter, so letters with several spaces between them are
        // still joined.
        if (word.empty()) continue;
        const bool isLetter = engine::Utf16Length(word) == 1;
        // A space goes in unless both this word and the one before are single letters: "b a d
        // word" becomes " bad word", and the list is searched for the joined form.
        if (!isLetter || !afterLetter) words += ' ';
        words += word;
        afterLetter = isLetter;
    }
    return !ForbiddenWords::In(words, Tables().NGWords);
}

// Latin letters and digits pass, other characters pass if they are in allowedCharacters, and an
// empty text passes.
bool MainSystem::IsEnableString(std::string_view text, std::string_view allowedCharacters) {
    for (size_t at = 0; at < text.size();) {
        const size_t begin = at;
        const char32_t c = engine::NextCodePoint(text, at);
        // Hangul syllables and single jamo. They are refused before the list is asked, so
        // allowedCharacters can't let them in.
        const bool hangul = (c >= 0xAC00 && c <= 0xD7A3) || (c >= 0x3131 && c <= 0x318E);
        const bool plain = IsLatinLetter(c) || (c >= '0' && c <= '9');
        // The search is for all the bytes of the character, from begin to where NextCodePoint left
        // at, so a character of several bytes is matched as a whole.
        if (hangul || (!plain && allowedCharacters.find(text.substr(begin, at - begin)) == allowedCharacters.npos))
            return false;
    }
    return true;
}

bool MainSystem::IsCheckEnglish(std::string_view text) {
    // One Latin letter is enough. The text is looked at byte by byte, which works for UTF-8
    // because the bytes of other scripts lie above the ASCII range.
    return std::ranges::any_of(text, [](char c) { return IsLatinLetter(static_cast<unsigned char>(c)); });
}

std::string MainSystem::EscapeURL(std::string_view text) { return engine::EscapeUrl(text); }

std::string MainSystem::UnEscapeURL(std::string_view text) { return engine::UnescapeUrl(text); }

// For places that don't read "+" as a space.
std::string MainSystem::MyEscapeURL(std::string_view text) { return engine::Replace(EscapeURL(text), "+", "%20"); }

// With forceEmail contactAddress is the recipient of a mail. Otherwise it is a pattern for a web
// page, in which {0} is the user code, {1} the system and {2} the version, the last two escaped
// for use in an address.
void MainSystem::ContactUS(std::string_view contactAddress, bool forceEmail) {
    const Memory& memory = Memory::Instance();
    const std::string version =
        Format("{0}.{1}.{2}", {engine::theDevice.appVersion, NameOf(memory.MarketInfo), NameOf(memory.GameMode)});
    const std::string userCode = memory.svkey.empty() ? "Guest" : memory.svkey;
    const std::string system = engine::theDevice.System();
    if (forceEmail)
        engine::theLinks.Mail(contactAddress, "I have a question for 「Plumwick」.",
                              Format("[Notice] Please be detailed in your inquiries.\r\n"
                                     "User Code [{0}] ({1}/{2})\r\n"
                                     "Write your inquiries below",
                                     {userCode, system, version}));
    else
        WebViewManager::OpenUrl(Format(contactAddress, {userCode, EscapeURL(system), EscapeURL(version)}));
}

std::string MainSystem::ConvertFileSize(double bytes) {
    constexpr double kilo = 1024;
    if (bytes <= 0) return "0 Bytes";
    if (bytes < kilo) return Format("{0:##.##} Bytes", {bytes});
    // A size of exactly 1024 is already shown in KB, and 1536 bytes come to 1.5.
    if (bytes < kilo * kilo) return Format("{0:##.##} KB", {bytes / kilo});
    if (bytes < kilo * kilo * kilo) return Format("{0:##.##} MB", {bytes / kilo / kilo});
    return Format("{0:##.##} GB", {bytes / kilo / kilo / kilo});
}

std::string MainSystem::ConvertSecToDateType(int seconds) {
    // Hours run on past a day: 90061 seconds give 25:01:01.
    return Format("{0:D2}:{1:D2}:{2:D2}", {seconds / 3600, seconds / 60 % 60, seconds % 60});
}

std::string MainSystem::ConvertTimeToString(int seconds) {
    std::string words;
    auto add = [&](int textId, int count) {
        // Parts that are zero are left out: 3605 seconds give hours and seconds with one space
        // between, and 0 seconds give an empty text.
        if (count > 0) words += (words.empty() ? "" : " ") + Format(Text(textId), {count});
    };
    add(Words::HoursShort, seconds / 3600);
    add(Words::MinutesShort, seconds / 60 % 60);
    add(Words::SecondsShort, seconds % 60);
    return words;
}

std::pair<std::string, std::string> MainSystem::ConvertTimeHMToString(int seconds) {
    // Seconds over a full minute are dropped. 3900 gives "1" and "05", but 3600 gives "1" and a
    // single "0". A negative time shows as 0 for both.
    const int hours = std::max(seconds / 3600, 0), minutes = seconds / 60 % 60;
    return {engine::ToText(hours), minutes > 0 ? Format("{0:D2}", {minutes}) : "0"};
}

MainSystem::TimeParts MainSystem::SplitSeconds(int seconds) {
    // Each part is what the larger ones leave over: 90061 seconds are 1 day, 1 hour, 1 minute and
    // 1 second.
    return {seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60, seconds % 60};
}

std::string MainSystem::TimeSettingText() {
    const Memory& memory = Memory::Instance();
    const std::pair hours(memory.DayStartHour, memory.NightStartHour);
    // In IsDay the hours from 0 to 24 take in the whole day, while 12 to 12 leaves no hour for the
    // day, so these two pairs get words of their own.
    if (hours == std::pair(0, 24)) return Text(Words::AlwaysDay);
    if (hours == std::pair(12, 12)) return Text(Words::AlwaysNight);
    return Format(Text(Words::DayAndNightFrom), {hours.first, hours.second});
}

std::string MainSystem::LastDayText(int days) {
    if (days <= 0) return Text(Words::HereToday);
    const int most = SettingInt("login_time_max", 7);
    // Beyond the limit the limit itself is shown with a plus: with a limit of 7, ten days read as
    // "+" and the text for 7.
    return days > most ? "+" + Format(Text(Words::DaysAgo), {most}) : Format(Text(Words::DaysAgo), {days});
}

bool MainSystem::IsDay() {
    const Memory& memory = Memory::Instance();
    const int hour = ServerClock::DeviceHour();
    // The start hour belongs to the day and the night hour doesn't: with 6 and 18, 6 is day and 18
    // is night. The day can't run over midnight, since a start later than the night hour makes
    // this false throughout.
    return hour >= memory.DayStartHour && hour < memory.NightStartHour;
}

std::string MainSystem::GnarletName(const DataRow& gnarlet) {
    return Format("{0} {1}", {gnarlet["character_title"], gnarlet["character_name"]});
}

// A gnarlet can fit several grades, so the order decides. Organic comes before all others, and
// IsRarePlus is asked before IsRare so that a row with both shows the higher grade.
std::string MainSystem::GnarletTypeString(const DataRow& gnarlet) {
    if (gnarlet.Bool("IsOrganic")) return Text(Words::GradeOrganic, "O");
    if (QorExtensions::ToGnartype(gnarlet["gnarType"]) == GnarType::Mix) return Text(Words::GradeMix, "M");
    if (gnarlet.Bool("IsRarePlus")) return Text(Words::GradeVeryRare, "R+");
    if (gnarlet.Bool("IsRare")) return Text(Words::GradeRare, "R");
    return Text(Words::GradeNormal, "N");
}

bool MainSystem::CheckGnarletRareCondition(GnarType type, const DataRow& gnarlet) {
    return type == GnarType::Rare && gnarlet["check_condition"] != "-";
}

std::string MainSystem::EmtryIcon(GnarType type, bool organic) {
    // Organic makes a difference for the rare type alone.
    return type != GnarType::Rare ? "empty_n" : organic ? "empty_r_organic" : "empty_r";
}

std::string MainSystem::EmtryIcon(IllustType type) { return type == IllustType::Rare ? "empty_r" : "empty_n"; }

void MainSystem::SaleIcon(Image& icon, std::string_view tag) {
    constexpr std::array<std::string_view, 7> tags = {"", "new", "hot", "update", "best", "event", "sale"};
    // A dash hides the whole node. An empty or unknown tag keeps it visible, with the picture of
    // index 0.
    icon.GetNode().SetActive(tag != "-");
    if (tag == "-") return;
    int index = 0;
    // A tag may be the word or its number: "hot" and "2" both lead to index 2.
    for (int i = 1; i < static_cast<int>(tags.size()); ++i)
        if (tag == tags[static_cast<size_t>(i)] || tag == std::to_string(i)) index = i;
    icon.SetSprite(UISpriteSystem::GetEventIconSprite(index));
}

SeedType MainSystem::GetSeedTypeFromDB(std::string_view word) {
    if (word == "seed") return SeedType::NormalSeed;
    if (word == "random") return SeedType::RandomSeed;
    if (word == "event_seed") return SeedType::EventSeed;
    if (word == "side_seed") return SeedType::SideSeed;
    // Total is the answer for a word that isn't known.
    return SeedType::Total;
}

std::vector<std::string> MainSystem::GetRelateSeeds(std::string_view text) {
    // An empty text and a dash both mean that there are no related seeds.
    if (text.empty() || text == "-") return {};
    const std::string ids = QorExtensions::ToReplaceNoneSpace(text);
    std::vector<std::string> seeds;
    for (std::string_view id : engine::Split(ids, ',')) seeds.emplace_back(id);
    return seeds;
}

std::string MainSystem::ReplaceSeedName(std::string_view name) {
    // " Seeds" has to come before " Seed": the other way round "Rose Seeds" would end up as
    // "Roses".
    return Without(std::string(name), {" 씨앗", " Seeds", " Seed", "の種"});
}

std::string MainSystem::ReplaceSeedNameHard(std::string_view name) {
    // Takes out the words for organic as well as those for seeds.
    return Without(std::string(name), {" 씨앗", " Seeds", " Seed", "の種", "유기농 ", "有機", "Organic "});
}

std::string MainSystem::ReplaceSeedNameGLB(std::string_view name) {
    return Without(std::string(name), {" Seeds", " Seed", "の種", "有機", "Organic "});
}

std::string MainSystem::ChangeSeedName(std::string_view name, bool spaceToNewline) {
    return ShortName(ReplaceSeedName(name), spaceToNewline);
}

std::string MainSystem::ChangeSeedNameHard(std::string_view name, bool spaceToNewline) {
    // "Organic Rose Seeds" is cut down to "Rose" here, while ChangeSeedName leaves "Organic Rose".
    return ShortName(ReplaceSeedNameHard(name), spaceToNewline);
}

void MainSystem::InitUserProperties(pugi::xml_node document) {
    using Slot = ::UserData::EquipSlotType;
    // As the server numbers them, from 1 on; the two ladybugs stand the other way round there.
    constexpr std::array slots = {Slot::MainBadge,    Slot::MainEmoticon, Slot::Harvest,  Slot::Sprinkler,
                                  Slot::Material,     Slot::Explorer,     Slot::Treasuer, Slot::LadyBugBig,
                                  Slot::LadyBugSmall, Slot::TEMP};
    auto text = [&](std::string_view name) { return engine::InnerText(engine::FindElement(document, name)); };
    auto number = [&](std::string_view name) {
        const std::string digits = text(name);
        // An empty element counts as 0, which the avatar lines below take as nothing chosen.
        return digits.empty() ? 0 : QorExtensions::ToInt(digits);
    };

    Memory& memory = Memory::Instance();
    ::UserData& user = memory.UserData;
    user.nickname = text("nickname");
    user.comment = text("comment");
    user.avataID = number("avata");
    // Settled before the second avatar, which falls back to this one when it is 0 itself.
    if (user.avataID == 0) user.avataID = GnarIDToAvataID(GnarType::Normal, 1);
    user.avataVezezuID = number("avata2");
    if (user.avataVezezuID == 0) user.avataVezezuID = user.avataID;
    user.illustID = number("avataillust");
    user.gnarCount = text("cntgnarlet");
    user.illustCount = text("cntillust");
    // Empty slots aren't written by the loop, so without this a badge that was taken off would
    // stay in its slot.
    user.equipSlot.clear();
    // Index 0 reads badge_slot_1, and index 7 reads badge_slot_8, which goes to LadyBugBig. The
    // order of the array is therefore part of what is agreed with the server.
    for (size_t i = 0; i < slots.size(); ++i)
        if (std::string item = text("badge_slot_" + std::to_string(i + 1)); !item.empty())
            user.equipSlot[slots[i]] = std::move(item);
    user.createTime = text("created_time");
    // The server tells whether to ignore pushes, so the sense is turned round: "0" allows them,
    // and any other text, an empty one too, turns them off.
    user.enablePresentPush = text("ignore_push") == "0";

    // An answer that comes a day later has nothing to say of today.
    if (ServerClock::IsToday(ServerClock::ConvertStringToDatetime(text("server_datetime"))))
        memory.RotationAds.playCount = number("flower_ads");
    // The limit is taken whatever day the answer is from; only the count of plays is tied to
    // today.
    memory.RotationAds.playCountLimit = number("flower_ads_limit");
}

void MainSystem::InitUserData(std::string_view text) {
    std::vector<std::string_view> parts = engine::Split(engine::Trim(text), '_');
    // Too few parts end the call before Memory is touched, so the old balances stay. Parts beyond
    // the third are ignored.
    if (parts.size() < 3) throw DataError("user data without balances");
    // The first part isn't used: "x_120_5" gives 120 coins and 5 stars. Both are converted before
    // either is stored, so an exception in between can't leave one new balance beside an old one.
    const int coins = QorExtensions::ToInt(parts[1]), stars = QorExtensions::ToInt(parts[2]);
    Memory::Instance().UserData.userCoin = coins;
    Memory::Instance().UserData.userStar = stars;
    Belongings::Changed();
}

// Lets go of what was loaded and shown. The player's own data is cleared by ForgetPlayer instead.
void MainSystem::ResetGameData() {
    Memory& memory = Memory::Instance();
    memory.ClearRewardEventShownToday();
    memory.Pool.DestroyAll();
    memory.UIStack.Clear();
    SoundManager::Instance().StopOthers();
    GameSystem::Instance().uiSpriteSystem->UnloadGardenResources();
    // Assigning an empty value drops Memory's hold on each atlas before the bundles below are
    // unloaded.
    for (auto* atlas : {&memory.IconAtlas, &memory.TownAtlas, &memory.TreasureAtlas}) *atlas = {};
    // Has to come before the clear, which would take away the pointers needed to unload.
    for (const auto& bundle : memory.preLoadAssetbundleList) bundle->Unload();
    memory.preLoadAssetbundleList.clear();
    memory.ReviewMode = false;
}
