#include "town/UITownHouseEditButton.h"

#include "core/Memory.h"
#include "core/QorExtensions.h"
#include "town/UITownHouseInfo.h"
#include "ui/SoundSystem.h"
#include "ui/UIControl.h"

static const Kind<UITownHouseEditButton> kind("UITownHouseEditButton");

void UITownHouseEditButton::Created() {
    GetNode().Get<Button>()->OnClick([this] { OnClickEdit(); });
}

void UITownHouseEditButton::OnClickEdit() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const LocalDB& data = Memory::Instance().localDB;
    const int limit = QorExtensions::ToInt(data.SettingLoad("town_edit_limit_count", "20"));
    if (SeedQuantity < limit)
        return UIControl::MessageBox(SoundIndex::Window_Open, Format(data.TextLoad(417), {SeedQuantity, limit}),
                                     data.TextLoad(3));
    if (auto* info = Memory::Instance().UIStack.GetContains<UITownHouseInfo>()) info->Close();
    if (category == TownEditButtonCategory::Town)
        UIControl::Open_TownEditorHouse();
    else
        UIControl::Open_SkinEditorTown();
}
