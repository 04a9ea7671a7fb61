#include "garden/UIGardenFlowerInfo.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "engine/text/Numbers.h"
#include "garden/EffectControl.h"
#include "garden/GardenFlower.h"
#include "net/QuestServerBridge.h"
#include "net/ServerBridges.h"
#include "net/WaterSprinklerServerBridge.h"
#include "ui/UIControl.h"
#include "ui/UIGaugeBar.h"
#include "ui/UIThumbSlider.h"

static const Kind<UIGardenFlowerInfo> kind("UIGardenFlowerInfo");

namespace {

LocalDB& Tables() { return Memory::Instance().localDB; }
std::string Text(int id) { return Tables().TextLoad(id); }
int CanId() { return Tables().TicketItem.Watercan.itemID; }

const Fills opener(UIControl::Open_GardenFlowerInfo, [](Ref<GardenFlower> flower, int flowerId, bool isRotation) {
    if (isRotation) return ShowComingSoon("Open_GardenFlowerInfo", [] { UIControl::CloseEventFocus(); });
    if (MainSystem::LoadFlowerData(flowerId))
        UIBasePanel::Create<UIGardenFlowerInfo>().Show(std::move(flower), flowerId);
});

} // namespace

void UIGardenFlowerInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("titleText", titleText)("timeBar", timeBar)("text_OriginalTime", text_OriginalTime);
    f("text_TimeRemaining", text_TimeRemaining)("normal_flower", normal_flower)("jabcho_flower", jabcho_flower);
    f("Object_have_watercount", Object_have_watercount)("_need_watercount", _need_watercount);
    f("_need_label", _need_label)("theCount", theCount)("useWaterButton", useWaterButton);
    f("enableColor", enableColor)("disableColor", disableColor);
}

void UIGardenFlowerInfo::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    useWaterButton->OnClick([this] { OnClickUseWater(); });
    theCount->onSliderValueChanged = theCount->onDragFinish = [this](int count) { OnChangeUseCount(count); };
}

int UIGardenFlowerInfo::CansNeeded(double secondsLeft, int minutesPerCan) {
    const double minutes = secondsLeft / 60;
    return minutes > 10 && minutesPerCan > 0 ? static_cast<int>(std::ceil(minutes / minutesPerCan)) : 1;
}

void UIGardenFlowerInfo::Show(Ref<GardenFlower> shown, int flowerId) {
    flower = shown;
    flowerID = flowerId;
    showWin = false;
    water_time = std::max(0, engine::ParseInt(Tables().SettingLoad("WateringTime")).value_or(0));
    WaterHaveCount = MainSystem::GetItemHaveCount(CanId());
    Object_have_watercount->SetText(std::to_string(WaterHaveCount));
    useWaterButton->SetInteractable(water_time > 0);

    const FlowerData data = *MainSystem::LoadFlowerData(flowerId);
    ShowWhatGrows(data);
    dTime = data.endTime;
    tTime = static_cast<float>(data.totalTime);
    text_OriginalTime->SetText(Format(Text(661), {MainSystem::ConvertSecToDateType(data.totalTime)}));
    ShowTime();
    UpdateNeed(std::numeric_limits<int>::max());
    ShowWithCallback([this] { showWin = true; });
}

void UIGardenFlowerInfo::ShowWhatGrows(const FlowerData& data) {
    const bool weed = data.gnarletID == "0";
    normal_flower->SetActive(!weed);
    jabcho_flower->SetActive(weed);
    if (weed) return titleText->SetText(Text(91));
    constexpr int firstOrganicSeed = 3000;
    const std::string group(Tables().GetGnarletData(data.rareType, data.gnarletID)["group"]);
    const bool organic = engine::ParseInt(group).value_or(0) >= firstOrganicSeed;
    const DataRow seed = organic ? Tables().GetOrganicSeedByItemID(group) : Tables().GetSeedByItemID(group);
    titleText->SetText(MainSystem::ReplaceSeedNameGLB(seed["name"]));
}

void UIGardenFlowerInfo::ShowTime() {
    rTime = std::max(0.0, dTime.SecondsSince(DateTime::Now()));
    const int seconds = static_cast<int>(rTime);
    timeBar->UpdateBar(tTime > 0 ? 1 - static_cast<float>(seconds) / tTime : 0);
    text_TimeRemaining->SetText(rTime > 0 ? Format(Text(660), {MainSystem::ConvertSecToDateType(seconds)})
                                          : "0day 00:00:00");
}

void UIGardenFlowerInfo::Update() {
    if (!showWin) return;
    ShowTime();
    if (rTime <= 0) return Close();
    if (static_cast<int>(rTime / 60) != prevTime) UpdateNeed(WaterUseCount);
}

void UIGardenFlowerInfo::UpdateNeed(int chosen) {
    prevTime = static_cast<int>(rTime / 60);
    WaterNeedCount = CansNeeded(rTime, water_time);
    theCount->GetNode().SetActive(WaterNeedCount > 1);
    if (WaterNeedCount > 1)
        theCount->SetPageCount(WaterNeedCount, std::min(chosen, WaterNeedCount), false);
    else
        OnChangeUseCount(1);
}

void UIGardenFlowerInfo::OnChangeUseCount(int count) {
    WaterUseCount = count;
    _need_watercount->color = WaterHaveCount < count ? disableColor : enableColor;
    _need_watercount->Changed();
    _need_watercount->SetText(std::to_string(count));
    _need_label->SetText(Format(Text(766), {WaterNeedCount}));
}

void UIGardenFlowerInfo::OnClickUseWater() {
    Sounds::PlaySE_ID(SoundIndex::Cancel);
    if (MainSystem::GetItemHaveCount(CanId()) < WaterUseCount)
        return UIControl::ConfirmToGoShop(QorExtensions::ToReplaceNewline(Text(78)), Text(3), CanId());
    UIControl::ShowLoading();
    OnConfirmUserWater(WaterUseCount);
}

void UIGardenFlowerInfo::OnConfirmUserWater(int count) {
    ServerBridges::quest.IncreaseQuestValue(QuestType::UseWateringCan, count,
                                            Bound(this, [this, count] { Pour(count); }), [] {
                                                Log("물뿌리개 쓰기 퀘스트 기록 실패!");
                                                UIControl::CloseLoading();
                                                UIControl::MessageBox(SoundIndex::Alert, Text(38), Text(3));
                                            });
}

void UIGardenFlowerInfo::Pour(int count) {
    auto refused = Bound(this, [this] {
        UIControl::CloseLoading();
        if (flower) flower->LoadFlower();
        Close();
    });
    ServerBridges::waterSprinkler.UseWater(count, flower, flowerID, Bound(this, &UIGardenFlowerInfo::OnWatered),
                                           refused, refused);
}

void UIGardenFlowerInfo::OnWatered() {
    Close();
    if (!flower) return;
    flower->LoadFlower();
    EffectControl::Instance().Fx_WaterCanUse(flower->GetNode());
}

void UIGardenFlowerInfo::Close() {
    if (panelState == UIPanelState::Closing || panelState == UIPanelState::Closed) return;
    showWin = false;
    UIControl::CloseEventFocus();
    UIBasePanel::Close();
}
