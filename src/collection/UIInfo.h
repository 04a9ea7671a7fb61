#pragma once
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"
#include "ui/UIGnarletIcon.h"

// Where something comes from: the seed that yields a creature or a picture, or the seed itself, which can be bought
// here.
class UIInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // Without a message that line is left out. `onBought` hears true after a purchase, which `seedBuy` allows.
    void Show(InfoType type, const DataRow& row, const std::string& message, bool seedBuy,
              std::function<void(bool bought)> onBought);

private:
    void ShowType(WebResourceType kind, std::string_view picture, const std::string& name);
    void ShowGardenPicture(const DataRow& illust);
    void SetSeedInfo(const std::string& itemID);
    void ShowBadge();
    void BuySeedPricePanel();
    void OnClickBuySeed();
    void OnConfirmBuySeed(bool confirmed);
    void OnCompleteBuySeed();

    DataRow LoadSeedData;
    bool SeedBuyEnable = false;
    std::function<void(bool)> ResultHandler;

    Button *cancelButton = nullptr, *buyButton = nullptr;
    Node *typeGroup = nullptr, *pricePanel = nullptr;
    UIGnarletIcon* typeIcon = nullptr;
    Label *typeName = nullptr, *groupName = nullptr, *seedName = nullptr, *messageText = nullptr, *priceText = nullptr;
    Image *seedIcon = nullptr, *seedGrade = nullptr, *priceIcon = nullptr;
};
