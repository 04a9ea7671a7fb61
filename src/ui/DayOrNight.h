#pragma once
#include "core/Game.h"

// Shows one of two parts of a picture, by the hour at which it appears.
class DayOrNight : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

private:
    Node* day = nullptr;
    Node* night = nullptr;
};
