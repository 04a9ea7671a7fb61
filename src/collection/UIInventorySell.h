/*
 * Holds what the selling window knows between touches: the item, how many are owned, the bundle
 * size and the bundles chosen.
 */
#pragma once
#include "core/Belongings.h"
#include "core/InvenItemData.h"
#include "ui/UIBasePanel.h"

class AtlasImage;

// How many of a thing to sell; some go by the bundle only.
class UIInventorySell : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        // A change of stock from elsewhere must reach count and price too, without the bump that a
        // touch gives.
        if (belongings.HaveChanged()) UpdateContent(false);
    }

    using UIBasePanel::Show;
    void Show(InvenItemData item);

private:
    void UpdateContent(bool animationText);
    void OnClickItemSellAdd();
    void OnClickItemSellRemove();
    void Choose(int steps);
    void OnClickConfirmSellItem();

    Button *cancelButton = nullptr, *addButton = nullptr, *removeButton = nullptr, *confirmButton = nullptr;
    AtlasImage *icon = nullptr, *priceIcon = nullptr;
    Image* saleIcon = nullptr;
    Label *nameText = nullptr, *countText = nullptr, *minimumText = nullptr, *priceText = nullptr;

    InvenItemData Data;
    int haveCount = 0;
    int sellMinimumCount = 1; // a bundle
    int sellStep = 0;         // bundles chosen
    // True while the price is shrinking back after a bump; UpdateContent sets it and the tween's
    // end clears it.
    bool isAnimationNow = false;
    Belongings belongings;
};
