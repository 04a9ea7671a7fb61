/*
 * Runs five checks and loads in a fixed order and stops at the first that fails. Load awaits them
 * one by one, reports a step before each and gives the result to the callback that StartLoad
 * stored. The checks talk to the servers first, so no bundle is loaded for a player who can't go
 * on. LoadBundles then works through a table that names each file and where its content is kept in
 * memory. A part that returns false has already opened a box or begun a way out, so Load shows
 * nothing itself.
 */
#include "startup/UpdatePreloadAssets.h"

#include "assets/AssetBundleLoader.h"
#include "assets/VersionChecker.h"
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/platform/Device.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ServerTime.h"
#include "startup/AssetbundleDownloadControl.h"
#include "startup/UpdateGameStart.h"
#include "startup/Words.h"
#include "ui/AtlasAssetManager.h"
#include "ui/UIControl.h"
#include "ui/UIServerStateAlarm.h"

namespace {

// A setting of "-" counts as switched off.
bool IsSet(const char* setting) { return Setting(setting) != "-"; }

// One bundle to load: keep stores its content, and a null isWanted means it is loaded without
// asking. Both are plain function pointers, so the lambdas in the table can't capture anything.
struct Preloaded {
    const char* file;
    void (*keep)(Memory& memory, const engine::Bundle& bundle);
    bool (*isWanted)() = nullptr;
};

// From step 5 on.
constexpr int firstBundleStep = 5;
// The order of rows sets the steps: the first is 5, the ninth 13. A tenth would lift lastStep to
// 15 and the bar to 18, so preloadSteps in UpdateGameStart.cpp has to grow along with the table.
constexpr Preloaded bundles[] = {
    {"ladybug_v2.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) {
         memory.Asset_SekData_Ladybug = bundle.Figure("ladybug_SkeletonData");
     }},
    {"icons.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) { memory.IconAtlas = bundle.Atlas("sprite_default_atlas"); }},
    {"title_sound.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) {
         // Replaces the list rather than adding to it, so a restart doesn't double the sounds.
         memory.Asset_TitleSound = {bundle.Sounds().begin(), bundle.Sounds().end()};
     }},
    {"icon_badge.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) {
         AtlasAssetManager::RegistCollections(AtlasAssetManager::BadgeAndEmoticons, bundle.Atlas("atlas_equip"));
         memory.AssetBundle_EquipItem_clip = bundle.Clips("clip");
     }},
    {"main_fx.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) {
         memory.MainFxList = {bundle.Files().begin(), bundle.Files().end()};
     },
     [] { return IsSet("download_fx"); }},
    {"title.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) { memory.Asset_title_clip = bundle.Clips("clip"); }},
    {"treasure.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) {
         memory.TreasureAtlas = bundle.Atlas("sprite_treasure_atlas");
     }},
    {"towns.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) { memory.TownAtlas = bundle.Atlas("sprite_town_atlas"); }},
    {"skins2.vbdl",
     [](Memory& memory, const engine::Bundle& bundle) { memory.SkinsAtlas = bundle.Atlas("sprite_skins_atlas2"); }},
};
// The step after the last bundle: 5 + 9 rows = 14.
constexpr int lastStep = firstBundleStep + static_cast<int>(std::size(bundles));

} // namespace

// Both callbacks must hold a function, since calling an empty std::function throws. They are
// stored before Start because Load reports step 0 as soon as it runs.
void UpdatePreloadAssets::StartLoad(UpdateGameStart& start, std::function<void(int)> onStep,
                                    std::function<void(bool)> onComplete) {
    gameStart = &start;
    onUpdateLoad = std::move(onStep);
    onCompleteResult = std::move(onComplete);
    Start(Load());
}

void UpdatePreloadAssets::Step(int step) { onUpdateLoad(step); }

Task UpdatePreloadAssets::Load() {
    using Part = TaskOf<bool> (UpdatePreloadAssets::*)();
    int step = 0;
    // The order matters: a part runs only if all before it returned true. They get steps 0 to 4,
    // and LoadBundles counts on from 5 by itself.
    for (Part part :
         {&UpdatePreloadAssets::CheckServer, &UpdatePreloadAssets::CheckBuild, &UpdatePreloadAssets::CheckAccount,
          &UpdatePreloadAssets::SyncClock, &UpdatePreloadAssets::LoadBundles}) {
        Step(step++);
        TaskOf<bool> running = (this->*part)();
        if (!co_await running) {
            // Either way out calls this once; Preload is waiting for it and would hang without an
            // answer.
            onCompleteResult(false);
            co_return;
        }
    }
    Step(lastStep);
    onCompleteResult(true);
}

