#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"
#include "core/data/DataRow.h"

struct GardenSkinInfo;

// What the windows that dress garden and town do alike with rows of the skin table: who owns them, and buying them.
struct SkinShop {
    static bool IsOwned(const DataRow& skin);
    // What there is to choose from. Some are a secret until the player has them.
    static DataRows Listed(SkinType type);
    // What unlocks it, in the player's words.
    static std::string Condition(const DataRow& skin);
    // In currency 0: it is not for sale.
    static ConfirmMoneyData Price(const DataRow& skin);
    static void ShowPrice(const DataRow& skin, Image& icon, Label& value);

    // Shows it up close. One that is for sale can be bought there; of others the player learns how to get them.
    // `onFailed` runs when it could not be bought, once the player has been told why.
    static void Open(const DataRow& skin, Action onBought, Action onFailed);
    // Shows it up close with what the caller offers.
    static void OpenPreview(const DataRow& skin, std::shared_ptr<GardenSkinInfo> info);
    // After a purchase, over the list that shows it already: whether to put it up straight away.
    static void AskToUse(Action use);
    // Names the sum, and buys one after the other. What was bought before a failure, or before the money ran out, stays
    // bought.
    static void BuyAll(DataRows skins, Action onBought, Action onFailed);

private:
    static void Buy(const DataRow& skin, Action onBought, Action onFailed);
    static void BuyNext(std::shared_ptr<const DataRows> skins, size_t index, Action onBought, Action onFailed);
};
