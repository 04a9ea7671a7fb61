#pragma once
#include "social/UIEquipPicker.h"

// The emoticon that friends see in the player's row. Those that he doesn't have yet stand there too, pale, and lead to
// the stationer.
class UIFriendChangeEmoticon : public UIEquipPicker {
public:
    void Show() override;

protected:
    void OnClickSlot(const std::string& itemID) override;
    void OnClickReset() override { SetBadgeItem("0"); }

private:
    void SetBadgeItem(const std::string& itemID);
};
