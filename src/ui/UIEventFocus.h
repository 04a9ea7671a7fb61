#pragma once
#include "core/Game.h"

// The arrow that hops over what was touched.
class UIEventFocus : public Component {
public:
    void Fields(FieldList& f) override { f("arrow", arrow); }
    void Created() override;

private:
    Image* arrow = nullptr;
};
