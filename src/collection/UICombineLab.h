#pragma once
#include "core/Belongings.h"
#include "ui/UIBaseScene.h"

class AtlasImage;
class UICombineLabList;
class UIGachaMachineSlot;

// The combine lab: capsule machines side by side on the counter, and below them the recipes for mixed creatures. Closed
// until the player has paid for its key; that starts the timer of the free turns, by which it is known to be open.
class UICombineLab : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    void Show() override;

    void MoveToGachaMachine(int index);

    static bool IsUnlocked();

private:
    void ShowRecipes();
    void ShowUnlockPanel();
    void ShowMachines();
    void TurnPage(int by);
    void OnClickUnlock();
    void Unlock();
    void OnUnlocked();
    // After a refusal: what does the server hold? Asks that often, then leaves the lab as it is.
    void ReadLock(int tries);
    Task ReadLockAgain(int tries);

    Button* inventoryButton = nullptr;
    Node *labPanel = nullptr, *unlockPanel = nullptr;
    Button* unlockButton = nullptr;
    AtlasImage* unlockPriceIcon = nullptr;
    Label *unlockPriceText = nullptr, *unlockCondition = nullptr;
    Button *prevMachineButton = nullptr, *nextMachineButton = nullptr;
    Pager* machinePager = nullptr;
    std::vector<UIGachaMachineSlot*> slotMachine;
    UICombineLabList* combineList = nullptr;
    Belongings belongings;
};
