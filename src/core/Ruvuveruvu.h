#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// The badge shop's surprise badge.
class Ruvuveruvu : public Component {
public:
    // What can be drawn: the player does not have it.
    static DataRows LeftToDraw();
    // One of these, by the table's weights. "0", with a word to the player, when he has them all.
    std::string GetRandomBadgeID();

    // Of the last one drawn, for the screen that shows it.
    std::string ResultClip, ResultText;
};
