#pragma once
#include "core/Game.h"

// Marks what was touched in the garden, with an arrow at `place`. The window that tells about it hangs by its middle on
// `stand`: it goes where it hides neither the arrow nor what stands there, down to the height of `foot`.
void PointAt(Vec2 place, float foot, Node& stand, const Node& window);
