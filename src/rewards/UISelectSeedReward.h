#pragma once
#include "core/RewardItemInfo.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class UIGnarletIcon;
class UIIllustIcon;
class UISelectSeedRewardSlot;

// One present out of several: seeds, of which each can be looked at closely, or what stands in their place for who has
// them all. Only chooses; the caller asks the server.
class UISelectSeedReward : public UIBasePanel {
public:
    using Answer = std::function<void(bool confirmed, RewardItemInfo chosen)>;

    void Fields(FieldList& f) override;
    void Created() override;

    // The first of the list is the one for who has all seeds. Without `isReceive` there is only something to look at.
    using UIBasePanel::Show;
    void Show(std::string title, std::string info, bool isReceive, std::vector<RewardItemInfo> rewardList,
              Answer resultHandler);

private:
    void ShowSlots();
    void OnClickSeedItem(bool select, int index);
    void ShowSeed(const DataRow& seed);
    void ShowItem(const RewardItemInfo& reward);
    void OnClickSelectedReward();

    Button* closeButton = nullptr;
    Label* titleText = nullptr;
    Label* infoText = nullptr;
    Label* replaceRewardText = nullptr; // what there is in place of seeds
    Label* selectInfoText = nullptr;
    std::vector<UISelectSeedRewardSlot*> rewardSlots;
    Label* seedInfoTipText = nullptr; // as long as nothing is picked
    Node* seedInfoPanel = nullptr;
    Label* seedName = nullptr;
    Label* seedInfo = nullptr;
    std::vector<UIGnarletIcon*> gnarIcons; // what grows from it
    std::vector<Label*> gnar_Names;
    std::vector<UIIllustIcon*> illuseImages; // what they tell of
    Node* itemInfoPanel = nullptr;
    Image* itemIcon = nullptr;
    Label* itemName = nullptr;
    Label* itemInfo = nullptr;
    Label* buttonInfoText = nullptr;
    Button* getRewardButton = nullptr;

    Answer OnConfirmResultHander;
    std::vector<RewardItemInfo> RewardList;
    bool IsReceive = false;
    int selected = -1; // of the list
};
