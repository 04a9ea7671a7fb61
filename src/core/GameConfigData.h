#pragma once
#include <array>
#include <filesystem>
#include <string>
#include <vector>

#include "core/SkinDefaultData.h"

// What is fixed when the game is built: servers, advertising, the log, the keys that files and requests share with
// their other end. Read once at start from GameConfigData.json beside the program; nothing of it is in the code.
struct GameConfigData {
    // The addresses of one set of servers; the boot scene copies those of the set in use into Memory.
    struct UrlSettings {
        std::string GameServerUrl, ResourceServerUrl;
        std::string AssetbundleFolderURL_Android; // content bundles
        std::string ResourceServerUrl_Res;        // pictures and voices
        std::string NoticeURL, IllustURL, LogoURL;
        std::vector<std::string> UpdateListCFGs; // lists of content to fetch
        std::string DatabaseName;                // the game data file
        std::string NoticeFileName, EventListFileName;
        std::string DatabaseNameOld; // a bundle with the same tables, where the file can't be read
    };
    struct Advertis {
        std::string Tapjoy_AndroidSDKKey, Tapjoy_PlacementID_Offerwall, Tapjoy_PlacementID_Video;
        std::string VidReel_AndroidID;
        std::string GoogleAdmob_rewardAdID_Android;
        std::string Fb_placementID_AOS;
    };
    // Secrets of this build: never written to a log.
    struct KeySettings {
        std::string DataFileKey;                         // 32 bytes, of the game data file
        std::string LocalStorageKey, LocalStorageVector; // 32 and 16 bytes, of the preferences
        std::string encripy_string;                      // scrambles requests and replies
    };

    UrlSettings ReleaseServerSetting, TestServerSetting, DevelopmentServerSetting;
    std::array<Advertis, 3> Ads; // release, test, development: by Memory::ConfigSettingIndex
    ::GameMode GameMode = GameMode::T;
    StoreType StoreType_AndroidOnly = StoreType::A;
    bool ShowLog = false;
    std::string Version_CheckNumber;
    std::string DefalutLanguage = "kor";
    // The question at the first start whether voices may be heard; its buttons.
    std::string warningVoicePlayText, warningVoicePlayOn = "켜고 시작", warningVoicePlayOff = "끄고 시작";
    // The choice of servers for developers.
    std::string ConnectSelectText, ConnectSelectTestServer, ConnectSelectDevServer;
    ::SkinDefaultData SkinDefaultData;
    KeySettings Keys;
    std::string SupportMail;

    // Texts may come in several languages ("warningVoicePlayText_eng"); the unmarked ones serve all others. False, with
    // one error for each fault, when the file or something in it is missing.
    bool Load(const std::filesystem::path& file, std::string_view language = "kor");
    // Sends every build to a server at another address, "http://127.0.0.1:8430".
    void UseServer(std::string_view address);
};
