/*
 * Paints the town for the hour of day and fits its width, zoom and far layer to the screen. Sky,
 * floor and houses are painted one after another, each when the one before is done, and Update
 * starts this again when the hour changes. The houses set the width of the street:
 * UpdateBuildingSkin measures the row, and FitScreen widens the scrolled content, sky and floor to
 * match. Each change of zoom or scroll ends in OnChangeScollView, which moves the far layer along.
 */
#include "town/TownSkinController.h"

#include "assets/ResAssetManager.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/ui/Stack.h"
#include "town/Openers.h"
#include "town/TownSeeds.h"
#include "town/UITownHouse.h"
#include "ui/ShowRows.h"

template class engine::Kind<TownSkinController>;
TownSkinController* UIControl::GetTownSkinController() { return theStage.Find<TownSkinController>(); }

namespace {

constexpr float margin = 100; // beside the houses
constexpr float farMoves = 0.2f, farScale = 2;

std::string AtThisHour(std::string_view picture) {
    return Format(MainSystem::IsDay() ? UI_Sprite::SpriteTownSkin_Day : UI_Sprite::SpriteTownSkin_Night, {picture});
}

} // namespace

void TownSkinController::Fields(FieldList& f) {
    f("skySprite", sky.image)("floorSprite", floor.image)("parallaxLayer", parallaxLayer)("zoomContent", zoomContent);
    f("townScrollView", townScrollView)("zoomButton", zoomButton)("zoomImage", zoomImage)("baseHeight", baseHeight);
    f.Maybe("buildingRow", buildingRow);
}

void TownSkinController::Created() {
    zoomButton->OnClick([this] { OnClickZoom(); });
    townScrollView->onMoved = [this] { OnChangeScollView(); };
    // Without a row the slots stay empty, and only sky and floor are painted.
    if (buildingRow) buildSlots = buildingRow->AllBelow<UITownHouse>();
}

// Night falls, or the player has moved its hour, while he is here.
void TownSkinController::Update() {
    if (isDay != IsTownDay()) Repaint();
}

bool TownSkinController::IsTownDay() { return MainSystem::IsDay(); }

void TownSkinController::Repaint() {
    LoadAssetBundle(Bound(this, [this] {
        if (buildingRow) UpdateBuildingSkin();
    }));
}

// --- Sky and floor

void TownSkinController::LoadAssetBundle(Action completion) {
    // Set before anything is loaded: Update compares it in each frame and would otherwise start
    // another repaint every time.
    isDay = IsTownDay();
    const Memory& memory = Memory::Instance();
    LoadLayer(sky, memory.Skin(Memory::SkinPlace::TOWN_BG, isDay),
              [=, this, &memory] { LoadLayer(floor, memory.Skin(Memory::SkinPlace::TOWN_FLOOR, isDay), completion); });
}

void TownSkinController::LoadLayer(Layer& layer, const std::string& itemID, Action then) {
    const SkinItemData& skins = Tables().SkinData;
    DataRow skin = skins.FindSkin(layer.type, itemID);
    // When the worn skin isn't in the tables, the first of its kind stands in; with none at all
    // the layer is hidden.
    if (!skin && skins.IsEnableSkinList(layer.type)) skin = skins.GetSkinList(layer.type)[0];
    layer.image->GetNode().SetActive(static_cast<bool>(skin));
    const std::string name = AtThisHour(skin["sprite"]);
    // Whichever way this goes, `then` has to run, because the floor waits for the sky and the
    // houses wait for the floor.
    if (!skin || name == layer.shown) return then();
    layer.shown = name;
    ResAssetManager::Instance().LoadTownSkinAssets(name, Bound(this, [&layer, name, then](const SpritePtr& picture) {
                                                       // Another picture was asked for while this one was
                                                       // on its way, so the late one isn't put up over it.
                                                       if (layer.shown != name) return then();
                                                       // What could not be had is asked for again at the next visit.
                                                       if (picture)
                                                           layer.image->SetSprite(picture);
                                                       else
                                                           layer.shown.clear();
                                                       then();
                                                   }));
}

// Twice as wide as that, in whole pictures with one in the middle: the sun stands where it was drawn.
void TownSkinController::Cover(const Layer& layer, float width) {
    const SpritePtr& picture = layer.image->GetSprite();
    if (!picture || picture->size.x <= 0) return;
    // For a width of 1000 and a picture of 600 this is 1.17, rounded up to 2 on each side: five
    // pictures, 3000 wide. One wider than twice the width is used once.
    const float beside = std::ceil((2 * width / picture->size.x - 1) / 2);
    layer.image->GetNode().SetWidth((2 * std::max(0.f, beside) + 1) * picture->size.x);
}

