/*
 * Instantiates engine::Kind for the illustration icon, which inherits all its behaviour.
 */
#include "ui/UIIllustIcon.h"

template class engine::Kind<UIIllustIcon>;
