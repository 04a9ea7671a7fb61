#pragma once
#include "core/Game.h"

// Leads to the odds of what is drawn by chance on this screen: to a page, or to the list of what a random seed can be.
// The settings say which there are; where they say nothing the button is not there.
class UIProbInfoButton : public Component {
public:
    enum class ProbType {
        probinfo_gnarlet_seed,
        probinfo_gnarlet_organic,
        probinfo_badge,
        probinfo_treasure_island,
        probinfo_gacha_machine
    };

    void Fields(FieldList& f) override;
    void Created() override;

    // For the page, or for the random seed of that id.
    void Init(const std::string& randomSeedID = "");

private:
    void OnClickProbInfo();
    Button* button = nullptr;
    ProbType probType = ProbType::probinfo_gnarlet_seed; // the page
    std::string randomSeed;
};
