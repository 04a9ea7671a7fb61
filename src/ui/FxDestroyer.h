#pragma once
#include "core/Game.h"

// Takes its node away after a while.
class FxDestroyer : public Component {
public:
    void Fields(FieldList& f) override { f("duration", duration); }
    void Created() override { GetNode().DestroyAfter(duration); }

private:
    float duration = 0; // seconds
};
