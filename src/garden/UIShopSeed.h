#pragma once
#include "ui/UIBasePanel.h"

class UIShopNormalSeed;

// The seed shop: opened from a pot to plant in it, or from the store only to buy.
class UIShopSeed : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // `selectIndex` is the "id" of a seed's row; "0" begins at the first.
    void Show(int pot, std::string selectIndex, bool purchaseOnly, Action onClosed);
    // Turns to another seed.
    void UpdateContents(int pot, const std::string& selectIndex, bool purchaseOnly);
    void Close() override;

private:
    Button* closeButton = nullptr;
    UIShopNormalSeed* normalSeed = nullptr;
    Action callBackHandler;
};
