#pragma once
#include "engine/base/Geometry.h"

namespace engine {

// The keyboard that a phone slides in, and the place where letters are put together.
struct Keyboard {
    static void Open(const Rect& world); // the field's place, for the candidates' list
    static void Close();
};

} // namespace engine
