#pragma once
#include "collection/UICollectionBookSlot.h"
#include "ui/UIIllustIcon.h"

// Pictures in their frames; one that is still to be found is only sketched.
class UICollectionBookIllustSlot : public UICollectionBookSlot<UIIllustIcon, IllustInfo> {
private:
    void ShowIcon(UIIllustIcon& icon, const IllustInfo& illust) override;
};
