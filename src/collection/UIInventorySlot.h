#pragma once
#include "core/Game.h"
#include "core/InvenItemData.h"

class AtlasImage;
class UIInventoryCooltime;

// One thing in the bag, with how many of it the player has.
class UIInventorySlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void UpdateSlot(); // shows itemData anew

    static int OwnedCount(const InvenItemData& item);

    InvenItemData itemData;
    std::function<void(InvenItemData)> onClickCombineItemEvent, onClickSellItemEvent;

private:
    AtlasImage* icon = nullptr;
    Image* saleIcon = nullptr;
    Label *countText = nullptr, *titleText = nullptr, *descriptionText = nullptr;
    Color outlineColor; // of countText
    Button *combineButton = nullptr, *sellButton = nullptr;
    UIInventoryCooltime* cooltime = nullptr;
};
