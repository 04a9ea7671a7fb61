#pragma once
#include "core/MonoSingleton.h"
#include "engine/asset/Bundle.h"

// The creatures' voices, a pack for each family. Harvest packs speak when a creature is harvested or looked at, and
// fill Memory's VoiceHarvest by themselves; from dot packs, for the small figures of town and trips, the screen picks
// what it needs into VoiceDot.
//
// Each request is answered once, inside the call when the pack is there already, and also when there is no such pack.
class GnarVoiceAssetManager : public MonoSingleton<GnarVoiceAssetManager> {
public:
    using BundlePtr = std::shared_ptr<engine::Bundle>;
    using BundleDone = std::function<void(const BundlePtr&)>;

    // By the tables' name of the pack, without an extension.
    void LoadGnarletVoiceHarvestAsset(const std::string& bundleName, Action done = {});
    // By its file, "voice_dot.vbdl".
    void LoadGnarletVoiceDotAsset(const std::string& bundleName, BundleDone done);
    void ClearGnarletVoiceHarvest();
    void ClearGnarletVoiceDot();

private:
    struct Packs {
        std::unordered_map<std::string, BundlePtr> loaded;
        std::unordered_map<std::string, std::vector<BundleDone>> waiting;
        void Clear();
    };
    void Load(Packs& packs, const std::string& file, BundleDone done);

    Packs harvest, dots;
};
