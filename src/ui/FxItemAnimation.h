#pragma once
#include "core/Game.h"

// A reward that pops up and flies to the place on the screen where it is counted.
class FxItemAnimation : public Component {
public:
    void Fields(FieldList& f) override;
    // Currencies, inventory items and materials; anything else removes itself.
    void StartFx(RewardItemType type, int itemId, int count, FxDestinationType destination);

private:
    SpritePtr Icon(RewardItemType type, int itemId) const;
    Vec2 Destination(FxDestinationType destination) const;
    void Arrived();

    Node* mainObject = nullptr;
    Image* iconSprite = nullptr;
    Label* countText = nullptr;
    float destoryTime = 1; // seconds after it has arrived
};
