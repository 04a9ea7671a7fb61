#pragma once
#include "ui/UISystemConfirmTwoButton.h"

// Asks before the player leaves: its own window, so that it never takes another question's place.
class UIGameExit : public UISystemConfirmTwoButton {};
