#pragma once
#include "explore/TreasureHuntContent.h"
#include "ui/UIBasePanel.h"

// The board of the treasure hunt: the walk is watched here, or skipped. Afterwards the finds are listed, and the player
// is back at the choice of walkers.
class UITreasureHuntContent : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    void Show(TreasureHunt hunt);
    void Close() override;

protected:
    void OnClose() override;

private:
    void OnReady();
    void UpdateContents(TreasureHuntContent::Counts counts);
    void OnClickShowResult();
    void HideSkip();
    Task CorShowResult(std::vector<RewardItemInfo> boxResults);

    TreasureHuntContent* treasureHunt = nullptr;
    Image *EventBannerImage = nullptr, *UI_BoxIcon = nullptr;
    Label *GetCoinCount = nullptr, *RestWalkCount = nullptr, *GetBoxCount = nullptr;
    Button* showResultButton = nullptr;
};
