#include "menu/UIGameOptionSubMenu.h"

#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/data/QorExtensions.h"
#include "garden/UIMainSub.h"

template class engine::Kind<UIGameOptionSubMenu>;

void UIGameOptionSubMenu::Fields(FieldList& f) {
    f("storeButton", shortcuts[0].button)("sub_Sprite_Store", shortcuts[0].icon);
    f("ob_Sprite_Store", shortcuts[0].mark);
    f("collectionButton", shortcuts[1].button)("sub_Sprite_Collections", shortcuts[1].icon);
    f("ob_Sprite_Collections", shortcuts[1].mark);
    f("collectionRewardButton", shortcuts[2].button)("sub_Sprite_CollectionReward", shortcuts[2].icon);
    f("ob_Sprite_CollectionReward", shortcuts[2].mark);
    f("inventoryButton", shortcuts[3].button)("sub_Sprite_Inventory", shortcuts[3].icon);
    f("ob_Sprite_Inventory", shortcuts[3].mark);
    f("mailButton", shortcuts[4].button)("sub_Sprite_Mail", shortcuts[4].icon)("ob_Sprite_Mail", shortcuts[4].mark);
    f("disableColor", disableColor);
}

void UIGameOptionSubMenu::Created() {
    for (Shortcut& shortcut : shortcuts) shortcut.button->OnClick([this, &shortcut] { OnClick(shortcut); });
}

void UIGameOptionSubMenu::Started() {
    for (Shortcut& shortcut : shortcuts)
        shortcut.shown = QorExtensions::ToBoolean(MainSystem::Instance().LoadLocal_String(shortcut.key, "True"));
    UpdateButtons();
}

void UIGameOptionSubMenu::UpdateButtons() {
    for (const Shortcut& shortcut : shortcuts) {
        shortcut.mark->SetActive(shortcut.shown);
        shortcut.icon->color = shortcut.shown ? Color() : disableColor;
    }
}

void UIGameOptionSubMenu::OnClick(Shortcut& shortcut) {
    shortcut.shown = !shortcut.shown;
    MainSystem::Instance().SaveLocal_String(shortcut.key, shortcut.shown);
    UpdateButtons();
    if (PublicControl::menu_Sub) PublicControl::menu_Sub->Set_SubMenuConfig();
}
