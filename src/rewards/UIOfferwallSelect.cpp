/*
 * Lets the player pick one of two offerwalls, each button handing over to its own manager with a
 * touch sound. Show decides anew at each opening which of the two buttons are there.
 */
#include "rewards/UIOfferwallSelect.h"

#include "core/IGAWorksManager.h"
#include "core/Memory.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/TapjoyManager.h"
#include "rewards/Openers.h"

template class engine::Kind<UIOfferwallSelect>;
void UIControl::Open_SelectOfferwall() { UIBasePanel::Create<UIOfferwallSelect>().Show(); }

void UIOfferwallSelect::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("adpopcornButton", adpopcornButton)("tapjoyButton", tapjoyButton);
}

void UIOfferwallSelect::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    adpopcornButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        IGAWorksManager::Instance().IGAW_ShowOfferwall();
    });
    tapjoyButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        // The placement belongs to the configuration in use, so it is looked up at the touch and
        // not when the window is created.
        const auto& settings =
            PublicManager::configData.Ads[static_cast<size_t>(Memory::Instance().ConfigSettingIndex())];
        TapjoyManager::Instance().Tapjoy_ShowPlacement(settings.Tapjoy_PlacementID_Offerwall);
    });
}

void UIOfferwallSelect::Show() {
    const Memory& memory = Memory::Instance();
    // A setting hides its button only in GameMode::R and only with the value "0". In other modes
    // both buttons show, whatever the settings say.
    auto isOn = [&](const char* setting) { return memory.GameMode != GameMode::R || Setting(setting) != "0"; };
    adpopcornButton->GetNode().SetActive(isOn("adpopcorn_view_android"));
    tapjoyButton->GetNode().SetActive(isOn("tapjoy_view_android"));
    UIBasePanel::Show();
}
