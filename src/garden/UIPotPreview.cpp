#include "garden/UIPotPreview.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "garden/GardenSkinController.h"

static const Kind<UIPotPreview> kind("UIPotPreview");

void UIPotPreview::Fields(FieldList& f) {
    f("background", background)("tables", tables)("pots", pots)("lock_4", lock_4)("lock_5", lock_5);
}

void UIPotPreview::UpdateSkins(bool isDay, const Skins& skins, const PotSkins& potSkins) {
    UpdateSkin_Pots(potSkins);
    GardenSkinController& pictures = *PublicManager::Instance().skinController;
    pictures.UpdateSkin_GardenBackground(skins.at(SkinType::GardenBG), isDay, true,
                                         Bound(this, [this](const SpritePtr& sprite) {
                                             if (sprite) background->SetSprite(sprite);
                                         }));
    pictures.UpdateSkin_GardenTable(skins.at(SkinType::GardenTable), isDay, true,
                                    Bound(this, [this](const SpritePtr& sprite) {
                                        if (!sprite) return;
                                        for (Image* table : tables) table->SetSprite(sprite);
                                    }));
}

void UIPotPreview::UpdateSkin_Pots(const PotSkins& potSkins) {
    for (const auto& [pot, skin] : potSkins) {
        Image& picture = *pots[static_cast<size_t>(pot)];
        picture.SetSprite(GardenSkinController::PotSprite(Number(pot), skin));
        picture.GetNode().SetActive(pot == PotID::PotR || IsOpen(pot));
    }
    lock_4->SetActive(!IsOpen(PotID::Pot4));
    lock_5->SetActive(!IsOpen(PotID::Pot5));
}

bool UIPotPreview::IsOpen(PotID pot) {
    return MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(pot)]).has_value();
}
