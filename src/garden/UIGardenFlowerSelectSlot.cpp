/*
 * Draws one flower of the selection and passes clicks on with the slot's index.
 */
#include "garden/UIGardenFlowerSelectSlot.h"

#include "garden/GardenFlower.h"
#include "garden/UITimeBadge.h"

template class engine::Kind<UIGardenFlowerSelectSlot>;

void UIGardenFlowerSelectSlot::Fields(FieldList& f) {
    f("button", button)("flowerSprite", flowerSprite)("timeBadge", timeBadge);
    f("selectIcon", selectIcon);
}

void UIGardenFlowerSelectSlot::Created() {
    // Index and callback are read at the click, so Init may follow Created but must come before
    // the first click: calling an empty std::function throws.
    button->OnClick([this] { onClick(flowerID); });
}

void UIGardenFlowerSelectSlot::Init(int index, std::function<void(int)> click) {
    flowerID = index;
    onClick = std::move(click);
}

void UIGardenFlowerSelectSlot::Show(const GardenFlower& flower) {
    flowerSprite->SetSprite(flower.flowerSprite->GetSprite());
    // The icon follows the same test that UIGardenFlowerSelect makes on a click, so it marks just
    // the flowers that can be picked.
    selectIcon->SetActive(flower.isSelectFlower());
    timeBadge->ShowLike(*flower.timeBadge);
}
