#pragma once
#include "core/CollectionRecords.h"
#include "core/GameConfigData.h"
#include "core/Player.h"
#include "core/UIStacks.h"
#include "engine/asset/Bundle.h"
#include "engine/audio/AudioClip.h"

using AudioClipPtr = std::shared_ptr<const engine::AudioClip>;
using AudioClips = std::unordered_map<std::string, AudioClipPtr>;

// The player's state, and what is loaded; data only. Which servers the game talks to, the device's settings, and the
// content loaded so far; what belongs to the player himself is Player. It lives as long as the program. What changes it
// by the game's rules is MainSystem; the server's bridges fill it in.
class Memory : public Player {
public:
    static Memory& Instance();

    // Where to find the servers: copied at start from the build configuration.
    std::string serverUrl, serverUrl_Resource, serverUrl_ResFolder, serverUrl_AssetbundlePath;
    std::string serverUrl_Notice, serverUrl_Illust, serverUrl_Logo;
    std::vector<std::string> AssetBundlesUpdateList;
    std::string databaseName, databaseNameOld, noticeFileName, eventListFileName;
    ::GameMode GameMode = GameMode::T;
    StoreType MarketInfo = StoreType::G;
    std::string BuildVersion = "000";
    std::string URL_MoreGames;
    // Takes over the set of servers that ConfigSettingIndex names, and the rest of the build's settings.
    void UseConfiguration(const GameConfigData& config);
    // 0 release, 1 test, 2 development: which servers and advertising are in use.
    int ConfigSettingIndex() const;
    // The full address of one of the game server's Pages.
    std::string connectURL(std::string_view page) const { return serverUrl + std::string(page); }
    // What depends on the store; once the data tables are there.
    void InitDataSettingByOS();

    // The language whose texts are shown: "kor", "eng". Empty until one was chosen, then the build's own holds.
    std::string LangPath;
    const std::string& GetLandPath() const;

    // This device, whoever plays.
    std::string PushToken;
    bool EnableGameService = false; // the platform's account is wanted
    int DayStartHour = 6, NightStartHour = 19;
    bool Town_ShowMyAvata = false;
    bool ReviewMode = false; // hides rewards and sharing while a store looks at the build
    // Parts of the game that the tables switch on.
    bool QUEST_System_Enable = false, TownSkin_System_Enable = false;

    // In the garden's order; a pot's index here is its PotID.
    static constexpr std::array pot_id = {CooltimeType::Pot_Rotation, CooltimeType::Pot_1, CooltimeType::Pot_2,
                                          CooltimeType::Pot_3,        CooltimeType::Pot_4, CooltimeType::Pot_5};
    // Pots that take a chosen seed.
    static constexpr std::array checkPots = {CooltimeType::Pot_1, CooltimeType::Pot_2, CooltimeType::Pot_3,
                                             CooltimeType::Pot_4, CooltimeType::Pot_5};

    // Screens.
    std::string SetMenu; // the main screen on show: "home", "lab", "vezezu", "town", "friends", "menu"
    UIStackManager UIStack;
    UISceneManager UIScenes;
    UIPool Pool;
    bool backButtonDisable = false;
    // What the player searches for; kept in lower case.
    const std::string& Search_Seed_Word() const { return search_seed_word; }
    const std::string& Search_Combine_Word() const { return search_combine_word; }
    const std::string& Search_Vezezu_Word() const { return search_vezezu_word; }
    void SetSearch_Seed_Word(std::string_view word);
    void SetSearch_Combine_Word(std::string_view word);
    void SetSearch_Vezezu_Word(std::string_view word);

    // Sound.
    float VolumeBGM = 1, VolumeSE = 1, VolumeVOICE = 1;
    int MainBGM_Play_ID = -1; // of SoundSystem's music; -1 for a clip of the title's own
    int MainBGM_Chanel = 0;
    bool VoicePlayState = false;
    AudioClips VoiceHarvest, VoiceDot, VoiceStory01, VoiceStory, VoiceTutorial, Asset_TitleSound;

    // Content that was loaded for the whole game; a restart lets go of it.
    std::vector<std::shared_ptr<engine::Bundle>> preLoadAssetbundleList;
    Ref<const engine::SpriteAtlas> IconAtlas, TreasureAtlas, TownAtlas, SkinsAtlas;
    Ref<const engine::ClipLibrary> AssetBundle_EquipItem_clip; // badges, emoticons and VIP marks
    Ref<const engine::FigureData> Asset_SekData_Ladybug;
    Ref<const engine::ClipLibrary> Asset_title_clip;
    std::unordered_map<std::string, std::string> MainFxList; // the garden's background effects, as layouts
    static constexpr const char* IconAssetField = "sprite";  // the column that names a creature's icon
    SpritePtr TreasuerEventBanner;
    std::unordered_map<std::string, SpritePtr> StorePackageBanners;

private:
    Memory() = default;
    std::string search_seed_word, search_combine_word, search_vezezu_word;
};

// The picture of a thing by its name. Nothing until the pictures are loaded, and for a name that is none.
SpritePtr Icon(std::string_view name);
