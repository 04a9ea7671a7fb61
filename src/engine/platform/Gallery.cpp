/*
 * Writes a picture at once but reports the result later through the dispatcher, with an empty path
 * if it wasn't saved.
 */
#include "engine/platform/Gallery.h"

#include "engine/base/Dispatcher.h"
#include "engine/platform/Device.h"
#include "engine/store/Files.h"

namespace engine {

Gallery theGallery;

void Gallery::Save(std::string png, const std::string& album, const std::string& name,
                   std::function<void(bool saved, std::string path)> done) {
    std::filesystem::path home = standIn.folder;
    if (home.empty()) home = theDevice.contained ? theDevice.CacheHome() / "pictures" : theDevice.PicturesHome();
    // No path comes back for a name the folder doesn't accept; then nothing is written.
    std::optional<std::filesystem::path> path = Folder(home).PathOf(album + "/" + name + ".png");
    bool saved = standIn.saves && path && WriteFile(*path, png);
    // The path is read only when saved is true, which implies that there is one.
    theDispatcher.Enqueue([saved, path = saved ? path->string() : "", done = std::move(done)] { done(saved, path); });
}

} // namespace engine
