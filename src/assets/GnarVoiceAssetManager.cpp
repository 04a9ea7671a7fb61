/*
 * Keeps voice packs in two separate stores, one for harvest and one for dots, both filled by the
 * same Load. A pack is opened once through AssetBundleLoader, and requests that come meanwhile
 * wait in a list under its file name. The clips themselves are looked up in Memory, so clearing a
 * store empties Memory's map along with it.
 */
#include "assets/GnarVoiceAssetManager.h"

#include "assets/AssetBundleLoader.h"
#include "core/Memory.h"

void GnarVoiceAssetManager::Packs::Clear() {
    for (auto& [name, bundle] : loaded) bundle->Unload();
    loaded.clear();
}

void GnarVoiceAssetManager::Load(Packs& packs, const std::string& file, BundleDone done) {
    // Only packs that opened are kept, so a missing one is tried again at the next request.
    if (auto there = packs.loaded.find(file); there != packs.loaded.end()) return done(there->second);
    auto& waiting = packs.waiting[file];
    waiting.push_back(std::move(done));
    if (waiting.size() > 1) return; // on its way
    AssetBundleLoader::Instance().GetSingleAssetBundle(file, Bound(this, [&packs, file](const BundlePtr& bundle) {
                                                           if (bundle) packs.loaded[file] = bundle;
                                                           // The list leaves the map before anyone is answered,
                                                           // so a callback may ask for the same file again
                                                           // without disturbing the loop.
                                                           auto all = packs.waiting.extract(file);
                                                           for (auto& answer : all.mapped()) answer(bundle);
                                                       }));
}

void GnarVoiceAssetManager::LoadGnarletVoiceHarvestAsset(const std::string& bundleName, Action done) {
    // This runs for a pack that is there already, too, and then adds only the names that
    // VoiceHarvest lacks.
    Load(harvest, bundleName + ".vbdl", [done = std::move(done)](const BundlePtr& bundle) {
        // Of several voices with one name the first stays.
        if (bundle)
            for (const auto& [name, clip] : bundle->Sounds()) Memory::Instance().VoiceHarvest.try_emplace(name, clip);
        if (done) done();
    });
}

void GnarVoiceAssetManager::LoadGnarletVoiceDotAsset(const std::string& bundleName, BundleDone done) {
    Load(dots, bundleName, std::move(done));
}

void GnarVoiceAssetManager::ClearGnarletVoiceHarvest() {
    harvest.Clear();
    Memory::Instance().VoiceHarvest.clear();
}

void GnarVoiceAssetManager::ClearGnarletVoiceDot() {
    dots.Clear();
    Memory::Instance().VoiceDot.clear();
}
