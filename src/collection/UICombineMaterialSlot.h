#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImage;

// A material of a recipe: what it is, how many there are and how many it takes; in red while they are too few.
class UICombineMaterialSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Set(const DataRow& material, int owned, int needed);

private:
    Label *needCountText = nullptr, *needItemName = nullptr;
    Image* countFrame = nullptr;
    AtlasImage* itemIconImage = nullptr;
};
