/*
 * Runs the editor in which garden skins are tried on before they are applied. Two looks, for day
 * and for night, are kept as chosen in skinData and as worn in prevSkinData; choices go into
 * skinData through PutOn, and UpdateSkins then redraws both small gardens, the slots of the worn
 * parts and the list. The list itself is built by UpdateItemList from the open tab. Nothing here
 * changes the real garden: OnClickApply hands skinData to the confirm window, and leaving with the
 * two looks unequal asks first.
 */
#include "garden/UIInteriorSystem.h"

#include "assets/ContentVersionChecker.h"
#include "core/MainSystem.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/MainSceneControl.h"
#include "garden/Openers.h"
#include "garden/UIInteriorSystemPotSelectUI.h"
#include "garden/UIInteriorSystemSkinController.h"
#include "garden/UIInteriorSystemSlot.h"
#include "garden/UIInteriorSystemSlotApplied.h"
#include "garden/UIInteriorSystemTimeToggle.h"
#include "garden/Words.h"
#include "rewards/Openers.h"
#include "ui/SkinShop.h"
#include "ui/UILoopScrollTextCategoryToggle.h"

template class engine::Kind<UIInteriorSystem>;
void UIControl::Open_InteriorSystem(InteriorType category) { UIBasePanel::Create<UIInteriorSystem>().Show(category); }

namespace {

struct Tab {
    SkinType shows;
    int text;
};
// The order has to match InteriorType and the toggles, because one index serves all three. Toggle
// 3, for example, gets the caption Words::Pots and lists skins of SkinType::Pot.
constexpr Tab tabs[] = {
    {SkinType::Set, Words::Sets}, {SkinType::GardenBG, Words::Views},        {SkinType::GardenTable, Words::Shelves},
    {SkinType::Pot, Words::Pots}, {SkinType::RotationPot, Words::RoundPots}, {SkinType::Sprinkler, Words::Sprinklers}};

} // namespace

void UIInteriorSystem::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButtons)("applyButton", applyButton)("timeSetterButton", timeSetterButton);
    f("resetButton", resetButton)("copyButton", copyButton)("zoomInButton", zoomInButton)("zoomOutButton",
                                                                                          zoomOutButton);
    f("timezoneToggle_Min", timezoneToggle_Min)("timezoneToggle_Max", timezoneToggle_Max);
    f("categoryToggles", categoryToggles)("itemGrid", itemGrid)("potSelect", potSelect);
    f("theSkinController", theSkinController)("theSkinControllerZoomIn", theSkinControllerZoomIn);
    f("previewItemSlot", previewItemSlot)("zoomView", zoomView);
}

void UIInteriorSystem::Created() {
    UIBasePanel::Created();
    for (Button* button : cancelButtons) button->OnClick([this] { Leave(); });
    applyButton->OnClick([this] { OnClickApply(); });
    timeSetterButton->OnClick([this] { OnClickTimeSetter(); });
    resetButton->OnClick([this] { OnClickResetSkin(); });
    copyButton->OnClick([this] { OnClickCopySkin(); });
    zoomInButton->OnClick([this] { Zoom(true); });
    zoomOutButton->OnClick([this] { Zoom(false); });
    for (auto* toggle : {timezoneToggle_Min, timezoneToggle_Max})
        toggle->onCompleteToggle = [this] { ChangeTimeZone(); };
    for (size_t i = 0; i < categoryToggles.size(); ++i) {
        categoryToggles[i]->SetData(static_cast<int>(i));
        categoryToggles[i]->SetText(Text(tabs[i].text));
        categoryToggles[i]->onClick = [this](int index) { OnClickCategory(index); };
    }
    // Starts with no cells; UpdateItemList sets the count once there are rows to show.
    itemGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) { return OnUpdateItemSlots(grid, index); });
    for (auto* slot : previewItemSlot)
        slot->onClickResult = [this](const DataRow& skin) {
            Touched();
            OpenSkin(skin);
        };
}

void UIInteriorSystem::Show(InteriorType category) {
    ContentVersionChecker::CheckContentVersion();
    current_timezone = MainSystem::IsDay() ? Day : Night;
    for (auto* toggle : {timezoneToggle_Min, timezoneToggle_Max}) toggle->SetToggle(current_timezone == Day);
    // Scale zero is also how Close tells that the enlarged view is not open, so both values are
    // reset on each showing.
    zoomView->alpha = 0;
    zoomView->SetScale(0);
    potSelect->HidePanel();
    // Both times are read before the first redraw, since the list marks what is chosen by day and
    // by night at once.
    GetOldSkins(Day);
    GetOldSkins(Night);
    UpdateSkins();
    selectCategoryIndex = category;
    UpdateItemList();
    Show();
}

