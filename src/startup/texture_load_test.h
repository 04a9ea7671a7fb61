#pragma once
#include "core/Game.h"

// For trying out the cache of fetched pictures: the key A loads one, and lets go of it again.
class texture_load_test : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;
    void Update() override;

private:
    std::string downloadFileName;
    Image* sr = nullptr;
    bool toggle = false; // it is on show
};
