#pragma once
#include "core/Game.h"

// Asks which events run, for EventManager: once a day, and in each scene. Calls back when there is another list. After
// a refusal it is still due.
void GetEventListFromServer(Action returnHandler);
