/*
 * Sells through the server call that fits the entry's type, and reports to the player when the
 * answer comes. The price is worked out here and sent along, while the count in the message is
 * taken from the reply.
 */
#include "collection/Inventory.h"

#include "collection/Words.h"
#include "core/Dialogs.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/rules/Selling.h"
#include "net/InventoryServerBridge.h"
#include "net/ServerBridges.h"

// Shared end of both kinds of sale: sound and message come before the callback, which may be
// empty.
static void OnCompleteSell(int soldCount, const Action& onComplete) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    Say(Format(Text(Words::Sold), {soldCount}), SoundIndex::Success);
    if (onComplete) onComplete();
}

void Inventory::Sell(const InvenItemData& data, int sellCount, Action onComplete) {
    const int price = Selling::Price(data.data, sellCount);
    // The two kinds have their own calls and reply types, hence the two branches. For other types
    // nothing is sent and `onComplete` does not run.
    if (data.type == RewardItemType::MaterialItem) {
        ServerBridges::inventory.SellMaterialItem(data, sellCount, price,
                                                  [onComplete = std::move(onComplete)](const SellMaterialResult& sold) {
                                                      OnCompleteSell(sold.material_count, onComplete);
                                                  });
    } else if (data.type == RewardItemType::InventoryItem) {
        ServerBridges::inventory.SellInventoryItem(
            data, sellCount, price,
            [onComplete = std::move(onComplete)](const response_ChangeInventoryItemToCurrency& sold) {
                OnCompleteSell(sold.use_item_count, onComplete);
            });
    }
}
