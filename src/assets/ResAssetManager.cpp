/*
 * Loads pictures, voices and moves by name and keeps most of them for the next request. A request
 * is answered at once from what is kept; otherwise it joins a waiting list, and only the first on
 * the list starts a fetch. Pictures come through fetchPicture, voices from the downloader and
 * moves from the data folder through AssetBundleLoader. Whole backgrounds go through LoadWhole,
 * which keeps nothing. The Get methods never load, so a Load must have been answered before them.
 */
#include "assets/ResAssetManager.h"

#include "assets/AssetBundleLoader.h"
#include "assets/WebResourceDownloader.h"
#include "core/Above.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/Tables.h"

void GameAssets::LoadGnarletIcon(const std::string& name, ResAssetManager::IconDone done) {
    ResAssetManager::Instance().LoadGnarletIcon(name, std::move(done));
}

namespace {

WebResourceDownloader& Downloader() { return *PublicManager::Instance().m_WebResourceLoader; }

int VersionOf(WebResourceType type, const std::string& name) { return Tables().GetResourceVersion(type, name); }

SpritePtr WithRim(const std::shared_ptr<const engine::Texture>& texture) {
    // Works on a copy, so the sprite that Whole returned stays as it was. The size grows by 2 and
    // 3 while the picture begins at 1, 1: that leaves an empty rim of 1 at the sides, and of 1 and
    // 2 in the height.
    auto sprite = std::make_shared<Sprite>(*Sprite::Whole(texture));
    sprite->size = sprite->size + Vec2{2, 3};
    sprite->trim = {1, 1};
    return sprite;
}

// Answers all who wait for the name. Each may ask for it again at once.
template <class Waiting, class Asset>
void Answer(Waiting& waiting, const std::string& name, const Asset& asset) {
    // The entry is taken out before the first callback runs. A callback that asks for the name
    // again thus starts a new list and a new fetch, instead of growing the list that is being
    // walked.
    auto all = waiting.extract(name);
    if (all.empty()) return;
    for (auto& done : all.mapped())
        if (done) done(asset);
}

} // namespace

// Load and LoadWhole both go through this variable, so whoever replaces it changes the source of
// all pictures. The tables' version of the name goes along with the request.
std::function<void(WebResourceType, const std::string&, ResAssetManager::TextureDone)> ResAssetManager::fetchPicture =
    [](WebResourceType type, const std::string& name, TextureDone done) {
        Downloader().GetTextureURL(type, name, VersionOf(type, name), std::move(done));
    };

SpritePtr ResAssetManager::Pictures::Get(const std::string& name) const {
    auto found = sprites.find(name);
    return found == sprites.end() ? nullptr : found->second;
}

void ResAssetManager::Load(Pictures& pictures, const std::string& name, SpriteDone done) {
    // What is there is answered inside this call, so a caller must be ready for its callback
    // before Load returns.
    if (SpritePtr there = pictures.Get(name)) {
        if (done) done(there);
        return;
    }
    auto& waiting = pictures.waiting[name];
    // An empty callback is put on the list as well: the length of the list is what shows that a
    // fetch is under way. Answer passes over the empty ones.
    waiting.push_back(std::move(done));
    if (waiting.size() > 1) return; // on its way
    fetchPicture(pictures.type, name,
                 Bound(this, [&pictures, name](const std::shared_ptr<const engine::Texture>& texture) {
                     SpritePtr sprite;
                     // A failed fetch stores nothing, yet all who wait are answered with null. The
                     // next request for the name fetches again.
                     if (texture)
                         sprite = pictures.sprites[name] = pictures.icon ? WithRim(texture) : Sprite::Whole(texture);
                     Answer(pictures.waiting, name, sprite);
                 }));
}

void ResAssetManager::LoadNamed(Pictures& pictures, const std::string& name, IconDone done) {
    // An empty callback must stay empty. Wrapped in the lambda it would no longer test as empty,
    // and Answer would call it.
    SpriteDone withName;
    if (done) withName = [name, done = std::move(done)](const SpritePtr& sprite) { done(sprite, name); };
    Load(pictures, name, std::move(withName));
}

void ResAssetManager::LoadGnarlet(const std::string& name, SpriteDone done) { Load(gnarlets, name, std::move(done)); }

void ResAssetManager::LoadGnarletFx(const std::string& name, SpriteDone done) {
    Load(gnarletFx, name, std::move(done));
}

// The name goes to lastingIcons if it is there already, or if neverRemove is set and gnarletIcons
// lacks it. An icon that came without neverRemove therefore stays in gnarletIcons even when it is
// asked for again with it, and is not fetched twice.
void ResAssetManager::LoadGnarletIcon(const std::string& name, IconDone done, bool neverRemove) {
    // One that is there already stays where it is.
    bool lasts = lastingIcons.Get(name) || (neverRemove && !gnarletIcons.Get(name));
    LoadNamed(lasts ? lastingIcons : gnarletIcons, name, std::move(done));
}

