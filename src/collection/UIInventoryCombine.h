#pragma once
#include "core/Belongings.h"
#include "core/InvenItemData.h"
#include "core/RewardItemInfo.h"
#include "engine/ui/Stack.h"
#include "ui/UIBasePanel.h"

class AtlasImage;
class UIInventoryCombineResultSlot;
class UIInventoryCooltime;

// Turns some of one thing, and its price, into something else by chance. Where there is a main prize, its chance grows
// with every try that missed it.
class UIInventoryCombine : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) UpdateContent();
    }

    using UIBasePanel::Show;
    // The callback runs after each success.
    void Show(InvenItemData item);

private:
    void UpdateContent();
    void UpdateChance();
    void UpdateResults();
    void OnClickCombineItem();
    void CombineItem();
    CombineRewardItem DrawReward() const;
    CombineRewardItem GetRewardMaterial() const;
    void OnCompleteCombine(const CombineRewardItem& reward);
    void SaveFailCount(const CombineRewardItem& reward);

    Button *cancelButton = nullptr, *combineButton = nullptr;
    AtlasImage *icon = nullptr, *priceIcon = nullptr;
    Image *saleIcon = nullptr, *vessel = nullptr; // what it is mixed in, or opened on
    Label *nameText = nullptr, *countText = nullptr, *infoText = nullptr, *priceText = nullptr, *chanceText = nullptr;
    Color enoughColor; // of countText
    Node* chance = nullptr;
    ScrollView* resultView = nullptr;
    engine::Row* resultContent = nullptr;
    std::vector<UIInventoryCombineResultSlot*> results;
    UIInventoryCooltime* cooltime = nullptr;

    InvenItemData invenItemData;
    int haveCount = 0;
    int mainChance = 0; // of 100000
    int tryCount = 0;   // that missed the main prize
    bool isContainsMaterials = false;
    Belongings belongings;
};
