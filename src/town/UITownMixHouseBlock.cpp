/*
 * Fills one block of the street from its table row: where it stands, its picture, and the
 * residents in front of it whom the player owns. Residents needs no block, so the window that
 * tells about a block reads the same four places through it.
 */
#include "town/UITownMixHouseBlock.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"

template class engine::Kind<UITownMixHouseBlock>;

void UITownMixHouseBlock::Fields(FieldList& f) {
    f("blockButton", blockButton)("blockImage", blockImage)("childBlocks", childBlocks);
}

void UITownMixHouseBlock::Created() {
    blockButton->OnClick([this] {
        if (onClickOpenInfo) onClickOpenInfo(*this);
    });
}

std::array<DataRow, 4> UITownMixHouseBlock::Residents(const DataRow& row) {
    std::array<DataRow, 4> residents;
    for (int i = 0; i < 4; ++i) {
        // Columns run from mix_id_1 to mix_id_4. A "-" leaves the row empty, so the index stays
        // the place.
        const std::string id = row[Format("mix_id_{0}", {i + 1})];
        if (id != "-") residents[static_cast<size_t>(i)] = Tables().GetGnarletData(GnarType::Mix, id);
    }
    return residents;
}

void UITownMixHouseBlock::Show(const DataRow& row) {
    BlockID = row["id"];
    // Both count from 1: grid_x 2 and layer 1 give x = 528, y = 314.
    GetNode().SetLocalPosition({(row.Float("grid_x") - 1) * 328 + 200, (row.Float("layer") - 1) * 108 + 314});
    const Ref<const engine::SpriteAtlas> pictures = Memory::Instance().TownAtlas;
    if (!pictures) return;
    blockImage->SetSprite(pictures->Find(row["sprite_name"]));
    const std::array<DataRow, 4> residents = Residents(row);
    for (size_t i = 0; i < residents.size(); ++i) {
        // The row is tested first, for an empty one has no id to count.
        const bool isHome = residents[i] && MainSystem::GetGnarCount(GnarType::Mix, residents[i]["id"]) > 0;
        childBlocks[i]->GetNode().SetActive(isHome);
        if (isHome) childBlocks[i]->SetSprite(pictures->Find(residents[i]["object_name"]));
    }
}
