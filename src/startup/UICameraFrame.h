#pragma once
#include "core/MonoSingleton.h"

// A frame around the whole screen that tells developers that they play on the development servers.
class UICameraFrame : public MonoSingleton<UICameraFrame> {
public:
    void Fields(FieldList& f) override { f("symbols", symbols); }

    static void SetActiveDevelopmentSymbol(bool active);

private:
    std::vector<Node*> symbols; // one for each edge
};
