#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// A seed that the rotation pot can think of: the player has it, or sees what it costs.
class UIGardenRotationPotInfoSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Init(int index, std::function<void(int)> onClick);
    void UpdateContents(const DataRow& seed);

private:
    std::function<void(int)> onClickSlot;
    int potID = 0; // the seed's place in the list

    Button* slotButton = nullptr;
    Image* seedIcon = nullptr;
    Label* seedName = nullptr;
    Image* seedGrade = nullptr;
    Node* completeIcon = nullptr;
    Node* buyItemObject = nullptr;
    Image* priceIcon = nullptr;
    Label* priceText = nullptr;
    Node* aleadyBuyState = nullptr;
};
