/*
 * Common part of the picker slots: shows an item's clip and remembers its id for the tap.
 */
#include "social/UIEquipSelectSlot.h"

#include "core/Memory.h"
#include "ui/AtlasImageAnimator.h"

void UIEquipSelectSlot::Fields(FieldList& f) {
    // The check is optional in the layout, so Show tests it before use.
    f("slotButton", slotButton)("itemClip", itemClip).Maybe("getCheck", getCheck);
}

void UIEquipSelectSlot::Created() {
    slotButton->OnClick([this] {
        // Reads the id when tapped, so a slot reused for another page reports its present item.
        if (onClick) onClick(id);
    });
}

void UIEquipSelectSlot::Show(const DataRow& item, UserData::EquipSlotType place) {
    id = item["item_id"];
    GetNode().name = id;
    itemClip->Play(item["clip_name"]);
    if (getCheck) getCheck->SetActive(Memory::Instance().UserData.Equipped(place) == id);
}
