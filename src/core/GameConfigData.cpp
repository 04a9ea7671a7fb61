/*
 * Fills GameConfigData from a JSON file and can then turn its addresses to another server. A
 * Reader wraps one JSON object together with its path, for messages, and a reference to the one
 * flag that Load returns. A missing member clears the flag but doesn't stop the reading, so one
 * run can report several gaps; only an unreadable or malformed file ends it at once. After false
 * the structure may therefore be partly filled. UseServer has to follow Load, which would
 * overwrite its changes.
 */
#include "core/GameConfigData.h"

#include "core/Game.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"

namespace {

// Reads the members of one object and says which are missing.
class Reader {
public:
    Reader(engine::JsonValue object, std::string path, bool& good)
        : object(object), path(std::move(path)), good(good) {}

    engine::JsonValue Find(const char* name) {
        engine::JsonValue value = object[name];
        if (!value) {
            Error("config/GameConfigData.json:1: " + path + name + ": is missing");
            good = false;
        }
        return value;
    }
    Reader& operator()(const char* name, std::string& field) {
        // A missing text leaves the field as it was, so defaults such as "kor" survive. The list
        // form below clears its field first and keeps no default.
        if (engine::JsonValue value = Find(name)) field = value.Text();
        return *this;
    }
    Reader& operator()(const char* name, std::vector<std::string>& field) {
        field.clear();
        for (auto [none, value] : Find(name).Members()) field.emplace_back(value.Text());
        return *this;
    }
    // The path grows with each level: DataFileKey missing within Part("Keys") is reported as
    // "Keys.DataFileKey".
    Reader Part(const char* name) { return {Find(name), path + name + ".", good}; }
    // A text of the player's language, where there is one.
    void Translated(const char* name, std::string_view language, std::string& field) {
        // Looked up directly and not through Find, because a missing translation is no fault. Only
        // when the unmarked text is missing too is an error reported.
        engine::JsonValue own = object[std::string(name) + "_" + std::string(language)];
        if (own)
            field = own.Text();
        else
            (*this)(name, field);
    }

private:
    engine::JsonValue object;
    std::string path;
    // Shared by all Readers of one Load, whose local variable must outlive them.
    bool& good;
};

void Read(Reader from, GameConfigData::UrlSettings& urls) {
    from("GameServerUrl", urls.GameServerUrl)("ResourceServerUrl", urls.ResourceServerUrl);
    from("AssetbundleFolderURL_Android", urls.AssetbundleFolderURL_Android);
    from("ResourceServerUrl_Res", urls.ResourceServerUrl_Res)("NoticeURL", urls.NoticeURL)("IllustURL", urls.IllustURL);
    from("LogoURL", urls.LogoURL)("UpdateListCFGs", urls.UpdateListCFGs)("DatabaseName", urls.DatabaseName);
    from("NoticeFileName", urls.NoticeFileName)("EventListFileName", urls.EventListFileName);
    from("DatabaseNameOld", urls.DatabaseNameOld);
}

void Read(Reader from, GameConfigData::Advertis& ads) {
    from("Tapjoy_AndroidSDKKey", ads.Tapjoy_AndroidSDKKey);
    from("Tapjoy_PlacementID_Offerwall", ads.Tapjoy_PlacementID_Offerwall);
    from("Tapjoy_PlacementID_Video", ads.Tapjoy_PlacementID_Video)("VidReel_AndroidID", ads.VidReel_AndroidID);
    from("GoogleAdmob_rewardAdID_Android", ads.GoogleAdmob_rewardAdID_Android);
    from("Fb_placementID_AOS", ads.Fb_placementID_AOS);
}

} // namespace

bool GameConfigData::Load(const std::filesystem::path& file, std::string_view language) {
    std::optional<std::string> text = engine::ReadFile(file);
    if (!text) return false;
    std::string fault;
    auto document = engine::JsonDocument::Parse(std::move(*text), &fault);
    if (!document) {
        Error("config/GameConfigData.json:" + fault);
        return false;
    }
    bool good = true;
    Reader all(document->Root(), "", good);
    Read(all.Part("ReleaseServerSetting"), ReleaseServerSetting);
    Read(all.Part("TestServerSetting"), TestServerSetting);
    Read(all.Part("DevelopmentServerSetting"), DevelopmentServerSetting);
    size_t set = 0;
    // Entries are taken by their order in the file, not by name, and must stand as release, test,
    // development. A fourth would be ignored; with only two, set stops at 2 and the check below
    // reports it.
    for (auto [none, ads] : all.Find("Ads").Members())
        if (set < Ads.size()) Read(Reader(ads, "Ads.", good), Ads[set++]);
    if (set < Ads.size()) {
        Error("config/GameConfigData.json:1: Ads: needs a release, a test and a development entry");
        good = false;
    }

    std::string mode, store;
    all("GameMode", mode)("StoreType_AndroidOnly", store)("Version_CheckNumber", Version_CheckNumber);
    all("DefalutLanguage", DefalutLanguage)("SupportMail", SupportMail);
    // Texts that aren't recognised, and missing ones, fall back to T here and to A for the store.
    GameMode = mode == "R" ? GameMode::R : GameMode::T;
    StoreType_AndroidOnly = store == "G" ? StoreType::G : store == "O" ? StoreType::O : StoreType::A;
    ShowLog = all.Find("ShowLog").Text() == "true";
    all.Translated("warningVoicePlayText", language, warningVoicePlayText);
    all.Translated("warningVoicePlayOn", language, warningVoicePlayOn);
    all.Translated("warningVoicePlayOff", language, warningVoicePlayOff);
    all.Translated("ConnectSelectText", language, ConnectSelectText);
    all.Translated("ConnectSelectTestServer", language, ConnectSelectTestServer);
    all.Translated("ConnectSelectDevServer", language, ConnectSelectDevServer);
    SkinDefaultData.Read(all.Find("SkinDefaultData"));

    // Errors name a missing key by its path only; the values must not get into a log.
    Reader keys = all.Part("Keys");
    keys("DataFileKey", Keys.DataFileKey)("LocalStorageKey", Keys.LocalStorageKey);
    keys("LocalStorageVector", Keys.LocalStorageVector)("encripy_string", Keys.encripy_string);
    return good;
}

void GameConfigData::UseServer(std::string_view address) {
    // Covers the three sets of servers, so the choice among them no longer changes the host. File
    // names and UpdateListCFGs stay as they are.
    for (UrlSettings* urls : {&ReleaseServerSetting, &TestServerSetting, &DevelopmentServerSetting})
        for (std::string* url : {&urls->GameServerUrl, &urls->ResourceServerUrl, &urls->AssetbundleFolderURL_Android,
                                 &urls->ResourceServerUrl_Res, &urls->NoticeURL, &urls->IllustURL, &urls->LogoURL}) {
            size_t host = url->find("://");
            if (host != url->npos) url->replace(0, url->find('/', host + 3), address);
        }
}
