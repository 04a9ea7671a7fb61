#pragma once
#include "social/UIProfilePicker.h"

// The badge that friends see beside the player's name: any that he has.
class UIFriendChangeBadge : public UIProfilePicker {
public:
    UIFriendChangeBadge() : UIProfilePicker(UserData::EquipSlotType::MainBadge) {}
    void Fields(FieldList& f) override;
    void Created() override;

protected:
    DataRows Choices() const override;

private:
    Label* lbl_InfoText = nullptr;
};
