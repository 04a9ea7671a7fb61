#include "startup/PlayerState.h"

#include "core/Above.h"
#include "core/AtTitle.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "net/BadgeServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/SeedHeartServerBridge.h"
#include "net/SeedServerBridge.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"
#include "net/TreasureHuntServerBridge.h"
#include "net/UserDataServerBridge.h"

namespace {

using Answer = PlayerStateStep::Answer;

// Reads a reply of the server; one that is refused or makes no sense counts as failed.
HttpRequester::delegate_RecProc Reads(void (*read)(pugi::xml_node), Answer done, Answer failed) {
    return [=](const engine::XmlDocument& reply) {
        const std::string result = engine::InnerText(engine::FindElement(*reply, "result"));
        if (!result.empty() && result != "0") return failed();
        try {
            read(*reply);
        } catch (const std::exception& fault) {
            Error(std::string("player state: ") + fault.what());
            return failed();
        }
        done();
    };
}

void LoadProperties(Answer done, Answer failed) {
    auto read = [](pugi::xml_node reply) { MainSystem::Instance().InitUserProperties(reply); };
    ServerBridges::userData.GetUserPropertyOnGameStart(Reads(read, done, failed));
}

// --- Balances and everything that is counted

void ReadPasses(pugi::xml_node reply) {
    Memory& memory = Memory::Instance();
    memory.VIP_Data = {}; // somebody else may have played before
    if (!engine::FindElement(reply, "subscribe_list")) return;
    for (pugi::xml_node pass : engine::FindElements(reply, "subscribe")) {
        // Known by their order: id, start, end, seconds left, last reward, expired.
        std::vector<std::string> parts;
        for (pugi::xml_node part : pass.children()) parts.push_back(engine::InnerText(part));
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
        if (!read) throw DataError(std::string(name) + " is no list");
        into = std::move(*read);
    };
    system.InitUserData(text("udata"));
    system.InitSeedInven(text("uillust"));
    Seeds::UpdateSideOwnTotalCount();
    system.InitGnarletMixInven(text("ubook_c"));
    system.InitExplorerData(text("explore"));
    list("ubookn", memory.LoadGnarInvenNormal);
    list("ubookr", memory.LoadGnarInvenRare);
    list("useed", memory.LoadInventoryItem);
    list("ututorial", memory.LoadTutoData);
    list("umaterial", memory.LoadMaterialItem);
    ReadPasses(reply);
    memory.QUEST_System_Enable = Tables().SettingLoad_BoolType("quest_system_use") && !Tables().QuestDB.empty();
    memory.TownSkin_System_Enable = Tables().SkinData.IsEnableSkinList(SkinType::Tower);
}

void LoadUserData(Answer done, Answer failed) {
    ServerBridges::userData.GetUserData(Reads(ReadUserData, done, failed));
}

// --- Skins

void DressUndressed() {
    Memory& memory = Memory::Instance();
    using Place = Memory::SkinPlace;
    for (Place place :
         {Place::GARDEN_BG, Place::TABLE, Place::TOWN_BG, Place::TOWN_FLOOR, Place::SPRINKLER, Place::WOBRIN})
        for (bool isDay : {true, false})
            if (memory.Skin(place, isDay) == "0") memory.SetSkin(place, isDay, "0");
    for (bool isDay : {true, false})
        for (int pot = 0; pot < static_cast<int>(Memory::pot_id.size()); ++pot) memory.SetSkinPot(isDay, pot);
    MainSystem::Instance().SaveTitleBackground();
}

// Writes a record to the log, one value a line.
struct LogFields {
    template <class Value>
    LogFields& operator()(const char* name, Value& value) {
        if constexpr (std::is_arithmetic_v<Value>) {
            Log(Format("{0}: {1}", {name, value}));
        } else {
            Log(std::string(name) + ":");
            value.Fields(*this);
        }
        return *this;
    }
};

void LoadSkins(Answer done, Answer failed) {
    ServerBridges::gardenTownSkin.GetServerSkinData(
        [done] {
            DressUndressed();
            LogFields log;
            Memory::Instance().GardenSkinInfo.Fields(log);
            done();
        },
        failed);
}

// --- Organic seeds

void LoadOrganicSeeds(Answer done, Answer failed) {
    ServerBridges::seed.GetOrganicSeed([=](response_GetOrganicSeed& reply) {
        if (reply.ReasonsForError != ErrorNumber::Success) return failed();
        Memory& memory = Memory::Instance();
        memory.ClearOrganicSeedDatas();
        for (const auto& seed : reply.organic_seed_list_user)
            memory.SetOrganicSeedInvenData(seed.seed_id, {.state = static_cast<OrganicSeedState>(seed.level),
                                                          .registTime = seed.timestamp_register,
                                                          .isRegist = true});
        Seeds::UpdateOrganicUnlockTotalCount();
        done();
    });
}

// --- The others need no more than to be asked for

template <AtTitle::Step& step>
void Ask(Answer done, Answer failed) {
    step(std::move(done), std::move(failed));
}

void LoadQuests(Answer done, Answer failed) {
    Memory::Instance().Quest.InitQuestData();
    AtTitle::InitQuestInfo(std::move(done), std::move(failed));
}

void LoadFlowers(Answer done, Answer) { ServerBridges::gardenFlower.GetFlowerData(std::move(done)); }
void LoadHunt(Answer done, Answer failed) { ServerBridges::treasureHunt.GetTreasureHuntList(done, failed); }
void LoadBadges(Answer done, Answer failed) { ServerBridges::badge.GetBadgeInventoryList(done, failed); }
void LoadHearts(Answer done, Answer) { ServerBridges::seedHeart.GetSeedHeartList(std::move(done), true); }
void LoadCooltimes(Answer done, Answer failed) { ServerBridges::cooltime.SyncCooltime(done, failed, true); }

bool HeartsAreOn() { return Tables().SettingLoad_BoolType("seed_heart_use"); }
bool QuestsAreOn() { return Memory::Instance().QUEST_System_Enable; }

} // namespace

const std::vector<PlayerStateStep> playerState = {
    {LoadProperties, 1, 0, true},
    {LoadUserData, 1, 1, true},
    {LoadFlowers, 0, 1},
    {Ask<AtTitle::GetSNSSharedState>, 0},
    {LoadSkins},
    {LoadHunt},
    {Ask<AtTitle::GetCollectionQuestList>},
    {LoadBadges},
    {Ask<AtTitle::GetAdsState>},
    {LoadHearts, 0, 0, false, HeartsAreOn},
    {Ask<AtTitle::GetDailyRewardCommonList>, 1, 1},
    {Ask<AtTitle::GetDailyRewardEventState>, 0, 1},
    {Ask<AtTitle::GetDailyRewardNewbieState>, 0, 1},
    {LoadOrganicSeeds, 0, 0, true},
    {LoadQuests, 1, 0, false, QuestsAreOn},
    {Ask<AtTitle::GetTowerList>, 1, 0, true},
    {Ask<AtTitle::GetTowerSkinsData>, 1, 0, true},
    {LoadCooltimes},
};
