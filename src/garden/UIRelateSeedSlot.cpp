/*
 * Shows one seed as a toggle and passes a press on as the seed's item id.
 */
#include "garden/UIRelateSeedSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UIRelateSeedSlot>;

void UIRelateSeedSlot::Fields(FieldList& f) { f("toggle", toggle)("owned", owned)("icon", icon); }

void UIRelateSeedSlot::Created() {
    toggle->onClick = [this] {
        if (onClickEvent) onClickEvent(seed_item_id);
    };
}

void UIRelateSeedSlot::Show(const DataRow& seed, bool isSelected) {
    seed_item_id = seed["item_id"];
    GetNode().name = "seed " + std::string(seed["id"]);
    icon->SetSprite(Icon(seed["sprite"]));
    owned->SetActive(MainSystem::LoadSeedInven(seed_item_id));
    // Set without notice, since the state comes from the owner's list and not from a press.
    toggle->SetWithoutNotify(isSelected);
}
