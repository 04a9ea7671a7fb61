#pragma once
#include "rewards/UIItemList.h"
#include "rewards/UIItemListSlot.h"

// What a machine has given, all turns at once.
class UIGachaMachineResult : public UIItemList {};

class UIGachaMachineResultSlot : public UIItemListSlot {
    std::string CountText(std::string_view count) const override { return std::string(count); }
};
