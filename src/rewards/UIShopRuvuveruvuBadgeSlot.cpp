/*
 * Shows one owned badge with its picture, name, effects and marks, and sends a touch to the shop
 * to put it on. Set must run before a touch can arrive, as it supplies the shop and the itemID
 * that the click uses.
 */
#include "rewards/UIShopRuvuveruvuBadgeSlot.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "rewards/UIShopRuvuveruvu.h"
#include "ui/AtlasImageAnimator.h"

template class engine::Kind<UIShopRuvuveruvuBadgeSlot>;

void UIShopRuvuveruvuBadgeSlot::Fields(FieldList& f) {
    f("badgeButton", badgeButton)("item", item)("itemName", itemName)("newIcon", newIcon)("checker", checker);
    f("skillText_1", skillText_1)("skillText_2", skillText_2);
}

void UIShopRuvuveruvuBadgeSlot::Created() {
    badgeButton->OnClick([this] {
        // Scale 0 hides the icon, so a touched badge stops looking new.
        newIcon->SetScale(0);
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        ruvuveruvu->ApplyBadgeItem(itemID);
    });
}

void UIShopRuvuveruvuBadgeSlot::Set(UIShopRuvuveruvu& shop, const DataRow& badge, const std::string& newBadgeID) {
    ruvuveruvu = &shop;
    itemID = badge["item_id"];
    GetNode().name = itemID;
    item->Play(badge["clip_name"]);
    itemName->SetText(badge["item_name"]);
    skillText_1->SetText(badge.Text("text"));
    const std::string more = badge["possession_text"];
    // Empty and "-" both mean that there is no second text.
    const bool hasMore = !more.empty() && more != "-";
    skillText_2->GetNode().SetActive(hasMore);
    skillText_2->SetText(hasMore ? more : "");
    checker->SetActive(Memory::Instance().UserData.Equipped(UserData::EquipSlotType::MainBadge) == itemID);
    newIcon->SetScale(itemID == newBadgeID ? 1 : 0);
}
