/*
 * Shows the entry whose index is saved in the preferences, or 0 if none is saved; a number outside
 * the list hides them all.
 */
#include "garden/GardenBackEffect.h"

#include "core/SaveKeyName.h"
#include "engine/store/Preferences.h"

template class engine::Kind<GardenBackEffect>;

void GardenBackEffect::UpdateContents() {
    SetEffect(engine::thePreferences.GetInt(SaveKeyName::SET_GARDEN_BACKEFFECT, 0));
}

void GardenBackEffect::SetEffect(int number) {
    for (int i = 0; i < static_cast<int>(gardenEffects.size()); ++i)
        gardenEffects[static_cast<size_t>(i)]->SetActive(i == number || (number == 0 && i == 2));
}
