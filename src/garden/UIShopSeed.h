#pragma once
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UIShopNormalSeed;
class UIShopOrganicSeed;

// The seed shop: opened from a pot to plant in it, or from the store only to buy. Two tabs, normal and organic seeds;
// it opens on the one that was used last. Each tab fills itself from the window's pot, seed and purchase-only flag.
class UIShopSeed : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // `selectIndex` is the "id" of a seed's row, in the table of the tab that shows; "0" begins at the first.
    // `onClose` runs when the player has closed the shop, not when a change of screens does. Opened anew before that,
    // the shop leads back to where he has come from last.
    void Show(int pot, std::string selectIndex, bool purchaseOnly, Action onClose);
    // Turns the open window to that seed. The normal tab can return to all kinds and forget its search for it.
    void UpdateContents(const std::string& selectIndex, bool isOrganic, bool useDefaultNormalCategory);
    // Back to the tab of normal seeds, after one was bought.
    void ShowNormalSeed(int pot, const std::string& selectIndex, bool onlyPurchase);
    void Close() override;

protected:
    void OnClose() override;

private:
    enum Tab { Normal = 0, Organic = 1 };
    void UpdateState();
    void SetCategory(int index, bool useDefaultNormalCategory);

    Button* closeButton = nullptr;
    std::vector<UICategoryToggle*> tabs;
    UIShopNormalSeed* normalSeed = nullptr;
    UIShopOrganicSeed* organicSeed = nullptr;

    Action comeBack;
    int potID = 0;
    std::string selectIndex;
    bool purchaseOnly = false;
    int prevIndex = Normal; // the tab on show
};
