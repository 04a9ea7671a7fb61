/*
 * Fills one present's place with icon, name and an owned mark, and passes changes of its toggle on
 * to whoever set onClickToggle.
 */
#include "rewards/UISelectSeedRewardSlot.h"

#include "core/MainSystem.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UISelectSeedRewardSlot>;

void UISelectSeedRewardSlot::Fields(FieldList& f) {
    f("icon", icon)("nameLabel", nameLabel)("ownedMark", ownedMark)("selectToggle", selectToggle);
}

void UISelectSeedRewardSlot::Created() {
    selectToggle->onValueChanged = [this](bool on) {
        if (onClickToggle) onClickToggle(on);
    };
}

void UISelectSeedRewardSlot::Init(const RewardItemInfo& reward) {
    MainSystem::RewardItemInfo(*icon, nameLabel, nullptr, reward.type, reward.id, true);
    isOwned = reward.type == RewardItemType::Seed && MainSystem::LoadSeedInven(reward.id);
    ownedMark->SetActive(isOwned);
    SwitchOff();
}

// Silent, so that clearing a choice, here or from Init, does not come back through onClickToggle
// as a click.
void UISelectSeedRewardSlot::SwitchOff() { selectToggle->SetWithoutNotify(false); }
