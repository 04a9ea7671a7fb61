#pragma once
#include "ui/UIControl.h"

class GardenFlower;
class GardenPot;
struct GardenLook;

// The garden's windows (see UIControl).
namespace UIControl {
void Open_GardenFlowerInfo(Ref<GardenFlower> flower, int flowerId, bool isRotation);
void Open_GardenFlowerSelect(Ref<GardenPot> pot, std::string text, std::function<void(int)> onSelect);
void Open_GardenPotInfo(Ref<GardenPot> pot, bool isRotation);
void Open_GardenSprinkler(Action onChange);
void Open_WobrinGardenInfo();

void Open_ShopSeed(int potIndex, std::string seedIndex, bool purchaseOnly, Action onClose = {});
void Open_SeedDetail(std::string seedItemId);
void Open_SideSeedPlant(DataRow seed, std::string caption, std::string button1, std::string button2,
                        std::function<void(ConfirmList, int potIndex)> answer);

void Open_InteriorSystem(InteriorType category);
// `looks`: by day and by night. Once the window has closed, `onChange` runs if the player has applied them, else
// `onClose`.
void Open_InteriorSystemConfirm(std::array<GardenLook, 2> looks, Action onClose, Action onChange);
void Open_InteriorSystemSet(DataRow set, Action onClose);
} // namespace UIControl
