#include "core/TapjoyManager.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/platform/Analytics.h"
#include "engine/platform/CrashLog.h"
#include "engine/platform/Offerwall.h"

namespace {
const GameConfigData::Advertis& Settings() {
    return PublicManager::configData.Ads[static_cast<size_t>(Memory::Instance().ConfigSettingIndex())];
}
bool IsTestBuild() { return Memory::Instance().GameMode == GameMode::T; }
} // namespace

void TapjoyManager::Created() {
    MonoSingleton::Created();
    engine::theOfferwall.Connect(Settings().Tapjoy_AndroidSDKKey,
                                 [](bool ok) { Log(ok ? "offerwall connected" : "offerwall not connected"); });
}

void TapjoyManager::Tapjoy_SetUserID(const std::string& userCode) {
    engine::theOfferwall.SetUser(userCode);
    engine::theCrashLog.SetUser(userCode);
}

void TapjoyManager::Tapjoy_SetUserLevel(int level) {
    engine::theAnalytics.LevelUp(Memory::Instance().svkey, level);
    engine::theOfferwall.SetUserLevel(level);
}

void TapjoyManager::Tapjoy_TrackEvent(std::string_view eventName, std::string_view valueName, int64_t value) {
    if (IsTestBuild())
        Log("test build, not sent: " + std::string(eventName) + "|" + std::to_string(value));
    else if (valueName.empty())
        engine::theAnalytics.Event(eventName);
    else
        engine::theAnalytics.Event(eventName, valueName, value);
}

void TapjoyManager::Error_Tracking(const std::string& error) {
    if (IsTestBuild())
        Log("test build, not sent: " + error);
    else
        engine::theCrashLog.Line(error);
}

void TapjoyManager::Tapjoy_ShowPlacement(const std::string& placement) {
    auto opened = Awaited([](bool ok) {
        if (!ok) Say(Words::NoFreeGifts);
    });
    engine::theOfferwall.Open(placement, opened, Bound(this, [this, placement] { OnDismissed(placement); }));
}

void TapjoyManager::Tapjoy_ShowVideoReward() {
    if (!IsTestBuild()) return Tapjoy_ShowPlacement(Settings().Tapjoy_PlacementID_Video);
    Say("Video here\n(Not supported in test builds.)");
    MainSystem::Instance().ResetHarvestCount();
}

void TapjoyManager::OnDismissed(const std::string& placement) {
    MainScene::CheckMailCount();
    if (placement == "Store_Video") MainSystem::Instance().ResetHarvestCount();
}