void ResAssetManager::LoadCollectionIcon(const std::string& name, IconDone done) {
    LoadNamed(collectionIcons, name, std::move(done));
}

void ResAssetManager::LoadIllustIcon(const std::string& name, IconDone done) {
    LoadNamed(illustIcons, name, std::move(done));
}

// Looks in both stores, because LoadGnarletIcon may have put the name in either. Null if neither
// has it yet.
SpritePtr ResAssetManager::GetGnarletIcon(const std::string& name) const {
    SpritePtr lasting = lastingIcons.Get(name);
    return lasting ? lasting : gnarletIcons.Get(name);
}

// No store and no waiting list: each call fetches anew, and the sprite lives as long as somebody
// holds it.
void ResAssetManager::LoadWhole(WebResourceType type, const std::string& name, SpriteDone done) {
    fetchPicture(type, name, [done = std::move(done)](const std::shared_ptr<const engine::Texture>& texture) {
        if (done) done(texture ? Sprite::Whole(texture) : nullptr);
    });
}

void ResAssetManager::LoadStoryBGAsset(const std::string& name, SpriteDone done) {
    LoadWhole(WebResourceType::StoryBG, name, [this, done = std::move(done)](const SpritePtr& sprite) {
        // The last background that arrived is held here; a failed fetch leaves the one before in
        // place.
        if (sprite) storyBG = sprite;
        if (done) done(sprite);
    });
}

void ResAssetManager::LoadGardenAssets(const std::string& name, SpriteDone done) {
    LoadWhole(WebResourceType::Gardens, name, std::move(done));
}

void ResAssetManager::LoadTownSkinAssets(const std::string& name, SpriteDone done) {
    LoadWhole(WebResourceType::Town, name, std::move(done));
}

void ResAssetManager::LoadVoiceDetail(const std::string& name, std::function<void(const VoicePtr&)> done) {
    if (auto there = voices.find(name); there != voices.end()) {
        if (done) done(there->second.clip);
        return;
    }
    // The same waiting list as for pictures, but what arrives is a bundle and the clip is taken
    // out of it by the same name.
    auto& waiting = voicesWaiting[name];
    waiting.push_back(std::move(done));
    if (waiting.size() > 1) return;
    Downloader().GetAssetbundleURL(name, VersionOf(WebResourceType::VoiceDetail, name),
                                   Bound(this, [this, name](const BundlePtr& bundle) {
                                       VoicePtr clip = bundle ? bundle->Sound(name) : nullptr;
                                       // The bundle is kept beside its clip so that
                                       // ClearVoiceDetailList can unload it. A bundle without a
                                       // clip of that name is kept too, and later requests get
                                       // null without another fetch.
                                       if (bundle) voices[name] = {bundle, clip};
                                       Answer(voicesWaiting, name, clip);
                                   }));
}

ResAssetManager::VoicePtr ResAssetManager::GetVoiceDetail(const std::string& name) const {
    auto found = voices.find(name);
    return found == voices.end() ? nullptr : found->second.clip;
}

// The bundles are unloaded first, while the map still names them. Afterwards each voice has to be
// loaded again.
void ResAssetManager::ClearVoiceDetailList() {
    for (auto& [name, voice] : voices) voice.bundle->Unload();
    voices.clear();
}

void ResAssetManager::LoadGnarletAniClipAsset(const std::string& bundleName,
                                              std::function<void(const BundlePtr&)> done) {
    if (auto there = moves.find(bundleName); there != moves.end()) {
        if (done) done(there->second);
        return;
    }
    // Here the whole bundle is kept and handed out, not a single clip; a missing one is not stored
    // and is tried again next time.
    auto& waiting = movesWaiting[bundleName];
    waiting.push_back(std::move(done));
    if (waiting.size() > 1) return;
    AssetBundleLoader::Instance().GetSingleAssetBundle(bundleName,
                                                       Bound(this, [this, bundleName](const BundlePtr& bundle) {
                                                           if (bundle) moves[bundleName] = bundle;
                                                           Answer(movesWaiting, bundleName, bundle);
                                                       }));
}

// Needs LoadGnarletAniClipAsset to have brought the bundle first, and gives null otherwise. The
// clips are taken from the kept bundle, so fetch them anew after UnloadAssetAniClip.
Ref<const engine::ClipLibrary> ResAssetManager::GetCharaAniClip(const std::string& bundleName) const {
    auto found = moves.find(bundleName);
    Log(bundleName + (found == moves.end() ? " 없어" : " 있어"));
    return found == moves.end() ? nullptr : found->second->Clips("clip");
}

void ResAssetManager::UnloadAssetAniClip() {
    for (auto& [name, bundle] : moves) bundle->Unload();
    moves.clear();
}
