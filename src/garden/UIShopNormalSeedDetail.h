#pragma once
#include "core/Game.h"
#include "garden/Seed.h"
#include "garden/SeedAction.h"

class UIProbInfoButton;
class UISeedCard;
class UIShopNormalSeedSlot;

// Tells about the chosen seed, and offers the one thing to do with it.
class UIShopNormalSeedDetail : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    // An empty index: there is no seed to show. A rating that was not sent is dropped.
    void Show(int pot, const std::string& seedIndex, bool purchaseOnly);
    // Sends a rating that was changed; then, or at once without one, calls back.
    void ApplySeedheartPoint(const Action& callback = {});

private:
    void ShowSeedInfo(SeedType kind);
    void ShowAction(SeedType kind);
    void ShowMembers();
    void UpdateCooltimeDescript(double secondsLeft);
    void OnClickBuySeed();
    void OnClickAction();

    Node *seedPanel = nullptr, *noSeedPanel = nullptr, *members = nullptr, *mystery = nullptr;
    UISeedCard* card = nullptr;
    std::vector<UIShopNormalSeedSlot*> memberSlots;
    // Two looks of the same button, with a price and without; or a word on why there is none.
    Button *priceButton = nullptr, *plantButton = nullptr;
    Label *priceCaption = nullptr, *priceLabel = nullptr, *reason = nullptr;
    Image* priceIcon = nullptr;
    Button *plantAllButton = nullptr, *detailButton = nullptr, *exploreButton = nullptr;
    UIProbInfoButton* probInfo = nullptr;

    std::shared_ptr<Seed> CurrentSeed; // none while there is nothing to show
    DataRow CurrentSeedDB;
    SeedAction action = SeedAction::None;
    int PotID = 0;
    bool PurchaseOnly = false;
};
