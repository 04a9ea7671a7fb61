/*
 * Dresses the garden's background by skin and time of day: picture, drifting particles and music.
 * ChangeBackground finds the skin, picks its effect by name and fades the view in when the picture
 * has come. ShowFx either switches on one of the two built-in effects or builds a named one, then
 * notes its emitters and sets how densely they emit. The natural rates are remembered by effect
 * name, which keeps repeated changes of density from adding up.
 */
#include "garden/GardenBackground.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ParticleView.h"
#include "garden/GardenSkinController.h"
#include "garden/GardenTable.h"

template class engine::Kind<GardenBackground>;

void GardenBackground::Fields(FieldList& f) {
    f("view", view)("obj_bg", obj_bg)("obj_bg_L", obj_bg_L)("obj_bg_R", obj_bg_R)("gardenTable", gardenTable);
    f("fxTransform", fxTransform)("Fx_Garden_Sunshine", Fx_Garden_Sunshine)("Fx_Garden_BugFly", Fx_Garden_BugFly);
}

void GardenBackground::ChangeBackground() {
    gardenTable->UpdateContents();
    // Only the very first picture fades in from nothing; later the old one stays until the new one
    // is loaded.
    if (!obj_bg->GetSprite()) view->alpha = 0;

    const Memory& memory = Memory::Instance();
    const bool isDay = MainSystem::IsDay();
    const std::string id = memory.Skin(Memory::SkinPlace::GARDEN_BG, isDay);
    const std::string usual = Setting(isDay ? "main_fx_day" : "main_fx_night");
    ShowFx(isDay, MainFxNameFromGardenID(id, isDay ? "fx_day" : "fx_night", usual));
    PublicManager::Instance().skinController->UpdateSkin_GardenBackground(
        id, isDay, false, Bound(this, [this](const SpritePtr& sprite) {
            for (Image* part : {obj_bg, obj_bg_L, obj_bg_R}) part->SetSprite(sprite);
            TweenAlpha(*view, 1, 0.3f);
        }));
    SoundSystem::Instance().PlayBGM_Garden();
}

std::string GardenBackground::MainFxNameFromGardenID(std::string_view itemID, std::string_view column,
                                                     const std::string& byDefault) {
    const DataRow skin = Tables().SkinData.FindSkin(SkinType::GardenBG, itemID);
    // A dash in the column means that the skin has no effect of its own.
    return skin[column] == "-" ? byDefault : skin[column];
}

void GardenBackground::ShowFx(bool isDay, const std::string& name) {
    const std::string before = nowPlayParticleName;
    const auto& effects = Memory::Instance().MainFxList;
    const auto found = effects.find(name);
    auto removeOld = [this] {
        if (setMainFx) setMainFx->Destroy();
        setMainFx = nullptr;
    };
    // An unknown name falls back on the garden's own effect. The one for the other time of day is
    // switched off here.
    if (found == effects.end()) {
        removeOld();
        Fx_Garden_Sunshine->SetActive(isDay);
        Fx_Garden_BugFly->SetActive(!isDay);
        Node& own = isDay ? *Fx_Garden_Sunshine : *Fx_Garden_BugFly;
        // Must be set before GetEmitter, which files the natural rates under this name.
        nowPlayParticleName = own.name;
        GetEmitter(own);
    } else if (name != nowPlayParticleName) {
        removeOld();
        Fx_Garden_Sunshine->SetActive(false);
        Fx_Garden_BugFly->SetActive(false);
        const std::string file = "fx/" + name;
        // The layout comes from the list in Memory, so it has to be made known under its file name
        // before it can be built.
        engine::theLayouts.Provide(file, found->second);
        setMainFx = &engine::theLayouts.Build(file, *fxTransform);
        nowPlayParticleName = name;
        GetEmitter(*setMainFx);
    }
    // Runs even when the effect stays the same, so a new density from the options takes hold
    // without a rebuild.
    FxParticleCount(
        QorExtensions::ToSingle(MainSystem::Instance().LoadLocal_String(SaveKeyName::SET_PARTICLE_COUNT, "1")));
    // The same effect goes on undisturbed; starting it again would make the particles jump.
    if (nowPlayParticleName == before) return;
    // Switched on, it has filled the air with as much as it has by nature.
    for (engine::ParticleView* emitter : ems) emitter->particles.Start(emitter->ahead);
}

void GardenBackground::GetEmitter(Node& effect) {
    ems = effect.AllBelow<engine::ParticleView>();
    auto [rates, first] = emsOriginalRateValue.try_emplace(nowPlayParticleName);
    // Rates are read only the first time a name turns up, since the built-in nodes keep what was
    // set on them. A rate of 10 halved to 5 would otherwise pass for the natural one and be halved
    // again to 2.5.
    if (!first) return;
    for (engine::ParticleView* emitter : ems) rates->second.push_back(emitter->particles.style.rate);
}

void GardenBackground::FxParticleCount(float factor) {
    const std::vector<float>& rates = emsOriginalRateValue[nowPlayParticleName];
    // Reckoned from the natural rate and not the present one: 10 at 0.5 gives 5, and a later
    // factor of 1 gives 10 again. Rates and emitters are matched by position.
    for (size_t i = 0; i < ems.size() && i < rates.size(); ++i) ems[i]->particles.style.rate = rates[i] * factor;
}
