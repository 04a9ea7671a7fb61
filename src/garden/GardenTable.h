#pragma once
#include "core/Game.h"

// The shelves that the pots stand on. They can be pulled aside and swing back with all that is on them, or stand still,
// as the player likes it. On higher screens they move apart, and keep to the ground.
class GardenTable : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override { Resized(); }
    void Resized() override;
    void UpdateContents(); // after the option, the skin or the time of day has changed
    void SetTableFixed(bool fix);
    void SetTableSprite();

private:
    std::vector<Node*> shelves; // from the upper one down
    std::vector<Image*> tableSprite;
    Node* TableScroll = nullptr; // one of these two holds the shelves
    Node* TableFixed = nullptr;
};
