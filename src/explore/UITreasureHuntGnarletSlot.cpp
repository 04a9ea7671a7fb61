/*
 * Shows one walker in the treasure hunt window and reports clicks with the slot's number. The
 * buttons read number and handlers at the moment of the click, so Init has to come before the
 * first one: calling an empty std::function throws. State, texts and icon are set separately by
 * the window, as often as it likes.
 */
#include "explore/UITreasureHuntGnarletSlot.h"

#include "core/UISpriteSystem.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UITreasureHuntGnarletSlot>;

void UITreasureHuntGnarletSlot::Fields(FieldList& f) {
    f.Name("mySlot", mySlot, "ui/{}").Name("gnarSlot", gnarSlot, "ui/{}")("bgSlot", bgSlot)("gnarletIcon", gnarletIcon);
    f("selectButton", selectButton)("reselectButton", reselectButton)("text_Used", text_Used);
    f("text_DontHaveIt", text_DontHaveIt)("gnarletName", gnarletName)("stepCount", stepCount);
}

void UITreasureHuntGnarletSlot::Created() {
    selectButton->OnClick([this] { onClickSelect(slotID); });
    reselectButton->OnClick([this] { onClickReselect(slotID); });
}

void UITreasureHuntGnarletSlot::Init(int id, OnClick select, OnClick reselect, OnClick info) {
    slotID = id;
    onClickSelect = std::move(select);
    onClickReselect = std::move(reselect);
    gnarletIcon->Init(std::move(info), id, true);
    bgSlot->SetSprite(id == 0 ? mySlot : gnarSlot);
}

// Each state switches one of the four nodes on and the other three off, so states may follow one
// another in any order.
void UITreasureHuntGnarletSlot::SetState(State state) {
    selectButton->GetNode().SetActive(state == State::Ready);
    reselectButton->GetNode().SetActive(state == State::ReadyAgain);
    text_Used->SetActive(state == State::Used);
    text_DontHaveIt->SetActive(state == State::NotOwned);
}

void UITreasureHuntGnarletSlot::SetTexts(const std::string& name, const std::string& steps) {
    gnarletName->SetText(name);
    stepCount->SetText(steps);
}

// The general slot sprite goes first and the creature's own icon second; the other way round the
// general one would replace it.
void UITreasureHuntGnarletSlot::SetIcon(const std::string& sprite) {
    gnarletIcon->SetIcon(UISpriteSystem::gnarletSlot());
    gnarletIcon->SetIcon(WebResourceType::GnarletIcon, sprite);
}
