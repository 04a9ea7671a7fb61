#include "core/ScreenShotManager.h"

#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Device.h"
#include "engine/platform/Gallery.h"
#include "engine/platform/Share.h"

namespace {
// Where there is no share sheet the player has to know where to find what he wanted to send.
void TellWhere(const engine::Share::Result& result) {
    if (!result.copied) return;
    Dialogs::Notify(Text(result.savedAs.empty() ? Words::CopiedForFriend : Words::PictureSavedWordsCopied));
}
} // namespace

void ScreenShotManager::SaveScreenShot(std::string png, std::function<void(bool saved)> done) {
    const std::string name = std::to_string(DateTime::UtcNow().Ticks());
    engine::theGallery.Save(std::move(png), engine::theDevice.appName, name,
                            [done = std::move(done)](bool saved, const std::string& path) {
                                Log(saved ? "picture saved: " + path : "picture not saved");
                                if (done) done(saved);
                            });
}

void ScreenShotManager::ShareScreenShot(std::string png, const std::string& text, Action done) {
    engine::theShare.Picture(std::move(png), text, TellWhere);
    // Not when the sheet closes: no system tells that reliably.
    if (done) engine::theDispatcher.EnqueueAfter(1, std::move(done));
}

void ScreenShotManager::ShareText(const std::string& text) { engine::theShare.Text(text, TellWhere); }
