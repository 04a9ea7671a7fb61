#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

class UIToggleButton;

// One of the presents to choose from.
class UISelectSeedRewardSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(const RewardItemInfo& reward);
    void SwitchOff();

    std::function<void(bool on)> onClickToggle;
    bool isOwned = false; // a seed that the player has already

private:
    Image* icon = nullptr;
    Label* nameLabel = nullptr;
    Node* ownedMark = nullptr;
    UIToggleButton* selectToggle = nullptr;
};
