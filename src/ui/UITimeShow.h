#pragma once
#include "core/Game.h"

// On a label: the unit of the time beside it, minutes or hours, each in its colour.
class UITimeShow : public Component {
public:
    void Fields(FieldList& f) override { f.Choice("setDefault", nowType, {"M", "H"}); }
    void Created() override { SetTime(nowType); }
    void SetTime(TimeShow type);
    TimeShow GetType() const { return nowType; }

private:
    TimeShow nowType = TimeShow::H;
};
