#pragma once
#include "core/Game.h"

// For lists longer than the screen: beside one, arrow buttons that glide it on by one line of cells.
class LoopScrollRectMovement : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

private:
    void Move(int lines);
    ScrollGrid* gridView = nullptr; // the one on the same node, unless the layout names another
    Button* back[2]{};              // left and up
    Button* on[2]{};                // right and down
    SoundIndex buttonSound = SoundIndex::MachineMove;
};
