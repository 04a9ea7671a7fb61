#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A seed on a shelf, with its name and price on the tag below it.
class UIShopNormalSeedSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(const DataRow& seed, bool growsHere, bool isSelected);
    // One of a bundle: with its chance in place of a name.
    void ShowMember(const DataRow& seed, int percent);
    static int Percent(float weight, float allWeights); // halves go to the even number

    std::function<void(const std::string& seedIndex)> onClickEvent;

private:
    void ShowPicture(const DataRow& seed);
    void SetHeart(int heartScore);

    Button* button = nullptr;
    Image *icon = nullptr, *grade = nullptr;
    Label* nameLabel = nullptr;
    Node* owned = nullptr;
    // What only the shelf shows; a bundle's slots have none of it.
    Image *sale = nullptr, *heartIcon = nullptr, *priceIcon = nullptr;
    Label *heartValue = nullptr, *priceLabel = nullptr;
    Node *selected = nullptr, *complete = nullptr, *growing = nullptr, *inPot = nullptr, *heart = nullptr,
         *gift = nullptr, *price = nullptr;
    std::string seed_db_index;
};
