#pragma once
#include "collection/UICollectionBookSlot.h"
#include "ui/UIGnarletIcon.h"

// Friends that were found, with a mark while they may still be shared for a reward; the others are somebody unknown.
class UICollectionBookGnarletSlot : public UICollectionBookSlot<UIGnarletIconShare, GnarletInfo> {
private:
    void ShowIcon(UIGnarletIconShare& icon, const GnarletInfo& gnarlet) override;
};