// --- Houses

void TownSkinController::InitBuildings(const OpenHouse& onClickOpenHouseInfo) {
    for (UITownHouse* house : buildSlots) house->onClickOpenHouseInfo = onClickOpenHouseInfo;
}

void TownSkinController::UpdateBuildingSkin(const DataRows& houseList) {
    // Kept so that Repaint can dress the same houses again at another hour.
    tempHouseList = houseList;
    UpdateBuildingSkin();
}

void TownSkinController::UpdateBuildingSkin() {
    const Color tint = IsTownDay() ? MainSystem::SetColor(79, 42, 39) : MainSystem::SetColor(253, 255, 133);
    // Names stay legible on a lane full of flowers.
    const Color halo = IsTownDay() ? Color::Bytes(220, 240, 195) : Color::Bytes(52, 102, 104);
    ShowRows(buildSlots, tempHouseList, [tint, halo](UITownHouse& house, const DataRow& seed) {
        house.GetNode().SetScale(Vec2{1, seed ? 1.f : 0.f}); // a plot that is kept empty keeps its width
        if (!seed) return;
        house.ShowInfo(seed["item_id"], tint, halo);
        house.SetHouseSprite(TownSeeds::HousePicture(seed, IsTownDay()));
    });
    // The row is laid out at once, because its width is read straight afterwards.
    buildingRow->Get<engine::Row>()->RebuildNow();
    UpdateContentSize(buildingRow->Size().x + margin);
}

// --- Its width, and how near it is

void TownSkinController::UpdateContentSize(float newMapSize) {
    mapSize = newMapSize;
    // Read before FitScreen, which scales by it.
    zoomIn = Load::LoadBool(SaveKeyName::TOWN_ZOOM, false);
    FitScreen();
}

void TownSkinController::FitScreen() {
    // Before the houses are measured there is nothing to fit.
    if (mapSize <= 0) return;
    // A short street still fills the screen.
    const float width = std::max(mapSize, theStage.Root().Size().x);
    townScrollView->content->SetWidth(width);
    Cover(sky, width);
    Cover(floor, width);
    UpdateZoom();
}

void TownSkinController::UpdateZoom() {
    const Vec2 screen = theStage.Root().Size();
    // Near, the base height is stretched to that of the screen: 600 on a screen of 1000 gives 0.6
    // and a scale of 1.67. Above 0.84 that would hardly look nearer, so 1.1 is taken.
    const float canvasRatio = baseHeight / screen.y, nearScale = canvasRatio > 0.84f ? 1.1f : 1 / canvasRatio;
    const float scale = zoomIn ? nearScale : 1;
    parallaxLayer->SetScale(farScale * scale);
    zoomContent->SetScale(scale);
    zoomImage->SetSprite(std::string(zoomIn ? "glyph_zoom_out" : "glyph_zoom_in"));

    // What is in the middle of the screen stays there.
    Node& window = townScrollView->GetNode();
    // Taken before the window changes its width. With an offset of 300 and a window of 1000 the
    // middle is 800; at a scale of 1.25 the window becomes 800 wide and the offset 400.
    const float middle = townScrollView->Offset().x + window.Size().x / 2;
    // The content is scaled, so the window shows fewer of its units the nearer it is.
    window.SetWidth(screen.x / scale);
    townScrollView->SetOffset({middle - window.Size().x / 2, 0});
    OnChangeScollView();
}

void TownSkinController::OnClickZoom() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    zoomIn = !zoomIn;
    // UpdateContentSize reads it back, so the choice outlasts the visit.
    Save::SaveBool(SaveKeyName::TOWN_ZOOM, zoomIn);
    UpdateZoom();
}

void TownSkinController::OnChangeScollView() {
    // When the floor has moved by 100, the far layer moves by 20, which makes it look distant.
    parallaxLayer->SetPosition({farMoves * floor.image->GetNode().WorldPosition().x, parallaxLayer->Position().y});
}

void TownSkinController::ShowFromStart() {
    townScrollView->SetOffset({});
    // Carrying a creature switches scrolling off, so a fresh start switches it on again.
    townScrollView->SetScrolling(true);
    OnChangeScollView();
}