void UIInteriorSystem::Close() {
    // Each press of the back key undoes one layer: first the question about pots, then the
    // enlarged view, and only then the editor itself.
    if (potSelect->IsOpen()) return potSelect->HidePanel();
    if (zoomView->Scale() != Vec2{}) return Zoom(false);
    Leave();
}

void UIInteriorSystem::Leave() {
    // Compares day and night together, so a change made at the time not on view still brings up
    // the question.
    if (skinData == prevSkinData) return CloseWithOutApplyCheck();
    UIControl::ConfirmTypeTwoBtn(Text(Words::AskToCloseUnapplied), Text(Words::OK), Text(Words::KeepGoing),
                                 Bound(this,
                                       [this](ConfirmList answer) {
                                           if (answer == ConfirmList::Result1) CloseWithOutApplyCheck();
                                       }),
                                 ConfirmList::Result2);
}

void UIInteriorSystem::Touched() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    potSelect->HidePanel();
}

// --- What the small garden wears

void UIInteriorSystem::GetOldSkins(TimeZone time) {
    // Sets the chosen and the worn look alike, which also drops unapplied choices for that time.
    // Leave then finds no difference there.
    skinData[time] = prevSkinData[time] = GardenLook::Worn(time == Day);
}

void UIInteriorSystem::UpdateSkins() {
    const GardenLook& look = skinData[current_timezone];
    for (auto* garden : {theSkinController, theSkinControllerZoomIn})
        garden->UpdateSkins(current_timezone == Day, look);
    // Slot and part are paired by position, so there must be no more slots than gardenParts has
    // entries.
    for (size_t i = 0; i < previewItemSlot.size(); ++i)
        previewItemSlot[i]->Set(gardenParts[i].type, look.At(gardenParts[i]));
    itemGrid->RefreshVisible();
}

void UIInteriorSystem::ShowPreview(const DataRow& skin, bool forceAllPot) {
    potSelect->HidePanel();
    // Only a pot skin needs an answer first. The skin is captured by value because the answer
    // comes after this call has returned.
    if (skin.Int("type") != Number(SkinType::Pot) || forceAllPot) return PutOn(skin, 0);
    potSelect->Show([this, skin](int pot) { PutOn(skin, pot); });
}

// Pot 0 stands for all that it fits.
void UIInteriorSystem::PutOn(const DataRow& skin, int pot) {
    // Goes through the parts of the skin's type. With pot 3 only the part numbered 3 changes; with
    // pot 0 the number is not compared and the skin goes on each part of that type. Only the look
    // for the time on view is touched.
    for (const GardenPart& part : gardenParts) {
        if (Number(part.type) != skin.Int("type") || (pot != 0 && pot != Number(part.pot))) continue;
        skinData[current_timezone].At(part) = skin["item_id"];
        theSkinController->ShowFX(part);
    }
    UpdateSkins();
}

// --- The list

void UIInteriorSystem::UpdateItemList() {
    // The rows are replaced before the count is set, because the cells read setDB by index. The
    // selection is dropped as its index belonged to the old rows.
    setDB = CreateDB();
    selectSlotIndex = -1;
    const auto tab = static_cast<size_t>(selectCategoryIndex);
    if (tab < categoryToggles.size()) categoryToggles[tab]->ToggleOn(true);
    itemGrid->SetCount(static_cast<int>(setDB.size()), false);
    itemGrid->RefreshVisible();
}

DataRows UIInteriorSystem::CreateDB() const {
    const SkinItemData& skins = Tables().SkinData;
    if (selectCategoryIndex == InteriorType::Set) {
        DataRows sets = skins.SetData;
        // Works on a copy, so the table keeps its sets. A set whose "get" is "0" is left out, one
        // with "2" stays if at least one of its parts is owned, and other values stay in any case.
        std::erase_if(sets, [&](const DataRow& set) { // some appear only once a part is owned
            return set["get"] == "0" ||
                   (set["get"] == "2" && std::ranges::none_of(skins.GetSetParts(set), SkinShop::IsOwned));
        });
        return sets;
    }
    const auto tab = static_cast<size_t>(selectCategoryIndex);
    // A category beyond the table gives an empty list rather than a read past its end.
    if (tab >= std::size(tabs)) return {};
    return SkinShop::Listed(tabs[tab].shows);
}

