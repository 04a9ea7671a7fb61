/*
 * Chooses which servers the build talks to and keeps that choice for everything that asks later.
 * UseConfiguration has to run first: it copies the build's settings in, and both the server index
 * and the store's link are worked out from them. InitDataSettingByOS follows once the data tables
 * are there. The language and the icons are looked up anew at each call, so they follow a later
 * change or load.
 */
#include "core/Memory.h"

#include "core/LocalStore.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"

Memory& Memory::Instance() {
    // Never destroyed: at the program's end the window is gone before what pictures and sounds it holds.
    static Memory& memory = *new Memory;
    return memory;
}

// A build in mode R gets the release servers whatever is stored on the device. In the other modes
// the stored "DevelopmentPath" chooses between development and test, and test holds when nothing
// was stored.
int Memory::ConfigSettingIndex() const {
    if (GameMode == GameMode::R) return 0;
    return Load::LoadBool("DevelopmentPath", false) ? 2 : 1;
}

void Memory::UseConfiguration(const GameConfigData& config) {
    // Has to be set before ConfigSettingIndex is called below, since that reads the member and not
    // the config. Otherwise the member's starting value T would decide, and a release build would
    // miss index 0.
    GameMode = config.GameMode;
    MarketInfo = config.StoreType_AndroidOnly;
    BuildVersion = config.Version_CheckNumber;
    // The order must match the numbers of ConfigSettingIndex: 0 release, 1 test, 2 development.
    const GameConfigData::UrlSettings* sets[] = {&config.ReleaseServerSetting, &config.TestServerSetting,
                                                 &config.DevelopmentServerSetting};
    const GameConfigData::UrlSettings& urls = *sets[ConfigSettingIndex()];
    serverUrl = urls.GameServerUrl;
    serverUrl_Resource = urls.ResourceServerUrl;
    serverUrl_ResFolder = urls.ResourceServerUrl_Res;
    serverUrl_AssetbundlePath = urls.AssetbundleFolderURL_Android;
    serverUrl_Notice = urls.NoticeURL;
    serverUrl_Illust = urls.IllustURL;
    serverUrl_Logo = urls.LogoURL;
    AssetBundlesUpdateList = urls.UpdateListCFGs;
    databaseName = urls.DatabaseName;
    databaseNameOld = urls.DatabaseNameOld;
    noticeFileName = urls.NoticeFileName;
    eventListFileName = urls.EventListFileName;
}

void Memory::InitDataSettingByOS() {
    // Reads MarketInfo, so it must come after UseConfiguration. Any store but A and O takes the
    // last link.
    URL_MoreGames = Setting(MarketInfo == StoreType::A   ? "MoreGamesURL_IOS"
                            : MarketInfo == StoreType::O ? "MoreGamesURL_ONE"
                                                         : "MoreGamesURL_AOS");
}

const std::string& Memory::GetLandPath() const {
    return LangPath.empty() ? PublicManager::configData.DefalutLanguage : LangPath;
}

void Memory::SetSearch_Seed_Word(std::string_view word) { search_seed_word = engine::ToLower(word); }

void Memory::SetSearch_Combine_Word(std::string_view word) { search_combine_word = engine::ToLower(word); }

void Memory::SetSearch_Vezezu_Word(std::string_view word) { search_vezezu_word = engine::ToLower(word); }

SpritePtr Icon(std::string_view name) {
    const auto& atlas = Memory::Instance().IconAtlas;
    return atlas ? atlas->Find(std::string(name)) : nullptr;
}
