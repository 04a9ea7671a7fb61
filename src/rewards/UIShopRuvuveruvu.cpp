/*
 * Runs a shop with two tabs: owned badges with a button to draw another, and emoticons to buy. A
 * tab's list is read anew from the tables into the member that its grid callback reads, then the
 * grid is given the count. A draw goes from the choice of payment through Draw and the server to
 * OnDrawn, which plays the effect, rebuilds the list and opens the result window; a bought
 * emoticon takes the shorter way through BuyEmoticon. Both kinds end in Wear when put on, and
 * closing hands control back to whoever opened the shop.
 */
#include "rewards/UIShopRuvuveruvu.h"

#include "core/Above.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Ruvuveruvu.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "garden/EffectControl.h"
#include "net/BadgeServerBridge.h"
#include "net/RuvuveruvuServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "rewards/UIShopRuvuveruvuBadgeSlot.h"
#include "rewards/UIShopRuvuveruvuEmoticonSlot.h"
#include "rewards/Words.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/UICategoryToggle.h"
#include "ui/UISystemCurrencySlotButton.h"

template class engine::Kind<UIShopRuvuveruvu>;

void UIControl::Open_ShopRuvuVerUvu(int tab, std::function<void(Action)> comeBack) {
    UIBasePanel::Create<UIShopRuvuveruvu>().Show(tab, comeBack);
}

namespace {

// Badges of events can't be drawn.
bool IsOfEvent(const DataRow& badge) { return badge["random_prob"] == "-" || badge["random_prob"] == "0"; }

// On offer, or not any more but still the player's.
bool IsListed(const DataRow& item) {
    return item["get"] == "1" || (item["get"] == "2" && MainSystem::LoadEquipInven(item["item_id"]));
}

ConfirmMoneyData DrawPrice() {
    return {QorExtensions::ToCurrency(Setting("social_item_badge_price_type")),
            SettingInt("social_item_badge_price_value")};
}

// "0": nothing is left to draw, and the player knows.
std::string Draw() {
    // The badge is picked here, before any payment; the callers stop on "0" without asking the
    // server.
    const std::string badge = GameSystem::Instance().ruvuveruvu->GetRandomBadgeID();
    if (badge != "0") SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    return badge;
}

} // namespace

void UIShopRuvuveruvu::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("tabs", tabs)("countHelpButton", countHelpButton)("buyBadgeButton", buyBadgeButton);
    f("panel_BadgeItem", panel_BadgeItem)("Panel_EmoticonItem", Panel_EmoticonItem);
    f("obj_HaveListPanel", obj_HaveListPanel)("lbl_NoBadge", lbl_NoBadge)("lbl_BadgeSaleValue", lbl_BadgeSaleValue);
    f("lbl_BadgeItemCount", lbl_BadgeItemCount)("badgePriceSlot", badgePriceSlot)("badgeTicketSlot", badgeTicketSlot);
    f("mLoopGridViewBadge", mLoopGridViewBadge)("mLoopGridViewEmoticon", mLoopGridViewEmoticon);
    f("ResultWindow", ResultWindow)("obj_Result_Item", obj_Result_Item)("lbl_Result_text", lbl_Result_text);
    f("lbl_Result_skill", lbl_Result_skill);
    f("resultButton", resultButton);
}

void UIShopRuvuveruvu::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    countHelpButton->OnClick([this] { OnClickCountHelp(); });
    buyBadgeButton->OnClick([this] { OnClickBuyBadgeItem(); });
    resultButton->OnClick([this] { Close(); });
    badgeTicketSlot->Init([this] { OnClickTicketItemInfo(); }, "", true);
    // The index becomes the Tab value, so the toggles must be listed as badges, then emoticons.
    for (size_t i = 0; i < tabs.size(); ++i)
        tabs[i]->Init(static_cast<int>(i), [this](int index) {
            tab = static_cast<Tab>(index);
            ShowSubMenu();
        });
    // Cells are filled from itemBadgeList by index when the grid asks, so the list must be
    // complete before SetCount and hold as many rows as the count.
    mLoopGridViewBadge->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIShopRuvuveruvuBadgeSlot>();
        slot.Set(*this, itemBadgeList[static_cast<size_t>(index)], newBadgeID);
        return &slot.GetNode();
    });
    mLoopGridViewEmoticon->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIShopRuvuveruvuEmoticonSlot>();
        slot.Set(*this, itemEmoticonList[static_cast<size_t>(index)]);
        return &slot.GetNode();
    });
}

