#include "menu/UIGameService.h"

#include "core/GameServiceManager.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/SaveKeyName.h"
#include "core/SoundSystem.h"
#include "core/Words.h"
#include "menu/Openers.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UIGameService>;
void UIControl::Open_GameService() { UIBasePanel::Create<UIGameService>().Show(); }

void UIGameService::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("quitButton", quitButton)("Toggle_GameService", Toggle_GameService);
    f("buttonLeaderBorard", buttonLeaderBorard)("buttonAchievement", buttonAchievement);
}

void UIGameService::Created() {
    UIBasePanel::Created();
    quitButton->OnClick([this] { Close(); });
    Toggle_GameService->onClick = [this] { OnToggleEnableGameService(); };
    buttonLeaderBorard->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        GameServiceManager::Instance().ShowLeaderboardUI();
    });
    buttonAchievement->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        GameServiceManager::Instance().ShowAchievementUI();
    });
}

void UIGameService::Show() {
    UpdateToggle();
    UIBasePanel::Show();
}

void UIGameService::UpdateToggle() { Toggle_GameService->SetWithoutNotify(Memory::Instance().EnableGameService); }

void UIGameService::OnToggleEnableGameService() {
    bool& enabled = Memory::Instance().EnableGameService;
    enabled = !enabled;
    if (!enabled) {
        GameServiceManager::Instance().SignOut();
        return Store(false);
    }
    auto answered = [this](bool signedIn) {
        return Awaited(Bound(this, [this, signedIn] {
            Store(signedIn);
            if (!signedIn) Say(Words::GameServicesNotReady);
        }));
    };
    GameServiceManager::Instance().SignIn(answered(true), answered(false));
}

void UIGameService::Store(bool enabled) {
    Memory::Instance().EnableGameService = enabled;
    Save::SaveBool(SaveKeyName::SET_USE_GAMESERVICE, enabled);
    UpdateToggle();
}
