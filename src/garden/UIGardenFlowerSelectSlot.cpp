#include "garden/UIGardenFlowerSelectSlot.h"

#include "garden/GardenFlower.h"
#include "ui/UITimeShow.h"

static const Kind<UIGardenFlowerSelectSlot> kind("UIGardenFlowerSelectSlot");

void UIGardenFlowerSelectSlot::Fields(FieldList& f) {
    f("button", button)("flowerSprite", flowerSprite)("timeBG", timeBG)("timeShow", timeShow);
    f("timeText", timeText)("selectIcon", selectIcon);
}

void UIGardenFlowerSelectSlot::Created() {
    button->OnClick([this] { onClick(flowerID); });
}

void UIGardenFlowerSelectSlot::Init(int index, std::function<void(int)> click) {
    flowerID = index;
    onClick = std::move(click);
}

void UIGardenFlowerSelectSlot::Show(const GardenFlower& flower) {
    flowerSprite->SetSprite(flower.flowerSprite->GetSprite());
    selectIcon->SetActive(flower.isSelectFlower());
    timeBG->GetNode().SetActive(flower.timeBadge->Active());
    if (!flower.timeBadge->Active()) return;
    timeBG->SetSprite(flower._time_bg->GetSprite());
    timeShow->SetTime(flower._time_show->GetType());
    timeText->SetText(flower._time_value->Text());
}
