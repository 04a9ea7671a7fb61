/*
 * Sells skins from rows of the skin table: lists them, shows their price or the condition for
 * having them, and buys one or many. Open fills a GardenSkinInfo for the preview, whose confirmed
 * button leads to Buy. BuyAll adds up the prices, asks once and hands the rows to BuyNext, which
 * buys them one after another. Ownership is not stored here but checked as a condition each time.
 */
#include "ui/SkinShop.h"

#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "net/SkinServerBridge.h"
#include "ui/GardenSkinInfo.h"
#include "ui/UIControl.h"
#include "ui/Words.h"

namespace {

struct Sum {
    int stars = 0, coins = 0;
};

// Only stars and coins are added up; a price in another currency leaves both sums as they are.
// Prices of 30 stars, 20 stars and 100 coins give 50 and 100.
Sum SumOf(const DataRows& skins) {
    Sum sum;
    for (const DataRow& skin : skins) {
        const ConfirmMoneyData price = SkinShop::Price(skin);
        if (price.currencyType == CurrnecyType::Star) sum.stars += price.currencyValue;
        if (price.currencyType == CurrnecyType::Coin) sum.coins += price.currencyValue;
    }
    return sum;
}

// With both sums at 0 the wording for coins is used.
std::string PriceText(const Sum& sum, size_t count) {
    const int pieces = static_cast<int>(count);
    if (sum.stars && sum.coins) return Format(Text(Words::PiecesForStarsAndCoins), {pieces, sum.stars, sum.coins});
    return sum.stars ? Format(Text(Words::PiecesForStars), {pieces, sum.stars})
                     : Format(Text(Words::PiecesForCoins), {pieces, sum.coins});
}

} // namespace

// The fallback of -1 keeps a row without a condition number apart from condition type 0.
bool SkinShop::IsOwned(const DataRow& skin) {
    return ConditionCheckSystem::Instance().CheckCondition(static_cast<ConditionType>(skin.Int("con_cnv", -1)),
                                                           skin.Int("check_id_v2"), skin.Int("check_count_v2"));
}

DataRows SkinShop::Listed(SkinType type) {
    DataRows skins = Tables().SkinData.GetSkinList(type);
    // The "get" field decides: 1 is listed in any case, 2 only once owned, and other values are
    // dropped.
    std::erase_if(skins,
                  [](const DataRow& skin) { return skin["get"] != "1" && (skin["get"] != "2" || !IsOwned(skin)); });
    return skins;
}

std::string SkinShop::Condition(const DataRow& skin) {
    return ConditionCheckSystem::Instance().StringCondition(skin["con_cnv"], skin["check_id_v2"],
                                                            skin["check_count_v2"]);
}

ConfirmMoneyData SkinShop::Price(const DataRow& skin) {
    return {static_cast<CurrnecyType>(skin.Int("price_type")), skin.Int("price")};
}

void SkinShop::ShowPrice(const DataRow& skin, Image& icon, Label& value) {
    const int currency = Number(QorExtensions::ToCurrency(skin["price_type"]));
    icon.SetSprite(Icon(MainSystem::GetIconFromPriceType(currency, false)));
    value.SetText(skin["price"]);
}

// An owned skin gets only a button to close, one not priced in Cash a buy button with its price,
// and one priced in Cash no button but a line on how to get it.
void SkinShop::Open(const DataRow& skin, Action onBought, Action onFailed) {
    auto info = std::make_shared<GardenSkinInfo>();
    const ConfirmMoneyData price = Price(skin);
    GardenSkinInfo::Choice& choice = info->choices[0];
    if (IsOwned(skin)) {
        choice = {.show = true, .message = Text(Words::Close)};
    } else if (price.currencyType != CurrnecyType::Cash) {
        choice = {.show = true, .usePrice = true, .price = price, .message = Text(Words::Buy)};
        // Captures copies of the row and both callbacks, as the player may confirm long after Open
        // has returned.
        choice.confirmed = [=](const ConfirmMoneyData&) { Buy(skin, onBought, onFailed); };
    } else {
        info->showMessage = true;
        info->helpMessage = Format(Text(Words::HowToGetIt), {Condition(skin)});
    }
    OpenPreview(skin, info);
}

void SkinShop::OpenPreview(const DataRow& skin, std::shared_ptr<GardenSkinInfo> info) {
    info->enableUI = true;
    info->skinType = static_cast<SkinType>(skin.Int("type"));
    // Town backgrounds and floors go by their sprite, the other types by item_id; the preview gets
    // either in the same argument.
    const bool byPicture = info->skinType == SkinType::TownBG || info->skinType == SkinType::TownFloor;
    UIControl::Open_SkinPreview(skin[byPicture ? "sprite" : "item_id"], skin.Text("name"), std::move(info));
}

void SkinShop::AskToUse(Action use) {
    UIControl::ConfirmTypeTwoBtn(
        Text(Words::YoursAskToPutUp), Text(Words::LookAround), Text(Words::UseItNow),
        [=](ConfirmList answer) {
            if (answer == ConfirmList::Result2) use();
        },
        ConfirmList::Result2);
}

void SkinShop::Buy(const DataRow& skin, Action onBought, Action onFailed) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    // The same onFailed fills both of the last two callbacks, so the caller can't tell those
    // outcomes apart.
    ServerBridges::gardenTownSkin.BuySkinItem(Price(skin), skin, std::move(onBought), onFailed, onFailed);
}

void SkinShop::BuyAll(DataRows skins, Action onBought, Action onFailed) {
    const Sum sum = SumOf(skins);
    const std::string words = PriceText(sum, skins.size());
    // Shared, so that the chain of purchases passes a pointer along and not a copy of the list.
    // The sum and the words are made before this, as the move takes the rows out of skins.
    auto list = std::make_shared<const DataRows>(std::move(skins));
    UIControl::Confirm(words, Text(Words::Buy), [=](bool yes) {
        // Both sums must be covered before the first purchase; after a no, neither callback runs.
        if (yes && CanPay({CurrnecyType::Star, sum.stars}) && CanPay({CurrnecyType::Coin, sum.coins}))
            BuyNext(list, 0, onBought, onFailed);
    });
}

// Buys the row at index and goes on to the next only from its success callback, so purchases never
// overlap: with three rows, index 3 ends the chain. The end of the list and a lack of money both
// finish with onBought, while a failed purchase stops the chain with onFailed and keeps those
// before it.
void SkinShop::BuyNext(std::shared_ptr<const DataRows> skins, size_t index, Action onBought, Action onFailed) {
    // The balance may have changed on the way.
    if (index == skins->size() || !CanPay(Price((*skins)[index]))) return onBought();
    Buy((*skins)[index], [=] { BuyNext(skins, index + 1, onBought, onFailed); }, onFailed);
}
