/*
 * Draws one picture's icon: its own file once unlocked, otherwise a placeholder for its type.
 * Touches are not switched off here; the page ignores those on locked pictures.
 */
#include "collection/UICollectionBookIllustSlot.h"

#include "core/MainSystem.h"

template class engine::Kind<UICollectionBookIllustSlot>;

void UICollectionBookIllustSlot::ShowIcon(UIIllustIcon& icon, const IllustInfo& illust) {
    const bool unlocked = MainSystem::LoadVezezuData(illust.illustData.Int("check_tamhurm"));
    // Clears what an earlier filling of the cell left before the new picture is asked for.
    icon.SetIcon(SpritePtr());
    icon.SetIcon(WebResourceType::IllustIcon,
                 unlocked ? std::string(illust.illustData["file_name"]) : MainSystem::EmtryIcon(illust.illustType));
}
