/*
 * Brings walkers onto a street in two stages. Load queues clip bundles and voice assets, and
 * LoadNext works through both queues one answer at a time, storing the sounds in Memory, before it
 * calls the caller's action. SetDot then gives the walkers to the layout's character slots,
 * leaving out those without clips, and the order in which they overlap is put right again whenever
 * a character asks for it.
 */
#include "town/TownStreet.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "core/Memory.h"

template class engine::Kind<TownStreet>;

void TownStreet::Fields(FieldList& f) { f("townScrollView", townScrollView); }

void TownStreet::Created() { characterSlots = GetNode().AllBelow<TownCharacter>(); }

void TownStreet::InitDot() {
    for (TownCharacter* character : characterSlots) character->GetNode().SetActive(false);
    enableCharaSlots.clear();
    GnarVoiceAssetManager::Instance().ClearGnarletVoiceDot();
}

// --- Fetching

void TownStreet::Load(std::vector<std::string> bundles, const DataRows& gnarlets, Action done) {
    moveBundles = std::move(bundles);
    voices.clear();
    voiceAssets.clear();
    for (const DataRow& gnarlet : gnarlets) {
        const std::string asset = gnarlet["voice_dot_asset"];
        if (asset == "-") continue;
        // Asked before the emplace below, so an asset shared by several gnarlets is queued once
        // while the map keeps each of their voices.
        if (!voices.contains(asset)) voiceAssets.push_back(asset);
        voices.emplace(asset, gnarlet["voice_dot"]);
    }
    onCompleteSetting = std::move(done);
    LoadNext(++visits);
}

void TownStreet::LoadNext(int visit) {
    // Load raises visits, so a chain begun by an earlier call ends here and takes nothing from the
    // new queues.
    if (visit != visits) return;
    if (!moveBundles.empty()) {
        const std::string bundle = moveBundles.back();
        moveBundles.pop_back();
        return ResAssetManager::Instance().LoadGnarletAniClipAsset(bundle,
                                                                   Bound(this, [=, this](auto&) { LoadNext(visit); }));
    }
    if (!voiceAssets.empty()) {
        const std::string asset = voiceAssets.back();
        voiceAssets.pop_back();
        return GnarVoiceAssetManager::Instance().LoadGnarletVoiceDotAsset(
            asset + ".vbdl", Bound(this, [=, this](const GnarVoiceAssetManager::BundlePtr& bundle) {
                if (bundle) KeepVoices(asset, *bundle);
                LoadNext(visit);
            }));
    }
    // Moved out before the call, so it can't run twice and may itself start another Load.
    if (Action done = std::exchange(onCompleteSetting, {})) done();
}

void TownStreet::KeepVoices(const std::string& asset, const engine::Bundle& bundle) {
    AudioClips& clips = Memory::Instance().VoiceDot;
    for (auto [at, end] = voices.equal_range(asset); at != end; ++at)
        if (!clips.contains(at->second)) clips[at->second] = bundle.Sound(at->second);
}

// --- On the street

void TownStreet::SetDot(const std::vector<Walker>& walkers, float first, float step, float houseSize,
                        TownCharacter::OnClick onClick) {
    enableCharaSlots.clear();
    for (size_t i = 0; i < characterSlots.size(); ++i) {
        TownCharacter& character = *characterSlots[i];
        Ref<const engine::ClipLibrary> library;
        // Slots beyond the walkers get no library and are hidden too. A missing walker leaves a
        // gap: with first 100 and step 50, the third begins at 200 even if the second stays away.
        if (i < walkers.size()) library = ResAssetManager::Instance().GetCharaAniClip(walkers[i].moves);
        character.GetNode().SetActive(static_cast<bool>(library));
        if (!library) continue;
        const std::string clip = walkers[i].gnarlet["anime_clip"];
        character.Init(*townScrollView, onClick, [this] { SortDotLayerWithY(); }, houseSize);
        character.SetAnimation({library->Find(clip + "_1"), library->Find(clip + "_2"), library->Find(clip + "_3")});
        character.SetVoice(walkers[i].gnarlet["voice_dot"]);
        character.PlayAction(first + static_cast<float>(i) * step);
        enableCharaSlots.push_back(&character);
    }
    SortDotLayerWithY();
}

void TownStreet::SortDotLayerWithY() {
    // Greatest Y first: 30, 10, 20 become 30, 20, 10, and the lowest ends up as the last sibling.
    // Equal heights keep their order, so two such characters don't keep swapping.
    auto farther = [](const TownCharacter* a, const TownCharacter* b) { return a->CharaPosY() > b->CharaPosY(); };
    if (std::ranges::is_sorted(enableCharaSlots, farther)) return;
    std::ranges::stable_sort(enableCharaSlots, farther);
    for (TownCharacter* character : enableCharaSlots) character->GetNode().SetAsLastSibling();
}
