#pragma once
#include "core/Game.h"

// Gives way when a finger pulls it aside, and swings back when that lets go.
class SpringPull : public Component {
public:
    void Fields(FieldList& f) override { f("reach", reach); }
    void DragBegin(const Pointer&) override;
    void Drag(const Pointer& pointer) override;
    void DragEnd(const Pointer&) override;
    void Disabled() override;

private:
    float reach = 150; // canvas units that it never quite gets to
    float finger = 0;  // how far aside that is
};
