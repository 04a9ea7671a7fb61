#pragma once
#include "core/PlayerRecords.h"
#include "ui/UIBasePanel.h"

class GardenFlower;
class UIGaugeBar;
class UIThumbSlider;

// Tells about a flower that still grows, and waters it: each can takes some minutes off.
class UIGardenFlowerInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    void Show(Ref<GardenFlower> shown, int flowerId);
    void Close() override;

    // To finish a flower with that much time left; the last ten minutes take one.
    static int CansNeeded(double secondsLeft, int minutesPerCan);

private:
    void ShowWhatGrows(const FlowerData& data);
    void ShowTime();
    void UpdateNeed(int chosen);
    void OnChangeUseCount(int count);
    void OnClickUseWater();
    void OnConfirmUserWater(int count);
    void Pour(int count);
    void OnWatered();

    Button* closeButton = nullptr;
    Label* titleText = nullptr;
    UIGaugeBar* timeBar = nullptr;
    Label* text_OriginalTime = nullptr;
    Label* text_TimeRemaining = nullptr;
    Node* normal_flower = nullptr;
    Node* jabcho_flower = nullptr;
    Label* Object_have_watercount = nullptr;
    Label* _need_watercount = nullptr;
    Label* _need_label = nullptr;
    UIThumbSlider* theCount = nullptr;
    Button* useWaterButton = nullptr;
    Color enableColor{112 / 255.f, 54 / 255.f, 7 / 255.f, 1}, disableColor{1, 0, 0, 1};

    bool showWin = false; // stands, and counts down
    Ref<GardenFlower> flower;
    int flowerID = 0;
    DateTime dTime;     // when it is ripe
    float tTime = 0;    // seconds of the whole growth
    double rTime = 0;   // seconds left
    int prevTime = -1;  // the minute of the last count of cans
    int water_time = 0; // minutes that a can takes off; 0 where the data does not say
    int WaterNeedCount = 0, WaterUseCount = -1, WaterHaveCount = 0;
};
