#include "garden/GardenPotRare.h"

#include "core/MainSystem.h"
#include "core/Memory.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"

template class engine::Kind<GardenPotRare>;

void GardenPotRare::Init(GardenPot& pot, const DataRow& seed) {
    thePot = &pot;
    SeedDB = seed;
}

void GardenPotRare::SetRareSystemUse() {
    NextRareGnarletID = SeedSystem::GetRareGnarletId(SeedDB);
    const DataRow rare = Tables().GetGnarletData(GnarType::Rare, NextRareGnarletID);
    NextRareGnarletName = MainSystem::GnarletName(rare);
    Log("GetRareGnarlet ID : " + NextRareGnarletID + ", Name : " + NextRareGnarletName);
}

void GardenPotRare::OnChangeFlowerToRareOrHigher(int flowerIndex) {
    if (!thePot || flowerIndex < 0 || flowerIndex >= static_cast<int>(thePot->flowers.size())) return;
    GardenFlower& flower = *thePot->flowers[static_cast<size_t>(flowerIndex)];
    flower.TouchedEnable = true;
    flower.LoadFlower();
    EffectControl::Instance().Fx_ChangedFlower(flower.GetNode());
}
