#pragma once
#include "core/Belongings.h"
#include "core/ConfirmData.h"
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "garden/OrganicSeed.h"

class UISeedCard;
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
    void OnClick_ConditionGnarIcon(int index);

    void OnClickStep();
    void OnClickUnlockSeedStart();
    void OnClickUnlockSeedNow();
    void OnClickPlantSeed();
    void Regist(OrganicSeedState state, const ConfirmMoneyData& price);
    int GetCompleteNowPrice() const { return OrganicSeed::FinishPrice(OrganicSeed::SecondsLeft(CurrentSeedDB)); }
    std::string Name() const { return CurrentSeedDB["name"]; }

    UISeedCard* card = nullptr;
    Node* glass = nullptr; // over the seed until it has been woken
    ScrollGrid* conditionGrid = nullptr;
    Button *detailButton = nullptr, *exploreButton = nullptr;
    // The next step: with a price, without one, or what is missing for it.
    UISystemConfirmCurrencyButton* priceButton = nullptr;
    Button* stepButton = nullptr;
    Label* reason = nullptr;

    DataRow CurrentSeedDB;
    OrganicSeed::Stage stage = OrganicSeed::Stage::Asleep;
    double steppedAt = 0; // when a step was taken here last, in seconds of the game's clock
    int potID = 0;
    bool purchaseOnly = false;
    Belongings belongings;
};
