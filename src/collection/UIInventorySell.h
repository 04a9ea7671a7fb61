#pragma once
#include "core/RewardItemInfo.h"
#include "ui/UIBasePanel.h"

class AtlasImage;

// How many of a thing to sell; some go by the bundle only.
class UIInventorySell : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // The callback runs after a sale, before the panel closes.
    void Show(InvenItemData item, Action onSold);

private:
    void UpdateContent(bool animationText);
    int Price() const; // of what is chosen
    void OnClickItemSellAdd();
    void OnClickItemSellRemove();
    void Choose(int steps);
    void OnClickConfirmSellItem();

    Button *cancelButton = nullptr, *addButton = nullptr, *removeButton = nullptr, *confirmButton = nullptr;
    AtlasImage *icon = nullptr, *priceIcon = nullptr;
    Image* saleIcon = nullptr;
    Label *nameText = nullptr, *countText = nullptr, *minimumText = nullptr, *priceText = nullptr;

    InvenItemData Data;
    Action onCompleteResultHandler;
    int haveCount = 0;
    int sellMinimumCount = 1; // a step
    int sellStep = 0;         // chosen
    bool isAnimationNow = false;
};
