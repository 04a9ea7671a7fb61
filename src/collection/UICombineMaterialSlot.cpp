#include "collection/UICombineMaterialSlot.h"

#include "core/Memory.h"
#include "ui/AtlasImage.h"

static const Kind<UICombineMaterialSlot> kind("UICombineMaterialSlot");

void UICombineMaterialSlot::Fields(FieldList& f) {
    f("needCountText", needCountText)("needItemName", needItemName)("itemIconImage", itemIconImage);
}

void UICombineMaterialSlot::Set(const DataRow& material, int owned, int needed) {
    needCountText->SetText(Format("{0} / {1}", {owned, needed}));
    needCountText->color = owned < needed ? Color::Bytes(255, 30, 35) : Color();
    needItemName->SetText(std::string(material["name"]));
    itemIconImage->SetSprite(Memory::Instance().IconAtlas, std::string(material["icon"]));
}
