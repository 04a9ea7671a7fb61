#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "garden/OrganicSeed.h"

class UIGaugeBar;

// An organic seed on its shelf: what it takes to wake it, how long it still sleeps, or how many of its creatures the
// player has met.
class UIShopOrganicSeedSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override; // counts down

    void Show(const DataRow& seed, bool isSelected);

    std::function<void(const std::string& seedIndex)> onClickEvent;

private:
    void UpdateSlot();
    void SetRateInfo(int value, int max);

    Button* button = nullptr;
    Image *sale = nullptr, *icon = nullptr, *priceIcon = nullptr;
    Label *nameLabel = nullptr, *timeLabel = nullptr, *priceLabel = nullptr, *countdownLabel = nullptr,
          *percent = nullptr;
    Node *selected = nullptr, *inPot = nullptr, *glass = nullptr, *openGlass = nullptr, *complete = nullptr;
    Node *locked = nullptr, *countdown = nullptr, *ready = nullptr; // one of them, or the gauge, is on show
    UIGaugeBar* gauge = nullptr;

    DataRow seedData;
    OrganicSeed::Stage stage = OrganicSeed::Stage::Asleep;
};
