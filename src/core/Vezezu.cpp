/*
 * Keeps the countdown of one exploration. The server's seconds become an end time on the device's
 * clock, and Update measures what is left until it turns negative, which marks the trip complete.
 * From then on Update rests until SetExplorerState starts another trip.
 */
#include "core/Vezezu.h"

#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

Vezezu& Trip() { return *GameSystem::Instance().vezezu; }

void Vezezu::Update() {
    if (!IsExploring || IsComplete) return;
    Check_Time = Finish_Time.SecondsSince(DateTime::UtcNow());
    IsComplete = Check_Time < 0;
}

bool Vezezu::IsOfEvent() const {
    return PlayerView::IsOfEvent(Tables().VezezuData.VezezuListWithID[std::to_string(exploreState.explore_id)]);
}

// A trip that the server reports with no seconds left is complete at once, without waiting for
// Update.
void Vezezu::SetExplorerState(const GetRunningExploreResult_v2& result) {
    exploreState = result;
    IsExploring = true;
    IsComplete = result.left_complete_in_second <= 0;
    EndsIn(result.left_complete_in_second);
}

void Vezezu::CompleteOrCancelExplorer() { IsExploring = IsComplete = false; }

// IsComplete is left alone here; for a running trip Update sets it once the new end has passed.
void Vezezu::UpdateCompleteLeftTime(int seconds) {
    exploreState.left_complete_in_second = seconds;
    EndsIn(seconds);
}

void Vezezu::EndsIn(int seconds) {
    Finish_Time = DateTime::UtcNow().AddSeconds(seconds);
    Check_Time = seconds;
}

// Fractions are cut off, so 59.9 seconds show as 59. A finished trip shows zero whatever
// Check_Time last held.
std::string Vezezu::GetLeftExploreTimeText() const {
    return MainSystem::ConvertSecToDateType(IsComplete ? 0 : std::max(0, static_cast<int>(Check_Time)));
}

int Vezezu::GetLeftTotalExploreTime() const { return IsExploring && !IsComplete ? static_cast<int>(Check_Time) : 0; }

int Vezezu::GetVezezuApplyBadgeSkill(const DataRow& exploration) const {
    return GameSystem::Instance().badgeSkill->GetVezezuTimeReduceFromBadgeItem(exploration.Int("time"));
}

// An avatar id is not looked up in the creature tables, hence the early return.
std::string Vezezu::GetGnarletGroupID(const DataRow& exploration) const {
    const GnarType type = QorExtensions::ToGnartype(exploration["go_gnar_type"]);
    if (type == GnarType::Avata) return "0";
    return Tables().GetGnarletData(type, exploration["go_gnar_id"])["group"];
}

// The price is compared after badges and the VIP discount, and a balance that equals it is enough.
bool Vezezu::IsVezezuPossible(const DataRow& exploration, int vipDiscount) const {
    const Cell currency = exploration["start_price_type"];
    const int price = exploration.Int("start_price");
    return MainSystem::GetCurrency(currency) >=
           GameSystem::Instance().badgeSkill->GetVezezuPrice(currency, price, vipDiscount);
}
