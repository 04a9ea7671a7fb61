#pragma once
#include "core/InvenItemData.h"
#include "ui/UIControl.h"

// The windows of collection, lab, bag and stories (see UIControl).
namespace UIControl {
void Open_CollectionBook();
// On one of its pages. With `onSelect` a touch chooses and closes the book; `onCancel` runs when it closes either way.
void Open_CollectionBookGnarlet(std::function<void(std::string avataId)> onSelect = {}, Action onCancel = {});
void Open_CollectionBookIllust(std::function<void(std::string illustId)> onSelect = {});
void Open_CollectionBookStory();
void Open_CollectionReward();
// An empty row opens nothing.
void Open_Info(InfoType type, DataRow row, std::string message, bool seedBuy, std::function<void(bool)> onBought = {});
void Open_GnarletDetailCombine(std::vector<std::string> recipes, std::function<void(GnarType, int)> onSelect);
void Open_IllustDetail(std::string illustId, bool illustFirst = false, Action onClose = {});
void Open_Story(int storyId, int afterIllustId, bool illustFirst, Action onClose = {}, bool isTutorial = false);
void Open_SubStory(std::string subStoryId);

void Open_CombineLab();
void Open_CombineInfo(CombineState state, std::string recipeId, Action then);

void Open_Inventory();
void Open_InventoryCombine(InvenItemData item);
void Open_InventorySell(InvenItemData item);
} // namespace UIControl
