#include "rewards/UIGachaMachineResult.h"

#include "ui/UIControl.h"

static const Kind<UIGachaMachineResult> kind("UIGachaMachineResult");
static const Kind<UIGachaMachineResultSlot> slotKind("UIGachaMachineResultSlot");
static const Opens<UIGachaMachineResult> opener(UIControl::Open_GachaMachineResult);
