#include "collection/UIInventory.h"

#include "collection/UIInventorySlot.h"
#include "core/Above.h"
#include "core/CollectionReward.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/ServerTime.h"
#include "ui/UIControl.h"

template class engine::Kind<UIInventory>;
template class Opens<UIInventory, UIControl::Open_Inventory>;

using enum RewardItemType;

void UIInventory::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("gridView", gridView);
}

void UIInventory::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    gridView->Init(0, [this](ScrollGrid& grid, int index, int, int) { return OnGetItemByRowColumn(grid, index); });
}

void UIInventory::Show(Action onClosed) {
    closeResultHandler = std::move(onClosed);
    UpdateData();
    SyncServerTime(Bound(this, [this](bool, DateTime) {
        gridView->SetCount(static_cast<int>(datas.size()), false);
        UIBasePanel::Show();
    }));
}

void UIInventory::Close() {
    GameSystem::Instance().collectionReward->UpdateCollectionRewardState();
    if (Action closed = std::exchange(closeResultHandler, {})) closed();
    UIBasePanel::Close();
}

void UIInventory::UpdateData() {
    datas.clear();
    const LocalDB& tables = Tables();
    auto add = [this](RewardItemType type, const auto& rows) {
        for (const DataRow& row : rows) {
            const InvenItemData item{type, row};
            const bool onlyOwned = row["show_type"] == "1";
            if (row["get"] == "1" && (!onlyOwned || UIInventorySlot::OwnedCount(item) > 0)) datas.push_back(item);
        }
    };
    add(MaterialItem, tables.Materials);
    add(InventoryItem, tables.InventoryItems);
}

Node* UIInventory::OnGetItemByRowColumn(ScrollGrid& grid, int index) {
    if (index < 0 || index >= static_cast<int>(datas.size())) return nullptr;
    auto& slot = grid.NewCell<UIInventorySlot>("ItemPrefab");
    slot.itemData = datas[static_cast<size_t>(index)];
    auto opens = [this](auto& panel) {
        return [this, &panel](InvenItemData item) {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            panel(std::move(item), Bound(this, &UIInventory::ChangeValueAndUpdateSlots));
        };
    };
    slot.onClickCombineItemEvent = opens(UIControl::Open_InventoryCombine);
    slot.onClickSellItemEvent = opens(UIControl::Open_InventorySell);
    slot.UpdateSlot();
    return &slot.GetNode();
}

void UIInventory::ChangeValueAndUpdateSlots() {
    MainScene::UpdateGachaMachine();
    MainScene::UpdateGnarletCombineSlots();
    gridView->RefreshVisible();
}
