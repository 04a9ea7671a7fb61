#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A block of the combined friends' street, with a place in front for each of the four who belong to it.
class UITownMixHouseBlock : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // The block of that row, where the row puts it, with those friends whom the player has.
    void Show(const DataRow& row);
    // The friends of a block's row, in the order of their places; an empty row for a place that nobody has.
    static std::array<DataRow, 4> Residents(const DataRow& row);

    std::string BlockID;
    std::function<void(UITownMixHouseBlock&)> onClickOpenInfo;

private:
    Button* blockButton = nullptr;
    Image* blockImage = nullptr;
    std::array<Image*, 4> childBlocks{};
};
