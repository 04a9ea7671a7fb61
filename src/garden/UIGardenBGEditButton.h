#pragma once
#include "core/Game.h"

// Opens the interior editor from the garden; not there while the settings or a review switch it off.
class UIGardenBGEditButton : public Component {
public:
    void Fields(FieldList& f) override { f("button", button); }
    void Created() override;
    void Started() override;

private:
    Button* button = nullptr;
};
