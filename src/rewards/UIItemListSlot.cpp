/*
 * Fills one row with a reward's icon, name and count, and picks the frame's colour by bySkill.
 */
#include "rewards/UIItemListSlot.h"

#include "core/MainSystem.h"

template class engine::Kind<UIItemListSlot>;

void UIItemListSlot::Fields(FieldList& f) {
    f("main_frame", main_frame)("itemIconImage", itemIconImage)("name_label", name_label)("count_label", count_label);
    f("normalFrameMain", normalFrameMain)("badgeSkillFrameMain", badgeSkillFrameMain);
}

void UIItemListSlot::InitItem(const RewardItemInfo& reward) {
    MainSystem::RewardItemInfo(*itemIconImage, name_label, nullptr, reward.type, reward.id, true);
    // CountText is virtual: 3 reads "x 3" here, and a derived slot can write it otherwise.
    count_label->SetText(CountText(std::to_string(reward.count)));
    main_frame->color = reward.bySkill ? badgeSkillFrameMain : normalFrameMain;
    main_frame->Changed();
}
