/*
 * Dresses a reward's node with picture and count, then sends it off after half a second. StartFx
 * sets everything up and starts the flight, whose end calls Arrived; that hides the content and
 * leaves the node itself to be destroyed later.
 */
#include "ui/FxItemAnimation.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"

template class engine::Kind<FxItemAnimation>;

void FxItemAnimation::Fields(FieldList& f) {
    f("mainObject", mainObject)("iconSprite", iconSprite).Maybe("countText", countText)("destoryTime", destoryTime);
}

SpritePtr FxItemAnimation::Icon(RewardItemType type, int itemId) const {
    std::string name;
    // For a currency, itemId is no row of a table but the price type itself.
    if (type == RewardItemType::MaterialItem)
        name = Tables().Materials[itemId]["icon"];
    else if (type == RewardItemType::InventoryItem)
        name = Tables().InventoryItems[itemId]["icon"];
    else
        name = MainSystem::GetIconFromPriceType(itemId, false);
    return ::Icon(name);
}

Vec2 FxItemAnimation::Destination(FxDestinationType destination) const {
    if (auto place = MainScene::FlightTarget(destination)) return *place;
    return {500, GetNode().WorldPosition().y}; // over the screen's right edge
}

void FxItemAnimation::StartFx(RewardItemType type, int itemId, int count, FxDestinationType destination) {
    Node& node = GetNode();
    // Ends an earlier flight, whose tween would otherwise go on moving the node along with the new
    // one.
    engine::theTweens.Kill(node);
    if (type != RewardItemType::Currency && type != RewardItemType::InventoryItem &&
        type != RewardItemType::MaterialItem)
        return node.Destroy();
    mainObject->SetActive(true);
    iconSprite->SetSprite(Icon(type, itemId));
    if (countText) {
        // A single piece shows no number: a count of 1 hides the label, 3 reads x3.
        countText->GetNode().SetActive(count > 1);
        countText->SetText(Format("x{0}", {count}));
    }
    TweenMoveWorld(node, Destination(destination), 0.5f).Delay(0.5f).Ease(Ease::OutQuad).Then([this, type] {
        if (type == RewardItemType::Currency) SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Get);
        Arrived();
    });
}

void FxItemAnimation::Arrived() {
    mainObject->SetScale(0);
    GetNode().DestroyAfter(destoryTime);
}