void UIShopRuvuveruvu::Show(int wantedTab, std::function<void(Action)> comeBack) {
    callbackHandlerWithAction = std::move(comeBack);
    // Other numbers leave the tab as it was: 1 opens the emoticons, 7 changes nothing.
    if (wantedTab == Badges || wantedTab == Emoticons) tab = static_cast<Tab>(wantedTab);
    tabs[tab]->SetWithoutNotify(true);
    ResultWindow->SetActive(false);
    ShowSubMenu();
    Show();
}

void UIShopRuvuveruvu::Close() {
    // While a result is up, the first close hides just that and the next one leaves the shop.
    if (ResultWindow->Active()) return ResultWindow->SetActive(false);
    CloseWithCallback({});
}

void UIShopRuvuveruvu::CloseWithCallback(Action onCompleteClose) {
    // The way back is copied into the closure, so it does not hang on this panel's member while
    // closing. It gets the follow-up action even when that is empty; without a way back the action
    // runs here.
    UIBasePanel::CloseWithCallback([comeBack = callbackHandlerWithAction, then = std::move(onCompleteClose)] {
        if (comeBack) return comeBack(then);
        if (then) then();
    });
}

// --- Lists

void UIShopRuvuveruvu::ShowSubMenu() {
    panel_BadgeItem->SetActive(tab == Badges);
    Panel_EmoticonItem->SetActive(tab == Emoticons);
    if (tab == Badges)
        ShowBadgeList("");
    else
        ShowEmoticonList();
}

void UIShopRuvuveruvu::ShowBadgeList(const std::string& drawn) {
    newBadgeID = drawn;
    itemBadgeList.clear();
    // Back to zero, since the list can be built many times on one panel; OnClickCountHelp reads
    // these numbers later.
    badges = {};
    int drawnBefore = 0, newIndex = 0;
    for (const DataRow& badge : Tables().EquipData.Find("type", "1")) {
        if (!IsListed(badge)) continue;
        // Counted before the check for ownership, so drawable takes in badges the player has as
        // well as those still to be drawn.
        if (badge["get"] == "1" && !IsOfEvent(badge)) ++badges.drawable;
        if (!MainSystem::CheckEquipItemState(badge)) continue;
        // The count so far is also the index that push_back is about to use: with two badges
        // listed before it, the new one is at 2.
        if (badge["item_id"] == newBadgeID) newIndex = badges.have;
        ++badges.have;
        ++(IsOfEvent(badge) ? badges.event : drawnBefore);
        itemBadgeList.push_back(badge);
    }
    lbl_NoBadge->SetActive(itemBadgeList.empty());
    obj_HaveListPanel->SetActive(!itemBadgeList.empty());
    // With ten drawable badges on offer, three of them owned, and one event badge owned, the label
    // reads 4/10, and the draw button stays because 3 is less than 10.
    lbl_BadgeItemCount->SetText(Format("{0}/{1}", {badges.have, badges.drawable}));
    buyBadgeButton->GetNode().SetActive(drawnBefore < badges.drawable);
    mLoopGridViewBadge->SetCount(badges.have);
    // The count may be the same as before while rows or the new mark differ, so the cells in view
    // are filled again.
    mLoopGridViewBadge->RefreshVisible();
    if (!newBadgeID.empty()) mLoopGridViewBadge->ScrollTo(newIndex);
}

void UIShopRuvuveruvu::ShowBadgePrices() {
    const auto& ticket = Tables().TicketItem.Badge;
    badgeTicketSlot->GetNode().SetActive(ticket.itemID != 0 && MainSystem::GetItemHaveCount(ticket.itemID) > 0);
    badgeTicketSlot->priceIcon->SetSprite(Icon(Tables().InventoryItems[std::to_string(ticket.itemID)]["icon"]));
    badgeTicketSlot->priceValue->SetText(std::to_string(ticket.useCount));
    const ConfirmMoneyData price = DrawPrice();
    badgePriceSlot->priceIcon->SetSprite(Icon(MainSystem::GetIconFromPriceType(Number(price.currencyType), false)));
    badgePriceSlot->priceValue->SetText(std::to_string(price.currencyValue));
    lbl_BadgeSaleValue->SetActive(Setting("social_item_badge_price_sale") != "0");
}

