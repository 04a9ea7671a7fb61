/*
 * Plays short effects on a layer of its own that lies over the garden and lets touches through.
 * Harvested creatures and rising numbers take turns in fixed rings, where a new one may take the
 * place of the oldest still moving, so its tweens are killed first. Other effects are built afresh
 * through Make. Rewards fly one by one to their destinations, while the top bar is told the sum of
 * each currency.
 */
#include "garden/EffectControl.h"

#include "assets/ResAssetManager.h"
#include "core/Above.h"
#include "core/Cover.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "engine/ui/Layouts.h"
#include "garden/FxGachaWait.h"
#include "garden/UIMainTop.h"
#include "ui/FxItemAnimation.h"
#include "ui/UIRoot.h"

void MainScene::FlyRewards(const std::vector<RewardItemInfo>& rewards) {
    // Fx_GetRewards counts money on the top bar without asking whether there is one, so that is
    // settled here.
    if (PublicControl::menu_Top) EffectControl::Instance().Fx_GetRewards(rewards);
}

namespace {

constexpr int overBars = 15;
constexpr float rewardSpacing = 150; // between rewards that fly together

FxDestinationType DestinationOf(const RewardItemInfo& reward) {
    if (reward.type != RewardItemType::Currency) return FxDestinationType::Item;
    // Any currency but stars flies to the coins.
    return reward.id == Number(CurrnecyType::Star) ? FxDestinationType::Star : FxDestinationType::Coin;
}

} // namespace

void EffectControl::Created() {
    MonoSingleton::Created();
    Node& layer = GetNode();
    layer.SetAnchors({0, 0}, {1, 1});
    layer.SetPosition({});
    layer.SetSizeDelta({});
    // The layer covers everything, so it would otherwise swallow the touches meant for the pots
    // below.
    layer.touchable = false;
    layer.sortingOrder = overBars;
    // All pairs are built hidden at the start, so a burst of harvests has nothing to build.
    for (Harvested& each : effectPool) {
        each.dust = &Make("widgets/fx_HarvestFlower", {});
        each.flight = &Make("widgets/fx_GnarletGet", {});
        each.creature = each.flight->GetBelow<Image>();
        each.dust->SetActive(false);
        each.flight->SetActive(false);
    }
}

Node& EffectControl::Make(const char* layout, Vec2 place) {
    Node& made = engine::theLayouts.Build(layout, GetNode());
    made.SetWorldPosition(place);
    return made;
}

void EffectControl::Fx_GetGnarlet(Vec2 root, const std::string& picture) {
    // Goes round the 16 entries, starting with entry 1; after 15 comes 0. A seventeenth creature
    // takes over the entry of the first, even if that is still in the air.
    counter = (counter + 1) % effectPool.size();
    Harvested& next = effectPool[counter];
    // Off and on again, so that dust left active from the last turn is enabled anew at the new
    // place.
    next.dust->SetActive(false);
    next.dust->SetWorldPosition(root);
    next.dust->SetActive(true);

    Leap(next, root);
    next.picture = picture;
    // Emptied first, or the creature of the last turn would jump out until the new picture is
    // there.
    next.creature->SetSprite(SpritePtr());
    ResAssetManager::Instance().LoadGnarletFx(picture, Bound(this, [&next, picture](const SpritePtr& sprite) {
                                                  // The entry may have gone to another creature while
                                                  // this picture was loading; a late one is then
                                                  // dropped.
                                                  if (next.picture == picture) next.creature->SetSprite(sprite);
                                              }));
}

// Out of the earth like a cork, a happy wiggle in the air, and off to where the collected ones are counted.
void EffectControl::Leap(const Harvested& harvested, Vec2 root) {
    // Seconds from the start. The wiggle takes 0.08 for the first tilt and 4 times 0.11 for the
    // rest, so it ends at 0.35 + 0.08 + 0.44 = 0.87, just before the flight at 0.95.
    constexpr float wiggle = 0.35f, leave = 0.95f;
    Node &flight = *harvested.flight, &body = harvested.creature->GetNode();
    // Tweens of the last turn would go on pulling at both nodes. The body squashes and wiggles
    // while its parent travels, so the two movements do not get in each other's way.
    engine::theTweens.Kill(flight);
    engine::theTweens.Kill(body);
    flight.SetActive(false);
    flight.SetWorldPosition(root);
    flight.SetActive(true);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Bubble_Pop);
    body.SetScale({0.72f, 1.35f});
    TweenScale(body, {1.12f, 0.88f}, 0.24f).Ease(Ease::InOutSine);
    TweenScale(body, {1, 1}, 0.4f).Delay(0.24f).Ease(Ease::OutBack);
    body.SetRotation(0);
    TweenRotate(body, -8, 0.08f).Delay(wiggle);
    TweenRotate(body, 8, 0.11f).Delay(wiggle + 0.08f).Loops(4).Ease(Ease::InOutSine);
    const Ref<UIMainTop>& bar = PublicControl::menu_Top;
    // Without a top bar there is no icon to aim at, and the creature just flies 900 upwards.
    TweenMoveWorld(flight, bar ? bar->GetGnarletIconPos() : root + Vec2{0, 900}, 0.4f).Delay(leave).Ease(Ease::InQuad);
    TweenScale(flight, {0.08f, 0.08f}, 0.4f).Delay(leave).Ease(Ease::InQuad);
}

