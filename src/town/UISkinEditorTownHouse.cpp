/*
 * Lists the house skins in a grid and hands one picture name back to the caller. A touched skin
 * that is owned goes to a preview, while another goes through the shop first and, once bought, can
 * go on to the same preview. The confirmed name, or an empty one from the reset button, ends in
 * OnCompleteSetSkin, which closes the window and answers the caller.
 */
#include "town/UISkinEditorTownHouse.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "town/Openers.h"
#include "town/UISkinEditorSlot.h"
#include "town/Words.h"
#include "ui/GardenSkinInfo.h"
#include "ui/SkinShop.h"

template class engine::Kind<UISkinEditorTownHouse>;

void UIControl::Open_SkinEditorTownHouse(std::string seedID, std::string houseName,
                                         std::function<void(std::string)> onSelect) {
    UIBasePanel::Create<UISkinEditorTownHouse>().Show(seedID, houseName, onSelect);
}

void UISkinEditorTownHouse::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("resetButton", resetButton)("itemGrid", itemGrid);
}

void UISkinEditorTownHouse::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    resetButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        OnCompleteSetSkin("");
    });
    itemGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) { return OnGetItemByRowColumn(grid, index); });
}

// The seed id isn't used: the worn skin is found by name alone, so "tower_1" becomes "tower_3" and
// is compared with the sprite column.
void UISkinEditorTownHouse::Show(const std::string&, const std::string& houseName, Chosen handler) {
    changeSkinResultHandler = std::move(handler);
    // A house's pictures end in its size, and a skin is named after the largest.
    wornSprite = houseName.substr(0, houseName.find_last_of('_')) + "_3";
    UpdateContents();
    Show();
}

void UISkinEditorTownHouse::UpdateContents() {
    setDB = SkinShop::Listed(SkinType::Tower);
    itemGrid->SetCount(static_cast<int>(setDB.size()));
    itemGrid->RefreshVisible();
}

Node* UISkinEditorTownHouse::OnGetItemByRowColumn(ScrollGrid& grid, int index) {
    const DataRow& skin = setDB[static_cast<size_t>(index)];
    auto& slot = grid.NewCell<UISkinEditorSlot>("ItemPrefab");
    slot.Set(skin, [this](const DataRow& chosen) { OnClickItem(chosen); });
    // Set has put up the row's bare sprite; this replaces it with the one for the hour, such as
    // "day_tower_3" for "tower_3".
    slot.SetItemSprite(Format("{0}_{1}", {MainSystem::IsDay() ? "day" : "night", skin["sprite"]}));
    slot.SetWorn(false, false);
    slot.SetFrame(skin["sprite"] == wornSprite);
    return &slot.GetNode();
}

void UISkinEditorTownHouse::OnClickItem(const DataRow& skin) {
    if (SkinShop::IsOwned(skin)) return ShowOwned(skin);
    // Holds the skin by value, since the answer comes later and UpdateContents fills the list anew
    // before the skin is used.
    auto onBought = [this, skin] {
        UpdateContents();
        SkinShop::AskToUse(Bound(this, [this, skin] { ShowOwned(skin); }));
    };
    SkinShop::Open(skin, Bound(this, onBought), Bound(this, [this] { Close(); }));
}

void UISkinEditorTownHouse::ShowOwned(const DataRow& skin) {
    auto info = std::make_shared<GardenSkinInfo>();
    info->useToggle = true;
    info->choices[0] = {.show = true, .message = Text(Words::Choose)};
    info->choices[0].toggleConfirmed = Bound(this, &UISkinEditorTownHouse::OnCompleteSetSkin);
    SkinShop::OpenPreview(skin, info);
}

void UISkinEditorTownHouse::OnCompleteSetSkin(const std::string& result) {
    Close();
    // The handler is taken out as it is called, so one opening answers at most once. The cancel
    // button closes without calling it.
    if (auto chosen = std::exchange(changeSkinResultHandler, nullptr)) chosen(result);
}
