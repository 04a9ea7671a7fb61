#pragma once
#include "core/RewardItemInfo.h"
#include "ui/UIBasePanel.h"

// Several rewards at once, a row for each.
class UIItemList : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `resultHandler` runs when the window has gone.
    using UIBasePanel::Show;
    void Show(std::string titleText, std::string buttonText, std::vector<RewardItemInfo> itemList,
              Action resultHandler);
    void ShowTreasureHuntResult(std::vector<RewardItemInfo> boxResults, Action resultHandler);

private:
    Button* closeButton = nullptr;
    Button* confirmButton = nullptr;
    Label* Label_Title = nullptr;
    Label* ResultNoText = nullptr; // in place of an empty list
    ScrollGrid* listGrid = nullptr;
    int mostRows = 6; // before the list has to be scrolled

    std::vector<RewardItemInfo> items;
};
