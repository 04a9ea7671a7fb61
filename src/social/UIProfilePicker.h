#pragma once
#include "social/UIEquipPicker.h"

// What friends see in the player's row is chosen here. The window closes once it is worn, and opens on the same page
// again.
class UIProfilePicker : public UIEquipPicker {
public:
    void Show() override;

protected:
    explicit UIProfilePicker(UserData::EquipSlotType slot) : slot(slot) {}
    virtual DataRows Choices() const = 0;
    void OnClickSlot(const std::string& itemID) override;
    void OnClickReset() override { SetBadgeItem("0"); }

private:
    void SetBadgeItem(const std::string& itemID);

    const UserData::EquipSlotType slot;
};
