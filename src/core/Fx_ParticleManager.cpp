#include "core/Fx_ParticleManager.h"

static const Kind<Fx_ParticleManager> kind("Fx_ParticleManager");

Task Fx_ParticleManager::Wait() {
    co_await Seconds(DisableTime);
    if (isDestroy)
        GetNode().Destroy();
    else
        GetNode().SetActive(false);
}
