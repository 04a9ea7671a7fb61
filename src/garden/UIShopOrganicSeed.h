#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class UIShopOrganicSeedDetail;
class UIThumbPageSlider;

// The seed shop's tab of organic seeds: they sleep under glass until the player wakes them. One of them is always
// chosen, and told about above the shelf.
class UIShopOrganicSeed : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `selectIndex` is the "id" of the seed's row; "0", or one that there is not, begins at the first.
    void Show(int pot, const std::string& selectIndex, bool purchaseOnly);
    void Close();

private:
    void ShowDetail();
    void OnClickSeedItem(const std::string& seedIndex);
    Node* OnGetItem(int index);

    ScrollGrid* gridView = nullptr;
    UIThumbPageSlider* pageSlider = nullptr;
    UIShopOrganicSeedDetail* detail = nullptr;

    int potID = 0;
    bool purchaseOnly = false;
    std::string nowDetailOpenSeedIndex;
};
