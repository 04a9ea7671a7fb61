#include "rewards/UIShopRuvuveruvuEmoticonSetSlot.h"

#include "core/MainSystem.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIShopRuvuveruvuEmoticonSetSlot>;

void UIShopRuvuveruvuEmoticonSetSlot::Fields(FieldList& f) { f("itemClip", itemClip)("slotButton", slotButton); }

void UIShopRuvuveruvuEmoticonSetSlot::Created() {
    slotButton->OnClick([this] { onClick(itemID); });
}

void UIShopRuvuveruvuEmoticonSetSlot::Set(const DataRow& emoticon, bool preview) {
    constexpr float notOwned = 0.4f;
    itemID = emoticon["item_id"];
    itemClip->Play(emoticon["clip_name"]);
    itemClip->color = Color().WithAlpha(preview || MainSystem::CheckEquipItemState(emoticon) ? 1 : notOwned);
}
