/*
 * Shows one material of a recipe; Set writes the whole slot from its arguments and keeps none of
 * them, so it has to be called again when a count changes.
 */
#include "collection/UICombineMaterialSlot.h"

#include "core/Memory.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UICombineMaterialSlot>;

void UICombineMaterialSlot::Fields(FieldList& f) {
    f("countFrame", countFrame)("needCountText", needCountText)("needItemName", needItemName)("itemIconImage",
                                                                                              itemIconImage);
}

void UICombineMaterialSlot::Set(const DataRow& material, int owned, int needed) {
    needCountText->SetText(Format("{0} / {1}", {owned, needed}));
    // Text and frame switch at the same point: 3 of 3 already counts as enough.
    needCountText->color = owned < needed ? Color::Bytes(255, 30, 35) : Color();
    countFrame->SetSprite(std::string(owned < needed ? "chip_cream" : "chip_on"));
    needItemName->SetText(std::string(material["name"]));
    itemIconImage->SetSprite(Memory::Instance().IconAtlas, std::string(material["icon"]));
}
