/*
 * Brings the program up in a fixed order and shuts it down again. Open sets the data folder and
 * preferences first, then the configuration, the language and its texts, and after these the
 * window, the font and the layouts. Sprites are read on a second thread while the window opens,
 * and their result is collected before the layouts are touched. A step whose result is checked
 * ends Open with false.
 */
#include "startup/GameProgram.h"

#include <future>

#include "core/DeviceLanguage.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "engine/asset/Atlas.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"
#include "engine/store/Preferences.h"
#include "engine/ui/Layouts.h"
#include "startup/TitlePicture.h"
#include "ui/UIRoot.h"

bool GameProgram::Open(const Options& options) {
    engine::theDataFolder = engine::Folder(options.data / "files");
    engine::thePreferences.Open(options.data / "preferences");

    QorDataAssetManager::Instance().builtIn = options.content;
    // As the program knows it, until the servers have been asked.
    const std::string language = DeviceLanguage(options.content / DefineFileNames::LocalizationCFG);
    if (!PublicManager::configData.Load(options.content / "GameConfigData.json", language)) return false;
    // Set after Load, so that nothing read from the file can replace it.
    if (options.testBuild) PublicManager::configData.GameMode = GameMode::T;
    if (!options.server.empty()) {
        const std::string& page = PublicManager::configData.TestServerSetting.GameServerUrl;
        WebViewManager::UseServer(page.substr(0, page.find('/', page.find("://") + 3)), options.server);
        PublicManager::configData.UseServer(options.server);
    }
    Memory& memory = Memory::Instance();
    memory.LangPath = language;
    memory.UseConfiguration(PublicManager::configData);
    TablesToFill().InitTextDB(memory.GetLandPath());

    // The graphics driver takes its time to open, the pictures theirs to be read.
    auto pictures = std::async(std::launch::async, [&options] {
        return engine::theSprites.Load(options.content / "ui.vbdl") &&
               engine::theSprites.Load(options.content / "fx.vbdl");
    });
    theStage.Reset();
    // Returning here still waits for the pictures: the future of std::async blocks in its
    // destructor, so the reference to options stays valid for that thread.
    if (!engine::theApp.Open(options.app)) return false;
    using engine::Font;
    Label::defaultFont =
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf"),
                               std::vector{Font::SystemFile("MTLmr3m.ttf"), Font::SystemFile("Quicksand-Regular.ttf")});
    if (!pictures.get()) return false;
    engine::theLayouts.Open(options.content / "ui");
    engine::theLayouts.textById = [](int id) { return Text(id); };

    PublicManager::Instance();
    UIRoot::Instance();
    return true;
}

// Nothing may still run beside the game when the program ends.
void GameProgram::Close() {
    // Preparing ends before the application closes, and the dispatcher is cleared last, when
    // neither can add to it.
    TitlePicture::EndPreparing();
    engine::theApp.Close();
    engine::theDispatcher.Clear();
}
