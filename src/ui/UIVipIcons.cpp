/*
 * Plays the clips of the player's passes on animated icons, either as a row filled from
 * vipClipList or on one icon chosen by vipID. The single icon and its text are optional, and their
 * updates skip a missing one.
 */
#include "ui/UIVipIcons.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/text/Utf.h"
#include "ui/AtlasImageAnimator.h"
#include "ui/ShowRows.h"

template class engine::Kind<UIVipIcons>;

void UIVipIcons::Fields(FieldList& f) {
    f.Maybe("iconGrid", iconGrid).Maybe("VIPIcon", VIPIcon).Maybe("VIPText", VIPText);
}

void UIVipIcons::Created() {
    // Collected once: icons added to the grid later are not in the row.
    if (iconGrid) VIPIcons = iconGrid->AllBelow<AtlasImageAnimator>();
    for (auto* icon : VIPIcons) icon->GetNode().SetActive(false);
}

void UIVipIcons::UpdateVIPIcons() {
    ShowRows(VIPIcons, Memory::Instance().VIP_Data.vipClipList,
             [](AtlasImageAnimator& icon, const std::string& clip) { icon.Play(clip); });
}

void UIVipIcons::EnableVIPIcon(bool enable) {
    if (VIPIcon) VIPIcon->GetNode().SetActive(enable);
}

void UIVipIcons::UpdateVIPIcon(int vipID) {
    std::string_view clip = Tables().VipLocalData[vipID]["clip_name"];
    // Spaces around the table's clip name are cut off, so that Play gets the bare name.
    if (VIPIcon) VIPIcon->Play(std::string(engine::Trim(clip)));
}

void UIVipIcons::UpdateVIPText(const std::string& text) {
    if (VIPText) VIPText->SetText(text);
}
