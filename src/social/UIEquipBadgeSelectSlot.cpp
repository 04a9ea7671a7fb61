/*
 * Fills a picker slot with a badge: the base class sets picture, id and check, and this adds the
 * name and the effect texts.
 */
#include "social/UIEquipBadgeSelectSlot.h"

template class engine::Kind<UIEquipBadgeSelectSlot>;

void UIEquipBadgeSelectSlot::Fields(FieldList& f) {
    UIEquipSelectSlot::Fields(f);
    f("itemName", itemName)("itemSkill", itemSkill);
}

void UIEquipBadgeSelectSlot::UpdateContents(const DataRow& badge, UserData::EquipSlotType place) {
    Show(badge, place);
    itemName->SetText(badge["item_name"]);
    const std::string owned = badge["possession_text"];
    // A possession_text of "-" means no such effect and is left out; the line break stays.
    itemSkill->SetText(badge.Text("text") + "\n" + (owned == "-" ? "" : owned));
}
