/*
 * Runs a start of the game as a chain of coroutines, from the language to the title scene. Each
 * task starts the following one as its last act, so an early co_return ends the whole chain.
 * Progress goes to the screen in UI, which Created builds before Initialize runs: one bar for each
 * of the three parts, and a counter that jumps to 100, 200, 300 and 400 so that its number tells
 * the stage. Tables are read only after the content is fetched, and the preload relies on settings
 * from those tables.
 */
#include "startup/UpdateGameStart.h"

#include "assets/AssetBundleLoader.h"
#include "assets/UpdateList.h"
#include "core/AdsManager.h"
#include "core/AndroidPermissionsManager.h"
#include "core/Answer.h"
#include "core/GameServiceManager.h"
#include "core/GameSystem.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/PushNotificationManager.h"
#include "core/QorDataAssetManager.h"
#include "core/SearchSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Device.h"
#include "engine/platform/GameServices.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Layouts.h"
#include "startup/AssetBundleFileSize.h"
#include "startup/AssetbundleDownloadControl.h"
#include "startup/LoadingStatusBar.h"
#include "startup/LocalizationSystem.h"
#include "startup/UIUpdateGameStart.h"
#include "startup/UpdatePreloadAssets.h"
#include "startup/UpdatePreloadMixIcon.h"
#include "startup/Words.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"
#include "ui/UISystemConfirm.h"

static const engine::SceneEntry updateScene("1_update", [](Node& root) {
    root.AddChild("UpdateGameStart").Add<UpdateGameStart>();
});

namespace {

// Steps shown on the bars.
constexpr int initializeSteps = 4, preloadSteps = 17, preloadBefore = 3;

constexpr const char* visited = "MixIconDownloadAlert"; // the first start has come to its end

// Volumes are stored as text; 1 is handed over as the fallback for a key without a value.
float Volume(const char* key) { return QorExtensions::ToSingle(MainSystem::Instance().LoadLocal_String(key, 1)); }

// The fallback comes from the settings, so this belongs after InitDB has filled them, as in
// InstallTables.
int Hour(const char* key, const char* setting) {
    return QorExtensions::ToInt(MainSystem::Instance().LoadLocal_String(key, Setting(setting)));
}

// Who doesn't want to go on leaves the game.
void AskToGoOn(std::string question, std::string button, Answer<bool> answer) {
    UIBasePanel::Create<UISystemConfirm>().ShowWithWayBack(std::move(question), std::move(button), Text(Words::Quit),
                                                           answer);
}

} // namespace

void UpdateGameStart::Created() {
    GetNode().SetAnchors({0, 0}, {1, 1});
    theStage.background = Color();
    Memory& memory = Memory::Instance();
    MainSystem::Instance().LoadUUID();
    QorDataAssetManager::Instance().ResetQorDatabase();
    if (SearchSystem* search = GameSystem::Instance().search) search->InitSearchList();
    // Texts are needed long before LoadTables: the download question in Initialize already takes
    // its words from here.
    TablesToFill().InitTextDB(memory.GetLandPath()); // those of the program, until the new ones are there
    memory.VolumeBGM = Volume(SaveKeyName::SET_BGM_VOLUME);
    memory.VolumeSE = Volume(SaveKeyName::SET_SE_VOLUME);
    memory.VolumeVOICE = Volume(SaveKeyName::SET_VOICE_VOLUME);
    memory.Town_ShowMyAvata = Load::LoadBool(SaveKeyName::TOWN_MY_GROUP_SHOW, true);
    AdsManager::Instance().InitRewardAds();

    UI = &engine::theLayouts.Build<UIUpdateGameStart>("UIUpdateGameStart", GetNode());
    UI->contactButton->OnClick([this] { ContactUs(); });
    // Preload sets this flag only after everything has loaded, so a first start that broke off
    // shows the explanation again.
    UI->firstVisitText->GetNode().SetActive(!Load::LoadBool(visited, false));
}

// Only opens the box and returns at once; the caller has to stop its own work, as UpdateContent
// and LoadTables do with co_return.
void UpdateGameStart::OfferRestart(int text) {
    UIControl::MessageBox(SoundIndex::Alert, Text(text), Text(Words::TryAgain), nullptr, AlertType::Restart);
}

// --- Language, permission, how much there is to fetch

