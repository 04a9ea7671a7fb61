#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UIRelateSeedSlot;
class UISeedCard;

// All about one seed, and below it the seeds related to it: one of them is told about, and can take the first one's
// place. The seed shop turns to the seed that was looked at last.
class UISeedDetail : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(const std::string& seedItemID);
    void Close() override;

protected:
    void OnClose() override;

private:
    void UpdateCurrentSeedDetail(const DataRow& seed);
    void UpdateRelateSeedList();
    void UpdateRelateSeedDetail(const DataRow& seed);
    void ApplySeedheartPoints();
    void MoveToSeedShop(const DataRow& seed);
    void OnClickRelateSeed(const std::string& seedItemID);
    void OnClickMoveToDetail();

    Button *cancelButton = nullptr, *confirmButton = nullptr, *exploreButton = nullptr;
    Button *currentShopButton = nullptr, *relateShopButton = nullptr, *moveToDetailButton = nullptr;
    UISeedCard *current = nullptr, *relate = nullptr;
    Node *relatePanel = nullptr, *noRelatePanel = nullptr, *relateStrip = nullptr;
    std::vector<UIRelateSeedSlot*> relateSlots; // as many as one seed ever needed

    DataRow CurrentSeedDB, RelateSeedDB; // the second is empty for a seed without relations
    std::string prevSeedItemID;          // that the window was opened with
};
