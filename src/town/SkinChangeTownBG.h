#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

struct GardenSkinInfo;

// What a touch on one of the town's skies or lanes leads to: a closer look, where it is put up for day or night, or
// bought.
class SkinChangeTownBG : public Component {
public:
    // `onChange` runs when it was put up, and after a purchase; `closeWindow` when it could not be bought.
    void OnClickItem(const DataRow& itemData, Action onChange, Action closeWindow);

    // Of the town, by item id.
    static std::string Worn(SkinType type, bool isDay);

private:
    void ShowOwned();
    void OnCompleteSet(bool isDay);

    DataRow ItemData;
    Action onChangeHandler;
    std::shared_ptr<GardenSkinInfo> preview;
};
