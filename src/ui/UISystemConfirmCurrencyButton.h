#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"

// A button with its price: in red when the player has less. Also used by screens that sell something.
class UISystemConfirmCurrencyButton : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // The place among its siblings is what a press tells.
    using Pressed = std::function<void(int index)>;
    void Set(bool showHave, std::string buttonText, int haveCount, int needCount, Pressed pressed);
    void Set(const ConfirmMoneyData& data, bool showHave, std::string buttonText, Pressed pressed);
    void Set(const ConfirmUseItemData& data, bool showHave, std::function<void(ConfirmUseItemData)> pressed);

    void UpdatePrice(int haveCount, int itemCount);
    void SetButtonText(std::string text);
    void SetIcon(const std::string& spriteName); // of the icon atlas
    void SetPriceValue(std::string text) { priceValueText->SetText(std::move(text)); }
    void SetPriceValueColor(Color color);
    void SetHaveCount(bool show, int count);

    // What pays it, and how much of that the player has.
    static std::string IconOf(RewardItemType type, int id);
    static int HaveOf(RewardItemType type, int id);
    static std::string PriceText(int have, int need); // red when he is short

private:
    void OnClickConfirm();

    Button* button = nullptr;
    Image* currencyIcon = nullptr;
    Label* priceValueText = nullptr;
    Label* haveCountText = nullptr;
    bool showHave = false;
    ConfirmUseItemData useItemData;
    Pressed onClickEvent;
    std::function<void(ConfirmUseItemData)> onClickEventWithItemData;
};
