/*
 * Checks the chosen looks against what the player owns and wears, and sends the difference.
 * UpdateConfirmWindow sorts the parts by way of CreateApplyList: skins not owned go to missing,
 * owned ones that differ from the worn look go to changes. It runs again after purchases, so a
 * skin moves from one list to the other once bought. Applying walks through changes with
 * UpdateServer, one request at a time, and then closes the window.
 */
#include "garden/UIInteriorSystemConfirm.h"

#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "garden/GardenSkinController.h"
#include "garden/Openers.h"
#include "garden/UIInteriorSystemSkinController.h"
#include "garden/UIInteriorSystemSlot.h"
#include "garden/Words.h"
#include "ui/SkinShop.h"

template class engine::Kind<UIInteriorSystemConfirm>;

void UIControl::Open_InteriorSystemConfirm(std::array<GardenLook, 2> looks, Action onClose, Action onChange) {
    UIBasePanel::Create<UIInteriorSystemConfirm>().Show(looks, onClose, onChange);
}

void UIInteriorSystemConfirm::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("applyButton", applyButton)("buyAllButton", buyAllButton)("cancelButton", cancelButton)("gardens", gardens);
    f("timeText", timeText)("confirmPanel", confirmPanel)("listPanel", listPanel)("itemGrid", itemGrid);
}

void UIInteriorSystemConfirm::Created() {
    UIBasePanel::Created();
    applyButton->OnClick([this] { OnClickApply(); });
    buyAllButton->OnClick([this] { OnClickBuyAllItems(); });
    cancelButton->OnClick([this] { Close(); });
    itemGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) { return OnUpdateItemSlots(grid, index); });
}

void UIInteriorSystemConfirm::Show(std::array<GardenLook, 2> chosen, Action onClose, Action onChanged) {
    looks = std::move(chosen);
    onClosed = std::move(onClose);
    onCompleteChange = std::move(onChanged);
    UpdateConfirmWindow();
    Show();
}

void UIInteriorSystemConfirm::UpdateConfirmWindow() {
    // Both lists are gathered anew each time, or a skin bought meanwhile would stay among the
    // missing.
    changes.clear();
    missing.clear();
    for (size_t time = 0; time < looks.size(); ++time) {
        gardens[time]->UpdateSkins(time == 0, looks[time]);
        // Index 0 is day and 1 is night, so the changes for the day are sent before those for the
        // night.
        CreateApplyList(time == 1);
    }
    buyList = missing;
    // Skins priced in Cash stay in the list on view but are left out of buying all at once. With
    // three missing and one of them for Cash, two are bought together; if all are for Cash, the
    // button is shown but disabled.
    std::erase_if(buyList,
                  [](const DataRow& skin) { return SkinShop::Price(skin).currencyType == CurrnecyType::Cash; });

    const bool complete = missing.empty();
    timeText->SetText(MainSystem::TimeSettingText());
    confirmPanel->SetActive(complete);
    listPanel->SetActive(!complete);
    buyAllButton->GetNode().SetActive(!complete);
    buyAllButton->SetInteractable(!buyList.empty());
    itemGrid->SetCount(static_cast<int>(missing.size()));
    itemGrid->RefreshVisible();
}

void UIInteriorSystemConfirm::CreateApplyList(bool isNight) {
    const GardenLook &chosen = looks[isNight ? 1 : 0], worn = GardenLook::Worn(!isNight);
    for (const GardenPart& part : gardenParts) {
        const std::string& id = chosen.At(part);
        const DataRow skin = Tables().SkinData.FindSkin(part.type, id);
        // A part whose id has no row in the table is neither sent nor listed.
        if (!skin) continue;
        if (!SkinShop::IsOwned(skin)) {
            // One skin may be chosen for several pots or for both times, yet needs buying once.
            // The changes below are kept for each part and time instead, since each needs its own
            // request.
            if (!std::ranges::count(missing, skin)) missing.push_back(skin);
        } else if (id != worn.At(part)) {
            changes.push_back({isNight, part, id});
        }
    }
}

Node* UIInteriorSystemConfirm::OnUpdateItemSlots(ScrollGrid& grid, int index) {
    auto& slot = grid.NewCell<UIInteriorSystemSlot>("ItemPrefab");
    slot.onClickBuy = slot.onClickDetail = [this](const DataRow& skin) {
        SkinShop::Open(skin, Bound(this, [this] { UpdateConfirmWindow(); }), Bound(this, [this] { Close(); }));
    };
    slot.Set(index, missing[static_cast<size_t>(index)], false);
    slot.SetWorn(false, false);
    return &slot.GetNode();
}

// --- Applying

void UIInteriorSystemConfirm::OnClickApply() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Missing skins are not in changes, so going on without them leaves those parts as they are
    // worn.
    if (missing.empty()) return ConfirmApplySkin();
    UIControl::Confirm(Text(Words::AskToDecorateWithoutMissing), Text(Words::OK), Bound(this, [this](bool yes) {
                           if (yes) ConfirmApplySkin();
                       }));
}

void UIInteriorSystemConfirm::ConfirmApplySkin() { UpdateServer(0); }

void UIInteriorSystemConfirm::UpdateServer(size_t index) {
    // Also the way out when nothing has changed: with an empty list, index 0 already equals the
    // size. Three changes run through 0, 1 and 2 and end here at 3, while a refusal jumps straight
    // to the end.
    if (index == changes.size()) {
        // Takes the place of the plain close callback before closing, so that the caller's change
        // callback stands in for it instead of running beside it.
        onClosed = onCompleteChange;
        return Close();
    }
    const Change& change = changes[index];
    // After a refusal, which the player has been told of, what was sent before it stays.
    PublicManager::Instance().skinController->UpdateServerSkinData(
        change.isNight, change.part.type, std::to_string(Number(change.part.pot)), change.id,
        Awaited(Bound(
            this, [this, index](bool done, const std::string&) { UpdateServer(done ? index + 1 : changes.size()); })));
}

void UIInteriorSystemConfirm::OnClickBuyAllItems() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    SkinShop::BuyAll(buyList, Bound(this, [this] { UpdateConfirmWindow(); }), Bound(this, [this] { Close(); }));
}
