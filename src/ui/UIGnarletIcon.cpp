/*
 * Turns a creature's data into a picture, a lock and an answer to a touch. Show first settles
 * whether the player has met him and whether something is asked for first; the rest of the icon
 * follows from these two.
 */
#include "ui/UIGnarletIcon.h"

#include "core/ConditionCheckSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "ui/UIControl.h"
#include "ui/Words.h"

template class engine::Kind<UIGnarletIcon>;
template class engine::Kind<UIGnarletIconCondition>;
template class engine::Kind<UIGnarletIconShare>;

void UIGnarletIconCondition::Fields(FieldList& f) {
    UIGnarletIcon::Fields(f);
    f("iconLocked", iconLocked);
}

void UIGnarletIconCondition::Show(const GnarletInfo& gnarlet, bool hints) {
    const GnarType type = gnarlet.gnarType;
    const DataRow& row = gnarlet.gnarData;
    const bool met = MainSystem::GetGnarCount(type, gnarlet.gnarID) > 0;
    // Only somebody not yet met can ask for something, so a met one has an empty condition and no
    // lock.
    const bool asks = !met && MainSystem::CheckGnarletRareCondition(type, row);
    const std::string condition = asks ? row["check_condition"] : "";
    SetData(gnarlet.gnarID, type);
    iconLocked->SetActive(asks && !ConditionCheckSystem::Instance().CheckConditionsWithDB(condition));
    SetIcon(WebResourceType::GnarletIcon, met ? std::string(row["sprite"]) : MainSystem::EmtryIcon(type, asks));
    // Whether he is met and what he asks are captured as they stand now; progress made later needs
    // another Show. Type and id are read from the icon at the touch.
    auto tell = [this, met, condition](int) {
        if (met) return UIControl::Open_GnarletDetail(gnarletType, gnarletID);
        if (!condition.empty()) return UIControl::Open_Conditionlist(Text(Words::ToMeetThisFriend), condition);
        Say(gnarletType == GnarType::Normal ? Words::GrowSeedToMeet : Words::RareFriend, SoundIndex::Window_Open);
    };
    Init(tell, 0, met || asks || hints);
}

void UIGnarletIconShare::Fields(FieldList& f) {
    UIGnarletIcon::Fields(f);
    f("iconShare", iconShare);
}
