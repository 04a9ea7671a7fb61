#include "rewards/UIGachaMachineResult.h"

#include "ui/UIControl.h"

template class engine::Kind<UIGachaMachineResult>;
template class engine::Kind<UIGachaMachineResultSlot>;
template class Opens<UIGachaMachineResult, UIControl::Open_GachaMachineResult>;
