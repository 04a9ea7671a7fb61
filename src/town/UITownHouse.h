#pragma once
#include "core/Game.h"

// A house of the town, with its family's name and who of them has been met.
class UITownHouse : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void ShowInfo(const std::string& seedID, Color color, Color halo); // of the friends' names
    void SetHouseSprite(const std::string& spriteName);

    std::string seedID;
    std::function<void(UITownHouse&)> onClickOpenHouseInfo;

private:
    Button* houseButton = nullptr;
    Image* buildingImage = nullptr;
    Label *groupLabel = nullptr, *gnarNameLabel = nullptr;
    float farther = 0; // how much higher than its neighbours it stands
};
