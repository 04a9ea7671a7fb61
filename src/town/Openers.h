#pragma once
#include "ui/UIControl.h"

class TownSkinController;

// The town and its windows (see UIControl).
namespace UIControl {
void Open_TownMain();
void Open_TownMix();
void Open_TownHouseInfo(std::string seedItemId, Action onClose);
void Open_TownHouseInfoMix(std::string blockId, Action onClose);
void Open_TownEditorHouse();
void Open_SkinEditorTown();
void Open_SkinEditorTownHouse(std::string seedID, std::string houseName, std::function<void(std::string)> onSelect);
// Of the town that is open; null when there is none.
TownSkinController* GetTownSkinController();
} // namespace UIControl
