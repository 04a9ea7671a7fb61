/*
 * Asks in which pot of the garden a side seed shall grow. Show keeps the seed and the answer
 * function, draws the player's pots and begins with none chosen; a touch in the picture then
 * reaches OnSelectPotID, which opens or shuts the confirm button. OnClickConfirm1 asks SeedSystem
 * before it answers, so a seed that grows already leaves the window open.
 */
#include "garden/UISideSeedPlant.h"

#include "core/MainSystem.h"
#include "core/SeedSystem.h"
#include "core/SoundSystem.h"
#include "garden/Openers.h"
#include "garden/UIPotPreviewSelect.h"
#include "garden/Words.h"
#include "ui/UIPeek.h"

template class engine::Kind<UISideSeedPlant>;

void UIControl::Open_SideSeedPlant(DataRow seed, std::string caption, std::string button1, std::string button2,
                                   std::function<void(ConfirmList, int potIndex)> answer) {
    UIBasePanel::Create<UISideSeedPlant>().Show(seed, caption, button1, button2, answer);
}

void UISideSeedPlant::Fields(FieldList& f) {
    UISystemConfirmTwoButton::Fields(f);
    f("potPreviewSelect", potPreviewSelect);
}

void UISideSeedPlant::Created() {
    UISystemConfirmTwoButton::Created();
    confirmButton->SetClick([this] { OnClickConfirm1(); });
    confirmButton_2->SetClick([this] { CloseWith(onClosed); });
}

void UISideSeedPlant::Show(DataRow seed, std::string caption, std::string button1, std::string button2, Result result) {
    CurrentSeedDB = std::move(seed);
    UISystemConfirmTwoButton::Show(std::move(caption), std::move(button1), std::move(button2), nullptr);
    // Made while `result` still holds the function, since the next line moves it away. It follows
    // the base's Show, which is given no answer of its own.
    onClosed = Tell(result, ConfirmList::Result2, -1);
    resultConfirmList_SideSeed = std::move(result);
    ShowGarden();
    potPreviewSelect->Set([this](int pot) { OnSelectPotID(pot); }, -1);
    OnSelectPotID(-1);
}

void UISideSeedPlant::ShowGarden() {
    const Memory& memory = Memory::Instance();
    const bool isDay = MainSystem::IsDay();
    UIPotPreview::PotSkins pots;
    // Counts through the numbers of PotID, so PotR to Pot5 must stay consecutive.
    for (int pot = Number(PotID::PotR); pot <= Number(PotID::Pot5); ++pot)
        pots[static_cast<PotID>(pot)] = memory.SKIN_POT(isDay, pot);
    potPreviewSelect->UpdateSkins(isDay,
                                  {{SkinType::GardenBG, memory.Skin(Memory::SkinPlace::GARDEN_BG, isDay)},
                                   {SkinType::GardenTable, memory.Skin(Memory::SkinPlace::TABLE, isDay)}},
                                  pots);
}

void UISideSeedPlant::OnSelectPotID(int pot) {
    potID = pot;
    confirmButton->SetInteractable(pot != -1);
}

void UISideSeedPlant::OnClickConfirm1() {
    // The seed is looked for in the whole garden, not just in the chosen pot: Here and Elsewhere
    // both refuse, with different words.
    const auto growing = SeedSystem::GetGrowing(CurrentSeedDB["item_id"], potID);
    if (growing == SeedSystem::Growing::Nowhere)
        return CloseWith(Tell(resultConfirmList_SideSeed, ConfirmList::Result1, potID));
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Say(growing == SeedSystem::Growing::Here ? Words::SideSeedGrowsHere : Words::SideSeedGrowsElsewhere);
}
