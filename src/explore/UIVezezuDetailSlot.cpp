/*
 * Fills the slot of one exploration and decides what a click on its start button does. InitData
 * keeps row and handler and derives texts, time, price and button from the row; the button alone
 * is renewed when belongings change. The click checks everything again instead of relying on how
 * the button looks: a locked trail lists its conditions, a trip under way brings a message, and
 * otherwise the handler gets the row.
 */
#include "explore/UIVezezuDetailSlot.h"

#include "core/EquipBadgeSkill.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/rules/PlayerView.h"
#include "explore/Words.h"
#include "ui/UIControl.h"
#include "ui/UITimeShow.h"

template class engine::Kind<UIVezezuDetailSlot>;

namespace {

// Trails of an event depend on the chapters before them in the same area, all others on their own
// conditions.
std::vector<PlayerView::Condition> WhatOpens(const DataRow& trip) {
    if (!PlayerView::IsOfEvent(trip)) return PlayerView::ConditionsOf(trip);
    return PlayerView::ChaptersBefore(trip, Tables().VezezuData.VezezuListFind("area_id", trip["area_id"]));
}

} // namespace

void UIVezezuDetailSlot::Fields(FieldList& f) {
    VezezuRow::Fields(f);
    f("Label_title", Label_title)("Label_reward", Label_reward)("Label_text", Label_text);
    f("startButton", startButton)("time_text", time_text)("time_icon", time_icon);
    f("friend_count", friend_count)("onTheWay", onTheWay);
}

void UIVezezuDetailSlot::Created() {
    startButton->OnClick([this] { OnClickVezezuStart(); });
}

void UIVezezuDetailSlot::InitData(const DataRow& row, std::function<void(DataRow)> onStart,
                                  bool IsVezezuTimeReduceSkill, bool IsVezezuPriceSkill, int vipValue) {
    onClickEvent = std::move(onStart);
    // Has to be set before ShowTime, which reads this member and not the argument.
    vezezuData = row;
    Label_title->SetText(row["name"]);
    Label_reward->SetText(row.Text("reward_text"));
    Label_text->SetText(LeaderText(row));
    ShowStart(ShowState(row));
    ShowTime(IsVezezuTimeReduceSkill);
    friend_count->SetText(row["friend"]);
    ShowPrice(row, {IsVezezuPriceSkill, vipValue});
}

// During the tutorial a trip under way does not stand in the way of a start.
bool UIVezezuDetailSlot::IsExploring() const { return !isTutorial && Trip().IsExploring; }

// A locked trail keeps its button, in grey, so that a click can tell what is missing. Grey also
// covers a trail that is open while somebody is away on another. Only a trail that is running
// itself gives up the button for onTheWay.
void UIVezezuDetailSlot::ShowStart(State state) {
    const bool ready = state == State::Available && !IsExploring();
    onTheWay->SetActive(state == State::Running);
    startButton->GetNode().SetActive(state == State::Available || state == State::Locked);
    startButton->Wear(ready ? "button_green" : "button_grey", ready);
    startButton->label->SetText(Text(ready ? Words::OffWeGo : Words::NotYet));
}

// Up to 60 minutes are shown as minutes, anything longer as hours rounded up: 60 stays 60, 61 and
// 120 both give 2 hours, 121 gives 3. The flag changes the colour only; the minutes have been
// through the badges in either case.
void UIVezezuDetailSlot::ShowTime(bool reduced) {
    const int minutes = Trip().GetVezezuApplyBadgeSkill(vezezuData);
    const bool hours = minutes > 60;
    time_text->SetText(std::to_string(hours ? (minutes + 59) / 60 : minutes));
    time_text->color = reduced ? reducedColor : plainColor;
    time_icon->SetTime(hours ? TimeShow::H : TimeShow::M);
}

void UIVezezuDetailSlot::OnClickVezezuStart() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (!MayStart(vezezuData)) return UIControl::Open_ConditionlistOf(Text(Words::ToOpenTrail), WhatOpens(vezezuData));
    if (IsExploring()) return Say(Words::SomebodyOnTrip);
    if (onClickEvent) onClickEvent(vezezuData);
}