TaskOf<bool> UpdatePreloadAssets::CheckServer() {
    Answer<std::shared_ptr<ServerMaintenanceInfo>> answer;
    VersionChecker::CheckServerState(answer);
    auto info = co_await answer;
    // Every state except None shows the notice and ends the preload.
    if (info->state != ServerState::None) UIControl::ShowServerState(info);
    co_return info->state == ServerState::None;
}

TaskOf<bool> UpdatePreloadAssets::CheckBuild() {
    Answer<bool> answer;
    VersionChecker::CheckClientUpdate(answer);
    const bool mustUpdate = co_await answer;
    if (!mustUpdate) co_return true;
    const Memory& memory = Memory::Instance();
    // Picks the setting that holds the store's link; whatever is neither O nor G gets the iOS one.
    const char* link = memory.MarketInfo == StoreType::O   ? "UpdateLink_TSTORE"
                       : memory.MarketInfo == StoreType::G ? "UpdateLink_ANDROID"
                                                           : "UpdateLink_IOS";
    UIControl::MessageBox(SoundIndex::Alert, Text(Words::NewVersion), Text(Words::Update), nullptr, AlertType::OpenURL,
                          Setting(link));
    // False whatever the player does with the box, so a build that is too old never reaches the
    // account check.
    co_return false;
}

TaskOf<bool> UpdatePreloadAssets::CheckAccount() {
    // With no ID to look up, the server isn't asked and the preload goes on.
    if (!MainSystem::Instance().CheckUUID()) co_return true;
    Answer<AccountInfo_v2> answer;
    ServerBridges::account.GetAccountInfoWithType(answer);
    const AccountInfo_v2 account = co_await answer;
    Memory& memory = Memory::Instance();
    if (account.result == 0) {
        // From here on memory holds the ID and account type as the server knows them.
        memory.UserData.userID = account.accountID;
        memory.UserData.accountType = static_cast<AccountType>(account.accountType);
        co_return true;
    }
    // Only an unknown ID leads to the choice below. Any other error leaves just the button to
    // quit, so nobody is offered to clear the device because of a passing fault.
    if (account.result != Number(ErrorNumber::NotExistAccountFromUUID)) {
        UIControl::MessageBox(SoundIndex::Alert, Text(Words::CantCheckAccount), Text(Words::Quit), nullptr,
                              AlertType::QuitGame);
        co_return false;
    }
    // The server has forgotten this garden, or never knew it.
    Answer<ConfirmList> choice;
    UIControl::ConfirmTypeTwoBtn(Format("[{0}]\n{1}", {memory.svkey, Text(Words::GardenNotRemembered)}),
                                 Text(Words::ContactUs), Text(Words::ClearDevice), choice);
    // Result1 writes to support and restarts, Result2 deletes the user data and loads the restart
    // scene, Result3 quits. None of them lets this preload continue, hence the false below.
    switch (co_await choice) {
    case ConfirmList::Result1:
        gameStart->ContactUSWithError();
        break;
    case ConfirmList::Result2:
        gameStart->LocalDataResetAndNewStart();
        break;
    case ConfirmList::Result3:
        engine::theDevice.Quit();
        break;
    }
    co_return false;
}

TaskOf<bool> UpdatePreloadAssets::SyncClock() {
    Answer<bool, DateTime> answer;
    SyncServerTime(answer);
    // Only the flag counts here; the time isn't used in this method.
    auto [ok, time] = co_await answer;
    if (!ok) UpdateGameStart::OfferRestart(Words::GardenAndServerDisagree);
    co_return ok;
}

TaskOf<bool> UpdatePreloadAssets::LoadBundles() {
    // All are unpacked side by side, and taken in their order.
    using Loaded = Answer<std::shared_ptr<engine::Bundle>>;
    // One slot for each row, empty where a bundle isn't wanted, so that loads[i] and bundles[i]
    // belong together.
    std::vector<std::optional<Loaded>> loads;
    for (const Preloaded& wanted : bundles) {
        const bool needed = !wanted.isWanted || wanted.isWanted();
        loads.push_back(needed ? std::optional(Loaded()) : std::nullopt);
        // Not awaited yet: all requests go out before the loop below waits for the first.
        if (needed) AssetBundleLoader::Instance().GetSingleAssetBundle(wanted.file, *loads.back());
    }
    for (size_t i = 0; i < loads.size(); ++i) {
        // Reported for skipped rows too, so the bar has no gap: main_fx.vbdl, at i = 4, counts as
        // step 9 even when it isn't loaded.
        Step(firstBundleStep + static_cast<int>(i));
        if (!loads[i]) continue;
        auto bundle = co_await *loads[i];
        if (!bundle) {
            // Bundles taken before this one stay in memory; the remaining rows are not looked at.
            UpdateGameStart::OfferRestart(Words::DownloadDamaged);
            co_return false;
        }
        bundles[i].keep(Memory::Instance(), *bundle);
        Memory::Instance().preLoadAssetbundleList.push_back(bundle);
    }
    co_return true;
}
