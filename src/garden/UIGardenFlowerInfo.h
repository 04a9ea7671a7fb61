#pragma once
#include "garden/UIGrowingFlower.h"

class UIThumbSlider;

// Tells about a flower that still grows, and waters it: each can takes some minutes off.
class UIGardenFlowerInfo : public UIGrowingFlower {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIGrowingFlower::Show;
    void Show(Ref<GardenFlower> shown, int flowerId);

    void OnWatered(); // closes, and the flower has its rain

    // To finish a flower with that much time left; the last ten minutes take one.
    static int CansNeeded(double secondsLeft, int minutesPerCan);

private:
    void Counted() override;
    void UpdateNeed(int chosen);
    void OnChangeUseCount(int count);
    void ShowCans(); // that the player has
    void OnClickUseWater();
    void OnConfirmUserWater(int count);

    Label* Object_have_watercount = nullptr;
    Label* _need_watercount = nullptr;
    Label* _need_label = nullptr;
    UIThumbSlider* theCount = nullptr;
    Node* oneCan = nullptr; // in the slider's place when there is no choice
    Button* useWaterButton = nullptr;
    Color enableColor{112 / 255.f, 54 / 255.f, 7 / 255.f, 1}, disableColor{1, 0, 0, 1};

    int prevTime = -1;  // the minute of the last count of cans
    int water_time = 0; // minutes that a can takes off; 0 where the data does not say
    int WaterNeedCount = 0, WaterUseCount = -1;
};
