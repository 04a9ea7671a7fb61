#pragma once
#include "core/ConfirmData.h"
#include "core/DataRow.h"
#include "core/Game.h"
#include "core/GnarletInfo.h"
#include "garden/OrganicSeed.h"

class UISystemConfirmCurrencyButton;

// Tells about an organic seed: who grows from it, which creatures it asks for, and the one next step towards planting
// it.
class UIShopOrganicSeedDetail : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override; // the price of waking it now falls

    void Show(int pot, const DataRow& seed, bool purchaseOnly);

    Action onChange; // the seed has come a step further

private:
    void UpdateContents();
    void ShowStep();
    Node* OnGetCondition(int index);
    Node* OnGetGnarlet(int index);
    void OnClick_ConditionGnarIcon(int index);
    void OnClick_CrewGnarIcon(int index);

    void OnClickStep();
    void OnClickUnlockSeedStart();
    void OnClickUnlockSeedNow();
    void OnClickPlantSeed();
    void Regist(OrganicSeedState state, const ConfirmMoneyData& price);
    int GetCompleteNowPrice() const { return OrganicSeed::FinishPrice(OrganicSeed::SecondsLeft(CurrentSeedDB)); }
    std::string Name() const { return CurrentSeedDB["name"]; }

    Image *icon = nullptr, *grade = nullptr;
    Label *nameLabel = nullptr, *descript = nullptr, *timeLabel = nullptr, *gnarletCount = nullptr;
    Node *complete = nullptr, *glass = nullptr;
    ScrollGrid *conditionGrid = nullptr, *gnarletGrid = nullptr;
    Button *detailButton = nullptr, *exploreButton = nullptr;
    // The next step: with a price, without one, or what is missing for it.
    UISystemConfirmCurrencyButton* priceButton = nullptr;
    Button* stepButton = nullptr;
    Label* reason = nullptr;

    DataRow CurrentSeedDB;
    GnarletList gnarlets;
    OrganicSeed::Stage stage = OrganicSeed::Stage::Asleep;
    int potID = 0;
    bool purchaseOnly = false;
};
