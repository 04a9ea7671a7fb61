/*
 * Runs the lab, which shows either its recipes or the panel for buying the key. Show chooses
 * between them by IsUnlocked and then fills the machines. A purchase goes from OnClickUnlock
 * through Unlock to the server; success opens the recipes at once, while a refusal reads the
 * timers again and returns to Show, so that the stored timer decides. While the lab panel is
 * active, Update redraws machines and recipes after a change in the player's belongings.
 */
#include "collection/UICombineLab.h"

#include "collection/Openers.h"
#include "collection/UICombineLabList.h"
#include "collection/UIGachaMachineSlot.h"
#include "collection/UIGnarletDetailCombine.h"
#include "collection/Words.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "net/CombineLabServerBridge.h"
#include "net/CooltimeServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/AtlasImage.h"
#include "ui/ShowRows.h"
#include "ui/TutorialChecker.h"

template class engine::Kind<UICombineLab>;
void UIControl::Open_CombineLab() { UIBaseScene::Create<UICombineLab>().Show(); }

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
    machinePager->GetNode().clips = false; // the neighbours look in from both sides
    unlockButton->OnClick([this] { OnClickUnlock(); });
    prevMachineButton->OnClick([this] { TurnPage(-1); });
    nextMachineButton->OnClick([this] { TurnPage(1); });
    inventoryButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_Inventory();
    });
}

void UICombineLab::Update() {
    // A closed lab or unchanged belongings end this early, so nothing is redrawn without need.
    if (!labPanel->Active() || !belongings.HaveChanged()) return;
    for (UIGachaMachineSlot* machine : slotMachine)
        if (machine->ActiveInTree()) machine->UpdateSlot();
    combineList->RefreshSlots();
    combineList->RefreshCollectionCount();
}

void UICombineLab::Show() {
    const bool unlocked = IsUnlocked();
    // Closed and open lab have separate lessons, so a player can meet one before paying and the
    // other after.
    TutorialChecker::Instance().ShowOnce(unlocked ? TutorialChecker::LabOpen : TutorialChecker::LabClosed);
    unlocked ? ShowRecipes() : ShowUnlockPanel();
    UIBaseScene::Show();
    mainPanel->SetActive(true);
    ShowMachines();
    // Each Show begins at the first machine, also the one that follows the purchase.
    machinePager->GoTo(0, false);
}

// --- Machines

void UICombineLab::ShowMachines() {
    ShowRows(slotMachine, Tables().GachaMachine, [this](UIGachaMachineSlot& slot, const DataRow& row, size_t index) {
        // The index is also the machine's page, so a touch on a neighbour at the edge can bring it
        // to the middle.
        slot.InitData(row, static_cast<int>(index), [this](int touched) { MoveToGachaMachine(touched); });
        slot.UpdateSlot();
    });
}

void UICombineLab::MoveToGachaMachine(int index) { machinePager->GoTo(index); }

void UICombineLab::TurnPage(int by) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::MachineMove);
    // Adding pages keeps the remainder from going negative: with 3 pages, a step back from page 0
    // gives (0 - 1 + 3) % 3 = 2, the last one, and a step on from page 2 gives 0. Without any
    // pages the remainder would divide by zero, so nothing happens.
    if (const int pages = machinePager->Pages()) machinePager->GoTo((machinePager->Page() + by + pages) % pages);
}

// --- Its key

bool UICombineLab::IsUnlocked() { return MainSystem::GetCoolTime(CooltimeType::GachaMachine_Free).has_value(); }

void UICombineLab::ShowRecipes() {
    unlockPanel->SetActive(false);
    labPanel->SetActive(true);
    combineList->UpdateCategorySprite();
    combineList->ChangeList();
}

void UICombineLab::ShowUnlockPanel() {
    unlockPanel->SetActive(true);
    labPanel->SetActive(false);
    const int currency = Number(QorExtensions::ToCurrency(Setting("combine_open_price_type")));
    const int needed = SettingInt("combine_open_illust");
    const bool enough = MainSystem::GetIllustHaveCount() >= needed;
    unlockPriceIcon->SetSprite(Memory::Instance().IconAtlas, MainSystem::GetIconFromPriceType(currency, false));
    unlockPriceText->SetText(Setting("combine_open_price_value"));
    // Button and condition take turns. If 20 pictures are needed, 19 show the condition and 20
    // show the button.
    unlockButton->GetNode().SetActive(enough);
    unlockCondition->GetNode().SetActive(!enough);
    unlockCondition->SetText(Format(Text(Words::PicturesToOpenLab), {needed}));
}

void UICombineLab::OnClickUnlock() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Only asks; the request is sent by Unlock, which is handed over as the callback.
    UIControl::ConfirmPrice(
        Text(Words::AskToOpenLab), Text(Words::OK),
        {QorExtensions::ToCurrency(Setting("combine_open_price_type")), SettingInt("combine_open_price_value")},
        Bound(this, &UICombineLab::Unlock));
}

void UICombineLab::Unlock() {
    // This makes three reads with a second between them: ReadLock gets 3, then 2, then 1, and the
    // next failure arrives in ReadLockAgain as 0 and ends with the message.
    constexpr int tries = 3;
    ServerBridges::combineLab.SetCombineCooltime(Awaited(
        Bound(this, [this](AddNewCoolTimeResult& reply) { reply.is_success ? OnUnlocked() : ReadLock(tries); })));
}

void UICombineLab::OnUnlocked() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Coin_Use);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Level_Up);
    ShowRecipes();
    Say(Words::LabIsOpen, SoundIndex::Success,
        Bound(this, &UICombineLab::Show)); // its lesson begins when this has been read
}

void UICombineLab::ReadLock(int tries) {
    // Show asks IsUnlocked again after the sync, so the lab opens if the timer turns out to be
    // there in spite of the refusal.
    ServerBridges::cooltime.SyncCooltime(Awaited(Bound(this, &UICombineLab::Show)),
                                         Bound(this, [this, tries] { Start(ReadLockAgain(tries - 1)); }), false);
}

Task UICombineLab::ReadLockAgain(int tries) {
    // A local of the coroutine, so it lasts through the wait and goes when the task ends.
    const Cover waiting;
    // Tested before the wait, so the last failure is told without another second's delay.
    if (tries == 0) {
        Say(Words::DidNotWork);
        co_return;
    }
    co_await Seconds(1);
    ReadLock(tries);
}
