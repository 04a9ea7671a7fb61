/*
 * Each cover holds one place in the shared set; one made while Unasked::IsOn() keeps place 0,
 * which NextPlace() never gives, so lifting it removes nothing.
 */
#include "core/Cover.h"

Cover::Cover() {
    if (Unasked::IsOn()) return;
    up.insert(place = NextPlace());
    Raise();
}

void Cover::Lift() { up.erase(place); }
