#pragma once
#include "core/Game.h"

// A small picture of the player's town as it looks by day, or by night, with the names of its sky and its lane.
class UITownView : public Component {
public:
    void Fields(FieldList& f) override;
    void Show(bool isDay);

private:
    void ShowLayer(SkinType type, bool isDay, Image& picture, Label& name);

    Image *sky = nullptr, *floor = nullptr, *house = nullptr;
    Label *skyName = nullptr, *floorName = nullptr;
};