Task UpdateGameStart::Initialize() {
    UI->SetProgressText();
    UI->Status_Initialize->Ready(initializeSteps);
    Answer<bool> language;
    LocalizationSystem::Instance().Init(language);
    // Without a language the chain ends here and UpdateContent never begins.
    if (!co_await language) co_return;

    UI->SetProgressText();
    UI->Status_Initialize->UpdateProgressStep(1);
    constexpr int asksForNotifications = 33; // the system's level from which on it does
    // Both must hold before the player is asked: a system of level 33 or above, and a permission
    // not yet granted.
    if (AndroidPermissionsManager::GetSDKVersion() >= asksForNotifications &&
        !AndroidPermissionsManager::IsPermissionGranted(AndroidPermissionsManager::POST_NOTIFICATIONS)) {
        Answer<bool> asked;
        AndroidPermissionsManager::RequestPermission({AndroidPermissionsManager::POST_NOTIFICATIONS}, asked);
        // The answer itself is dropped: a refusal doesn't stop the start. Waiting only keeps the
        // push token and the later steps behind the system's question.
        co_await asked;
    }
    PushNotificationManager::Instance().GetPushtoken();
    UI->SetProgressText();
    UI->Status_Initialize->UpdateProgressStep(2);

    UI->SetProgressText();
    UI->Status_Initialize->UpdateProgressStep(3);
    Answer<bool, int64_t> size;
    AssetBundleFileSize::Instance().GetDownloadSize(size);
    auto [known, bytes] = co_await size;
    UI->Status_Initialize->Complete();
    // Three cases: a known size of 0 goes straight on, a known size above 0 is shown in the
    // question, and an unknown size asks whether to go on without naming one.
    if (!known || bytes > 0) {
        Answer<bool> confirmed;
        if (known)
            AskToGoOn(Format(Text(Words::AskToDownload), {MainSystem::getSize(bytes)}), Text(Words::OK), confirmed);
        else
            AskToGoOn(Text(Words::DidNotWork), Text(Words::GoOn), confirmed);
        if (!co_await confirmed) {
            // Quit is an ordinary call, so the co_return after it is what keeps UpdateContent from
            // starting.
            engine::theDevice.Quit();
            co_return;
        }
    }
    // Stands behind the question, so a player who declines the download doesn't set off the
    // loading of videos.
    AdsManager::Instance().LoadVideos();
    Start(UpdateContent());
}

// --- Content

Task UpdateGameStart::UpdateContent() {
    UI->SetProgressText(100);
    // A copy, so the loop and its count stay steady across the waits even if Memory's list changes
    // meanwhile.
    const std::vector<std::string> lists = Memory::Instance().AssetBundlesUpdateList;
    LoadingStatusBar& bar = *UI->Status_ContentUpdate;
    bar.Ready(1);
    const auto count = static_cast<float>(lists.size());
    for (size_t i = 0; i < lists.size(); ++i) {
        // Each list gets an equal slice of the bar: with 4 lists the second one, i = 1, fills 0.25
        // to 0.5. With no lists the loop doesn't run, so nothing is divided by 0.
        bar.SetStretch(static_cast<float>(i) / count, static_cast<float>(i + 1) / count);
        Answer<bool> updated;
        AssetbundleDownloadControl::Instance().AssetDownloadStart(
            AssetbundleDownloadControl::LoadingBarUIType::OnlyTotal, nullptr, &bar, lists[i], updated);
        // Lists are fetched one after another, and the first failure leaves the rest alone. The
        // bar then stays where it was and LoadTables isn't started.
        if (!co_await updated) {
            OfferRestart(AssetbundleDownloadControl::FailureText());
            co_return;
        }
    }
    bar.Complete();
    Start(LoadTables());
}

// --- The game's data

Task UpdateGameStart::LoadTables() {
    UI->SetProgressText(200);
    // The 17 steps are spread over three places: AskForGameService reports 1, Preload reports 2,
    // and UpdatePreloadAssets fills 3 to 17.
    UI->Status_PreloadingData->Ready(preloadSteps);
    Memory& memory = Memory::Instance();
    QorDataAssetManager& manager = QorDataAssetManager::Instance();
    // Covers the waiting for the bundle and InstallTables too, so a fault thrown in either ends in
    // the one handler below.
    try {
        if (!manager.UpdateDBs(memory.databaseName, PublicManager::configData.Keys.DataFileKey)) {
            // Beside the data file lies a bundle with the same tables.
            Answer<std::shared_ptr<engine::Bundle>> loaded;
            AssetBundleLoader::Instance().GetSingleAssetBundle(memory.databaseNameOld, loaded);
            auto bundle = co_await loaded;
            if (!bundle) throw std::runtime_error("neither the data file nor its bundle can be read");
            // This table has to come first: the loop below reads the names of the others from its
            // db_name column.
            manager.UpdateDB(*bundle, DBNames::DBS);
            for (const std::string& name : manager.GetStringDataAll(DBNames::DBS, "db_name"))
                manager.UpdateDB(*bundle, name);
            // Memory's list keeps hold of the bundle after this local pointer is gone.
            memory.preLoadAssetbundleList.push_back(bundle);
        }
        InstallTables();
    } catch (const std::exception& fault) {
        // Data that can't be read and data that can't be installed end alike: a log entry, the
        // tables forgotten, a box, and no next step. Forgetting comes before the box, as its
        // button restarts the game.
        Error(std::string("The game's data: ") + fault.what());
        UpdateList::ForgetTables();
        OfferRestart(Words::DownloadDamaged);
        co_return;
    }
    Start(AskForGameService());
}

