#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A look of the mascot: worn, owned, for sale, or still to be earned.
class UIWobrinGardenSkinSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Init(const DataRow& skin, bool isOwned, std::function<void(DataRow)> onClickSlot);

private:
    void ShowWorn();

    DataRow row;
    std::function<void(DataRow)> onClick;
    Button* slotButton = nullptr;
    Image *itemImage = nullptr, *stateIconImage = nullptr, *priceIcon = nullptr;
    Node *wornFrame = nullptr, *dayIcon = nullptr, *nightIcon = nullptr, *buyItemObject = nullptr,
         *lockedObject = nullptr;
    Label *priceText = nullptr, *lockedText = nullptr;
};
