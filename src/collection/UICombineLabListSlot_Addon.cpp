/*
 * Fills the wide form of a recipe row with name, materials, price and colours. Created ties the
 * button once to a handler that looks up the stored action at the moment of the touch, so
 * UpdateAddon can serve one recipe after another by replacing that action. UpdateAddon rewrites
 * every widget it owns, and ShowNeed gives materials and price the same rule for turning red.
 */
#include "collection/UICombineLabListSlot_Addon.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/AtlasImage.h"

template class engine::Kind<UICombineLabListSlot_Addon>;

void UICombineLabListSlot_Addon::Fields(FieldList& f) {
    f("background", background)("nameFrame", nameFrame)("showButton", showButton)("toMakeGroup", toMakeGroup);
    f("madeGroup", madeGroup)("nameText", nameText)("materialIcons", materialIcons)("materialCounts", materialCounts);
    f("priceIcon", priceIcon)("priceText", priceText);
}

void UICombineLabListSlot_Addon::Created() {
    showButton->OnClick([this] {
        if (onClickShowMix) onClickShowMix();
    });
}

void UICombineLabListSlot_Addon::UpdateAddon(std::string name, bool isCollected,
                                             const std::vector<RewardItemInfo>& materials, const RewardItemInfo& price,
                                             Action onShowMix) {
    const Memory& memory = Memory::Instance();
    nameText->SetText(std::move(name));
    onClickShowMix = std::move(onShowMix);
    // Goes over the places, not the materials: with two materials the third place is hidden, and a
    // fourth material would not be shown.
    for (size_t i = 0; i < materialIcons.size(); ++i) {
        const bool used = i < materials.size();
        materialIcons[i]->GetNode().SetActive(used);
        materialCounts[i]->GetNode().SetActive(used);
        if (!used) continue;
        const RewardItemInfo& needed = materials[i];
        materialIcons[i]->SetSprite(memory.IconAtlas,
                                    std::string(Tables().Materials[std::to_string(needed.id)]["icon"]));
        ShowNeed(*materialCounts[i], "x{0}", MainSystem::GetMaterialCount(needed.id), needed.count);
    }
    priceIcon->SetSprite(memory.IconAtlas, MainSystem::GetIconFromPriceType(price.id, false));
    ShowNeed(*priceText, "{0}", MainSystem::GetCurrency(price.id), price.count);
    toMakeGroup->SetActive(!isCollected);
    madeGroup->SetActive(isCollected);
    background->color = isCollected ? Color::Bytes(187, 216, 255) : Color::Bytes(255, 214, 221);
    nameFrame->color = isCollected ? Color::Bytes(143, 168, 229) : Color::Bytes(245, 184, 192);
}

// Only the need is printed; what the player has just picks the colour. Having 5 of 5 is enough, 4
// of 5 turns red.
void UICombineLabListSlot_Addon::ShowNeed(Label& label, const std::string& format, int have, int need) {
    label.color = have < need ? Color::Bytes(255, 30, 35) : Color();
    label.SetText(Format(format, {need}));
}
