/*
 * Links a garden button to the interior editor and hides it at the start where the feature is
 * switched off.
 */
#include "garden/UIGardenBGEditButton.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "garden/Openers.h"

template class engine::Kind<UIGardenBGEditButton>;

void UIGardenBGEditButton::Created() {
    button->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_InteriorSystem(InteriorType::Set);
    });
}

void UIGardenBGEditButton::Started() {
    const Memory& memory = Memory::Instance();
    // Only the exact setting "0" or a set ReviewMode hides the button. This is tested once here,
    // so a later change of either does not bring it back or take it away.
    if (Setting("GardenBGChange_System") == "0" || memory.ReviewMode) GetNode().SetActive(false);
}
