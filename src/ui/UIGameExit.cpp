/*
 * Instantiates engine::Kind for the exit question, whose behaviour is all inherited.
 */
#include "ui/UIGameExit.h"

template class engine::Kind<UIGameExit>;
