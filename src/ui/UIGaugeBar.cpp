#include "ui/UIGaugeBar.h"

static const Kind<UIGaugeBar> kind("UIGaugeBar");
