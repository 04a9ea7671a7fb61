#pragma once
#include "core/Game.h"

class UIGardenRotationFlowerInfo;

// The mascot's offer below a flower of the rotation pot: watch a video, and somebody else grows there. A few times a
// day; without the offer the window is smaller.
class UIGardenRotationFlowerInfo_Ads : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show();

private:
    void OnClickAds();
    void OnCompleteShowAds(bool watched, int flowerID);

    Node* window = nullptr;
    Node* wobrinAdsPanel = nullptr;
    std::vector<Image*> WobrinSprites;
    Label* wobrinTalk = nullptr;
    Label* playCount = nullptr;
    Button* adsButton = nullptr;
    UIGardenRotationFlowerInfo* theRotateFlower = nullptr;
    Vec2 useAdWindowSize{680, 590}, noUseAdWindowSize{680, 380};
};
