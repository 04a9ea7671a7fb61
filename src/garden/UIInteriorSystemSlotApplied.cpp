#include "garden/UIInteriorSystemSlotApplied.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/asset/Atlas.h"
#include "ui/SkinPlacement.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIInteriorSystemSlotApplied>;

void UIInteriorSystemSlotApplied::Created() {
    button->OnClick([this] {
        if (skin && onClickResult) onClickResult(skin);
    });
}

void UIInteriorSystemSlotApplied::Set(SkinType type, const std::string& skinItemID) {
    const Memory& memory = Memory::Instance();
    skin = Tables().SkinData.FindSkin(type, skinItemID);
    SkinPlacement::InAppliedSlot(type).Show(*picture,
                                            memory.SkinsAtlas ? memory.SkinsAtlas->Find(skin["sprite"]) : nullptr);
    picture->GetNode().alpha = SkinShop::IsOwned(skin) ? 1 : 0.5f;
}