void EffectControl::Fx_GnarletOff() {
    for (Harvested& each : effectPool) each.flight->SetActive(false);
}

void EffectControl::Fx_ScreenOff() {
    // The harvest pairs are children of this layer too and are hidden with the rest. Rising
    // numbers hang below other nodes and are not touched.
    for (const auto& effect : GetNode().Children())
        if (!effect->Get<FxItemAnimation>()) effect->SetActive(false);
}

void EffectControl::Fx_WeedPull(Vec2 root) { Make("widgets/fx_WeedPull", root); }

void EffectControl::Fx_PointNumber(const std::string& number, Node& parent) {
    Ref<Label>& next = fx_NumbersList[fx_NumberIndex];
    fx_NumberIndex = (fx_NumberIndex + 1) % fx_NumbersList.size();
    // Built at first use, and again when the label has gone with its former parent.
    if (!next) next = engine::theLayouts.Build("widgets/fx_PointNumber", parent).Get<Label>();
    Node& node = next->GetNode();
    // The twenty-first number takes the label of the first. If that still rose, its ending would
    // hide the new number too early.
    engine::theTweens.Kill(node);
    next->SetText(number);
    // The label may still hang below the parent of its last number.
    node.SetParent(parent, false);
    node.SetAsLastSibling();
    node.SetLocalPosition({});
    node.SetActive(true);
    TweenMoveY(node, 60, 1).Then([&node] { node.SetActive(false); });
}

void EffectControl::Fx_GetItem(RewardItemType type, int itemID, int count, Vec2 start, FxDestinationType destination) {
    Node& item = Make("widgets/fx_ItemGet", start);
    item.Get<FxItemAnimation>()->StartFx(type, itemID, count, destination);
    item.SetScale(0.2f);
    TweenScale(item, {0.75f, 0.75f}, 0.3f).Ease(Ease::OutBack);
}

void EffectControl::Fx_GetRewards(const std::vector<RewardItemInfo>& rewards) {
    std::map<int, int> money;
    // Rewards stand 150 apart until they would be wider than the stage, then they move closer: on
    // a stage 1000 wide, 3 take 450 and 10 take 1000, which is 100 each.
    const float width = std::min(rewardSpacing * static_cast<float>(rewards.size()), theStage.Reference().x);
    // The 1 keeps an empty list from dividing by zero.
    const float step = width / static_cast<float>(std::max<size_t>(1, rewards.size()));
    // Centres the row: with 3 rewards, (150 - 450) / 2 = -150, followed by 0 and 150.
    float x = (step - width) / 2;
    for (const RewardItemInfo& reward : rewards) {
        Fx_GetItem(reward.type, reward.id, reward.count, {x, 0}, DestinationOf(reward));
        x += step;
        // Summed by currency, so the bar counts once for each, however many rewards hold the same
        // one.
        if (reward.type == RewardItemType::Currency) money[reward.id] += reward.count;
    }
    for (const auto& [currency, count] : money)
        PublicControl::menu_Top->CountAgain(static_cast<CurrnecyType>(currency), count);
}

void EffectControl::Fx_Rain() { Make("widgets/fx_SprinklerRain", {0, 500}); }

void EffectControl::Fx_WaterCanUse(const Node& over) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Item_Use);
    Make("widgets/fx_WaterCan", over.WorldPosition() + Vec2{0, -20});
}

void EffectControl::Fx_ReduceTimeItem(Vec2 place) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Item_Use);
    Make("widgets/fx_ReduceTime", place);
}

void EffectControl::Fx_ChangedFlower(const Node& flower) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Item_Use);
    Make("widgets/fx_ChangeFlower", flower.WorldPosition() + Vec2{0, 20});
}

void EffectControl::Fx_OpenNewPot(Vec2 place) { Make("widgets/fx_NewPotOpen", place); }

void EffectControl::Fx_GachaWait(GachaFx look, Rewards rewards, std::function<void(Rewards)> done) {
    // Built below the panels and not on this layer, so Fx_ScreenOff does not hide it.
    engine::theLayouts.Build<FxGachaWait>("widgets/fx_GachaWait", UIRoot::Instance().PanelRoot())
        .ShowFxGacha(look, std::move(rewards), Awaited(std::move(done)));
}
