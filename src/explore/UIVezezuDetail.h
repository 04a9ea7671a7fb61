#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UIVezezuDetailSlot;

// The page of an exploration, with the others of the same story below. From here it is started: the player chooses who
// comes along, pays, and is led to the screen of the exploration under way.
class UIVezezuDetail : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // The rows are those of the area, as its list made them.
    void Show(const std::string& areaID, const DataRows& areaVezezuData, const DataRow& vezezuData,
              bool IsVezezuTimeReduceSkill, bool IsVezezuPriceSkill, const std::string& titleText);
    void Close() override; // back to the list

private:
    void ShowStory(const DataRows& area, const DataRow& chosen);
    void Fill(UIVezezuDetailSlot& slot, const DataRow& row);

    void ReadyToVezezu(const DataRow& row);
    void SelectFriendForVezezu(const std::string& group, const DataRow& row);
    void StartVezezu(const DataRow& row, const std::vector<HelpingFriend>& friends, int reduceTimeByItem,
                     const ConfirmUseItemData& tickets);
    void OnCompleteStartVezezu();

    Button* closeButton = nullptr;
    Label *areaTitleText = nullptr, *linkedListCount = nullptr;
    UIVezezuDetailSlot* mainVezezuSlot = nullptr;
    Node* storyPanel = nullptr; // explorations without a story have none
    ScrollGrid* mLoopGridView = nullptr;

    std::string areaID;
    DataRows story; // the explorations that tell it, in order
    bool timeReduced = false, priceReduced = false;
    int VipDCValue = 0; // percent
};