Node* UIInteriorSystem::OnUpdateItemSlots(ScrollGrid& grid, int index) {
    const DataRow& row = setDB[static_cast<size_t>(index)];
    auto& slot = grid.NewCell<UIInteriorSystemSlot>("ItemPrefab");
    if (selectCategoryIndex == InteriorType::Set) {
        // The set window puts owned pieces on through ShowPreview; the callback redraws this
        // editor afterwards.
        slot.onClickPreview = [this](int, const DataRow& set) {
            Touched();
            UIControl::Open_InteriorSystemSet(set, Bound(this, [this] { UpdateSkins(); }));
        };
        slot.onClickDetail = [](const DataRow&) { UIControl::Open_ShopStore(StoreCategory::Package); };
        slot.SetForPackage(index, row);
        slot.SetWorn(false, false);
    } else {
        slot.onClickPreview = [this](int at, const DataRow& skin) { OnClickPreviewItem(at, skin); };
        slot.onClickBuy = slot.onClickDetail = [this](const DataRow& skin) { OpenSkin(skin); };
        slot.Set(index, row, false);
        // Marks come from the chosen looks, not from what the real garden wears, and so change as
        // soon as something is tried on.
        slot.SetWorn(skinData[Day].Wears(row), skinData[Night].Wears(row));
    }
    slot.ToggleOn(index == selectSlotIndex);
    return &slot.GetNode();
}

void UIInteriorSystem::OnClickCategory(int index) {
    Touched();
    selectCategoryIndex = static_cast<InteriorType>(index);
    UpdateItemList();
}

void UIInteriorSystem::OnClickPreviewItem(int index, const DataRow& skin) {
    Touched();
    // Set before the preview, because PutOn refreshes the list and the cells compare their index
    // with it. For a pot that refresh waits until one is picked.
    selectSlotIndex = index;
    ShowPreview(skin, false);
}

void UIInteriorSystem::OpenSkin(const DataRow& skin) {
    potSelect->HidePanel();
    // The first callback redraws so that the slots are filled anew; the second closes the editor
    // without asking about unapplied choices.
    SkinShop::Open(skin, Bound(this, [this] { UpdateSkins(); }), Bound(this, [this] { CloseWithOutApplyCheck(); }));
}

// --- Buttons

void UIInteriorSystem::OnClickApply() {
    Touched();
    UIControl::Open_InteriorSystemConfirm(skinData, Bound(this, [this] { UpdateSkins(); }),
                                          Bound(this, &UIInteriorSystem::OnApplied));
}

void UIInteriorSystem::OnApplied() {
    // Closes without the check on purpose: prevSkinData still holds what was worn before, so Leave
    // would take the applied look for unapplied.
    PublicControl::m_SceneControl->UpdateServerTime();
    CloseWithOutApplyCheck();
}

void UIInteriorSystem::ChangeTimeZone() {
    potSelect->HidePanel();
    // The time flips before the toggles move, as both take their new state from it. Only the
    // second toggle carries the redraw, so it is done once for the pair.
    current_timezone = current_timezone == Day ? Night : Day;
    timezoneToggle_Min->ChangeToggle(current_timezone == Day, {});
    timezoneToggle_Max->ChangeToggle(current_timezone == Day, [this] { UpdateSkins(); });
}

void UIInteriorSystem::OnClickTimeSetter() {
    Touched();
    UIControl::Open_TimeSetter([](bool changed) {
        if (changed) PublicControl::m_SceneControl->UpdateServerTime();
    });
}

void UIInteriorSystem::OnClickResetSkin() {
    Touched();
    UIControl::ConfirmTypeTwoBtn(Text(Words::AskToGoBack), Text(Words::ThisTimeOnly), Text(Words::DayAndNight),
                                 Bound(this, [this](ConfirmList answer) {
                                     // Result1 takes back the time on view, Result2 both times,
                                     // and Result3 leaves everything as it is.
                                     if (answer == ConfirmList::Result3) return;
                                     const TimeZone other = current_timezone == Day ? Night : Day;
                                     GetOldSkins(current_timezone);
                                     if (answer == ConfirmList::Result2) GetOldSkins(other);
                                     UpdateSkins();
                                 }));
}

void UIInteriorSystem::OnClickCopySkin() {
    Touched();
    // The direction is fixed here and captured by value, so that the copy matches the question the
    // player was asked.
    const TimeZone from = current_timezone, to = from == Day ? Night : Day;
    UIControl::Confirm(Text(from == Day ? Words::AskToCopyDayToNight : Words::AskToCopyNightToDay), Text(Words::OK),
                       Bound(this, [this, from, to](bool yes) {
                           if (!yes) return;
                           skinData[to] = skinData[from];
                           // The garden on view shows the look copied from, which has not changed.
                           // Only the marks in the list need a refresh.
                           itemGrid->RefreshVisible();
                       }));
}

void UIInteriorSystem::Zoom(bool in) {
    Touched();
    constexpr float duration = 0.3f;
    // A zoom out that is still running would otherwise fade against the new tween and could shrink
    // the view to zero after it was opened again.
    engine::theTweens.Kill(*zoomView);
    // The view needs its size before it fades in, but keeps it until a fade out has ended; hence
    // the scale is set here for one case and in the callback for the other.
    if (in) zoomView->SetScale(1);
    TweenAlpha(*zoomView, in ? 1 : 0, duration).Ease(Ease::Linear).Then([this, in] {
        if (!in) zoomView->SetScale(0);
    });
}
