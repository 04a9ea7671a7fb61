#pragma once
#include "core/Game.h"

// The mascot on its swing. It comes down into the garden when that is shown, and tells more when it is touched.
class UIWobrinGarden : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void ShowWobrin(); // in its look for this time of day
    void HideWobrin();
    bool IsShow() const { return isShow; }

private:
    void OnClickWobrin();
    void ComeDown();

    Node* wobrin = nullptr;
    Image* wobrinSprite = nullptr;
    Image* lineImage = nullptr;
    Node* wobrinBodyTR = nullptr;
    Button* wobrinButton = nullptr;
    Vec2 resetPosition{0, 800}, showPosition; // within its panel, which hangs from the top bar
    bool isShow = false;
};
