/*
 * Loads what the server knows of the player, one loader for each part, and can read some of it
 * anew later. A loader sends its request and goes on through done, or through failed where its
 * bridge reports a refusal; the replies handled here are stored mostly in Memory. The table
 * playerState puts the loaders in order and says how each is counted and how a refusal is taken.
 * MainScene::ReadAnew chains several of the same loaders by itself, without that table.
 */
#include "startup/PlayerState.h"

#include "core/Above.h"
#include "core/Belongings.h"
#include "core/EventManager.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/GardenSprinkler.h"
#include "garden/MainSceneControl.h"
#include "net/AdServerBridge.h"
#include "net/BadgeServerBridge.h"
#include "net/CollectionRewardServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/DailyRewardServerBridge.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/SeedHeartServerBridge.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ShareSNSServerBridge.h"
#include "net/SkinServerBridge.h"
#include "net/TreasureHuntServerBridge.h"
#include "net/UserDataServerBridge.h"
#include "net/VezezuServerBridge.h"
#include "town/TowerSkinManager.h"

namespace {

using enum PlayerStateStep::Count;
using enum PlayerStateStep::Refusal;

// Reads a reply of the server; one that is refused or makes no sense counts as failed.
HttpRequester::delegate_RecProc Reads(void (*read)(pugi::xml_node), Action done, Action failed) {
    return [=](const engine::XmlDocument& reply) {
        // A reply without a result, or with "0", is accepted. Any other text is a refusal, and
        // nothing of the reply is read.
        const std::string result = engine::InnerText(engine::FindElement(*reply, "result"));
        if (!result.empty() && result != "0") return failed();
        try {
            read(*reply);
        } catch (const std::exception& fault) {
            Error(std::string("player state: ") + fault.what());
            return failed();
        }
        // Outside the try, so that an exception from the steps that follow is not taken for a bad
        // reply, and failed is not called after done.
        done();
    };
}

void LoadProperties(Action done, Action failed) {
    // Captures nothing, so that it converts to the plain function pointer that Reads expects.
    auto read = [](pugi::xml_node reply) { MainSystem::Instance().InitUserProperties(reply); };
    ServerBridges::userData.GetUserPropertyOnGameStart(Reads(read, done, failed));
}

// --- Balances and everything that is counted

void ReadPasses(pugi::xml_node reply) {
    Memory& memory = Memory::Instance();
    // Emptied before anything is read, so passes that the server no longer lists disappear, even
    // when the whole list is missing.
    memory.VIP_Data = {};
    if (!engine::FindElement(reply, "subscribe_list")) return;
    for (pugi::xml_node pass : engine::FindElements(reply, "subscribe")) {
        // Known by their order: id, start, end, seconds left, last reward, expired.
        std::vector<std::string> parts;
        for (pugi::xml_node part : pass.children()) parts.push_back(engine::InnerText(part));
        // Guards the indexing below, which reaches parts[5]. The seconds left, parts[3], are
        // required to be there but not used.
        if (parts.size() < 6) throw DataError("a pass with parts missing");
        memory.VIP_Data.InitVIP(QorExtensions::ToInt(parts[0]), QorExtensions::ToString2DateTime(parts[1]),
                                QorExtensions::ToString2DateTime(parts[2]), QorExtensions::ToString2DateTime(parts[4]),
                                QorExtensions::ToBoolean(parts[5]));
    }
    memory.VIP_Data.UpdateVIPClipList();
}

void ReadUserData(pugi::xml_node reply) {
    MainSystem& system = MainSystem::Instance();
    Memory& memory = Memory::Instance();
    auto text = [&](const char* name) { return engine::InnerText(engine::FindElement(reply, name)); };
    auto list = [&](const char* name, DataSlotList& into) {
        std::optional<DataSlotList> read = DataSlotList::Parse(text(name));
        // The exception ends in Reads, which calls failed. The target is replaced only after a
        // successful parse, so a malformed list leaves its old content alone.
        if (!read) throw DataError(std::string(name) + " is no list");
        into = std::move(*read);
    };
    // The parts are stored one after another. When a later one throws, the earlier ones stay
    // stored although the step counts as failed.
    system.InitUserData(text("udata"));
    system.InitSeedInven(text("uillust"));
    system.InitGnarletMixInven(text("ubook_c"));
    system.InitExplorerData(text("explore"));
    list("ubookn", memory.LoadGnarInvenNormal);
    list("ubookr", memory.LoadGnarInvenRare);
    list("useed", memory.LoadInventoryItem);
    list("ututorial", memory.LoadTutoData);
    list("umaterial", memory.LoadMaterialItem);
    ReadPasses(reply);
    // Needs the setting as well as at least one quest in the tables. QuestsAreOn reads this flag.
    memory.QUEST_System_Enable = Tables().SettingLoad_BoolType("quest_system_use") && !Tables().QuestDB.empty();
    memory.TownSkin_System_Enable = Tables().SkinData.IsEnableSkinList(SkinType::Tower);
}

void LoadUserData(Action done, Action failed) {
    ServerBridges::userData.GetUserData(Reads(ReadUserData, done, failed));
}

// --- Skins

// Also where he wears what has left the tables.
void DressUndressed() {
    Memory& memory = Memory::Instance();
    using enum Memory::SkinPlace;
    constexpr std::pair<Memory::SkinPlace, SkinType> places[] = {
        {GARDEN_BG, SkinType::GardenBG},   {TABLE, SkinType::GardenTable},   {TOWN_BG, SkinType::TownBG},
        {TOWN_FLOOR, SkinType::TownFloor}, {SPRINKLER, SkinType::Sprinkler}, {WOBRIN, SkinType::WobrinSkin}};
    // Each place is looked at twice, for day and for night, and falls back to skin "0" when the
    // tables don't know what is worn there.
    for (const auto& [place, type] : places)
        for (bool isDay : {true, false})
            if (!Tables().SkinData.FindSkin(type, memory.Skin(place, isDay))) memory.SetSkin(place, isDay, "0");
    // Pots are not looked up here: SetSkinPot is called for each of them, by day and by night.
    for (bool isDay : {true, false})
        for (int pot = 0; pot < static_cast<int>(Memory::pot_id.size()); ++pot) memory.SetSkinPot(isDay, pot);
    // Comes last, when the places above already hold a known skin or "0".
    MainSystem::Instance().SaveTitleBackground();
}

// Writes a record to the log, one value a line.
struct LogFields {
    template <class Value>
    LogFields& operator()(const char* name, Value& value) {
        // Numbers and bools are written directly. Anything else must have a Fields method, which
        // is walked with this same object, so the values of a nested record follow below its name.
        // A field that is neither, such as a string, would not compile.
        if constexpr (std::is_arithmetic_v<Value>) {
            Log(Format("{0}: {1}", {name, value}));
        } else {
            Log(std::string(name) + ":");
            value.Fields(*this);
        }
        // Returning itself lets a Fields method chain its calls, one pair of brackets for each
        // field.
        return *this;
    }
};

void LoadSkins(Action done, Action failed) {
    ServerBridges::gardenTownSkin.GetServerSkinData(
        [done] {
            // Runs before the log is written and before done, so that both find the corrected
            // skins.
            DressUndressed();
            LogFields log;
            Memory::Instance().GardenSkinInfo.Fields(log);
            done();
        },
        failed);
}

// --- Organic seeds

void LoadOrganicSeeds(Action done, Action failed) {
    ServerBridges::seed.GetOrganicSeed([=](response_GetOrganicSeed& reply) {
        // On a refusal the seeds known so far stay as they are.
        if (reply.ReasonsForError != ErrorNumber::Success) return failed();
        Memory& memory = Memory::Instance();
        // Without this, seeds that are missing from the reply would linger from an earlier
        // reading.
        memory.OrganicSeedDatas.clear();
        for (const auto& seed : reply.organic_seed_list_user)
            memory.OrganicSeedDatas[seed.seed_id] = {.state = static_cast<OrganicSeedState>(seed.level),
                                                     .registTime = seed.timestamp_register,
                                                     .isRegist = true};
        done();
    });
}

// --- The others need no more than to be asked for

void LoadQuests(Action done, Action) {
    // The quest data are set up before the request goes out. The second callback is left unused,
    // here as in LoadHearts, so neither of these loaders reports a refusal.
    Memory::Instance().Quest.InitQuestData();
    ServerBridges::quest.InitQuestInfo(std::move(done));
}

void LoadFlowers(Action done, Action failed) { ServerBridges::gardenFlower.GetFlowerData(done, failed); }
void LoadShares(Action done, Action failed) { ServerBridges::shareSNS.GetSNSSharedState(done, failed); }
void LoadHunt(Action done, Action failed) { ServerBridges::treasureHunt.GetTreasureHuntList(done, failed); }
void LoadGifts(Action done, Action failed) { ServerBridges::collectionReward.GetCollectionQuestList(done, failed); }
void LoadBadges(Action done, Action failed) { ServerBridges::badge.GetBadgeInventoryList(done, failed); }
void LoadVideos(Action done, Action failed) { ServerBridges::ads.GetAdsState(done, failed); }
void LoadHearts(Action done, Action) { ServerBridges::seedHeart.GetSeedHeartList(std::move(done), true); }
void LoadCalendar(Action done, Action failed) { ServerBridges::dailyReward.GetDailyRewardCommonList(done, failed); }
void LoadEventCalendar(Action done, Action failed) {
    ServerBridges::dailyReward.GetDailyRewardEventState(done, failed);
}
void LoadNewbieCalendar(Action done, Action failed) {
    ServerBridges::dailyReward.GetDailyRewardNewbieState(done, failed);
}
void LoadHouses(Action done, Action failed) {
    // The tower manager answers with a single bool, which is split here into the two callbacks
    // that the table's loaders share.
    PublicManager::Instance().towerManager->GetTowerList([=](bool read) { (read ? done : failed)(); });
}
void LoadHouseSkins(Action done, Action failed) {
    PublicManager::Instance().towerManager->GetTowerSkinsData([=](bool read) { (read ? done : failed)(); });
}
// The last argument is true at start-up and false when ReadAnew syncs the timers.
void LoadCooltimes(Action done, Action failed) { ServerBridges::cooltime.SyncCooltime(done, failed, true); }

bool HeartsAreOn() { return Tables().SettingLoad_BoolType("seed_heart_use"); }
bool QuestsAreOn() { return Memory::Instance().QUEST_System_Enable; }

} // namespace

