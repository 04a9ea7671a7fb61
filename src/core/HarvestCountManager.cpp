/*
 * Saves the harvest count through MainSystem on pausing and on quitting, not on resuming.
 */
#include "core/HarvestCountManager.h"

#include "core/MainSystem.h"

void HarvestCountManager::AppPaused(bool paused) {
    if (paused) MainSystem::Instance().SaveHarvestCount();
}

void HarvestCountManager::AppQuit() { MainSystem::Instance().SaveHarvestCount(); }
