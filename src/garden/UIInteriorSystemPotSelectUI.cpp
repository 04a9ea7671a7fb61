/*
 * Shows a panel of pot buttons and hands the chosen number to the callback given to Show, once for
 * each showing.
 */
#include "garden/UIInteriorSystemPotSelectUI.h"

#include "core/SoundSystem.h"

template class engine::Kind<UIInteriorSystemPotSelectUI>;

void UIInteriorSystemPotSelectUI::Fields(FieldList& f) {
    f("panel", panel)("closeButton", closeButton)("allButton", allButton)("potButtons", potButtons);
}

void UIInteriorSystemPotSelectUI::Created() {
    closeButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
        HidePanel();
    });
    allButton->OnClick([this] { Select(0); });
    // Buttons count from 0 and pots from 1, as 0 means all: the first button answers 1.
    for (size_t i = 0; i < potButtons.size(); ++i)
        potButtons[i]->OnClick([this, pot = static_cast<int>(i) + 1] { Select(pot); });
}

void UIInteriorSystemPotSelectUI::Show(std::function<void(int)> onSelect) {
    onSelectPotIndex = std::move(onSelect);
    panel->SetActive(true);
}

void UIInteriorSystemPotSelectUI::Select(int pot) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    HidePanel();
    // The callback is emptied before it runs, so a new question asked from inside it is not wiped
    // out.
    if (auto answer = std::exchange(onSelectPotIndex, nullptr)) answer(pot);
}
