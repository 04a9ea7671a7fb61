#include "ui/UIGameExit.h"

static const Kind<UIGameExit> kind("UIGameExit");
