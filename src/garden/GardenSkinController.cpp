#include "garden/GardenSkinController.h"

#include "assets/ResAssetManager.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "engine/asset/Atlas.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"

namespace {

UISpriteSystem& Sprites() { return *GameSystem::Instance().uiSpriteSystem; }

// Where a node stands when nothing moves it, so that moves can begin there again.
struct RestingPlace : Component {
    Vec2 place;
    void Created() override { place = GetNode().Position(); }
};

} // namespace

void GardenSkinController::UpdateSkin_GardenBackground(const std::string& id, bool isDay, bool readOnly,
                                                       PictureDone done) {
    Log(Format("[스킨] 배경을 로드하자 {0}, Day:{1}", {id, isDay}));
    const int slot = isDay ? 0 : 1;
    const std::string name = Format(isDay ? UI_Sprite::SpriteGardenBG_Day : UI_Sprite::SpriteGardenBG_Night, {id});
    std::string& wanted = wantedBackground[static_cast<size_t>(slot)];
    if (!readOnly) wanted = name;
    if (Sprites().ValidBackground(slot, name)) {
        if (done) done(Sprites().GetGardenBackground(slot));
        return;
    }
    ResAssetManager::Instance().LoadGardenAssets(name, [=, &wanted](const SpritePtr& sprite) {
        if (!readOnly && (!sprite || wanted != name)) return;
        if (!readOnly) Sprites().RegistGardenBackground(slot, sprite, name);
        if (done) done(sprite);
    });
}

void GardenSkinController::UpdateSkin_GardenTable(const std::string& id, bool isDay, bool readOnly, PictureDone done) {
    Log("[스킨] 테이블을 로드하자 " + id);
    const int slot = isDay ? 0 : 1;
    const std::string name = Format(UI_Sprite::SpriteGardenTable, {id});
    std::string& wanted = wantedTable[static_cast<size_t>(slot)];
    if (!readOnly) wanted = name;
    if (Sprites().ValidTable(slot, name)) {
        if (done) done(Sprites().GetGardenTable(slot));
        return;
    }
    ResAssetManager::Instance().LoadGardenAssets(name, [=, &wanted](const SpritePtr& sprite) {
        if (!readOnly && (!sprite || wanted != name)) return;
        if (!readOnly) Sprites().RegistGardenTable(slot, sprite, name);
        if (done) done(sprite);
    });
}

SpritePtr GardenSkinController::PotSprite(int potID, const std::string& id) {
    const Memory& memory = Memory::Instance();
    const SkinType type = potID == Number(PotID::PotR) ? SkinType::RotationPot : SkinType::Pot;
    DataRow skin = Tables().SkinData.FindSkin(type, id);
    // An undressed garden names the long pot for all six.
    if (!skin) skin = Tables().SkinData.FindSkin(type, PublicManager::skinDefaultData.GetSkinDefaultDataID(type));
    return memory.SkinsAtlas ? memory.SkinsAtlas->Find(skin["sprite"]) : nullptr;
}

void GardenSkinController::UpdateSkin_Wobrin(Image& body, Image* line, Node* bodyTransform, Action done) {
    const bool isDay = MainSystem::IsDay();
    std::string picture = Tables().GetVidReelDB("Wobrin_v2_Sprite"), linePicture = "Line_01";
    auto move = WobrinAniType::None;
    const std::string id = Memory::Instance().Skin(Memory::SkinPlace::WOBRIN, isDay);
    if (const DataRow skin = Tables().SkinData.FindSkin(SkinType::WobrinSkin, id); id != "0" && skin) {
        picture = skin["sprite"];
        if (skin["sprite_sub"] != "-") linePicture = skin["sprite_sub"];
        move = static_cast<WobrinAniType>(skin.Int("ani"));
    }
    body.SetSprite(Icon(picture));
    if (line) line->SetSprite(Icon(linePicture));
    if (bodyTransform) PlayAnimationWobrin(*bodyTransform, move);
    if (done) done();
}

void GardenSkinController::PlayAnimationWobrin(Node& body, WobrinAniType type) {
    const Vec2 rest = body.GetOrAdd<RestingPlace>().place;
    engine::theTweens.Kill(body);
    body.SetPosition(rest);
    body.SetScale(1);
    body.SetRotation(0);
    constexpr float travel = 36;
    switch (type) {
    case WobrinAniType::Swing:
        body.SetRotation(10);
        TweenRotate(body, -10, 4).Ease(Ease::InOutSine).Loops(-1);
        break;
    case WobrinAniType::UpDown:
        TweenMoveY(body, body.LocalPosition().y - travel, 2).Ease(Ease::InOutSine).Loops(-1);
        break;
    case WobrinAniType::Scale:
        TweenScale(body, {1.1f, 1.1f}, 2).Ease(Ease::InOutSine).Loops(-1);
        break;
    case WobrinAniType::None:
        break;
    }
}

void GardenSkinController::UpdateSkin_Sprinkler(std::string id, bool isDay, bool,
                                                std::function<void(std::string)> done) {
    Log(Format("[스킨] 스프링클러를 로드하자 {0}, Day:{1}", {id, isDay}));
    if (id == "0") id = PublicManager::skinDefaultData.GetSkinDefaultDataID(SkinType::Sprinkler);
    if (done) done(Tables().SkinData.FindSkin(SkinType::Sprinkler, id)["sprite"]);
}

void GardenSkinController::UpdateServerSkinData(bool isNight, SkinType type, const std::string& potNumber,
                                                const std::string& skinID,
                                                std::function<void(bool, std::string)> done) {
    ServerBridges::gardenTownSkin.UpdateServerSkinData(
        isNight, type, potNumber, skinID,
        [done](response_update_garden_skin& reply) {
            Memory::Instance().UpdateSkinInfo(reply);
            MainSystem::Instance().SaveTitleBackground();
            if (done) done(true, std::to_string(reply.skin_id));
        },
        [done] {
            if (done) done(false, "");
        });
}
