#include "core/IGAWorksManager.h"

#include "core/Above.h"
#include "core/Memory.h"
#include "engine/base/Dispatcher.h"
#include "engine/platform/Offerwall.h"
#include "ui/UIControl.h"

void IGAWorksManager::InitAdpopcorn() {
    if (isInit) return;
    isInit = true;
    engine::theSecondOfferwall.SetUser(Memory::Instance().userkey);
    engine::theSecondOfferwall.Connect("");
}

void IGAWorksManager::IGAW_ShowOfferwall() {
    UIControl::ShowLoading();
    loading = true;
    auto opened = Bound(this, [this](bool ok) {
        CloseLoading();
        const LocalDB& db = Memory::Instance().localDB;
        if (!ok) UIControl::MessageBox(SoundIndex::Alert, db.TextLoad(566), db.TextLoad(3));
    });
    engine::theSecondOfferwall.Open("", opened, Bound(this, &IGAWorksManager::Returned));
}

void IGAWorksManager::AppPaused(bool) { engine::theDispatcher.Enqueue(Bound(this, &IGAWorksManager::Returned)); }

void IGAWorksManager::Returned() {
    MainScene::CheckMailCount();
    CloseLoading();
}

void IGAWorksManager::CloseLoading() {
    // Another's cover stays: under it something may be on its way to the server.
    if (std::exchange(loading, false)) UIControl::CloseLoading();
}