void UIShopRuvuveruvu::ShowEmoticonList() {
    itemEmoticonList = Tables().EquipData.Find("type", "2");
    // Members of a set are left out here; the set's own row stands for them, and ApplyEmoticonItem
    // opens the rest.
    std::erase_if(itemEmoticonList, [](const DataRow& item) { return item["set_id"] != "-" || !IsListed(item); });
    mLoopGridViewEmoticon->SetCount(static_cast<int>(itemEmoticonList.size()));
    mLoopGridViewEmoticon->RefreshVisible();
}

// --- Words of explanation

void UIShopRuvuveruvu::OnClickTicketItemInfo() {
    const auto& ticket = Tables().TicketItem.Badge;
    const DataRow item = Tables().InventoryItems[std::to_string(ticket.itemID)];
    Say(Format(Text(Words::DrawsOneBadge), {item["name"], ticket.useCount}), SoundIndex::Window_Open);
}

void UIShopRuvuveruvu::OnClickCountHelp() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Event badges can't come from a draw, so they are taken off: 4 owned with 1 from an event
    // gives 3 drawn, and 7 of 10 left.
    const int drawn = badges.have - badges.event;
    const std::string words =
        Format(Text(Words::BadgesOwnedAndLeft), {badges.have, badges.event, drawn, badges.drawable - drawn});
    const std::string odds = Setting("probinfo_badge");
    // "-" stands for no page of odds, so the numbers come as a plain message without the second
    // button.
    if (odds == "-") return Say(words, SoundIndex::Window_Open);
    UIControl::ConfirmTypeTwoBtn(
        words, Text(Words::SeeTheOdds), Text(Words::OK),
        [odds](ConfirmList answer) {
            if (answer == ConfirmList::Result1) WebViewManager::OpenUrl(odds);
        },
        ConfirmList::Result2);
}

// --- A badge is drawn

void UIShopRuvuveruvu::OnClickBuyBadgeItem() {
    const auto& ticket = Tables().TicketItem.Badge;
    const ConfirmMoneyData price = DrawPrice();
    std::vector<ConfirmUseItemData> ways;
    if (ticket.itemID != 0 && MainSystem::GetItemHaveCount(ticket.itemID) > 0)
        ways.push_back({Text(Words::UseTickets), RewardItemType::InventoryItem, ticket.itemID, ticket.useCount});
    // Currency is on the list in any case; tickets come before it when the player holds some. The
    // itemType put in here is what the answer is sorted by below.
    ways.push_back({Text(Words::DrawNow), RewardItemType::Currency, Number(price.currencyType), price.currencyValue});
    UIControl::ConfirmItem(Text(Words::HowToDrawBadge), std::move(ways),
                           Bound(this, [this](bool confirmed, ConfirmList, const ConfirmUseItemData& way) {
                               // Checked after the choice, since the list offers ways without
                               // asking whether the player can afford them.
                               if (!confirmed || !CanPay(way)) return;
                               if (way.itemType == RewardItemType::InventoryItem)
                                   DrawWithTicket(way);
                               else
                                   DrawWithCurrency();
                           }));
}

void UIShopRuvuveruvu::DrawWithCurrency() {
    const std::string badge = Draw();
    if (badge == "0") return;
    // The badge shown afterwards is the one in the reply, not the one sent.
    ServerBridges::ruvuveruvu.BuyBadgeItem(
        badge, Awaited(Bound(this, [this](const BuyBadgeResponse& reply) { OnDrawn(reply.badgeId); })), {});
}

void UIShopRuvuveruvu::DrawWithTicket(const ConfirmUseItemData& price) {
    const std::string badge = Draw();
    if (badge == "0") return;
    ServerBridges::ruvuveruvu.BuyBadgeItemWithInventoryItem(
        price.itemID, price.itemCount, badge,
        Awaited(
            Bound(this, [this](const response_ChangeInventoryItemToBadgeItem& reply) { OnDrawn(reply.get_badge_id); })),
        {});
}

