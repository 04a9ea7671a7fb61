/*
 * Lists the player's materials and items in a scrolling grid, from which they can be combined or
 * sold. Show syncs the server time and then builds the list afresh; later changes in the
 * belongings rebuild it and keep the scroll position. Cells are drawn from `datas` by index, so
 * the list is rebuilt before the grid gets its count.
 */
#include "collection/UIInventory.h"

#include "collection/Openers.h"
#include "collection/UIInventorySlot.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/ServerTime.h"

template class engine::Kind<UIInventory>;
void UIControl::Open_Inventory() { UIBasePanel::Create<UIInventory>().Show(); }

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

void UIInventory::Show() {
    // The outcome of the sync is not looked at: the bag opens once the callback runs.
    SyncServerTime(Bound(this, [this](bool, DateTime) {
        ShowContent(false);
        UIBasePanel::Show();
    }));
}

void UIInventory::Update() {
    if (belongings.HaveChanged()) ShowContent(true);
}

void UIInventory::ShowContent(bool keepPosition) {
    // With the old list emptied, UpdateData finds nothing listed before, so used-up things drop
    // out when the bag is opened anew.
    if (!keepPosition) datas.clear();
    UpdateData();
    gridView->SetCount(static_cast<int>(datas.size()), keepPosition);
    gridView->RefreshVisible();
}

void UIInventory::UpdateData() {
    const std::vector<InvenItemData> before = std::exchange(datas, {});
    const LocalDB& tables = Tables();
    auto add = [&](RewardItemType type, const auto& rows) {
        for (const DataRow& row : rows) {
            const InvenItemData item{type, row};
            // With show_type "1" and none owned, a row is left out on opening but stays if it was
            // listed a moment ago. With another show_type it is listed even at zero. Either way
            // "get" must be "1".
            const bool onlyOwned = row["show_type"] == "1";
            // What is used up stays: the next row must not slide under the finger.
            const bool isListed = std::ranges::count(before, row, &InvenItemData::data) > 0;
            if (row["get"] == "1" && (!onlyOwned || isListed || UIInventorySlot::OwnedCount(item) > 0))
                datas.push_back(item);
        }
    };
    add(MaterialItem, tables.Materials);
    add(InventoryItem, tables.InventoryItems);
}

Node* UIInventory::OnGetItemByRowColumn(ScrollGrid& grid, int index) {
    if (index < 0 || index >= static_cast<int>(datas.size())) return nullptr;
    auto& slot = grid.NewCell<UIInventorySlot>("ItemPrefab");
    slot.itemData = datas[static_cast<size_t>(index)];
    auto opens = [](auto& panel) {
        // The captured reference is to an opener function, not to a local, so it still holds when
        // the slot is touched later.
        return [&panel](InvenItemData item) {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            panel(std::move(item));
        };
    };
    slot.onClickCombineItemEvent = opens(UIControl::Open_InventoryCombine);
    slot.onClickSellItemEvent = opens(UIControl::Open_InventorySell);
    slot.UpdateSlot();
    return &slot.GetNode();
}
