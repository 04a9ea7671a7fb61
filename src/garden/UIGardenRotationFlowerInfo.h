#pragma once
#include "garden/UIGrowingFlower.h"

class UIGardenRotationFlowerInfo_Ads;

// Tells about a flower of the rotation pot that still grows. Watering does not help here; the mascot does.
class UIGardenRotationFlowerInfo : public UIGrowingFlower {
public:
    void Fields(FieldList& f) override;

    using UIGrowingFlower::Show;
    void Show(Ref<GardenFlower> shown, int flowerId);
    int FlowerID() const { return flowerID; }
    void ShowChangedFlower(); // somebody else grows there now

private:
    UIGardenRotationFlowerInfo_Ads* Ads = nullptr;
};
