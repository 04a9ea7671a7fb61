#pragma once
#include "core/PlayerRecords.h"
#include "social/UIFriendSlot.h"

class UIToggleButton;

// Somebody who could come along on an exploration, with the minutes that this saves.
class UIFriendSlotSelect : public UIFriendSlot {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `isRecommended`: by the game, no friend yet. `select_group` is the seed that the leading creature comes from.
    void SetData(const SettingFriendData& player, bool isRecommended, const std::string& select_group);
    void CheckSelected(bool on);
    // The player's own row; gives the minutes.
    int SetMyData();

    // The player takes him along, or no longer.
    std::function<void(const UIFriendSlotSelect&, bool on)> onCheck;
    int reduce_time = 0;
    bool friend_recommend = false;

private:
    void ShowCreature();

    Node* groupBonusIcon = nullptr;
    Label *gnarletName = nullptr, *reducetime = nullptr;
    UIToggleButton* checkBox = nullptr; // none on the player's own row
    Image *slotBG = nullptr, *tagImage = nullptr;
    Color recommendSlotColor = Color::Bytes(255, 206, 144), recommendTagColor = Color::Bytes(242, 133, 82);
    Color normalSlotColor = Color::Bytes(255, 214, 221), groupBonusTagColor = Color::Bytes(246, 126, 138);
};
