#include "ui/UIIllustIcon.h"

static const Kind<UIIllustIcon> kind("UIIllustIcon");
