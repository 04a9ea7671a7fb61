#include "garden/GardenPot.h"

#include "assets/ContentVersionChecker.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SeedOf.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/UISpriteSystem.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "garden/GardenPotBuy.h"
#include "garden/GardenSkinController.h"
#include "garden/MainSceneControl.h"
#include "garden/Openers.h"
#include "garden/UITimeBadge.h"
#include "garden/Words.h"
#include "net/GardenPotServerBridge.h"
#include "net/ServerBridges.h"

template class engine::Kind<GardenPot>;

void GardenPot::Fields(FieldList& f) {
    f("Pot_id", Pot_id)("isRotationPot", isRotationPot)("flower", flowers)("potButton", potButton);
    f("potPanel", potPanel)("potSprite", potSprite)("harvest_icon", harvest_icon)("focusTarget", focusTarget);
    f("badges", badges).Maybe("buyPanel", buyPanel).Maybe("waitingSeed", waitingSeed);
}

void GardenPot::Created() {
    potButton->OnClick([this] { TouchedPot(); });
}

CooltimeType GardenPot::TimerType() const { return Memory::pot_id[static_cast<size_t>(Pot_id)]; }

const std::vector<GardenFlower*>& GardenPot::InitGardenPot() {
    if (isRotationPot) {
        if (Tables().RotationSeeds.empty() || Setting("use_rotation_pot") != "TRUE") GetNode().SetScale(0);
    } else if (buyPanel) {
        buyPanel->UpdateBuyPanel(Pot_id, [this] { TouchedPotBuy(); });
    }
    for (size_t i = 0; i < flowers.size(); ++i) {
        GardenFlower& flower = *flowers[i];
        flower.potID = Pot_id;
        flower.flowerIndex = static_cast<int>(i);
        flower.flowerID = Pot_id * FlowerData::placesInPot + flower.flowerIndex + 1;
        flower.isRotationFlower = isRotationPot;
        flower.timeBadge->GetNode().SetParent(*badges);
    }
    return flowers;
}

void GardenPot::StartCheck() {
    Log(Format("화분을 체크 {0}", {Number(TimerType())}));
    PotImageInit();
    potData = MainSystem::GetCoolTime(TimerType());
    check_start = potData.has_value();
    ShowMark(false, false); // the next frame knows better
}

void GardenPot::PotImageInit() {
    const SpritePtr sprite =
        GardenSkinController::PotSprite(Pot_id, Memory::Instance().SKIN_POT(MainSystem::IsDay(), Pot_id));
    potSprite->SetSprite(sprite);
    if (buyPanel) buyPanel->potSprite->SetSprite(sprite);
}

void GardenPot::PotOpen(bool isOpen) {
    potPanel->SetScale(isOpen ? 1 : 0);
    if (buyPanel) buyPanel->GetNode().SetActive(!isOpen);
}

// --- What the mark says

bool GardenPot::CheckFlowerGrowComplete() const {
    return std::ranges::any_of(flowers, [](const GardenFlower* flower) { return flower->growComplete; });
}

bool GardenPot::Fades() const {
    return potData && (potData->seedType == SeedType::RandomSeed || potData->seedType == SeedType::EventSeed);
}

bool GardenPot::SeedWaits() const {
    if (!potData) return false;
    bool taken = false;
    for (const GardenFlower* flower : flowers) {
        const FlowerData* grows = MainSystem::LoadFlowerData(flower->flowerID);
        if (!grows || grows->IsWeed()) continue;
        if (GardenFlower::SeedOf(*grows)["item_id"] == potData->itemID) return false;
        taken = true;
    }
    return taken;
}

void GardenPot::ShowMark(bool on, bool expired) {
    if (on)
        harvest_icon->SetSprite(
            UISpriteSystem::HavestStateOfPots(expired ? UISpriteSystem::Expired : UISpriteSystem::Ready));
    harvest_icon->GetNode().SetActive(on);
    if (!waitingSeed) return;
    const bool waits = !expired && SeedWaits();
    waitingSeed->GetNode().SetActive(waits);
    if (waits) waitingSeed->SetSprite(Icon(SeedOf(potData->itemID)["sprite"]));
}

void GardenPot::Update() {
    if (!check_start) return;
    if (Fades() && potData->endTime <= DateTime::UtcNow()) {
        check_start = false;
        return ShowMark(true, true);
    }
    const bool ready = CheckFlowerGrowComplete();
    const bool movedIn = waitingSeed && waitingSeed->GetNode().Active() && !SeedWaits();
    if (movedIn || ready != harvest_icon->GetNode().Active()) ShowMark(ready, false);
}

// --- Touch

// Touches in a row harvest once: the last of them find nothing ripe any more, and still don't ask about the pot.
bool GardenPot::IsHarvesting() const { return isHarvestRun || std::ranges::any_of(flowers, &GardenFlower::Rests); }

void GardenPot::TouchedPot() {
    if (IsHarvesting()) return;
    // Before anybody is harvested: what is found then has its own windows.
    for (GardenFlower* flower : flowers)
        if (flower->ShowRotationHelp(Bound(this, &GardenPot::TouchedPot))) return;
    potData = MainSystem::GetCoolTime(TimerType());
    if (Fades() && potData->endTime <= DateTime::UtcNow()) {
        UIControl::Open_ShopSeed(Pot_id, "0", false);
        const bool friendWaits = std::ranges::any_of(flowers, [](const GardenFlower* flower) {
            const FlowerData* grows = MainSystem::LoadFlowerData(flower->flowerID);
            return flower->growComplete && grows && !grows->IsWeed();
        });
        return UIControl::Notify(Text(friendWaits ? Words::FriendsWaitInWiltedSoil : Words::SoilWilted), Action());
    }
    ContentVersionChecker::CheckContentVersion(Bound(this, [this](CheckResult) { CheckedVersion(); }));
}

void GardenPot::CheckedVersion() {
    if (IsHarvesting()) return;
    if (CheckFlowerGrowComplete()) {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        return HarvestAllRun();
    }
    UIControl::Open_GardenPotInfo(this, isRotationPot);
}

void GardenPot::HarvestAllRun() {
    harvestFlowerIndex = 0;
    isHarvestRun = true;
    Start(HarvestAll());
}

void GardenPot::Enabled() {
    if (isHarvestRun) Start(HarvestAll()); // it paused when the garden was left
}

Task GardenPot::HarvestAll() {
    for (; harvestFlowerIndex < flowers.size(); ++harvestFlowerIndex) {
        if (flowers[harvestFlowerIndex]->growComplete) flowers[harvestFlowerIndex]->OnClickFlower();
        co_await Seconds(0.2f);
    }
    isHarvestRun = false;
}

// --- A new pot

void GardenPot::TouchedPotBuy() {
    const std::string type = Setting(Format("pot{0}_open_price_type", {Pot_id}), "0");
    const std::string value = Setting(Format("pot{0}_open_price_value", {Pot_id}), "0");
    const ConfirmMoneyData price{QorExtensions::ToCurrency(type), QorExtensions::ToInt(value)};
    UIControl::ConfirmPrice(Format(Text(Words::AskToFreshenSoil), {Pot_id}), Text(Words::OK), price,
                            Bound(this, [this, price] { Buy(price); }));
}

void GardenPot::Buy(const ConfirmMoneyData& price) {
    auto bought = [this] {
        PublicControl::m_SceneControl->UpdatePotOpenState();
        EffectControl::Instance().Fx_OpenNewPot(potSprite->GetNode().WorldPosition());
        PotOpen(true);
    };
    ServerBridges::gardenPot.BuyPot(price, Awaited(Bound(this, bought)), Pot_id);
}
