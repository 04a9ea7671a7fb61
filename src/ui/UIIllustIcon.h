#pragma once
#include "ui/UIBaseIcon.h"

// An illustration to touch.
class UIIllustIcon : public UIBaseIcon {};
