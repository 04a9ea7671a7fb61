/*
 * Shows one place of the badge window and reports taps on it, together with its type and tip, to
 * the handler given by Init.
 */
#include "social/UIEquipBadgeSlot.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIEquipBadgeSlot>;

void UIEquipBadgeSlot::Fields(FieldList& f) {
    // The enum is read as an int and cast back afterwards; starting from the present value keeps
    // the default if nothing else is read.
    int slot = Number(slotType);
    f("slotType", slot)("categoryInfoTextId", categoryInfoTextId)("slotButton", slotButton)("badgeIcon", badgeIcon);
    f("nameObject", nameObject)("badgeItemName", badgeItemName)("categoryText", categoryText);
    slotType = static_cast<UserData::EquipSlotType>(slot);
}

void UIEquipBadgeSlot::Created() {
    const std::string tip = Text(categoryInfoTextId);
    categoryText->SetText(tip);
    slotButton->OnClick([this, tip] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        // Tested at the time of the tap, so Init may come after Created.
        if (onClick) onClick(slotType, tip);
    });
}

void UIEquipBadgeSlot::ShowBadge(const DataRow& badge) {
    // An empty place shows the add button's clip in place of a badge, and its name is hidden
    // below.
    badgeIcon->Play(badge ? std::string(badge["clip_name"]) : "0_add_button");
    nameObject->SetActive(static_cast<bool>(badge));
    if (badge) badgeItemName->SetText(badge["item_name"]);
}
