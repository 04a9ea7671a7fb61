/*
 * Draws one story's icon; a locked one cannot be touched, shows no text and gets the sprite for
 * its type in the locked state.
 */
#include "collection/UICollectionBookStorySlot.h"

#include "core/MainSystem.h"
#include "core/UISpriteSystem.h"
#include "engine/text/Utf.h"

template class engine::Kind<UICollectionBookStorySlot>;

void UICollectionBookStorySlot::ShowIcon(UIStoryIcon& icon, const StoryInfo& story) {
    const bool unlocked = MainSystem::LoadVezezuData(story.storyID);
    icon.SetTouchEnable(unlocked);
    icon.count->GetNode().SetActive(unlocked);
    // Emptied as well as hidden when locked, so no title from an earlier filling of the cell
    // remains.
    icon.SetCountText(unlocked ? std::string(engine::Trim(story.storyData["icon_title"])) : "");
    icon.SetIcon(UISpriteSystem::GetStoryIconSprite(Number(story.storyType), unlocked, false));
}
