#pragma once
#include "social/UIEquipSelectSlot.h"

// A badge of the player's, with what it does.
class UIEquipBadgeSelectSlot : public UIEquipSelectSlot {
public:
    void Fields(FieldList& f) override;
    void UpdateContents(const DataRow& badge, UserData::EquipSlotType place) override;

private:
    Label *itemName = nullptr, *itemSkill = nullptr;
};
