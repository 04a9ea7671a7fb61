#include "garden/AssetbundleControl.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "core/Answer.h"
#include "core/Cover.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/Tables.h"
#include "garden/GardenFlower.h"
#include "garden/MainSceneControl.h"

template class engine::Kind<AssetbundleControl>;

namespace {

void AddOnce(std::vector<std::string>& names, const std::string& name) {
    if (name != "-" && std::ranges::find(names, name) == names.end()) names.push_back(name);
}

} // namespace

void AssetbundleControl::Created() { PublicControl::m_SceneAssetControl = this; }

void AssetbundleControl::Destroyed() {
    if (PublicControl::m_SceneAssetControl == this) PublicControl::m_SceneAssetControl = nullptr;
}

void AssetbundleControl::SetAssetBundleFxAndHarvestVoice() {
    ResAssetManager::Instance().ClearGnarletFxSprite();
    GnarVoiceAssetManager::Instance().ClearGnarletVoiceHarvest();
    CollectNames();
    StopTasks();
    Start(Fetch());
}

void AssetbundleControl::CollectNames() {
    set_fx_list.clear();
    set_voice_list.clear();
    LocalDB& data = Tables();
    for (const GardenFlower* flower : PublicControl::m_SceneControl->GetAllFlower()) {
        const FlowerData* grows = MainSystem::LoadFlowerData(flower->flowerID);
        if (!grows || grows->IsWeed()) continue;
        const DataRow gnarlet = data.GetGnarletData(grows->rareType, grows->gnarletID);
        AddOnce(set_fx_list, gnarlet["sprite"]);
        AddOnce(set_voice_list, gnarlet["voice_asset"]);
    }
    for (CooltimeType type : Memory::pot_id) {
        const auto pot = MainSystem::GetCoolTime(type);
        if (!pot) continue;
        const GnarletList& family = pot->seedType == SeedType::OrganicSeed
                                        ? data.GetGnarletListInOrganicSeed(pot->itemID)
                                        : data.GetGnarletListInSeed(pot->itemID);
        for (const GnarletInfo& member : family.gnarList) AddOnce(set_voice_list, member.gnarData["voice_asset"]);
    }
}

Task AssetbundleControl::Fetch() {
    const Cover cover;
    for (const std::string& name : set_fx_list) {
        Answer<SpritePtr> there;
        ResAssetManager::Instance().LoadGnarletFx(name, there);
        co_await there;
    }
    for (const std::string& name : set_voice_list) {
        Answer<> there;
        GnarVoiceAssetManager::Instance().LoadGnarletVoiceHarvestAsset(name, there);
        co_await there;
    }
}
