#include "core/Cover.h"

Cover::Cover() {
    ++waiting;
    Raise();
}

void Cover::Lift() {
    if (!std::exchange(lifted, true)) --waiting;
}
