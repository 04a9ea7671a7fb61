/*
 * Brings the program up step by step and returns false at the first configuration, application or
 * picture file that fails to load. The order follows what each step needs: folders and preferences
 * first, then language, configuration and texts, then the application with its font, pictures and
 * layouts. PublicManager and UIControl are created last, when all of that is in place.
 */
#include "core/GameProgram.h"

#include "core/DeviceLanguage.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "engine/asset/Atlas.h"
#include "engine/store/Files.h"
#include "engine/store/Preferences.h"
#include "engine/ui/Layouts.h"
#include "ui/UIControl.h"

bool GameProgram::Open(const Options& options) {
    engine::theDataFolder = engine::Folder(options.data / "files");
    engine::thePreferences.Open(options.data / "preferences");

    QorDataAssetManager::Instance().builtIn = options.content;
    // As the program knows it, until the servers have been asked.
    const std::string language = DeviceLanguage(options.content / DefineFileNames::LocalizationCFG);
    // The language must be known by now, as Load picks the translated texts by it.
    if (!PublicManager::configData.Load(options.content / "GameConfigData.json", language)) return false;
    // Between Load, which would overwrite the addresses, and UseConfiguration, which hands them to
    // Memory.
    if (!options.server.empty()) PublicManager::configData.UseServer(options.server);
    Memory& memory = Memory::Instance();
    memory.LangPath = language;
    memory.UseConfiguration(PublicManager::configData);
    memory.localDB.InitTextDB();

    theStage.Reset();
    if (!engine::theApp.Open(options.app)) return false;
    using engine::Font;
    Label::defaultFont =
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf"),
                               std::vector{Font::SystemFile("MTLmr3m.ttf")});
    for (const char* pictures : {"ui.vbdl", "fx.vbdl"})
        if (!engine::theSprites.Load(options.content / pictures)) return false;
    engine::theLayouts.Open(options.content / "ui");
    // Asks Memory anew at each call instead of keeping texts, so layouts follow the tables in use
    // at that time.
    engine::theLayouts.textById = [](int id) { return Memory::Instance().localDB.TextLoad(id); };

    PublicManager::Instance();
    UIControl::Instance();
    return true;
}
