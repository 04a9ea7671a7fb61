#pragma once
#include "collection/UICollectionBookSlot.h"
#include "ui/UIGnarletIcon.h"

// Friends that were found shine, with a mark while they may still be shared for a reward; of the others only the shape
// is seen.
class UICollectionBookGnarletSlot : public UICollectionBookSlot<UIGnarletIconShare, GnarletInfo> {
private:
    void ShowIcon(UIGnarletIconShare& icon, const GnarletInfo& gnarlet) override;
};
