#include "core/GameSystem.h"

#include "core/PartOf.h"

void GameSystem::Created() {
    MonoSingleton::Created();
    MakeParts(*this);
}
