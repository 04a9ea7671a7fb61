#pragma once
#include "collection/UICollectionBookSlot.h"
#include "ui/UIStoryIcon.h"

// The parts of a story; those still to come have no title yet.
class UICollectionBookStorySlot : public UICollectionBookSlot<UIStoryIcon, StoryInfo> {
private:
    void ShowIcon(UIStoryIcon& icon, const StoryInfo& story) override;
};
