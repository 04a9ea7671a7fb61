/*
 * Draws one organic seed on the shelf according to its stage. Show fills in what comes straight
 * from the row and keeps a copy of it; UpdateSlot then reads the stage and switches the marks to
 * suit. While the seed is waking, Update rewrites the countdown, and when that reaches zero it
 * calls UpdateSlot again.
 */
#include "garden/UIShopOrganicSeedSlot.h"

#include "core/MainSystem.h"
#include "core/SeedSystem.h"
#include "core/Tables.h"
#include "ui/UIGaugeBar.h"

template class engine::Kind<UIShopOrganicSeedSlot>;

using Stage = OrganicSeed::Stage;

void UIShopOrganicSeedSlot::Fields(FieldList& f) {
    f("button", button)("icon", icon)("sale", sale)("nameLabel", nameLabel)("selected", selected)("inPot", inPot);
    f("glass", glass)("openGlass", openGlass)("complete", complete);
    f("locked", locked)("timeLabel", timeLabel)("priceIcon", priceIcon)("priceLabel", priceLabel);
    f("countdown", countdown)("countdownLabel", countdownLabel)("ready", ready);
    f("gauge", gauge)("percent", percent);
}

void UIShopOrganicSeedSlot::Created() {
    // The tab sets onClickEvent right after Show, so it is in place before the slot can be tapped.
    button->OnClick([this] { onClickEvent(seedData["id"]); });
}

void UIShopOrganicSeedSlot::Show(const DataRow& seed, bool isSelected) {
    // Kept because the countdown and the tap need the row long after this call.
    seedData = seed;
    selected->SetActive(isSelected);
    icon->SetSprite(Icon(seed["sprite"]));
    nameLabel->SetText(MainSystem::ChangeSeedName(seed["name"], true));
    MainSystem::SaleIcon(*sale, seed["hot"]);
    inPot->SetActive(SeedSystem::IsGrowing(seed["item_id"]));
    timeLabel->SetText(MainSystem::ConvertTimeToString(seed.Int("unlock_cooltime")));
    priceIcon->SetSprite(Icon(MainSystem::GetIconFromPriceType(seed.Int("unlock_price_type"), false)));
    priceLabel->SetText(seed["unlock_price"]);
    UpdateSlot();
}

void UIShopOrganicSeedSlot::UpdateSlot() {
    stage = OrganicSeed::GetStage(seedData);
    // Both stages look the same here; whether the seed may be woken yet is told only in the detail
    // panel.
    const bool sleeps = stage == Stage::Asleep || stage == Stage::MayWake;
    glass->SetActive(sleeps || stage == Stage::Waking);
    openGlass->SetActive(stage == Stage::Rested);
    locked->SetActive(sleeps);
    countdown->SetActive(stage == Stage::Waking);
    ready->SetActive(stage == Stage::Rested);
    gauge->GetNode().SetActive(stage == Stage::Awake);
    // Hidden ahead of the early return, so that a slot which showed a finished seed before does
    // not keep the mark.
    complete->SetActive(false);
    if (stage != Stage::Awake) return;
    const GnarletList& friends = Tables().GetGnarletListInOrganicSeed(seedData["item_id"]);
    SetRateInfo(MainSystem::GetCollectedCount(friends), static_cast<int>(friends.gnarList.size()));
    complete->SetActive(MainSystem::IsComplete(friends));
}

void UIShopOrganicSeedSlot::Update() {
    if (stage != Stage::Waking) return;
    // Any time left is written out; zero means the stage has to be read anew.
    if (const int left = OrganicSeed::SecondsLeft(seedData))
        countdownLabel->SetText(OrganicSeed::Countdown(left));
    else
        UpdateSlot();
}

// Rounds down, so 100% appears only when all are met: 2 of 3 shows 66%, and 299 of 300 shows 99%.
// The test for value >= max also catches an empty list, where 0 of 0 counts as full and nothing is
// divided by zero.
void UIShopOrganicSeedSlot::SetRateInfo(int value, int max) {
    percent->SetText(Format("{0}%", {value >= max ? 100 : value * 100 / max}));
    gauge->UpdateBar(value >= max ? 1 : static_cast<float>(value) / static_cast<float>(max));
}
