/*
 * Shows pictures from the title folder and can read them ahead on another thread. Load looks first
 * for a sprite still in use, then among those prepared, and reads the file itself only as a last
 * resort.
 */
#include "startup/TitlePicture.h"

#include <future>

#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

template class engine::Kind<TitlePicture>;

namespace {

// Touched only by the callers of Prepare, Load and EndPreparing; the reading thread fills promises
// of its own.
std::map<std::string, std::future<SpritePtr>> prepared;
// A future from std::async waits in its destructor, so Prepare would block if it did not keep it
// here.
std::vector<std::future<void>> readers;

std::filesystem::path PathOf(const std::string& name) {
    return QorDataAssetManager::Instance().builtIn / "title" / (name + ".png");
}

SpritePtr Read(const std::filesystem::path& file) {
    auto bytes = engine::ReadFile(file);
    auto texture = bytes ? engine::Texture::Decode(std::as_bytes(std::span(*bytes)), file.stem().string()) : nullptr;
    return texture ? Sprite::Whole(texture) : nullptr;
}

} // namespace

void TitlePicture::Fields(FieldList& f) {
    Image::Fields(f);
    // byDay comes first because the pattern for the file depends on it.
    f("byDay", byDay).Name("file", file, byDay ? "title/{}_0" : "title/{}");
    if (!file.empty()) Show(NameNow(file, byDay));
}

std::string TitlePicture::NameNow(const std::string& name, bool byDay) {
    return byDay ? name + (MainSystem::IsDay() ? "_0" : "_1") : name;
}

void TitlePicture::Show(const std::string& name) {
    if (SpritePtr sprite = Load(name)) SetSprite(sprite);
}

void TitlePicture::Destroyed() {
    // The next scene mostly begins with the same picture.
    engine::theDispatcher.EnqueueAfter(2, [kept = GetSprite()] {});
}

void TitlePicture::Prepare(const std::vector<std::string>& names, bool byDay) {
    std::vector<std::pair<std::filesystem::path, std::promise<SpritePtr>>> wanted;
    for (const std::string& name : names) {
        const std::string now = NameNow(name, byDay);
        prepared[now] = wanted.emplace_back(PathOf(now), std::promise<SpritePtr>()).second.get_future();
    }
    readers.push_back(std::async(std::launch::async, [wanted = std::move(wanted)]() mutable {
        for (auto& [file, picture] : wanted) picture.set_value(Read(file));
    }));
}

void TitlePicture::EndPreparing() {
    // Waits until the readers have finished.
    readers.clear();
    prepared.clear();
}

SpritePtr TitlePicture::Load(const std::string& name) {
    // Weak, so that this map keeps no picture alive.
    static std::unordered_map<std::string, std::weak_ptr<const Sprite>> shown;
    if (SpritePtr there = shown[name].lock()) return there;
    auto ready = prepared.extract(name);
    // Waits if the picture is not ready yet, and so also for those queued before it.
    SpritePtr sprite = ready ? ready.mapped().get() : Read(PathOf(name));
    if (!sprite) Error("no title picture " + name);
    shown[name] = sprite;
    return sprite;
}
