/*
 * Waits DisableTime seconds, then destroys the node or only switches it off.
 */
#include "core/Fx_ParticleManager.h"

template class engine::Kind<Fx_ParticleManager>;

Task Fx_ParticleManager::Wait() {
    co_await Seconds(DisableTime);
    if (isDestroy)
        GetNode().Destroy();
    else
        GetNode().SetActive(false);
}
