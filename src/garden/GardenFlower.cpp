/*
 * Runs one pot from growth to harvest. LoadFlower copies the stored flower, Update counts down to
 * its end and changes the sprite step by step, and a touch opens the info panel or, when ripe,
 * harvests through the server. A good reply shows the finds and loads what grows next; a failed
 * one makes the pot ask the server for its true state, every five seconds until that succeeds.
 * TouchedEnable stays false from the harvest until one of these has ended well.
 */
#include "garden/GardenFlower.h"

#include "assets/GnarVoiceAssetManager.h"
#include "assets/ResAssetManager.h"
#include "core/AnalyticsKeys.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SeedOf.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "core/UISpriteSystem.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/base/Dispatcher.h"
#include "engine/ui/Layouts.h"
#include "garden/EffectControl.h"
#include "garden/Openers.h"
#include "garden/UIMainTop.h"
#include "garden/UITimeBadge.h"
#include "net/GardenFlowerServerBridge.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/TutorialChecker.h"

template class engine::Kind<GardenFlower>;

namespace {

// The last growth step; 0 to 3 are the quarters of the time before it.
constexpr int ripe = 4;
constexpr double rest = 0.5; // seconds after a harvest
constexpr Vec2 plantSize{130, 190}, creatureSize{160, 160};

} // namespace

void GardenFlower::Fields(FieldList& f) {
    f("flowerSprite", flowerSprite)("flowerButton", flowerButton)("timeBadge", timeBadge);
}

void GardenFlower::Created() {
    flowerButton->OnClick([this] { OnClickFlower(); });
    // Built once and kept hidden; while it is active, a harvest is under way.
    waitFX = &engine::theLayouts.Build("widgets/fx_FlowerWait", GetNode());
    waitFX->SetActive(false);
}

void GardenFlower::Started() { LoadFlower(); }

void GardenFlower::Enabled() {
    if (retrySync) Start(RetrySyncFlower()); // it ended when the garden was left
}

// --- Growth

DataRow GardenFlower::Gnarlet() const { return Tables().GetGnarletData(flowerData->rareType, flowerData->gnarletID); }

DataRow GardenFlower::SeedOf(const FlowerData& grows) {
    return ::SeedOf(Tables().GetGnarletData(grows.rareType, grows.gnarletID)["group"]);
}

void GardenFlower::LoadFlower() {
    const FlowerData* stored = MainSystem::LoadFlowerData(flowerID);
    // A copy of its own, so the pot does not hang on to a pointer into the store.
    flowerData = stored ? std::optional(*stored) : std::nullopt;
    // Left false even for a ripe flower; the next Update finds the time over and sets it.
    growComplete = false;
    flowerSprite->GetNode().SetActive(flowerData.has_value());
    timeBadge->GetNode().SetActive(false);
    if (!flowerData) return;

    growTime = static_cast<float>(flowerData->totalTime);
    dTime = flowerData->endTime;
    rTime = dTime.SecondsSince(DateTime::UtcNow());
    if (!flowerData->IsWeed()) {
        timeBadge->ShowSeed(isRotationFlower ? "seed_rotation" : std::string(SeedOf(*flowerData)["sprite"]));
        if (rTime >= 0) ShowTimeIcon();
    }
    // Forced, because the new flower may have the type and step of the last one and would then be
    // passed over.
    ShowFlowerSprite(true);
}

void GardenFlower::Update() {
    if (growComplete || !flowerData) return;
    rTime = dTime.SecondsSince(DateTime::UtcNow());
    if (rTime < 0) {
        timeBadge->GetNode().SetActive(false);
        // Set before the sprite is shown below, so that this last pass draws the ripe step;
        // afterwards Update has nothing more to do.
        growComplete = true;
    } else {
        ShowTimeIcon();
    }
    ShowFlowerSprite(false);
}

void GardenFlower::ShowTimeIcon() {
    if (flowerData->IsWeed()) return;
    timeBadge->GetNode().SetActive(true);
    timeBadge->ShowTime(rTime);
}

int GardenFlower::GrowLevel(double secondsLeft, float growTime) {
    // The time left in quarters. Of 100 seconds, 80 left give 3.2 and step 0, 50 give 2 and step
    // 1, 24 give 0.96 and step 3; -1 gives a little below zero, which rounds down to -1 and makes
    // step 4, ripe.
    const float share = std::floor(static_cast<float>(secondsLeft)) / std::floor(growTime) * ripe;
    // A total below one second is rounded down to 0, and the division gives no usable number.
    if (!std::isfinite(share)) return 0;
    // The inner clamp keeps the value within what an int can hold before it is converted.
    return std::clamp(3 - static_cast<int>(std::floor(std::clamp(share, -9.f, 9.f))), 0, ripe);
}

