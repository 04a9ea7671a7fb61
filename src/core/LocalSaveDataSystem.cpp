/*
 * Keeps one picture counter in memory, reads it from the device's preferences on creation and
 * writes it back with each new value.
 */
#include "core/LocalSaveDataSystem.h"

#include "core/LocalStore.h"

namespace {
constexpr const char* LocalSaveKey_IllustGetCount = "4836764928";
}

void LocalSaveDataSystem::Created() {
    MonoSingleton::Created();
    illustGetCountAfterInstall = Load::LoadInt(LocalSaveKey_IllustGetCount);
}

void LocalSaveDataSystem::SetIllustGetCountAfterInstall(int count) {
    illustGetCountAfterInstall = count;
    Save::SaveInt(LocalSaveKey_IllustGetCount, count);
}
