/*
 * Lets the player pick one flower of a pot and hands its index to the caller. Show stores the pot
 * and the callback and fills the slots through Update; a slot's click comes back to
 * OnClickFlowerID, which closes the window and reports the choice.
 */
#include "garden/UIGardenFlowerSelect.h"

#include "garden/GardenFlower.h"
#include "garden/GardenPot.h"
#include "garden/Openers.h"
#include "garden/UIGardenFlowerSelectSlot.h"

template class engine::Kind<UIGardenFlowerSelect>;

void UIControl::Open_GardenFlowerSelect(Ref<GardenPot> pot, std::string text, std::function<void(int)> onSelect) {
    UIBasePanel::Create<UIGardenFlowerSelect>().Show(pot, text, onSelect);
}

void UIGardenFlowerSelect::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("label_ContentText", label_ContentText)("potImage", potImage);
    f("flowerSlots", flowerSlots);
}

void UIGardenFlowerSelect::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    // Each slot gets its place in the list as its index, which is also the index into the pot's
    // flowers.
    for (size_t i = 0; i < flowerSlots.size(); ++i)
        flowerSlots[i]->Init(static_cast<int>(i), [this](int index) { OnClickFlowerID(index); });
}

void UIGardenFlowerSelect::Show(Ref<GardenPot> pot, const std::string& caption, std::function<void(int)> chosen) {
    thePot = std::move(pot);
    resultEvent = std::move(chosen);
    label_ContentText->SetText(caption);
    if (thePot) potImage->SetSprite(thePot->potSprite->GetSprite());
    // Fills the slots before the window opens. The pot must be set by then, because Update returns
    // at once without one.
    Update();
    Show();
}

void UIGardenFlowerSelect::Update() {
    if (!thePot) return;
    // Stops at the shorter list: with five slots and three flowers, the last two slots are left
    // untouched.
    for (size_t i = 0; i < flowerSlots.size() && i < thePot->flowers.size(); ++i)
        flowerSlots[i]->Show(*thePot->flowers[i]);
}

void UIGardenFlowerSelect::OnClickFlowerID(int index) {
    // A flower that cannot be picked leaves the window open and the callback waiting.
    if (!thePot || !thePot->flowers[static_cast<size_t>(index)]->isSelectFlower()) return;
    Close();
    // The callback is taken out before it runs, so a second click cannot report another choice.
    if (auto chosen = std::exchange(resultEvent, nullptr)) chosen(index);
}
