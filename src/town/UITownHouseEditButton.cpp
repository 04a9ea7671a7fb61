/*
 * Opens the house editor or the skin editor once SeedQuantity reaches the configured number, and
 * until then tells the player how far he has come.
 */
#include "town/UITownHouseEditButton.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "town/Openers.h"
#include "town/UITownHouseInfo.h"
#include "town/Words.h"

template class engine::Kind<UITownHouseEditButton>;

void UITownHouseEditButton::Created() {
    GetNode().Get<Button>()->OnClick([this] { OnClickEdit(); });
}

void UITownHouseEditButton::OnClickEdit() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const int limit = SettingInt("town_edit_limit_count", 20);
    // With the default limit, 19 houses bring only the message and 20 open the editor.
    if (SeedQuantity < limit)
        return Say(Format(Text(Words::SeedHousesSoFar), {SeedQuantity, limit}), SoundIndex::Window_Open);
    if (auto* info = Memory::Instance().UIStack.GetContains<UITownHouseInfo>()) info->Close();
    if (category == TownEditButtonCategory::Town)
        UIControl::Open_TownEditorHouse();
    else
        UIControl::Open_SkinEditorTown();
}
