/*
 * Shows a growing flower of the rotation pot together with the video offer, and after a swap
 * closes, reloads the flower and plays the effect on its node.
 */
#include "garden/UIGardenRotationFlowerInfo.h"

#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "garden/UIGardenRotationFlowerInfo_Ads.h"

template class engine::Kind<UIGardenRotationFlowerInfo>;

void UIGardenRotationFlowerInfo::Fields(FieldList& f) {
    UIGrowingFlower::Fields(f);
    f("Ads", Ads);
}

void UIGardenRotationFlowerInfo::Show(Ref<GardenFlower> shown, int flowerId) {
    Fill(std::move(shown), flowerId);
    titleText->SetText(WhatGrows());
    Ads->Show();
    Open();
}

void UIGardenRotationFlowerInfo::ShowChangedFlower() {
    Close();
    // The window closes even when there's no flower left to reload.
    if (!flower) return;
    flower->TouchedEnable = true;
    flower->LoadFlower();
    EffectControl::Instance().Fx_ChangedFlower(flower->GetNode());
}
