/*
 * Shows one recipe as an icon with a badge, and with more detail where the node carries an addon.
 * UpdateSlot takes in the recipe, and UpdateState works out whether its creature is collected,
 * whether it is unlocked and how far the mix is; drawing and touches both rely on these. A touch
 * on a locked recipe gives a hint, on a collected one it leads to the creature, and otherwise it
 * opens the recipe panel.
 */
#include "collection/UICombineLabListSlot.h"

#include "collection/Openers.h"
#include "collection/UICombineLabListSlot_Addon.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "core/rules/Recipes.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UICombineLabListSlot>;

void UICombineLabListSlot::Fields(FieldList& f) { f("icon", icon)("stateBadge", stateBadge)("stateText", stateText); }

void UICombineLabListSlot::Created() {
    // May be null, as the addon is optional; UpdateState then skips it.
    theAddon = GetNode().Get<UICombineLabListSlot_Addon>();
    icon->Init([this](int) { OnClickItem(); }, 0, true);
}

void UICombineLabListSlot::UpdateSlot(DataRow recipe) {
    combinDB = std::move(recipe);
    mixGnarDB = Tables().GetGnarletData(GnarType::Mix, combinDB["result_id"]);
    result_gnar_id = combinDB.Int("result_id");
    icon->SetIcon(SpritePtr()); // the row may have shown another
    UpdateState();
}

void UICombineLabListSlot::UpdateState() {
    // There is nothing to draw until UpdateSlot has brought a recipe.
    if (!combinDB) return;
    condition_state = MainSystem::CheckComineListState(combinDB);
    is_collected = MainSystem::GetGnarCount(GnarType::Mix, result_gnar_id) > 0;
    // Owning the result is enough to unlock the row, even if the state says that the creature to
    // start from is not collected.
    is_unlocked = is_collected || condition_state != CombineState::NoCollectedGnarlet;
    const GnarType look = mixGnarDB["anime_asset"] == "-" ? GnarType::Normal : GnarType::Rare;
    icon->SetIcon(WebResourceType::GnarletIcon,
                  is_unlocked ? std::string(mixGnarDB["sprite"]) : MainSystem::EmtryIcon(look, false));
    icon->GetNode().Get<Image>()->SetSprite(std::string(is_collected ? "slot_mix" : is_unlocked ? "slot" : "slot_off"));
    ShowBadge();
    if (theAddon) FillAddon();
}

void UICombineLabListSlot::ShowBadge() {
    struct Badge {
        int textId;
        const char* picture;
    };
    const bool costsStars = combinDB.Int("price_type") == Number(CurrnecyType::Star);
    // The state's number is the index, so this order has to follow CombineState. State 1 names
    // stars or coins, depending on the price.
    const std::array badges = {Badge{Words::NeedMaterials, "chip_off"},
                               Badge{costsStars ? Words::NeedStars : Words::NeedCoins, "chip_cream"},
                               Badge{Words::ReadyToMix, "chip_on"}}; // by state
    const auto state = static_cast<size_t>(condition_state);
    // A state from 3 up has no badge, and a negative one would become a huge size_t and have none
    // either. A collected creature needs no badge in any state.
    const bool shown = !is_collected && state < badges.size();
    stateBadge->GetNode().SetActive(shown);
    if (!shown) return;
    stateBadge->SetSprite(std::string(badges[state].picture));
    stateText->SetText(Text(badges[state].textId));
}

void UICombineLabListSlot::FillAddon() {
    std::vector<RewardItemInfo> materials;
    // Unused places have id 0 and are left out, so ids 4, 0, 7 give the addon two materials.
    std::ranges::copy_if(MaterialsOf(combinDB), std::back_inserter(materials),
                         [](const RewardItemInfo& material) { return material.id > 0; });
    // The price is put in the same form as a material, with the currency's number as its id.
    const RewardItemInfo price{RewardItemType::Currency, Number(QorExtensions::ToCurrency(combinDB["price_type"])),
                               combinDB.Int("price_value")};
    theAddon->UpdateAddon(MainSystem::GnarletName(mixGnarDB), is_collected, materials, price,
                          [this] { OnClickItemAddon(); });
}

// --- Touches

void UICombineLabListSlot::OnClickItem() {
    if (!is_unlocked) return TellHint();
    if (is_collected) return UIControl::Open_GnarletDetail(GnarType::Mix, result_gnar_id);
    OpenRecipe();
}

void UICombineLabListSlot::OnClickItemAddon() {
    if (!is_unlocked) return TellHint();
    if (is_collected) {
        // Here a collected creature is passed to whoever has set OnClickEvent, while a touch on
        // the icon opens its detail page directly. With no handler set, nothing happens.
        if (OnClickEvent) OnClickEvent(GnarType::Mix, result_gnar_id);
        return;
    }
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    OpenRecipe();
}

void UICombineLabListSlot::OpenRecipe() {
    // The panel gets the state from the last UpdateState. It calls UpdateState after the mix, so
    // this row turns to collected without a rebuild of the list.
    UIControl::Open_CombineInfo(condition_state, std::string(combinDB["id"]),
                                Bound(this, &UICombineLabListSlot::UpdateState));
}

// The hint is the text that the recipe panel shows as its description.
void UICombineLabListSlot::TellHint() const { Say(combinDB.Text("dis"), SoundIndex::Window_Open); }
