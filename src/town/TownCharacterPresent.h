#pragma once
#include "core/data/DataRow.h"
#include "town/TownCharacter.h"

// Now and then one of the creatures on the street has a present for the player. The server sets the time between two,
// the device the time between tries.
class TownCharacterPresent : public Component {
public:
    void InitGnarPresent(std::vector<TownCharacter*> characters); // begins anew with these
    void GetGnarletPresent(TownCharacter& character);             // was tapped; nothing happens without a present

private:
    Task Offer();
    void SaveDelay();
    void OnCompleteGetReward();

    std::vector<TownCharacter*> theCharacters;
    DataRow ladybugData; // the present, as a row of the garden's visitors
    std::string delaySaveKey;
    DateTime delayTime; // no try before
    TaskHandle offering;
};
