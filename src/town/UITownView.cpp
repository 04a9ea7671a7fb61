/*
 * Paints a small town from what the player has on: a sky, a floor and one house. Show goes through
 * the two layers with the same helper, and the house comes from the town atlas if that is there.
 */
#include "town/UITownView.h"

#include "assets/ResAssetManager.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "town/SkinChangeTownBG.h"
#include "town/TownSeeds.h"

template class engine::Kind<UITownView>;

void UITownView::Fields(FieldList& f) {
    f("sky", sky)("floor", floor)("house", house)("skyName", skyName)("floorName", floorName);
}

void UITownView::Show(bool isDay) {
    ShowLayer(SkinType::TownBG, isDay, *sky, *skyName);
    ShowLayer(SkinType::TownFloor, isDay, *floor, *floorName);
    const DataRows houses = MainSystem::GetCollectedHouseList(true);
    const auto& atlas = Memory::Instance().TownAtlas;
    // The first house of the list stands for all. Without houses or atlas the picture stays as it
    // was.
    if (!houses.empty() && atlas) house->SetSprite(atlas->Find(TownSeeds::HousePicture(houses[0], isDay)));
}

void UITownView::ShowLayer(SkinType type, bool isDay, Image& picture, Label& name) {
    const DataRow skin = Tables().SkinData.FindSkin(type, SkinChangeTownBG::Worn(type, isDay));
    name.SetText(skin.Text("name"));
    // The name is there at once, the picture when it has loaded. The capture refers to the Image
    // itself, so it outlasts this call.
    ResAssetManager::Instance().LoadTownSkinAssets(
        Format(isDay ? UI_Sprite::SpriteTownSkin_Day : UI_Sprite::SpriteTownSkin_Night, {skin["sprite"]}),
        Bound(this, [&picture](const SpritePtr& loaded) { picture.SetSprite(loaded); }));
}
