#pragma once
#include "core/Belongings.h"
#include "core/ConfirmData.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class AtlasImageAnimator;
class UICategoryToggle;
class UISystemCurrencySlotButton;

// The badge shop: badges are drawn, one that the player does not have yet; emoticons are chosen. What he has he
// can put on here.
class UIShopRuvuveruvu : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override {
        if (belongings.HaveChanged()) ShowBadgePrices();
    }

    using UIBasePanel::Show;
    // Tab 0 badges, 1 emoticons. Whoever was closed for it gives a way back, which takes what is to happen there.
    void Show(int tab, std::function<void(Action)> comeBack);
    void Close() override; // a badge just drawn, or the shop
    void CloseWithCallback(Action onCompleteClose) override;

    // For its slots. `place` is where a set opens, in the world.
    void ApplyBadgeItem(const std::string& itemID);
    void ApplyEmoticonItem(const std::string& itemID, Vec2 place, bool isHaved);
    void OnClickBuyEmotionItem(const std::string& itemID);

private:
    enum Tab { Badges = 0, Emoticons = 1 };
    void ShowSubMenu();
    void ShowBadgeList(const std::string& newBadgeID);
    void ShowBadgePrices();
    void ShowEmoticonList();

    void OnClickTicketItemInfo();
    void OnClickCountHelp();
    void OnClickBuyBadgeItem();
    void DrawWithCurrency();
    void DrawWithTicket(const ConfirmUseItemData& price);
    void OnDrawn(int badgeID);
    void BuyEmoticon(const DataRow& emoticon);
    void ShowResult(const std::string& itemID);

    void OnConfirmApplyEmoticon(const std::string& itemID);
    void Wear(const std::string& itemID, bool isBadge);

    Button *cancelButton = nullptr, *countHelpButton = nullptr, *buyBadgeButton = nullptr, *resultButton = nullptr;
    std::vector<UICategoryToggle*> tabs;
    Node *panel_BadgeItem = nullptr, *Panel_EmoticonItem = nullptr, *obj_HaveListPanel = nullptr,
         *lbl_NoBadge = nullptr, *lbl_BadgeSaleValue = nullptr, *ResultWindow = nullptr;
    Label *lbl_BadgeItemCount = nullptr, *lbl_Result_text = nullptr, *lbl_Result_skill = nullptr;
    UISystemCurrencySlotButton *badgePriceSlot = nullptr, *badgeTicketSlot = nullptr;
    ScrollGrid *mLoopGridViewBadge = nullptr, *mLoopGridViewEmoticon = nullptr;
    AtlasImageAnimator* obj_Result_Item = nullptr;

    Tab tab = Badges;
    DataRows itemBadgeList, itemEmoticonList; // on show
    std::string newBadgeID;                   // just drawn
    struct {
        int drawable = 0, have = 0, event = 0; // `have` counts those of events too
    } badges;
    std::function<void(Action)> callbackHandlerWithAction;
    Belongings belongings;
};
