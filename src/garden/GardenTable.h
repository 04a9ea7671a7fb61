#pragma once
#include "core/Game.h"

// The shelves that the pots stand on. They sway with the garden as it comes into view, or stay fixed, as the player
// likes it. On higher screens they move apart, and keep to the ground.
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
    std::vector<Node*> TableScroll, TableFixed;
    std::vector<Image*> tableSprite, tableSprite_Fixed;
    bool tableFixed = false;
};