// Runs inside the try of LoadTables, so what it throws is handled there. InitDB has to stay first,
// since the hours below fall back on the tables' settings.
void UpdateGameStart::InstallTables() {
    Memory& memory = Memory::Instance();
    TablesToFill().InitDB(memory.GetLandPath());
    // Initialize is called only on a service manager that exists already; this line doesn't create
    // one.
    if (GameServiceManager* service = GameServiceManager::Existing()) service->Initialize();
    // The player's own hours win over the table's.
    memory.DayStartHour = Hour(SaveKeyName::SET_TIMEZONE_DAY, "day_start_time");
    memory.NightStartHour = Hour(SaveKeyName::SET_TIMEZONE_NIGHT, "night_start_time");
    UI->SetProgressText();
    TablesToFill().TownData.InitData();
    memory.InitDataSettingByOS();
    UI->SetProgressText();
}

// A saved choice wins and the player isn't asked. Without one the question appears if the device
// has game services. If it has none, the flag keeps its value and nothing is saved, so the next
// start checks again.
Task UpdateGameStart::AskForGameService() {
    bool& enabled = Memory::Instance().EnableGameService;
    if (Load::Has(SaveKeyName::SET_USE_GAMESERVICE)) {
        enabled = Load::LoadBool(SaveKeyName::SET_USE_GAMESERVICE, false);
    } else if (engine::theGameServices.Available()) {
        const GameConfigData& config = PublicManager::configData;
        Answer<ConfirmList> choice;
        UIControl::ConfirmTypeTwoBtn(Text(Words::AskForGameServices), config.warningVoicePlayOn,
                                     config.warningVoicePlayOff, choice);
        const ConfirmList answer = co_await choice;
        // Result1 switches the service on, Result2 off, and Result3 leaves the flag as it was. The
        // outcome is saved in all three cases, so the question doesn't come back.
        if (answer != ConfirmList::Result3) enabled = answer == ConfirmList::Result1;
        Save::SaveBool(SaveKeyName::SET_USE_GAMESERVICE, enabled);
    }
    UI->SetProgressText(300);
    UI->Status_PreloadingData->UpdateProgressStep(1);
    // Nobody waits for the sign-in: Preload starts right after the call. The callback may
    // therefore run while the preload is under way.
    if (enabled)
        GameServiceManager::Instance().SignIn({}, [] {
            GameServiceManager::Instance().SignOut();
            Memory::Instance().EnableGameService = false;
            // Saved as well, so the next start finds false and doesn't try to sign in.
            Save::SaveBool(SaveKeyName::SET_USE_GAMESERVICE, false);
        });
    Start(Preload());
}

// --- What title and garden need at once

Task UpdateGameStart::Preload() {
    UI->SetProgressText();
    UI->Status_PreloadingData->UpdateProgressStep(2);
    // Not awaited: the icons load beside the steps below and don't hold up the title.
    GetNode().Add<UpdatePreloadMixIcon>().StartLoad();
    Answer<bool> loaded;
    // Steps 0 to 14 arrive here and are moved up by 3: the first becomes 3 on the bar, the last 14
    // + 3 = 17, which is preloadSteps.
    GetNode().Add<UpdatePreloadAssets>().StartLoad(
        *this, [this](int step) { UI->Status_PreloadingData->UpdateProgressStep(step + preloadBefore); }, loaded);
    // A box is open by then. Leaving here also keeps the first-visit flag unset and the title
    // scene unloaded.
    if (!co_await loaded) co_return;
    Save::SaveBool(visited, true);
    UI->SetProgressText();
    UI->SetProgressText();
    UI->Status_PreloadingData->Complete();
    UI->SetProgressText(400);
    SceneLoadManager::Instance().LoadScene("2_title");
}

// --- Ways out

void UpdateGameStart::ContactUs() { MainSystem::ContactUS(PublicManager::configData.SupportMail, true); }

// The letter comes first, because the restart takes this scene away.
void UpdateGameStart::ContactUSWithError() {
    ContactUs();
    SceneLoadManager::Instance().RestartGame();
}

// The data has to be gone before the restart scene loads, or the new start would find the old
// player again.
void UpdateGameStart::LocalDataResetAndNewStart() {
    MainSystem::Instance().DeleteUserData();
    SceneLoadManager::Instance().LoadScene("5_restart");
}
