#pragma once
#include <string>

#include "core/data/ClientConsts.h"

// A price in currency, as the price dialogs take it.
struct ConfirmMoneyData {
    CurrnecyType currencyType = CurrnecyType::Cash;
    int currencyValue = 0;
};

// A price in currency (itemID 1 coin, 2 star) or in items, with the button that pays it.
struct ConfirmUseItemData {
    std::string buttonString;
    RewardItemType itemType = RewardItemType::None;
    int itemID = 0;
    int itemCount = 0;
};
