#pragma once
#include "core/Game.h"

// Leads to the odds of what is drawn by chance on this screen. Which odds there are, and where, the settings say; where
// they say nothing the button is not there.
class UIProbInfoButton : public Component {
public:
    enum class ProbType {
        probinfo_seed_random0,
        probinfo_seed_random1,
        probinfo_gnarlet_seed,
        probinfo_gnarlet_organic,
        probinfo_badge,
        probinfo_treasure_island,
        probinfo_gacha_machine,
        probinfo_replace_rare // told in the dialog that offers it
    };

    void Fields(FieldList& f) override;
    void Created() override;

    // After another type was set. For a random seed the type is the seed's id.
    void Init();
    ProbType probType = ProbType::probinfo_seed_random0;

private:
    void OnClickProbInfo();
    Button* button = nullptr;
    bool initStart = true;
};
