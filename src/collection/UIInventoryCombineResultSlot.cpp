/*
 * Fills one cell in a list of combining results: count and chance are shown as the text they
 * arrive as, while the icon is looked up in the materials or the items table, whichever the
 * result's type calls for.
 */
#include "collection/UIInventoryCombineResultSlot.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UIInventoryCombineResultSlot>;

void UIInventoryCombineResultSlot::Fields(FieldList& f) { f("count", count)("prob", prob)("icon", icon); }

void UIInventoryCombineResultSlot::Show(const DataRow& result, const std::string& chance) {
    const LocalDB& tables = Tables();
    const bool isMaterial = result.Int("item_type") == Number(RewardItemType::MaterialItem);
    const DataRow thing = (isMaterial ? tables.Materials : tables.InventoryItems)[result["item_id"]];
    count->SetText(result["item_count"]);
    prob->SetText(chance);
    icon->SetSprite(Memory::Instance().IconAtlas, thing["icon"]);
}
