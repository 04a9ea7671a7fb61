/*
 * Dresses a small garden for a given set of skins. Pot pictures and locks are set at once, while
 * the pictures of view and tables are asked of the skin controller and arrive through a callback.
 * `wanted` holds the latest request for each kind of skin, so a repeated one is skipped and an
 * answer that was overtaken is ignored.
 */
#include "garden/UIPotPreview.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "garden/GardenSkinController.h"

template class engine::Kind<UIPotPreview>;

void UIPotPreview::Fields(FieldList& f) {
    f("background", background)("tables", tables)("pots", pots).Maybe("lock_4", lock_4).Maybe("lock_5", lock_5);
}

void UIPotPreview::UpdateSkins(bool isDay, const Skins& skins, const PotSkins& potSkins) {
    UpdateSkin_Pots(potSkins);
    UpdatePicture(SkinType::GardenBG, skins.at(SkinType::GardenBG), isDay, {background});
    UpdatePicture(SkinType::GardenTable, skins.at(SkinType::GardenTable), isDay, tables);
}

void UIPotPreview::UpdatePicture(SkinType type, const std::string& id, bool isDay, const std::vector<Image*>& images) {
    const std::pair look(id, isDay);
    if (std::exchange(wanted[type], look) == look) return;
    // The list is copied into the callback: for the background it is a temporary that ends with
    // the call.
    auto show = Bound(this, [this, type, look, images](const SpritePtr& sprite) {
        if (wanted[type] != look) return;
        // Forgetting the look lets the next UpdateSkins ask for it again; left in `wanted`, it
        // would pass for a picture already on show.
        if (!sprite) return void(wanted.erase(type));
        for (Image* image : images) image->SetSprite(sprite);
    });
    GardenSkinController& pictures = *PublicManager::Instance().skinController;
    if (type == SkinType::GardenBG)
        pictures.UpdateSkin_GardenBackground(id, isDay, true, show);
    else
        pictures.UpdateSkin_GardenTable(id, isDay, true, show);
}

void UIPotPreview::UpdateSkin_Pots(const PotSkins& potSkins) {
    const std::map<PotID, Node*> locks{{PotID::Pot4, lock_4}, {PotID::Pot5, lock_5}};
    for (const auto& [pot, skin] : potSkins) {
        Image& picture = *pots[static_cast<size_t>(pot)];
        picture.SetSprite(GardenSkinController::PotSprite(Number(pot), skin));
        const auto lock = locks.find(pot);
        if (lock == locks.end() || !lock->second) continue;
        picture.GetNode().SetActive(IsOpen(pot));
        lock->second->SetActive(!IsOpen(pot));
    }
}

bool UIPotPreview::IsOpen(PotID pot) {
    // A pot is open as soon as there is a cool time record for it, whatever the record says.
    return MainSystem::GetCoolTime(Memory::pot_id[static_cast<size_t>(pot)]).has_value();
}
