/*
 * Loads harvest pictures and voices one after another under the loading cover. A run first gathers
 * the names into two lists, then walks through the pictures, then the voices, each finished load
 * starting the next, and takes the cover away at the end. The lists are shared by all runs, so
 * each run carries its number and stops as soon as a newer one has begun.
 */
#include "garden/AssetbundleControl.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/Tables.h"
#include "garden/GardenFlower.h"
#include "garden/MainSceneControl.h"
#include "ui/UIControl.h"

template class engine::Kind<AssetbundleControl>;

namespace {

void AddOnce(std::vector<std::string>& names, const std::string& name) {
    // A dash in the table means that there is no asset.
    if (name != "-" && std::ranges::find(names, name) == names.end()) names.push_back(name);
}

} // namespace

void AssetbundleControl::Created() { PublicControl::m_SceneAssetControl = this; }

void AssetbundleControl::Destroyed() {
    // Another control may have registered itself in the meantime, and its entry must stay.
    if (PublicControl::m_SceneAssetControl == this) PublicControl::m_SceneAssetControl = nullptr;
}

void AssetbundleControl::SetAssetBundleFxAndHarvestVoice() {
    UIControl::ShowLoading();
    ResAssetManager::Instance().ClearGnarletFxSprite();
    GnarVoiceAssetManager::Instance().ClearGnarletVoiceHarvest();
    CollectNames();
    // The new number goes up before the first load, so a callback still due from the run before
    // finds itself outdated.
    CheckGnarFxAsset(++run, 0);
}

void AssetbundleControl::CollectNames() {
    set_fx_list.clear();
    set_voice_list.clear();
    LocalDB& data = Tables();
    for (const GardenFlower* flower : PublicControl::m_SceneControl->GetAllFlower()) {
        const FlowerData* grows = MainSystem::LoadFlowerData(flower->flowerID);
        // Empty pots and weeds bring no creature to load.
        if (!grows || grows->IsWeed()) continue;
        const DataRow gnarlet = data.GetGnarletData(grows->rareType, grows->gnarletID);
        AddOnce(set_fx_list, gnarlet["sprite"]);
        AddOnce(set_voice_list, gnarlet["voice_asset"]);
    }
    for (CooltimeType type : Memory::pot_id) {
        const auto pot = MainSystem::GetCoolTime(type);
        if (!pot) continue;
        // Organic seeds have their own list of families, so the same itemID must be looked up by
        // the kind of seed.
        const GnarletList& family = pot->seedType == SeedType::OrganicSeed
                                        ? data.GetGnarletListInOrganicSeed(pot->itemID)
                                        : data.GetGnarletListInSeed(pot->itemID);
        for (const GnarletInfo& member : family.gnarList) AddOnce(set_voice_list, member.gnarData["voice_asset"]);
    }
}

void AssetbundleControl::CheckGnarFxAsset(int ofRun, size_t index) {
    // Without this, a late callback of an old run would go on through lists that have been filled
    // anew.
    if (ofRun != run) return;
    // With two names, 0 and 1 are loaded and index 2 leads on to the voices; an empty list goes
    // there at once.
    if (index >= set_fx_list.size()) return CheckVoiceHarvestAsset(ofRun, 0);
    // The picture itself is not looked at here: the load is made for the manager's sake, and the
    // chain goes on whatever sprite comes.
    ResAssetManager::Instance().LoadGnarletFx(
        set_fx_list[index], Bound(this, [=, this](const SpritePtr&) { CheckGnarFxAsset(ofRun, index + 1); }));
}

void AssetbundleControl::CheckVoiceHarvestAsset(int ofRun, size_t index) {
    if (ofRun != run) return;
    // Only the current run gets this far, so an outdated one cannot take the cover from its
    // successor.
    if (index >= set_voice_list.size()) return UIControl::CloseLoading();
    GnarVoiceAssetManager::Instance().LoadGnarletVoiceHarvestAsset(
        set_voice_list[index], Bound(this, [=, this] { CheckVoiceHarvestAsset(ofRun, index + 1); }));
}
