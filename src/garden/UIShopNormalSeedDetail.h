#pragma once
#include "core/Game.h"
#include "core/GnarletInfo.h"

class Seed;
class UIGnarletIcon;
class UIProbInfoButton;
class UIShopNormalSeedSlot;

// What the player can do with a seed now.
struct SeedActions {
    bool buy = false, plant = false, random = false, event = false, side = false;

    // `growsHere`: the pot has this very seed in it. Random seeds wait until their pot has grown.
    static SeedActions For(SeedType kind, bool owned, bool growsHere, bool potWaits, int pot, bool purchaseOnly);
};

// Tells about the chosen seed: who grows from it, how much it is loved, and the one thing to do next.
class UIShopNormalSeedDetail : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;

    // An empty index: there is no seed to show.
    void Show(int pot, const std::string& seedIndex, bool purchaseOnly);
    void ApplySeedheartPoint(); // sends a rating that was changed

private:
    void ShowSeedInfo(SeedType kind);
    void ShowMembers();
    void ShowGnarlets();
    void ShowHeart();
    void UpdateCooltimeDescript(double secondsLeft);
    void OnClickSetHeart();
    void SetHeartPoint(int point);

    Node *seedPanel = nullptr, *noSeedPanel = nullptr, *members = nullptr, *gnarlets = nullptr, *complete = nullptr,
         *heart = nullptr, *actions = nullptr;
    Label *nameLabel = nullptr, *descript1 = nullptr, *descript2 = nullptr, *priceLabel = nullptr, *buyLabel = nullptr,
          *heartTotal = nullptr;
    Image *icon = nullptr, *grade = nullptr, *priceIcon = nullptr, *heartIcon = nullptr;
    Button *buyButton = nullptr, *plantButton = nullptr, *plantAllButton = nullptr, *heartButton = nullptr,
           *detailButton = nullptr;
    ScrollView* gnarletScroll = nullptr;
    std::vector<UIGnarletIcon*> gnarletIcons;
    std::vector<UIShopNormalSeedSlot*> memberSlots;
    UIProbInfoButton* probInfo = nullptr;

    std::shared_ptr<Seed> CurrentSeed;
    SeedType kind = SeedType::NormalSeed;
    DataRow CurrentSeedDB;
    int PotID = 0;
    bool PurchaseOnly = false, pays = false;
    int maxHeartPoint = 5, prevHeartPoint = 0, myHeartPoint = 0, total = 0;
};