void GardenFlower::ShowFlowerSprite(bool onForce) {
    if (!flowerData) return;
    nowGrowLevel = growComplete ? ripe : GrowLevel(rTime, growTime);
    const FlowerType type =
        flowerData->IsWeed() ? FlowerType::Japcho : static_cast<FlowerType>(Number(flowerData->rareType));
    ChangeSprite(type, nowGrowLevel, onForce);
}

void GardenFlower::ChangeSprite(FlowerType type, int step, bool onForce) {
    // Update comes here each frame, so an unchanged plant must cost nothing.
    if (!onForce && type == prevFlowerType && step == prevFlowerStep) return;
    // Has to be worked out before the previous step is overwritten. A forced change does not count
    // as growth, so loading a garden does not make all its plants spring up.
    const bool grown = !onForce && step > prevFlowerStep;
    prevFlowerType = type;
    prevFlowerStep = step;
    Node& plant = flowerSprite->GetNode();
    // Pivot and size are set each time because ShowCreature leaves its own behind.
    plant.SetPivot({0.5f, 0.05f});
    plant.SetSize(plantSize);
    flowerSprite->SetSprite(UISpriteSystem::GetSpriteFlower(type, step));
    if (step == ripe && type != FlowerType::Japcho) ShowCreature();
    if (grown) Sprout();
}

// Whoever has ripened stands in the pot in person; until the picture is there, its flower does.
void GardenFlower::ShowCreature() {
    const std::string picture = Gnarlet()["sprite"];
    ResAssetManager::Instance().LoadGnarletFx(
        picture, Bound(this, [this, picture](const SpritePtr& sprite) {
            // The picture may come after the harvest, when something else grows here. Only a pot
            // that is still ripe with the same creature takes it.
            if (!sprite || prevFlowerStep != ripe || !flowerData || Gnarlet()["sprite"] != picture) return;
            Node& plant = flowerSprite->GetNode();
            plant.SetPivot({0.5f, 0.08f});
            plant.SetSize(creatureSize);
            flowerSprite->SetSprite(sprite);
        }));
}

void GardenFlower::Sprout() {
    Node& plant = flowerSprite->GetNode();
    // A pull or an earlier sprouting may still be at work on the scale.
    engine::theTweens.Kill(plant);
    plant.SetScale({1.15f, 0.4f});
    TweenScale(plant, {1, 1}, 0.5f).Ease(Ease::OutBack);
}

bool GardenFlower::isSelectFlower() const {
    // Normal rarity only, and more than 10 seconds must be left: at exactly 10 the answer is
    // already no.
    return flowerData && !growComplete && rTime - 10 > 0 && flowerData->rareType == GnarType::Normal;
}

// --- Touch

bool GardenFlower::ShowRotationHelp(Action then) {
    // The conditions stand in this order so that the one showing is not used up on another pot.
    // True means that the help is open and the caller must stop; it gets its turn again through
    // the callback.
    return isRotationFlower && flowerData && flowerData->gnarletID == "1" &&
           TutorialChecker::Instance().ShowOnce(TutorialChecker::RotationPot, std::move(then));
}

void GardenFlower::OnClickFlower() {
    if (!flowerData || !TouchedEnable || Rests()) return;
    if (ShowRotationHelp(Bound(this, &GardenFlower::OnClickFlower))) return;
    // Unripe flowers only show their panel, and touch stays enabled.
    if (!growComplete) return UIControl::Open_GardenFlowerInfo(this, flowerID, isRotationFlower);
    // Locked against a second touch until the reply, or a successful sync after a failure, unlocks
    // it.
    TouchedEnable = false;
    Harvest();
}

// --- Harvest

void GardenFlower::ShowWaiting(bool on) {
    Node& plant = flowerSprite->GetNode();
    engine::theTweens.Kill(plant);
    engine::theTweens.Kill(*waitFX);
    // The pull may have been stopped half way, so the plant is put back to its natural size.
    plant.SetScale(1);
    waitFX->SetActive(on);
    if (!on) return;
    // It is pulled until it comes out; the mark is for slow connections only.
    TweenScale(plant, {0.88f, 1.16f}, 0.08f).Loops(-1);
    waitFX->alpha = 0;
    // A reply within half a second comes before the mark begins to show.
    TweenAlpha(*waitFX, 1, 0.2f).Delay(0.5f);
}

void GardenFlower::Harvest() {
    if (waitFX->Active()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch_Flower);
    ShowWaiting(true);
    // A pot without a stored cooltime sends an empty one. potID has to be a valid index into
    // pot_id, as it is not checked here.
    const Cooltime pot = MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(potID)]).value_or(Cooltime());
    ServerBridges::gardenFlower.HarvestFlower(flowerID, isRotationFlower, pot,
                                              Bound(this, &GardenFlower::OnCompleteHarvestFlower),
                                              Bound(this, &GardenFlower::OnFailedHarvestFlower));
}

