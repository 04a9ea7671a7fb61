#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBaseScene.h"

class UISearchVezezu;
class UIVezezuMapAreaSlot;
class UIVezezuMapAvata;

// The map of the explorations: a sign for each area that has something to offer, and the way to the treasure hunt.
class UIVezezuMap : public UIBaseScene {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBaseScene::Show;
    void Show(bool withSound);
    void ShowMap(); // counts the explorations anew
    // New walkers wait for the treasure hunt.
    void SetTreasureHuntNewLabel();

private:
    void ShowToday(); // the areas, and the day's walkers
    // Once a day, and when nothing lies over the map any more.
    Task TellOfNewWalkers();
    // False for an area that has nothing for the player.
    bool ShowArea(UIVezezuMapAreaSlot& slot, const DataRow& area);
    static void OnClickArea(const std::string& areaID);

    Image *worldmap = nullptr, *island = nullptr;
    std::vector<UIVezezuMapAreaSlot*> areaSlots; // by the map's rows
    UIVezezuMapAvata* mapAvata = nullptr;
    UISearchVezezu* theSearch = nullptr;
    Button* treasureHuntButton = nullptr;
    std::vector<Node*> labelTreasureHuntNew;
};
