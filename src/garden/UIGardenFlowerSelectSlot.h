#pragma once
#include "core/Game.h"

class GardenFlower;
class UITimeBadge;

// One of a pot's flowers to choose from, as it looks in the garden at this moment.
class UIGardenFlowerSelectSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(int index, std::function<void(int)> click);
    void Show(const GardenFlower& flower);

private:
    std::function<void(int)> onClick;
    int flowerID = 0; // its place in the pot

    Button* button = nullptr;
    Image* flowerSprite = nullptr;
    UITimeBadge* timeBadge = nullptr;
    Node* selectIcon = nullptr; // may be chosen
};
