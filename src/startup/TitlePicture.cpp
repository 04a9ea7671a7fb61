#include "startup/TitlePicture.h"

#include "core/MainSystem.h"
#include "core/QorDataAssetManager.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

static const Kind<TitlePicture> kind("TitlePicture");

void TitlePicture::Fields(FieldList& f) {
    Image::Fields(f);
    f("file", file)("byDay", byDay);
    if (!file.empty()) Show(byDay ? file + (MainSystem::IsDay() ? "_0" : "_1") : file);
}

void TitlePicture::Show(const std::string& name) {
    if (SpritePtr sprite = Load(name)) SetSprite(sprite);
}

void TitlePicture::Destroyed() {
    // The next scene mostly begins with the same picture.
    engine::theDispatcher.EnqueueAfter(2, [kept = GetSprite()] {});
}

SpritePtr TitlePicture::Load(const std::string& name) {
    static std::unordered_map<std::string, std::weak_ptr<const Sprite>> shown;
    if (SpritePtr there = shown[name].lock()) return there;
    auto bytes = engine::ReadFile(QorDataAssetManager::Instance().builtIn / "title" / (name + ".png"));
    auto texture = bytes ? engine::Texture::Decode(std::as_bytes(std::span(*bytes)), name) : nullptr;
    if (!texture) {
        Error("no title picture " + name);
        return nullptr;
    }
    SpritePtr sprite = Sprite::Whole(texture);
    shown[name] = sprite;
    return sprite;
}
