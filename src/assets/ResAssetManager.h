#pragma once
#include "core/MonoSingleton.h"
#include "engine/asset/Bundle.h"

// Pictures, voices and moves that any screen may ask for by the name that the tables give. What was loaded once is
// there at once from then on, until whoever knows that it is no longer needed clears it; what is on show stays on show.
//
// Each request is answered once, inside the call when it can be, with none when there is no way to the picture. Icons
// come with their name, so that a slot that has asked for another one meanwhile can tell.
class ResAssetManager : public MonoSingleton<ResAssetManager> {
public:
    using SpriteDone = std::function<void(const SpritePtr&)>;
    using IconDone = std::function<void(const SpritePtr&, const std::string& name)>;
    using VoicePtr = std::shared_ptr<const engine::AudioClip>;
    using BundlePtr = std::shared_ptr<engine::Bundle>;

    // Creatures in full, as they rise from their flower, and as icons. Icons with `neverRemove` outlive every clearing.
    void LoadGnarlet(const std::string& name, SpriteDone done = {});
    void LoadGnarletFx(const std::string& name, SpriteDone done = {});
    void LoadGnarletIcon(const std::string& name, IconDone done = {}, bool neverRemove = false);
    void LoadCollectionIcon(const std::string& name, IconDone done = {});
    void LoadIllustIcon(const std::string& name, IconDone done = {});
    void LoadVoiceDetail(const std::string& name, std::function<void(const VoicePtr&)> done = {});
    // Large ones, which belong to whoever shows them. Of story backgrounds the last one is kept.
    void LoadStoryBGAsset(const std::string& name, SpriteDone done);
    void LoadGardenAssets(const std::string& name, SpriteDone done);
    void LoadTownSkinAssets(const std::string& name, SpriteDone done);
    // A family's moves, "ani_group_5.vbdl"; then GetCharaAniClip has them.
    void LoadGnarletAniClipAsset(const std::string& bundleName, std::function<void(const BundlePtr&)> done = {});

    // What is there already; none otherwise.
    SpritePtr GetGnarlet(const std::string& name) const { return gnarlets.Get(name); }
    SpritePtr GetGnarletFx(const std::string& name) const { return gnarletFx.Get(name); }
    SpritePtr GetGnarletIcon(const std::string& name) const;
    SpritePtr GetCollectionIcon(const std::string& name) const { return collectionIcons.Get(name); }
    SpritePtr GetIllustIcon(const std::string& name) const { return illustIcons.Get(name); }
    VoicePtr GetVoiceDetail(const std::string& name) const;
    bool CheckAlreadyLoadedGnarIcon(const std::string& name) const { return GetGnarletIcon(name) != nullptr; }
    bool IsLoadedGnarletAniClipAsset(const std::string& bundleName) const { return moves.contains(bundleName); }
    Ref<const engine::ClipLibrary> GetCharaAniClip(const std::string& bundleName) const;

    void ClearGnarletSprite(const std::string& name) { gnarlets.sprites.erase(name); }
    void ClearGnarletSprite() { gnarlets.sprites.clear(); }
    void ClearGnarletFxSprite() { gnarletFx.sprites.clear(); }
    void ClearGnarletIconSprite() { gnarletIcons.sprites.clear(); }
    void ClearCollectionIconSprite() { collectionIcons.sprites.clear(); }
    void ClearIllustIconSprite() { illustIcons.sprites.clear(); }
    void ClearVoiceDetailList();
    void ClearStoryBGAsset() { storyBG.reset(); }
    void UnloadAssetAniClip();

    // Where pictures come from: the resource server, and what the device keeps of it. Tests put in a source of their
    // own.
    using TextureDone = std::function<void(const std::shared_ptr<const engine::Texture>&)>;
    static std::function<void(WebResourceType, const std::string& name, TextureDone)> fetchPicture;

private:
    // One kind of picture by name, and who waits for those on their way.
    struct Pictures {
        WebResourceType type;
        bool icon = false; // has a clear rim, so that its edge stays soft when it is drawn smaller
        std::unordered_map<std::string, SpritePtr> sprites;
        std::unordered_map<std::string, std::vector<SpriteDone>> waiting;

        SpritePtr Get(const std::string& name) const;
    };
    void Load(Pictures& pictures, const std::string& name, SpriteDone done);
    void LoadNamed(Pictures& pictures, const std::string& name, IconDone done);
    static void LoadWhole(WebResourceType type, const std::string& name, SpriteDone done);

    Pictures gnarlets{WebResourceType::Gnarlet}, gnarletFx{WebResourceType::Gnarlet};
    Pictures gnarletIcons{WebResourceType::GnarletIcon, true}, lastingIcons{WebResourceType::GnarletIcon, true};
    Pictures collectionIcons{WebResourceType::CollectionIcon, true}, illustIcons{WebResourceType::IllustIcon, true};
    SpritePtr storyBG;

    struct Voice {
        BundlePtr bundle;
        VoicePtr clip;
    };
    std::unordered_map<std::string, Voice> voices;
    std::unordered_map<std::string, std::vector<std::function<void(const VoicePtr&)>>> voicesWaiting;
    std::unordered_map<std::string, BundlePtr> moves;
    std::unordered_map<std::string, std::vector<std::function<void(const BundlePtr&)>>> movesWaiting;
};
