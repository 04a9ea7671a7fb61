/*
 * Draws one owned thing with its count, sale mark and buttons. The owner fills itemData and calls
 * UpdateSlot, which takes everything from there and can be called again for another item. Touches
 * go out through the two event handlers, which may be left unset.
 */
#include "collection/UIInventorySlot.h"

#include "collection/UIInventoryCooltime.h"
#include "core/MainSystem.h"
#include "core/rules/Selling.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIInventorySlot>;

void UIInventorySlot::Fields(FieldList& f) {
    f("icon", icon)("saleIcon", saleIcon)("countText", countText)("titleText", titleText);
    f("descriptionText", descriptionText)("combineButton", combineButton)("sellButton", sellButton);
}

void UIInventorySlot::Created() {
    cooltime = &combineButton->GetNode().GetOrAdd<UIInventoryCooltime>();
    // Remembered because UpdateSlot overwrites it when the store is full, and the same slot needs
    // it back afterwards.
    outlineColor = countText->style.outlineColor;
    combineButton->OnClick([this] {
        if (onClickCombineItemEvent) onClickCombineItemEvent(itemData);
    });
    sellButton->OnClick([this] {
        if (onClickSellItemEvent) onClickSellItemEvent(itemData);
    });
}

int UIInventorySlot::OwnedCount(const InvenItemData& item) {
    const int id = item.data.Int("id");
    return item.type == RewardItemType::MaterialItem ? MainSystem::GetMaterialCount(id)
                                                     : MainSystem::GetItemHaveCount(id);
}

void UIInventorySlot::UpdateSlot() {
    const DataRow& row = itemData.data;
    const int owned = OwnedCount(itemData);
    icon->SetSprite(Memory::Instance().IconAtlas, row["icon"]);
    icon->GetNode().alpha = owned > 0 ? 1 : 0.45f;

    // The limit is asked about for materials alone; other things keep the plain colours however
    // many there are.
    const bool isFull =
        itemData.type == RewardItemType::MaterialItem && !MainSystem::CheckMateInvenLimit(row.Int("id"), 0, "");
    countText->color = isFull ? Color::Bytes(255, 0, 0) : Color();
    countText->style.outlineColor = isFull ? Color() : outlineColor; // red is hard to read on brown
    countText->SetText(std::to_string(owned));
    countText->Changed();
    titleText->SetText(row["name"]);
    descriptionText->SetText(row.Text("comment"));
    // A sale on combining goes before one on selling; "-" in its column means there is none.
    MainSystem::SaleIcon(*saleIcon, row["sale_combine"] == "-" ? row["sale_sell"] : row["sale_combine"]);

    combineButton->GetNode().SetActive(row["result_random_key"] != "-");
    sellButton->GetNode().SetActive(Selling::IsForSale(row));
    // Comes after SetActive, because it asks whether the button shows: a hidden one starts no
    // countdown.
    if (combineButton->GetNode().Active()) cooltime->Show(row);
}
