#include "garden/GardenSprinkler.h"

#include "assets/ContentVersionChecker.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/PublicManager.h"
#include "core/PushNotificationManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/ui/ParticleView.h"
#include "garden/EffectControl.h"
#include "garden/GardenSkinController.h"
#include "garden/MainSceneControl.h"
#include "garden/Openers.h"
#include "garden/Words.h"
#include "net/ServerBridges.h"
#include "net/WaterSprinklerServerBridge.h"

template class engine::Kind<GardenSprinkler>;

void PublicControl::UseSprinkerFindNew() {
    if (PublicControl::m_SceneControl) PublicControl::m_SceneControl->gardenSprinkler->UseSprinkerFindNew();
}

void GardenSprinkler::Fields(FieldList& f) {
    f("rainButton", rainButton)("sprinkler", sprinkler)("sprinklerTR", sprinklerTR);
    f("sprinklerSprite", sprinklerSprite)("fx_sprinker", fx_sprinker)("rainbow", rainbow);
}

void GardenSprinkler::Created() {
    rainButton->OnClick([this] { OnClickRain(); });
}

void GardenSprinkler::ShowSprinkler() {
    StopPulse();
    sprinkler->SetActive(true);
    LoadGardenSprinkler();
    isShow = true;
}

void GardenSprinkler::HideSprinkler() {
    sprinkler->SetActive(false);
    engine::theTweens.Pause(*sprinklerTR, true);
    isShow = false;
}

void GardenSprinkler::StopPulse() {
    nowFull = false;
    engine::theTweens.Kill(*sprinklerTR);
    sprinklerTR->SetScale(1);
    fx_sprinker->particles.emitting = false;
}

void GardenSprinkler::Update() {
    if (isShow && !nowFull) ShowRainTime();
}

void GardenSprinkler::LoadGardenSprinkler() {
    resetOk = false;
    loadRainTime = MainSystem::GetCoolTime(CooltimeType::Sprinker);
    sprinkler->SetScale(loadRainTime ? 1 : 0);
    if (!loadRainTime) return;
    sprinklerDB = Tables().GardenItemData.DataWithID[loadRainTime->itemID];
    UpdateSprinklerSkin();
    StopPulse();
    ShowRainTime();
}

void GardenSprinkler::UpdateSprinklerSkin() {
    const bool isDay = MainSystem::IsDay();
    const Memory& memory = Memory::Instance();
    PublicManager::Instance().skinController->UpdateSkin_Sprinkler(
        memory.Skin(Memory::SkinPlace::SPRINKLER, isDay), isDay, false, [this, &memory](const std::string& picture) {
            if (memory.SkinsAtlas) sprinklerSprite->SetSprite(memory.SkinsAtlas->Find(picture));
        });
}

void GardenSprinkler::ShowRainTime() {
    if (!loadRainTime || loadRainTime->endTime > DateTime::UtcNow()) return;
    resetOk = nowFull = true;
    engine::theTweens.Kill(*sprinklerTR);
    sprinklerTR->SetScale(1);
    TweenScale(*sprinklerTR, {1.1f, 1.1f}, 2).Ease(Ease::InOutQuad).Loops(-1);
    fx_sprinker->particles.emitting = true;
}

void GardenSprinkler::OnClickRain() {
    if (inUse) return;
    inUse = true;
    ContentVersionChecker::CheckContentVersion(Bound(this, [this](CheckResult) {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        if (!resetOk) {
            inUse = false;
            return UIControl::Open_GardenSprinkler(Bound(this, &GardenSprinkler::LoadGardenSprinkler));
        }
        if (PublicControl::m_SceneControl->IsSprinklerAvailable()) return UseSprinkler();
        inUse = false;
        Say(Words::NobodyIsThirsty);
    }));
}

void GardenSprinkler::UseSprinkler() {
    auto used = [this](const ReduceTimeResult& reply) {
        inUse = false;
        ContentVersionChecker::CheckContentVersion();
        PublicControl::m_SceneControl->LoadAllFlower();
        if (!reply.is_success) return;
        PushNotificationManager::Instance().SetLocalPush(PushType::SPRINKLER, Text(Words::SprinklerReady),
                                                         Text(Words::ThirstySproutsWait), reply.next_sprinkler_time);
        ResetCoolTimeData(reply.next_sprinkler_time);
    };
    ServerBridges::waterSprinkler.UseSprinkler(sprinklerDB, Awaited(Bound(this, used)), {});
}

void GardenSprinkler::ResetCoolTimeData(int secondsLeft) {
    const int whole = GameSystem::Instance().badgeSkill->GetSprinklerCoolTime(sprinklerDB.Int("regen_time"));
    MainSystem::SaveCoolTimeFromServer(CooltimeType::Sprinker, secondsLeft, whole, loadRainTime->itemID);
    LoadGardenSprinkler();
    RainFx();
}

void GardenSprinkler::RainFx() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Complete_Flower);
    EffectControl::Instance().Fx_Rain();
    rainbow->SetActive(false);
    rainbow->SetActive(true);
}

void GardenSprinkler::UseSprinkerFindNew() {
    auto used = [this](const ReduceTimeResult& reply) {
        PublicControl::m_SceneControl->LoadAllFlower();
        if (reply.is_success) RainFx();
    };
    ServerBridges::waterSprinkler.UseSprinkerFindNew(sprinklerDB, Awaited(Bound(this, used)), {});
}
