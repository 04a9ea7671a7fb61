/*
 * Declares a toggle for one seed, whose owner learns of a press through a callback.
 */
#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UIToggleButton;

// A related seed, to choose.
class UIRelateSeedSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(const DataRow& seed, bool isSelected);

    // May be left empty; a press then reports nothing.
    std::function<void(const std::string& seedItemID)> onClickEvent;
    std::string seed_item_id;

private:
    UIToggleButton* toggle = nullptr;
    Node* owned = nullptr;
    Image* icon = nullptr;
};
