/*
 * Instantiates the component's Kind; its whole behaviour stands inline in the header.
 */
#include "ui/FxDestroyer.h"

template class engine::Kind<FxDestroyer>;
