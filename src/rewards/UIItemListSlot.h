#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// One reward of a list. What a badge's skill has brought has a frame of its own colour.
class UIItemListSlot : public Component {
public:
    void Fields(FieldList& f) override;

    void InitItem(const RewardItemInfo& reward);

protected:
    virtual std::string CountText(std::string_view count) const { return Format("x {0}", {count}); }

private:
    Image* main_frame = nullptr;
    Image* itemIconImage = nullptr;
    Label* name_label = nullptr;
    Label* count_label = nullptr;
    Color normalFrameMain = Color::Bytes(255, 233, 233), badgeSkillFrameMain = Color::Bytes(194, 250, 255);
};
