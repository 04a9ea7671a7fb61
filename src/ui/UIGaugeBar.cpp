/*
 * Instantiates engine::Kind for the gauge, whose methods stand in the header.
 */
#include "ui/UIGaugeBar.h"

template class engine::Kind<UIGaugeBar>;
