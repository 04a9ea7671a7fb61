#include "garden/GardenTable.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "engine/store/Preferences.h"
#include "garden/GardenSkinController.h"

static const Kind<GardenTable> kind("GardenTable");

void GardenTable::Fields(FieldList& f) {
    f("TableScroll", TableScroll)("TableFixed", TableFixed);
    f("tableSprite", tableSprite)("tableSprite_Fixed", tableSprite_Fixed);
}

void GardenTable::UpdateContents() {
    SetTableFixed(engine::thePreferences.GetBool("TABLE_FIX", false));
    SetTableSprite();
}

void GardenTable::SetTableFixed(bool fix) {
    tableFixed = fix;
    for (Node* part : TableScroll) part->SetActive(!fix);
    for (Node* part : TableFixed) part->SetActive(fix);
}

void GardenTable::SetTableSprite() {
    const bool isDay = MainSystem::IsDay();
    PublicManager::Instance().skinController->UpdateSkin_GardenTable(
        Memory::Instance().Skin(Memory::SkinPlace::TABLE, isDay), isDay, false,
        Bound(this, [this](const SpritePtr& sprite) {
            for (Image* shelf : tableFixed ? tableSprite_Fixed : tableSprite) shelf->SetSprite(sprite);
        }));
}
