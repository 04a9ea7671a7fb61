#pragma once
#include "core/DataRow.h"
#include "core/Game.h"

// A seed in a list.
class UIShopNormalSeedSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(const DataRow& seed, bool growsHere, bool isSelected);
    // One of a bundle: with its share of the odds in place of a name.
    void ShowMember(const DataRow& seed, int percent);

    std::function<void(const std::string& seedIndex)> onClickEvent;

private:
    void ShowPicture(const DataRow& seed);
    void SetHeart(int heartScore);

    Button* button = nullptr;
    Image *icon = nullptr, *grade = nullptr, *sale = nullptr, *heartIcon = nullptr;
    Label *nameLabel = nullptr, *heartValue = nullptr;
    Node *owned = nullptr, *selected = nullptr, *complete = nullptr, *growing = nullptr, *inPot = nullptr,
         *heart = nullptr;
    std::string seed_db_index;
};
