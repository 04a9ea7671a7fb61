#pragma once
#include "core/DataRow.h"
#include "ui/UIBasePanel.h"

// Tells about the rotation pot: the seeds that it grows in turn. Those that are missing are bought here.
class UIGardenRotationPotInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    void Show() override;
    void Close() override;
    void CloseWithoutSound(Action onCompleteClose) override;

private:
    Node* OnGetItemByRowColumn(int index);
    void OnClickSeedSlot(int index);
    void CheckMailItem(const DataRow& seed);
    void BuySeed();
    void OnClickChangePot();

    Button* closeButton = nullptr;
    Button* changePotButton = nullptr;
    Node* spriteArrowLeft = nullptr;
    Node* spriteArrowRight = nullptr;
    ScrollGrid* mLoopGridView = nullptr;

    DataRow seedDB; // the one touched last
};