// A row holds the loader, how it is counted, how a refusal is taken and, for hearts and quests, a
// test whether they are on. Quests must stay behind LoadUserData, which sets the flag that their
// test reads.
const std::vector<PlayerStateStep> playerState = {
    {LoadProperties, CountBefore, Unexplained},
    {LoadUserData, CountBoth, Unexplained},
    {LoadFlowers, CountAfter},
    {LoadShares, Uncounted, Harmless},
    {LoadSkins, CountBefore},
    {LoadHunt, CountBefore},
    {LoadGifts, CountBefore},
    {LoadBadges, CountBefore},
    {LoadVideos, CountBefore, Harmless},
    {LoadHearts, Uncounted, Explained, HeartsAreOn},
    {LoadCalendar, CountBoth, Harmless},
    {LoadEventCalendar, CountAfter, Harmless},
    {LoadNewbieCalendar, CountAfter, Harmless},
    {LoadOrganicSeeds, Uncounted, Unexplained},
    {LoadQuests, CountBefore, Explained, QuestsAreOn},
    {LoadHouses, CountBefore, Unexplained},
    {LoadHouseSkins, CountBefore, Unexplained},
    {LoadCooltimes, CountBefore},
};

// What another device of the player may have changed since
void MainScene::ReadAnew(Action then) {
    // Kept as a Ref and tested again in shown, because the garden may be gone by the time the
    // replies have arrived. Without a garden at the start nothing is requested and then runs at
    // once.
    const Ref<MainSceneControl> garden = PublicControl::m_SceneControl;
    if (!garden) return then();
    const Action shown = [=] {
        if (garden) garden->gardenSprinkler->LoadGardenSprinkler();
        if (garden) garden->UpdatePotOpenState();
        // Also needed when the garden has gone, since the belongings themselves have been read
        // anew.
        Belongings::Changed();
        then();
    };
    // The chain is built from its end, because each action captures the one that follows it. It
    // runs as user data, timers, collection gifts, treasure hunt, organic seeds, explorations, and
    // then shown. Each request gets the same successor for success and refusal, so one that is
    // refused does not stop the others or keep then from being called.
    const Action trip = [=] { ServerBridges::vezezu.GetRunningExploreState([=](auto&) { shown(); }, shown); };
    const Action seeds = [=] { LoadOrganicSeeds(trip, trip); };
    const Action hunt = [=] { LoadHunt(seeds, seeds); };
    const Action gifts = [=] { LoadGifts(hunt, hunt); };
    const Action timers = [=] { ServerBridges::cooltime.SyncCooltime(gifts, gifts, false); };
    EventManager::Instance().until = {};
    const Unasked byItself; // a refusal of these is no reason to read them again
    LoadUserData(timers, timers);
}
