/*
 * Shows a growing flower with the number of watering cans that would finish it, and spends the
 * chosen number. Show fills the window and calls UpdateNeed, which works out the need and sets the
 * slider; the slider's callbacks bring the choice to OnChangeUseCount. Counted repeats the
 * calculation as the remaining time shrinks. A click sends the chosen count to the server, and
 * either reply closes the window.
 */
#include "garden/UIGardenFlowerInfo.h"

#include "assets/ContentVersionChecker.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"
#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "garden/Openers.h"
#include "garden/UIGardenRotationFlowerInfo.h"
#include "garden/Words.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "net/WaterSprinklerServerBridge.h"
#include "ui/UIThumbSlider.h"

template class engine::Kind<UIGardenFlowerInfo>;

namespace {

int CanId() { return Tables().TicketItem.Watercan.itemID; }

} // namespace

void UIControl::Open_GardenFlowerInfo(Ref<GardenFlower> flower, int flowerId, bool isRotation) {
    // Without data for the flower no window is created at all.
    if (!MainSystem::LoadFlowerData(flowerId)) return;
    if (isRotation)
        UIBasePanel::Create<UIGardenRotationFlowerInfo>().Show(std::move(flower), flowerId);
    else
        UIBasePanel::Create<UIGardenFlowerInfo>().Show(std::move(flower), flowerId);
}

void UIGardenFlowerInfo::Fields(FieldList& f) {
    UIGrowingFlower::Fields(f);
    f("Object_have_watercount", Object_have_watercount)("_need_watercount", _need_watercount);
    f("_need_label", _need_label)("theCount", theCount)("oneCan", oneCan)("useWaterButton", useWaterButton);
    f("enableColor", enableColor)("disableColor", disableColor);
}

void UIGardenFlowerInfo::Created() {
    UIGrowingFlower::Created();
    useWaterButton->OnClick([this] { OnClickUseWater(); });
    theCount->onSliderValueChanged = theCount->onDragFinish = [this](int count) { OnChangeUseCount(count); };
}

int UIGardenFlowerInfo::CansNeeded(double secondsLeft, int minutesPerCan) {
    const double minutes = secondsLeft / 60;
    // Rounds up, since a part of a can's time still takes a whole can: 25 minutes left at 10 per
    // can make 2.5, so 3. Exactly 10 minutes take 1. The test of minutesPerCan also keeps the
    // division from being by zero.
    return minutes > 10 && minutesPerCan > 0 ? static_cast<int>(std::ceil(minutes / minutesPerCan)) : 1;
}

void UIGardenFlowerInfo::Show(Ref<GardenFlower> shown, int flowerId) {
    Fill(std::move(shown), flowerId);
    titleText->SetText(MainSystem::ReplaceSeedNameGLB(WhatGrows()));
    // A missing, unreadable or negative number becomes 0, which disables the button below.
    water_time = std::max(0, engine::ParseInt(Setting("WateringTime")).value_or(0));
    useWaterButton->SetInteractable(water_time > 0);
    // The largest int stands for as many as are needed, because UpdateNeed cuts the choice down to
    // the need. Fill must have run before, as the need is worked out from rTime.
    UpdateNeed(std::numeric_limits<int>::max());
    ShowCans();
    Open();
}

void UIGardenFlowerInfo::ShowCans() {
    const int have = MainSystem::GetItemHaveCount(CanId());
    Object_have_watercount->SetText(std::to_string(have));
    // The needed number turns to the disabled colour when the player has fewer cans than are
    // chosen, not fewer than the flower needs in all.
    const Color& color = have < WaterUseCount ? disableColor : enableColor;
    if (_need_watercount->color == color) return;
    _need_watercount->color = color;
    _need_watercount->Changed();
}

void UIGardenFlowerInfo::Counted() {
    // Recounts only when the whole minute changes: 185 seconds are minute 3, and 179 are minute 2.
    // The player's choice is passed on, so it survives the recount.
    if (static_cast<int>(rTime / 60) != prevTime) UpdateNeed(WaterUseCount);
    ShowCans(); // there may be more of them by now
}

void UIGardenFlowerInfo::UpdateNeed(int chosen) {
    prevTime = static_cast<int>(rTime / 60);
    WaterNeedCount = CansNeeded(rTime, water_time);
    theCount->GetNode().SetActive(WaterNeedCount > 1);
    oneCan->SetActive(WaterNeedCount <= 1);
    // A choice above the new need is lowered: 5 chosen cans become 4 when 4 are enough. With a
    // need of one the slider is hidden, so the count is set directly.
    if (WaterNeedCount > 1)
        theCount->SetPageCount(WaterNeedCount, std::min(chosen, WaterNeedCount), false);
    else
        OnChangeUseCount(1);
}

void UIGardenFlowerInfo::OnChangeUseCount(int count) {
    WaterUseCount = count;
    _need_watercount->SetText(std::to_string(count));
    _need_label->SetText(Format(Text(Words::CansNeeded), {WaterNeedCount}));
    ShowCans();
}

void UIGardenFlowerInfo::OnClickUseWater() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
    // The count is checked against what the player can pay before any request goes out; otherwise
    // the window stays as it is.
    if (!CanPay({"", RewardItemType::InventoryItem, CanId(), WaterUseCount})) return;
    OnConfirmUserWater(WaterUseCount);
}

void UIGardenFlowerInfo::OnConfirmUserWater(int count) {
    // A refusal loads the flower anew before closing, in case what the window showed was out of
    // date.
    auto refused = Bound(this, [this] {
        if (flower) flower->LoadFlower();
        Close();
    });
    auto watered = Bound(this, [this, count] {
        ServerBridges::quest.IncreaseQuestValue(QuestType::UseWateringCan, count);
        OnWatered();
        ContentVersionChecker::CheckContentVersion();
    });
    ServerBridges::waterSprinkler.UseWater(count, flowerID, Awaited(watered), refused, refused);
}

void UIGardenFlowerInfo::OnWatered() {
    Close();
    // The flower may be gone by the time the reply comes; the window is closed all the same.
    if (!flower) return;
    flower->LoadFlower();
    EffectControl::Instance().Fx_WaterCanUse(flower->GetNode());
}
