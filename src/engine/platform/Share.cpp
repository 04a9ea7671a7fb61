/*
 * Puts the text into the clipboard at once and reports afterwards: Text through the dispatcher's
 * queue, Picture from the gallery's own answer.
 */
#include "engine/platform/Share.h"

#include "engine/base/Clock.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Device.h"
#include "engine/platform/Gallery.h"

namespace engine {

Share theShare;

void Share::Text(const std::string& text, Done done) {
    theClipboard.SetText(text);
    theDispatcher.Enqueue([done = std::move(done)] {
        if (done) done({.copied = true, .savedAs = ""});
    });
}

void Share::Picture(std::string png, const std::string& text, Done done) {
    theClipboard.SetText(text);
    // The clock's reading in the name keeps pictures shared at different times apart.
    theGallery.Save(std::move(png), theDevice.appName, "shared " + std::to_string(theClock.Now()),
                    [done = std::move(done)](bool, std::string path) {
                        if (done) done({.copied = true, .savedAs = std::move(path)});
                    });
}

} // namespace engine
