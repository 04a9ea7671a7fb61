/*
 * Holds the loading cover that is raised by hand and turns a shortage of money or items into a
 * fitting dialog. Both forms of CanPay only compare and ask: they deduct nothing, and true means
 * that no dialog was opened. An item price that is really a currency goes on to the money form and
 * so ends in NeedsMore.
 */
#include "core/Dialogs.h"

#include "core/MainSystem.h"
#include "core/ShopStore.h"
#include "core/Tables.h"
#include "core/Words.h"

// One optional, not a counter: a second ShowLoading replaces the first Cover, and a single
// CloseLoading ends it.
static std::optional<Cover> coverByHand;

void Dialogs::ShowLoading(const Action& then) {
    coverByHand.emplace();
    if (then) then();
}

void Dialogs::CloseLoading() { coverByHand.reset(); }

void Say(std::string text, SoundIndex sound, Action then) {
    Dialogs::MessageBox(sound, std::move(text), Text(Words::OK), std::move(then));
}

void Say(int textId, SoundIndex sound, Action then) { Say(Text(textId), sound, std::move(then)); }

void NeedsMore(CurrnecyType currency, Action onStoreClosed) {
    // Indexed by the currency's number, so the order must follow CurrnecyType; a number above 2
    // makes at() throw.
    constexpr std::array tabs = {StoreCategory::Package, StoreCategory::Coin, StoreCategory::Star};
    Dialogs::ConfirmToGoShop(Text(currency == CurrnecyType::Star ? Words::NeedMoreStars : Words::NeedMoreCoins),
                             Text(Words::OK), tabs.at(static_cast<size_t>(currency)), Action(),
                             std::move(onStoreClosed));
}

bool CanPay(const ConfirmMoneyData& price, Action onStoreClosed) {
    if (MainSystem::GetCurrency(price.currencyType) >= price.currencyValue) return true;
    NeedsMore(price.currencyType, std::move(onStoreClosed));
    return false;
}

bool CanPay(const ConfirmUseItemData& price, Action onStoreClosed) {
    if (price.itemType == RewardItemType::Currency)
        return CanPay(ConfirmMoneyData{static_cast<CurrnecyType>(price.itemID), price.itemCount},
                      std::move(onStoreClosed));
    if (MainSystem::GetItemHaveCount(price.itemID) >= price.itemCount) return true;
    // Watering cans have their own text and tab, so they are tested before the general store. For
    // an item that the store doesn't sell there is only a box, and onStoreClosed is dropped.
    if (price.itemID == Tables().TicketItem.Watercan.itemID)
        Dialogs::ConfirmToGoShop(Text(Words::NeedMoreCans), Text(Words::OK), StoreCategory::Watercan, Action(),
                                 std::move(onStoreClosed));
    else if (ShopStore::SellsItem(price.itemID))
        Dialogs::ConfirmToGoShop(Text(Words::NotEnoughVisitStore), Text(Words::OK), StoreCategory::Items, Action(),
                                 std::move(onStoreClosed));
    else
        Say(Words::NotEnough);
    return false;
}
