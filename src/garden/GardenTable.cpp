#include "garden/GardenTable.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "engine/store/Preferences.h"
#include "garden/GardenSkinController.h"

template class engine::Kind<GardenTable>;

void GardenTable::Fields(FieldList& f) {
    f("TableScroll", TableScroll)("TableFixed", TableFixed)("tableSprite", tableSprite)("shelf", shelves);
}

void GardenTable::Resized() {
    constexpr float picture = 1440, pulled = 300; // a shelf's ends stay out of sight
    for (Image* shelf : tableSprite) shelf->GetNode().SetWidth(std::max(picture, GetNode().Size().x + pulled));
    const float more = std::max(0.f, GetNode().Size().y - theStage.Reference().y) / 2;
    for (size_t i = 0; i < shelves.size(); ++i) {
        const float share =
            0.3f + 0.7f * static_cast<float>(i) / static_cast<float>(std::max<size_t>(1, shelves.size() - 1));
        shelves[i]->SetPosition({shelves[i]->Position().x, -52 - 322 * static_cast<float>(i) - more * share});
    }
}

void GardenTable::UpdateContents() {
    SetTableFixed(engine::thePreferences.GetBool(SaveKeyName::SET_TABLE_FIX, false));
    SetTableSprite();
}

void GardenTable::SetTableFixed(bool fix) {
    Node& holder = fix ? *TableFixed : *TableScroll;
    if (shelves[0]->Parent() == &holder) return;
    holder.SetActive(true); // first, so that what is on the shelves goes on
    for (Node* shelf : shelves) shelf->SetParent(holder, false);
    (fix ? TableScroll : TableFixed)->SetActive(false);
}

void GardenTable::SetTableSprite() {
    const bool isDay = MainSystem::IsDay();
    PublicManager::Instance().skinController->UpdateSkin_GardenTable(
        Memory::Instance().Skin(Memory::SkinPlace::TABLE, isDay), isDay, false,
        Bound(this, [this](const SpritePtr& sprite) {
            for (Image* shelf : tableSprite) shelf->SetSprite(sprite);
        }));
}
