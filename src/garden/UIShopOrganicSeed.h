#pragma once
#include "core/Game.h"

// The seed shop's tab of organic seeds.
class UIShopOrganicSeed : public Component {
public:
    void Fields(FieldList& f) override;

    // `selectIndex` is the "id" of the seed's row; "0" begins at the first.
    void Show(int pot, const std::string& selectIndex, bool purchaseOnly);
    void Close();
};
