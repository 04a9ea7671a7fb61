#include "core/PublicManager.h"

#include "core/PartOf.h"

void PublicManager::Created() {
    MonoSingleton::Created();
    MakeParts(*this);
}