void GardenFlower::OnCompleteHarvestFlower(const HarvestResult_v2& reply) {
    ServerBridges::quest.IncreaseQuestValue(QuestType::HarvestGnarlet, 1);
    ShowWaiting(false);
    if (!reply.WasWeed()) {
        if (PublicControl::menu_Top) PublicControl::menu_Top->ShowUserInfoTypeCoinValue(reply.inc_money);
        // The reply may come when the player is already in another menu; the harvest counts all
        // the same, but voice and picture are left out.
        if (Memory::Instance().SetMenu == "home") ShowHarvest(reply);
    }
    if (GetNode().ActiveInTree()) {
        const Vec2 place = GetNode().WorldPosition();
        if (reply.WasWeed())
            EffectControl::Instance().Fx_WeedPull(place);
        else if (reply.inc_money > 0)
            EffectControl::Instance().Fx_GetItem(RewardItemType::Currency, Number(CurrnecyType::Coin), reply.inc_money,
                                                 place + Vec2{0, 110}, FxDestinationType::Coin);
    }
    TouchedEnable = true;
    // The short rest keeps a quick second tap from landing on what has just been planted.
    restsUntil = theClock.Seconds() + rest;
    LoadFlower();
    // Called by hand, since the forced change in LoadFlower does not make the plant spring up.
    Sprout();
}

// Voice, picture and finds.
void GardenFlower::ShowHarvest(const HarvestResult_v2& reply) {
    const GnarType rare = QorExtensions::ToGnartype(reply.harvest_rare);
    const DataRow gnarlet = Tables().GetGnarletData(rare, reply.harvest_id);
    // Taken to include this harvest already, which is why 1 below means the first of its kind.
    const int count = MainSystem::GetGnarCount(rare, reply.harvest_id);
    SoundSystem::Instance().PlaySE_Gnarlet(gnarlet["voice"]);
    EffectControl::Instance().Fx_GetGnarlet(flowerSprite->GetNode().WorldPosition(), gnarlet["sprite"]);
    // What grows now will be wanted soon.
    if (const DataRow next = Tables().GetGnarletData(QorExtensions::ToGnartype(reply.next_rare), reply.next_id)) {
        // Loaded without a callback, only to have it at hand when the next one is ripe.
        ResAssetManager::Instance().LoadGnarletFx(next["sprite"]);
        if (next["voice_asset"] != "-")
            GnarVoiceAssetManager::Instance().LoadGnarletVoiceHarvestAsset(next["voice_asset"]);
    }
    // Finds are shown when the harvest of a whole pot has been seen to its end.
    auto found = [&](NewGnarletType what) {
        // Rarity, id and kind are copied, because the reply is only a reference and may be gone
        // two seconds later.
        engine::theDispatcher.EnqueueAfter(2, Bound(this, [rare, id = reply.harvest_id, what] {
                                               UIControl::NewFindStack.push_back({rare, id, what});
                                           }));
    };
    if (count == 1) {
        found(NewGnarletType::NewGnarlet);
        // Not every creature counts in the number on the bar; the table marks those that do.
        if (gnarlet["get_count"] == "1" && PublicControl::menu_Top)
            PublicControl::menu_Top->ShowUserInfoTypeGnarletCount(1);
        TapjoyManager::Instance().Tapjoy_TrackEvent(AnalyticsEventKey::FIND_NEW_GNARLET);
        TapjoyManager::Instance().Tapjoy_SetUserLevel(MainSystem::GetGnarletCollectedCount(true));
    }
    // Compared for equality, so it is announced once, at the very harvest that reaches the count.
    if (rare == GnarType::Normal && count == gnarlet.Int("master_count")) found(NewGnarletType::MasterGnarlet);
}

void GardenFlower::OnFailedHarvestFlower() {
    ShowWaiting(false);
    // Touch stays locked here, because it is not known whether the server has harvested or not.
    SyncFlower();
}

void GardenFlower::SyncFlower() {
    // Cleared while the request is out, so that Enabled does not start a second try beside it.
    retrySync = false;
    auto synced = [this] {
        LoadFlower();
        Say(Words::BooksSetRight);
        TouchedEnable = true;
        ShowWaiting(false);
    };
    auto failed = [this] {
        LoadFlower();
        retrySync = true;
        // A hidden pot starts no task; the flag makes Enabled do it when the garden is shown
        // again.
        if (GetNode().ActiveInTree()) Start(RetrySyncFlower());
    };
    ServerBridges::gardenFlower.SyncFlower(flowerID, Bound(this, synced), Bound(this, failed));
}

Task GardenFlower::RetrySyncFlower() {
    co_await Seconds(5);
    // Another failure sets the flag and starts this task again, so the tries go on until one
    // succeeds.
    SyncFlower();
}
