#include "collection/UICombineLab.h"

#include "collection/UICombineLabList.h"
#include "collection/UIGachaMachineSlot.h"
#include "collection/UIGnarletDetailCombine.h"
#include "core/Above.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/QorExtensions.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "net/CombineLabServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/AtlasImage.h"
#include "ui/ShowRows.h"
#include "ui/TutorialChecker.h"
#include "ui/UIControl.h"

template class engine::Kind<UICombineLab>;
template class Opens<UICombineLab, UIControl::Open_CombineLab>;

namespace {

Ref<UICombineLab> theCombineLab; // from its first opening on

void Tell(void (UICombineLab::*what)()) {
    if (theCombineLab) (theCombineLab.Get()->*what)();
}

const Fills machines(MainScene::UpdateGachaMachine, [] { Tell(&UICombineLab::UpdateAllGachaMachineList); });
const Fills recipes(MainScene::UpdateGnarletCombineSlots, [] {
    Tell(&UICombineLab::RefreshListSlots);
    if (auto* overDetail = Memory::Instance().UIStack.GetContains<UIGnarletDetailCombine>()) overDetail->RefreshSlots();
});
const Fills count(MainScene::UpdateCombineLabGnarletCount, [] { Tell(&UICombineLab::RefreshListCollectionCount); });

bool IsUnlocked() { return MainSystem::GetCoolTime(CooltimeType::GachaMachine_Free).has_value(); }

} // namespace

void UICombineLab::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("inventoryButton", inventoryButton)("labPanel", labPanel)("unlockPanel", unlockPanel);
    f("unlockButton", unlockButton)("unlockPriceIcon", unlockPriceIcon)("unlockPriceText", unlockPriceText);
    f("unlockCondition", unlockCondition)("prevMachineButton", prevMachineButton);
    f("nextMachineButton", nextMachineButton)("machinePager", machinePager)("slotMachine", slotMachine);
    f("combineList", combineList);
}

void UICombineLab::Created() {
    UIBaseScene::Created();
    theCombineLab = this;
    machinePager->GetNode().clips = false; // the neighbours look in from both sides
    unlockButton->OnClick([this] { OnClickUnlock(); });
    prevMachineButton->OnClick([this] { TurnPage(-1); });
    nextMachineButton->OnClick([this] { TurnPage(1); });
    inventoryButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_Inventory(Bound(this, &UICombineLab::RefreshListSlots));
    });
}

void UICombineLab::Show() {
    const bool unlocked = IsUnlocked();
    TutorialChecker::Instance().ShowOnce(unlocked ? TutorialChecker::LabOpen : TutorialChecker::LabClosed);
    labPanel->SetActive(unlocked);
    unlockPanel->SetActive(!unlocked);
    if (unlocked) {
        combineList->UpdateCategorySprite();
        combineList->ChangeList();
    } else {
        ShowUnlockPanel();
    }
    UIBaseScene::Show();
    mainPanel->SetActive(true);
    ShowMachines();
    machinePager->GoTo(0, false);
}

// --- Machines

void UICombineLab::ShowMachines() {
    ShowRows(slotMachine, Tables().GachaMachine, [this](UIGachaMachineSlot& slot, const DataRow& row, size_t index) {
        slot.InitData(
            row, static_cast<int>(index), [this](int touched) { MoveToGachaMachine(touched); },
            [this] { UpdateAllGachaMachineList(); });
    });
    UpdateAllGachaMachineList();
}

void UICombineLab::UpdateAllGachaMachineList() {
    for (UIGachaMachineSlot* machine : slotMachine)
        if (machine->ActiveInTree()) machine->UpdateSlot();
}

void UICombineLab::MoveToGachaMachine(int index) { machinePager->GoTo(index); }

void UICombineLab::TurnPage(int by) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::MachineMove);
    if (const int pages = machinePager->Pages()) machinePager->GoTo((machinePager->Page() + by + pages) % pages);
}

// --- Recipes

void UICombineLab::RefreshListCollectionCount() { combineList->RefreshCollectionCount(); }

void UICombineLab::RefreshListSlots() { combineList->RefreshSlots(); }

// --- Its key

void UICombineLab::ShowUnlockPanel() {
    const int currency = Number(QorExtensions::ToCurrency(Setting("combine_open_price_type")));
    const int needed = SettingInt("combine_open_illust");
    const bool enough = MainSystem::GetIllustHaveCount() >= needed;
    unlockPriceIcon->SetSprite(Memory::Instance().IconAtlas, MainSystem::GetIconFromPriceType(currency, false));
    unlockPriceText->SetText(Setting("combine_open_price_value"));
    unlockButton->GetNode().SetActive(enough);
    unlockCondition->GetNode().SetActive(!enough);
    unlockCondition->SetText(Format(Text(9871), {needed}));
}

void UICombineLab::OnClickUnlock() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::ConfirmPrice(
        Text(353), Text(3),
        {QorExtensions::ToCurrency(Setting("combine_open_price_type")), SettingInt("combine_open_price_value")},
        Bound(this, &UICombineLab::Unlock));
}

void UICombineLab::Unlock() {
    constexpr int tries = 3;
    UIControl::ShowLoading();
    ServerBridges::combineLab.SetCombineCooltime(
        Bound(this, [this](AddNewCoolTimeResult& reply) { reply.is_success ? OnUnlocked() : ReadLock(tries); }));
}

void UICombineLab::OnUnlocked() {
    MainScene::ShowUserInfo();
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Level_Up);
    UIControl::CloseLoading();
    unlockPanel->SetActive(false);
    Say(354, SoundIndex::Success, Bound(this, &UICombineLab::Show)); // its lesson begins when this has been read
}

void UICombineLab::ReadLock(int tries) {
    UIControl::ShowLoading();
    auto read = [this] {
        UIControl::CloseLoading();
        Show();
    };
    ServerBridges::cooltime.SyncCooltime(Bound(this, read),
                                         Bound(this, [this, tries] { Start(ReadLockAgain(tries - 1)); }), false);
}

Task UICombineLab::ReadLockAgain(int tries) {
    if (tries == 0) {
        UIControl::CloseLoading();
        Say(38);
        co_return;
    }
    co_await Seconds(1);
    ReadLock(tries);
}
