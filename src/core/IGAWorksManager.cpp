/*
 * Connects the second offerwall, opens it behind a loading cover, and checks the mail once the
 * player is back, since earnings arrive there.
 */
#include "core/IGAWorksManager.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Offerwall.h"

void IGAWorksManager::InitAdpopcorn() {
    engine::theSecondOfferwall.SetUser(Memory::Instance().svkey); // another may play now
    // exchange sets isInit and hands back its old value, so Connect runs on the first call only,
    // after the user is set.
    if (!std::exchange(isInit, true)) engine::theSecondOfferwall.Connect("");
}

void IGAWorksManager::IGAW_ShowOfferwall() {
    loading.emplace();
    auto opened = Bound(this, [this](bool ok) {
        loading.reset();
        if (!ok) Say(Words::NoFreeGifts);
    });
    engine::theSecondOfferwall.Open("", opened, Bound(this, &IGAWorksManager::Returned));
}

void IGAWorksManager::AppPaused(bool paused) {
    if (!paused) engine::theDispatcher.Enqueue(Bound(this, &IGAWorksManager::Returned));
}

void IGAWorksManager::Returned() {
    MainScene::CheckMailCount();
    loading.reset();
}
