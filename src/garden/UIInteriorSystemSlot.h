#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class LoopScrollRectToggle;

// A skin or a set of skins in a list: its picture, and what it costs or how it is unlocked. Lists use their cells
// again; handlers may be missing.
class UIInteriorSystemSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // False when the player doesn't own it. One that is not for sale says how it is unlocked, or
    // that it belongs to a package of the store.
    bool Set(int index, const DataRow& skinRow, bool isStorePackage);
    void SetForPackage(int index, const DataRow& setRow);
    // Worn in the garden that is being dressed.
    void SetWorn(bool day, bool night);
    void ToggleOn(bool on);

    std::function<void(int index, const DataRow&)> onClickPreview;
    std::function<void(const DataRow&)> onClickBuy;
    std::function<void(const DataRow&)> onClickDetail;

private:
    void Pass(const std::function<void(const DataRow&)>& handler) const; // a tap
    void ShowPicture(SkinType type);
    void ShowButtons(bool buy, bool detail);

    Button *tryButton = nullptr, *buyButton = nullptr, *detailButton = nullptr;
    Image *picture = nullptr, *badge = nullptr, *priceIcon = nullptr;
    Label *nameText = nullptr, *priceText = nullptr;
    Node *dayMark = nullptr, *nightMark = nullptr, *fxMark = nullptr, *lockCover = nullptr;
    LoopScrollRectToggle* toggleForLoopScrollRect = nullptr;

    DataRow row;
    int slotIndex = 0;
};
