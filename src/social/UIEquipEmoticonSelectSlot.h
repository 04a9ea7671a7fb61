#pragma once
#include "social/UIEquipSelectSlot.h"

// An emoticon, pale while the player doesn't have it.
class UIEquipEmoticonSelectSlot : public UIEquipSelectSlot {
public:
    void UpdateContents(const DataRow& emoticon, UserData::EquipSlotType place) override;
};
