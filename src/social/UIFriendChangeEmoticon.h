#pragma once
#include "social/UIProfilePicker.h"

// The emoticon that friends see in the player's row. Those that he doesn't have yet stand there too, pale, and lead to
// the badge shop.
class UIFriendChangeEmoticon : public UIProfilePicker {
public:
    UIFriendChangeEmoticon() : UIProfilePicker(UserData::EquipSlotType::MainEmoticon) {}

protected:
    DataRows Choices() const override;
    void OnClickSlot(const std::string& itemID) override;
};
