#pragma once
#include "core/Game.h"

class GardenLadybugLogic;

// The garden's three visitors.
class GardenLadybugController : public Component {
public:
    void Fields(FieldList& f) override { f("bug", bugs); }
    void Started() override;
    void PlayLadyBugs();
    void StopLadyBugs();

private:
    std::vector<GardenLadybugLogic*> bugs;
};
