/*
 * Adds a panel of tools to the title for trying out notifications, ads, sharing, the game service
 * and the choice of server. The table named all pairs a label with a function, and Started builds
 * a button from each entry, so a new tool takes a function and a line there. In GameMode::R the
 * node removes itself before a button is built. The tools work on the game's own managers and
 * data, so their effects last: a chosen server is kept, and a reset deletes the user's data.
 */
#include "startup/UITitleTestButtons.h"

#include "core/AdsManager.h"
#include "core/GameServiceManager.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/PushNotificationManager.h"
#include "core/QorDataAssetManager.h"
#include "core/ScreenShotManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Device.h"
#include "engine/store/Files.h"
#include "engine/ui/Layouts.h"
#include "startup/AccountForm.h"
#include "startup/ClientVersion.h"
#include "startup/UICameraFrame.h"
#include "ui/SceneLoadManager.h"
#include "ui/UIControl.h"

using namespace AccountForm;

template class engine::Kind<UITitleTestButtons>;

namespace {

std::string TestPicture() {
    // A file that can't be read gives an empty string, which both callers pass on as it is.
    auto bytes = engine::ReadFile(QorDataAssetManager::Instance().builtIn / "title/title_wobrin.png");
    return bytes ? std::string(bytes->begin(), bytes->end()) : "";
}

void PushTest() { PushNotificationManager::Instance().SetLocalPush(PushType::FLOWER, "test", "test push", 10); }

void TapjoyTest() {
    // The index follows the configuration in use, so Ads needs an entry for each.
    const auto& ads = PublicManager::configData.Ads[static_cast<size_t>(Memory::Instance().ConfigSettingIndex())];
    TapjoyManager::Instance().Tapjoy_ShowPlacement(ads.Tapjoy_PlacementID_Offerwall);
}

void ShareTest() {
    const std::string link = Setting("UpdateLink_ANDROID");
    PublicManager::Instance().m_ScreenShot->ShareScreenShot(TestPicture(), Format(Text(Words::SharePicture), {link}),
                                                            nullptr);
}

void SaveImageTest() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Camera_Shutter);
    PublicManager::Instance().m_ScreenShot->SaveScreenShot(TestPicture(), [](bool saved) {
        saved ? Say(Words::SavedToAlbum, SoundIndex::Success) : Say(Words::PictureNotSaved);
    });
}

// The choice is kept, and looked at by every start.
void ReConnectServer() {
    const GameConfigData& config = PublicManager::configData;
    UIControl::ConfirmTypeTwoBtn(QorExtensions::ToReplaceNewline(config.ConnectSelectText),
                                 config.ConnectSelectTestServer, config.ConnectSelectDevServer, [](ConfirmList answer) {
                                     // Result3 leaves everything as it was. Result1 is the test
                                     // server and stores false, Result2 the development server and
                                     // stores true.
                                     if (answer == ConfirmList::Result3) return;
                                     const bool development = answer == ConfirmList::Result2;
                                     Save::SaveBool("DevelopmentPath", development);
                                     Memory::Instance().UseConfiguration(PublicManager::configData);
                                     UICameraFrame::SetActiveDevelopmentSymbol(development);
                                     // Comes last, when the choice is stored and the configuration
                                     // is set.
                                     SceneLoadManager::Instance().RestartGame();
                                 });
}

void GameServiceLogin() {
    GameServiceManager::Instance().GetIDToken(
        [](const GameServiceManager::Token& token) {
            // Logs the names alone, which keeps the token's values out of the log.
            for (const auto& [name, value] : token) Log("game service gives " + name);
        },
        [](const std::string& words) { Say(words); });
}

void TestHelp() {
    const std::string code = Memory::Instance().svkey;
    // HelpURL must not bring a query of its own, as the "?" is added here. Device and app version
    // are escaped because a blank or "&" in them would break the query; a player without a code is
    // sent as Guest.
    WebViewManager::OpenUrl(Setting("HelpURL") +
                            Format("?user_num={0}&device_ver={1}&app_ver={2}",
                                   {code.empty() ? "Guest" : code, MainSystem::EscapeURL(engine::theDevice.System()),
                                    MainSystem::EscapeURL(ClientVersion())}));
}

void ShowUserKey() {
    const std::string& key = Memory::Instance().userkey;
    // No callback is passed, so nothing typed into this window comes back to the game.
    UIControl::InputWin("User Key", key.empty() ? "-" : key, "", Text(Words::OK));
}

void ResetUserKey() {
    UIControl::Confirm("Reset local data and restart.", "Reset", [](bool confirmed) {
        if (!confirmed) return;
        // Deleted before the restart, so that the new start doesn't find the old data.
        MainSystem::Instance().DeleteUserData();
        SceneLoadManager::Instance().RestartGame();
    });
}

// A plain function pointer lets the table be constexpr, and means that a lambda in it can't
// capture anything.
struct Tool {
    const char* name;
    void (*use)();
};
constexpr Tool all[] = {
    {"Notification", PushTest},
    {"Offerwall", TapjoyTest},
    {"Mobile video", [] { AdsManager::Instance().ShowVideoAd(AdsType::ADMOB); }},
    {"Service video", [] { AdsManager::Instance().ShowVideoAd(AdsType::VIDREEL); }},
    {"Audience video", [] { AdsManager::Instance().ShowVideoAd(AdsType::FBAudience); }},
    {"Share", ShareTest},
    {"Save picture", SaveImageTest},
    {"Servers", ReConnectServer},
    {"Leaderboards", [] { GameServiceManager::Instance().ShowLeaderboardUI(); }},
    {"Game service", GameServiceLogin},
    {"Help page", TestHelp},
    {"Day and night", [] { UIControl::Open_TimeSetter(); }},
    {"User key", ShowUserKey},
    {"Reset device", ResetUserKey},
};

} // namespace

void UITitleTestButtons::Fields(FieldList& f) { f("openButton", openButton)("tools", tools)("buttons", buttons); }

void UITitleTestButtons::Created() {
    // UITitleGameStart finds the node through this, and destroys it in GameMode::T when the garden
    // is about to load.
    Current = Ref(this);
    tools->SetActive(false);
    openButton->OnClick([this] { tools->SetActive(!tools->Active()); });
}

void UITitleTestButtons::Started() {
    if (Memory::Instance().GameMode == GameMode::R) {
        GetNode().SetActive(false); // it goes only after this frame is drawn
        return GetNode().Destroy();
    }
    for (const Tool& tool : all) {
        auto& button = engine::theLayouts.Build<Button>("widgets/TestButton", *buttons);
        button.label->SetText(tool.name);
        // Copies the pointer out of the entry, so the handler holds no reference to the loop's
        // variable. The touch sounds before the tool runs, whatever the tool then does.
        button.OnClick([use = tool.use] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            use();
        });
    }
}
