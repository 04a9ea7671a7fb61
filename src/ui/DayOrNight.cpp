/*
 * Asks for the hour once, on creation; a later dusk or dawn changes nothing here.
 */
#include "ui/DayOrNight.h"

#include "core/MainSystem.h"

template class engine::Kind<DayOrNight>;

void DayOrNight::Fields(FieldList& f) { f("day", day)("night", night); }

void DayOrNight::Created() {
    day->SetActive(MainSystem::IsDay());
    night->SetActive(!day->Active());
}
