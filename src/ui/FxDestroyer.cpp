#include "ui/FxDestroyer.h"

static const Kind<FxDestroyer> kind("FxDestroyer");
