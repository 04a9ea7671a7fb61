#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class GardenPot;

// Tells about the rotation pot: friends of all the seeds shown here visit it in turn, whoever owns them. A seed bought
// here can be planted in the other pots.
class UIGardenRotationPotInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    using UIBasePanel::Show;
    void Show(const GardenPot& pot);
    void Close() override;
    void CloseWithoutSound(Action onCompleteClose) override;

private:
    Node* OnGetItemByRowColumn(int index);
    void OnClickSeedSlot(int index);
    void CheckMailItem(const DataRow& seed);
    void BuySeed();
    void OnClickChangePot();

    Node* stand = nullptr; // see PointAt
    Button* closeButton = nullptr;
    Button* changePotButton = nullptr;
    Node* spriteArrowLeft = nullptr;
    Node* spriteArrowRight = nullptr;
    ScrollGrid* mLoopGridView = nullptr;

    DataRow seedDB; // the one touched last
};
