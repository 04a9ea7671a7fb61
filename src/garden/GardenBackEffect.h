#pragma once
#include "core/Game.h"

// A little something behind the pots, chosen in the options.
class GardenBackEffect : public Component {
public:
    void Fields(FieldList& f) override { f("gardenEffects", gardenEffects); }
    void Started() override { UpdateContents(); }
    void UpdateContents();
    void SetEffect(int number); // the third goes with the first

private:
    std::vector<Node*> gardenEffects;
};
