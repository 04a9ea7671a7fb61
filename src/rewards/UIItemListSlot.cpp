#include "rewards/UIItemListSlot.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "rewards/Words.h"

template class engine::Kind<UIItemListSlot>;

void UIItemListSlot::Fields(FieldList& f) {
    f("main_frame", main_frame)("itemIconImage", itemIconImage)("name_label", name_label)("count_label", count_label);
    f("normalFrameMain", normalFrameMain)("badgeSkillFrameMain", badgeSkillFrameMain);
}

void UIItemListSlot::InitItem(const RewardItemInfo& reward) {
    Show(reward.type, reward.id, std::to_string(reward.count), false);
}

void UIItemListSlot::InitItem(const DataRow& boxResult) {
    const auto type = static_cast<RewardItemType>(boxResult.Int("item_type"));
    Show(type, boxResult.Int("item_id"), boxResult["item_cnt"], boxResult["box_type"] == "1");
    if (type != RewardItemType::None) return;
    name_label->SetText(Text(Words::CoinsInBox)); // a box without an item holds coins
    itemIconImage->SetSprite(Icon(UI_Sprite::Reward_Store_Coin));
}

void UIItemListSlot::Show(RewardItemType type, int id, std::string_view count, bool fromSkill) {
    MainSystem::RewardItemInfo(*itemIconImage, name_label, nullptr, type, id, true);
    count_label->SetText(CountText(count));
    main_frame->color = fromSkill ? badgeSkillFrameMain : normalFrameMain;
    main_frame->Changed();
}
