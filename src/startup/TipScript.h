#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// Shows the tips of one type in turn, each for as long as it says; a touch goes on to the next at once. Some have a
// voice among the title's sounds.
class TipScript : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Started() override;

    void OnClickShowTip();

private:
    Task Rotate();
    void Next();
    void ShowTip();
    AudioClipPtr Voice() const; // of the tip on show; none for most

    std::string Tip_Type;
    int DefaultStringIndex = 0; // shown first
    int LoopStartIndex = 0;     // where the round begins again
    bool shuffled = false;      // another order each time
    bool turnsAlone = false;    // without waiting for the first touch
    Button* showTipButton = nullptr;
    Label* textTip = nullptr;
    DataRows getTip;
    int tip_count = 0;
};
