#pragma once
#include "social/UIEquipPicker.h"

// The badge that friends see beside the player's name.
class UIFriendChangeBadge : public UIEquipPicker {
public:
    void Show() override;

protected:
    void OnClickSlot(const std::string& itemID) override;
    void OnClickReset() override { SetBadgeItem("0"); }

private:
    void SetBadgeItem(const std::string& itemID);
};
