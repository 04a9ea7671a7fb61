#pragma once
#include "garden/GardenLook.h"
#include "ui/UIBasePanel.h"

class UIInteriorSystemSkinController;

// Before the garden is restyled: how it will look by day and by night, and what is still to be bought for it. Applying
// sends what has changed and is owned, one after the other.
class UIInteriorSystemConfirm : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(std::array<GardenLook, 2> looks, Action onCompleteClose, Action onCompleteChange);

private:
    struct Change {
        bool isNight;
        GardenPart part;
        std::string id;
    };
    void UpdateConfirmWindow();
    void CreateApplyList(bool isNight);
    Node* OnUpdateItemSlots(ScrollGrid& grid, int index);

    void OnClickApply();
    void ConfirmApplySkin();
    void UpdateServer(size_t index);
    void OnClickBuyAllItems();

    Button *applyButton = nullptr, *buyAllButton = nullptr, *cancelButton = nullptr;
    std::array<UIInteriorSystemSkinController*, 2> gardens{}; // by day, by night
    Label* timeText = nullptr;
    Node *confirmPanel = nullptr, *listPanel = nullptr;
    ScrollGrid* itemGrid = nullptr;

    std::array<GardenLook, 2> looks; // by day, by night
    std::vector<Change> changes;     // owned, in the order of sending
    DataRows missing, buyList;       // each once; and those of them that are for sale
    Action onCompleteChange;
};
