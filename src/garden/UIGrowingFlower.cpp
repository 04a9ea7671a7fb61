/*
 * Counts down the time a flower still needs. A derived window calls Fill, which copies the
 * flower's record and draws the first reading, and then Open, which places the window by the
 * flower. From then on Update redraws the time until none is left and closes the window. The flag
 * showWin gates this: the callback of the opening sets it, and Close clears it.
 */
#include "garden/UIGrowingFlower.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "garden/GardenFlower.h"
#include "garden/PointAt.h"
#include "garden/Words.h"
#include "ui/UIControl.h"
#include "ui/UIGaugeBar.h"

void UIGrowingFlower::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("titleText", titleText)("timeBar", timeBar)("text_OriginalTime", text_OriginalTime);
    f("stand", stand);
    f("text_TimeRemaining", text_TimeRemaining)("normal_flower", normal_flower)("jabcho_flower", jabcho_flower);
}

void UIGrowingFlower::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
}

void UIGrowingFlower::Fill(Ref<GardenFlower> shown, int flowerId) {
    flower = std::move(shown);
    flowerID = flowerId;
    flowerData = *MainSystem::LoadFlowerData(flowerId);
    showWin = false;
    normal_flower->SetActive(!flowerData.IsWeed());
    jabcho_flower->SetActive(flowerData.IsWeed());
    text_OriginalTime->SetText(
        Format(Text(Words::GrowsInTime, "Original {0}"), {MainSystem::ConvertSecToDateType(flowerData.totalTime)}));
    ShowTime();
}

std::string UIGrowingFlower::WhatGrows() const {
    return flowerData.IsWeed() ? Text(Words::Weed) : std::string(GardenFlower::SeedOf(flowerData)["name"]);
}

void UIGrowingFlower::Open() {
    if (flower) {
        const Vec2 root = flower->GetNode().WorldPosition();
        // Relies on rTime, so Fill has to come before Open. The window points higher for a taller
        // flower: level 0 gives 60, level 2 gives 120.
        const int level = GardenFlower::GrowLevel(rTime, static_cast<float>(flowerData.totalTime));
        const float height = 60 + 30 * static_cast<float>(level);
        PointAt(root + Vec2{0, height}, root.y, *stand, *mainPanel);
    }
    ShowWithCallback([this] { showWin = true; });
}

void UIGrowingFlower::ShowTime() {
    rTime = std::max(0.0, flowerData.endTime.SecondsSince(DateTime::UtcNow()));
    const int seconds = static_cast<int>(rTime);
    const auto whole = static_cast<float>(flowerData.totalTime);
    // The bar fills as time passes: with 150 of 600 seconds left it stands at 0.75. A total of
    // zero gives an empty bar instead of a division by zero.
    timeBar->UpdateBar(whole > 0 ? 1 - static_cast<float>(seconds) / whole : 0);
    text_TimeRemaining->SetText(
        rTime > 0 ? Format(Text(Words::TimeLeft, "Remaining {0}"), {MainSystem::ConvertSecToDateType(seconds)})
                  : "0day 00:00:00");
}

void UIGrowingFlower::Update() {
    if (!showWin) return;
    ShowTime();
    // Returns before Counted, so derived windows get no step for a flower that is ripe.
    if (rTime <= 0) return Close();
    Counted();
}

void UIGrowingFlower::Close() {
    // A second call while the window is closing must not release the focus again.
    if (panelState == UIPanelState::Closing || panelState == UIPanelState::Closed) return;
    showWin = false;
    UIControl::CloseEventFocus();
    UIBasePanel::Close();
}
