#include "collection/Inventory.h"

#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/PartOf.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/InventoryServerBridge.h"
#include "net/ServerBridges.h"

static const PartOf<GameSystem, Inventory> part(&GameSystem::inventory);

void Inventory::Sell(const InvenItemData& data, int sellCount, Action onComplete, int sellMinimumCount) {
    const int price = data.data.Int("sell_price");
    if (data.type == RewardItemType::MaterialItem) {
        ServerBridges::inventory.SellMaterialItem(data, sellCount, sellCount * price,
                                                  [onComplete = std::move(onComplete)](const SellMaterialResult& sold) {
                                                      OnCompleteSell(sold.material_count, onComplete);
                                                  });
    } else if (data.type == RewardItemType::InventoryItem) {
        const int bundles = sellMinimumCount ? sellCount / sellMinimumCount : 0;
        ServerBridges::inventory.SellInventoryItem(
            data, sellCount, bundles * price,
            [onComplete = std::move(onComplete)](const response_ChangeInventoryItemToCurrency& sold) {
                OnCompleteSell(sold.use_item_count, onComplete);
            });
    }
}

void Inventory::OnCompleteSell(int soldCount, const Action& onComplete) {
    MainScene::ShowUserInfo();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    Dialogs::CloseLoading();
    Say(Format(Text(373), {soldCount}), SoundIndex::Success);
    if (onComplete) onComplete();
}
