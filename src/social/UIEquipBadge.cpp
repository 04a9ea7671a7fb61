/*
 * Runs the badge window. UpdateInfo reads from Memory what is worn in each place, hands the badge
 * rows to the slots and collects the effect lines, worn badges first; ShowSkillText then adds the
 * lines of owned badges and fills the grid. A tap on a slot opens the picker, and its answer goes
 * to Wardrobe if it changes anything. Other code asks for a redraw through the static Refresh,
 * which works on the window created last.
 */
#include "social/UIEquipBadge.h"

#include "assets/ResAssetManager.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "social/Openers.h"
#include "social/UIEquipBadgeSkillText.h"
#include "social/UIEquipBadgeSlot.h"
#include "social/Wardrobe.h"

template class engine::Kind<UIEquipBadge>;
void UIControl::Open_EquipBadge(Action onClose) { UIBasePanel::Create<UIEquipBadge>().Show(onClose); }

// Set in Created, so a newer window takes the place of an older one as the target of Refresh.
static Ref<UIEquipBadge> made;

void UIEquipBadge::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("gnarletImage", gnarletImage)("emptyText", emptyText)("equipSlots", equipSlots);
    f("mLoopGridView", mLoopGridView)("wornColor", wornColor)("ownedColor", ownedColor);
}

void UIEquipBadge::Created() {
    UIBasePanel::Created();
    made = this;
    closeButton->OnClick([this] { Close(); });
    for (UIEquipBadgeSlot* slot : equipSlots)
        slot->Init([this](UserData::EquipSlotType type, const std::string& tip) { OnClickEquipSlot(type, tip); });
    // The grid asks for a line by its index in equipSkillEffect, so the count given to it must
    // follow that list whenever the list changes.
    mLoopGridView->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& line = grid.NewCell<UIEquipBadgeSkillText>();
        const EffectType& effect = equipSkillEffect[static_cast<size_t>(index)];
        line.equipIcon->SetActive(!effect.isPossession);
        line.skillText->SetText(effect.EffectText);
        line.skillText->color = effect.isPossession ? ownedColor : wornColor;
        return &line.GetNode();
    });
}

void UIEquipBadge::Refresh() {
    if (made && made->GetNode().Active()) made->UpdateInfo();
}

void UIEquipBadge::Show(Action onClose) {
    onCloseEvent = std::move(onClose);
    ShowAvatar();
    UpdateInfo();
    Show();
}

void UIEquipBadge::ShowAvatar() {
    // The old picture goes first, as the new one comes by callback; if none comes, the place stays
    // empty.
    gnarletImage->SetSprite(SpritePtr());
    const GnarletInfo avatar = MainSystem::GetGnarDatafromAvata(Memory::Instance().UserData.avataID);
    ResAssetManager::Instance().LoadGnarlet(avatar.gnarData["sprite"], Bound(this, [this](const SpritePtr& picture) {
                                                if (!picture) return;
                                                gnarletImage->SetSprite(picture);
                                                gnarletImage->SetNativeSize();
                                            }));
}

// However the window goes: whoever opened it waits to open it again.
void UIEquipBadge::OnClose() {
    ResAssetManager::Instance().ClearGnarletSprite();
    UIBasePanel::OnClose();
    // The callback is taken out of the member before it runs, so it runs once for each
    // Show(onClose), even if it opens a window itself or OnClose comes again.
    if (auto closed = std::exchange(onCloseEvent, {})) closed();
}

void UIEquipBadge::UpdateInfo() {
    const Memory& memory = Memory::Instance();
    // ShowSkillText appends to what is collected here; without clearing, each redraw would repeat
    // the lines.
    equipSkillEffect.clear();
    for (UIEquipBadgeSlot* slot : equipSlots) {
        // "0" stands for an empty place; it gets an empty row, which ShowBadge draws as such and
        // which adds no line.
        const std::string& id = memory.UserData.Equipped(slot->slotType);
        const DataRow badge = id == "0" ? DataRow() : Tables().EquipData.WithItemID[id];
        slot->ShowBadge(badge);
        // The first is for show only.
        if (badge && slot != equipSlots.front()) equipSkillEffect.push_back({false, badge.Text("text")});
    }
    ShowSkillText();
}

void UIEquipBadge::ShowSkillText() {
    // The wording comes from a setting named after the skill: a skill "x" is looked up as
    // "text_x", with "-" to fall back on, and the value is put into it.
    for (const auto& [skill, value] : GameSystem::Instance().badgeSkill->GetPossessionSkillList())
        equipSkillEffect.push_back({true, Format(Setting("text_" + skill, "-"), {value})});
    emptyText->SetActive(equipSkillEffect.empty());
    mLoopGridView->SetCount(static_cast<int>(equipSkillEffect.size()));
    mLoopGridView->RefreshVisible();
}

void UIEquipBadge::OnClickEquipSlot(UserData::EquipSlotType slot, const std::string& tip) {
    UIControl::Open_EquipBadgeSelect(slot, tip, [slot](const std::string& chosen) {
        // Choosing the badge already worn, or none for an empty place, sends nothing. The handler
        // holds only the slot, not this window.
        if (chosen != Memory::Instance().UserData.Equipped(slot)) Wardrobe::Wear(slot, chosen, {});
    });
}
