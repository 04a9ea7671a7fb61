/*
 * Fills a picker slot with an emoticon and fades those that the player doesn't own.
 */
#include "social/UIEquipEmoticonSelectSlot.h"

#include "core/MainSystem.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIEquipEmoticonSelectSlot>;

void UIEquipEmoticonSelectSlot::UpdateContents(const DataRow& emoticon, UserData::EquipSlotType place) {
    constexpr float notOwned = 0.4f;
    Show(emoticon, place);
    // Set for owned ones too, since paging reuses the slots: one that was pale must return to
    // full.
    itemClip->color = Color().WithAlpha(MainSystem::CheckEquipItemState(emoticon) ? 1 : notOwned);
}