void UIShopRuvuveruvu::OnDrawn(int badgeID) {
    // The list and the result wait until the effect hands over its rewards, so the new badge does
    // not show up behind it.
    EffectControl::Fx_GachaWait(GachaFx::Normal, {{RewardItemType::Badge, badgeID, 1}},
                                Bound(this, [this, badgeID](const EffectControl::Rewards&) {
                                    ShowBadgeList(std::to_string(badgeID));
                                    ShowResult(std::to_string(badgeID));
                                    ShowMyBadges();
                                }));
}

void UIShopRuvuveruvu::ShowResult(const std::string& itemID) {
    const Ruvuveruvu& result = *GameSystem::Instance().ruvuveruvu;
    ResultWindow->SetActive(true);
    // Clip and text come from the shared Ruvuveruvu object, so they must be in place before this
    // call; BuyEmoticon writes them ahead of its request.
    obj_Result_Item->Play(result.ResultClip);
    lbl_Result_text->SetText(result.ResultText);
    const std::string effect = Tables().EquipData.WithItemID[itemID].Text("text");
    const int more = MainSystem::CheckEquipItemSetItemCount(itemID); // emoticons that come with it
    // The item's own words go first. Without them, 3 emoticons that come along make 4 with the
    // item itself, and with none the line stays empty.
    lbl_Result_skill->SetText(effect != "-" ? effect : more ? Format(Text(Words::TimesCount), {more + 1}) : "");
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Level_Up);
}

// --- An emoticon is bought

void UIShopRuvuveruvu::OnClickBuyEmotionItem(const std::string& itemID) {
    const DataRow emoticon = Tables().EquipData.WithItemID[itemID];
    UIControl::ConfirmPrice(Format(Text(Words::AskToGetFromBadgeShop), {emoticon["item_name"]}), Text(Words::OK),
                            {QorExtensions::ToCurrency(emoticon["price_type"]), emoticon.Int("price")},
                            Bound(this, [this, emoticon] { BuyEmoticon(emoticon); }));
}

void UIShopRuvuveruvu::BuyEmoticon(const DataRow& emoticon) {
    Ruvuveruvu& result = *GameSystem::Instance().ruvuveruvu;
    result.ResultClip = emoticon["clip_name"];
    result.ResultText = Format(Text(Words::ForYou), {emoticon["item_name"]});
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    ServerBridges::ruvuveruvu.BuyEmoticonItem(emoticon,
                                              Bound(this,
                                                    [this, emoticon] {
                                                        ShowEmoticonList();
                                                        ShowResult(emoticon["item_id"]);
                                                    }),
                                              {});
}

// --- Putting on

void UIShopRuvuveruvu::ApplyBadgeItem(const std::string& itemID) { Wear(itemID, true); }

void UIShopRuvuveruvu::ApplyEmoticonItem(const std::string& itemID, Vec2 place, bool isHaved) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // A single owned emoticon goes on at once. An owned set opens so that one can be picked, and
    // what isn't owned opens as a preview with an empty callback, so nothing can be worn from it.
    if (isHaved && MainSystem::CheckEquipItemSetItemCount(itemID) == 0) return OnConfirmApplyEmoticon(itemID);
    std::function<void(std::string)> chosen;
    if (isHaved) chosen = Bound(this, &UIShopRuvuveruvu::OnConfirmApplyEmoticon);
    UIControl::Open_ShopRuvuveruvuEmoticonSet(itemID, place, !isHaved, chosen);
}

void UIShopRuvuveruvu::OnConfirmApplyEmoticon(const std::string& itemID) { Wear(itemID, false); }

void UIShopRuvuveruvu::Wear(const std::string& itemID, bool isBadge) {
    using enum UserData::EquipSlotType;
    if (Memory::Instance().UserData.Equipped(isBadge ? MainBadge : MainEmoticon) == itemID)
        return Say(Words::WearingAlready);
    ServerBridges::badge.ChangeBadgeItem(
        itemID, isBadge ? "1" : "2",
        Awaited(Bound(this,
                      [this](const ChangeBadgeResponse&) {
                          ShowMyBadges();
                          // Called directly, not through Close, so an open result window doesn't
                          // stop it. The message travels as the follow-up action, which the way
                          // back receives.
                          CloseWithCallback([] { Say(Words::WearingItNow, SoundIndex::Success); });
                      })),
        {});
}
