/*
 * Keeps the passes by id and answers from their dates and the server's clock. InitVIP and Extend
 * fill the map, and the queries work out afresh whether a pass is active. Only vipClipList is
 * stored, so it has to be rebuilt after passes change or run out.
 */
#include "core/VipState.h"

#include "core/ServerClock.h"
#include "core/Tables.h"
#include "engine/text/Utf.h"

namespace {

const RowIndex& Passes() { return Tables().VipLocalData; }

// The end is exclusive: at expireDate itself the pass is no longer active.
bool IsActive(const VipState::VIP& pass) { return !Passes().Empty() && ServerClock::Now() < pass.expireDate; }

void LogPass(const char* what, const VipState::VIP& pass) {
    constexpr const char* format = "yyyy-MM-dd HH:mm:ss";
    Log(Format("{0} id:{1}, startTime:{2}, expireTime:{3}, expired:{4}, rewardAcquisitionTime:{5}",
               {what, pass.id, pass.startDate.ToText(format), pass.expireDate.ToText(format), pass.expired,
                pass.rewardAcquisitionTime.ToText(format)}));
}

} // namespace

void VipState::InitVIP(int id, DateTime startTime, DateTime finishTime, DateTime rewardAcquisitionTime, bool expired) {
    VIP& pass = vipList[id] = {id, startTime, finishTime, expired, rewardAcquisitionTime};
    LogPass("Init VIP", pass);
}

// A running pass keeps its start and gains days at its end: one that ends on the 10th, extended by
// 30 days on the 5th, ends 30 days after the 10th. One that ended by the time of purchase starts
// anew from then.
void VipState::Extend(int id, int days, DateTime bought) {
    VIP& pass = vipList[id];
    pass.id = id;
    pass.expired = false;
    if (pass.expireDate <= bought) pass.startDate = pass.expireDate = bought;
    pass.expireDate = pass.expireDate.AddDays(days);
    LogPass("Extend VIP", pass);
}

void VipState::UpdateRewardReceiveTime(int id, DateTime rewardAcquisitionTime) {
    auto found = vipList.find(id);
    if (found == vipList.end()) return;
    found->second.rewardAcquisitionTime = rewardAcquisitionTime;
    LogPass("UPDATE ReceiveTime", found->second);
}

const VipState::VIP* VipState::GetVIP(int id) const {
    auto found = vipList.find(id);
    return found == vipList.end() ? nullptr : &found->second;
}

bool VipState::IsEnableVIP(int id) const {
    const VIP* pass = GetVIP(id);
    return pass && IsActive(*pass);
}

bool VipState::IsEnableVIP() const {
    return std::ranges::any_of(vipList, [](const auto& entry) { return IsActive(entry.second); });
}

// NotYet also covers a pass that is missing or inactive. The first day is counted from startDate,
// which extending a running pass leaves alone, so a renewal does not hold back that day's reward.
LoginRewardState VipState::IsRewardAcquisition(int id) const {
    const VIP* pass = GetVIP(id);
    const DateTime now = ServerClock::Now();
    if (!pass || !IsActive(*pass) || now.SameDay(pass->startDate)) return LoginRewardState::NotYet;
    return now.SameDay(pass->rewardAcquisitionTime) ? LoginRewardState::AlreadyReceived : LoginRewardState::CanGetIt;
}

// The clips follow the order of the pass ids, and passes without a table row are left out.
void VipState::UpdateVIPClipList() {
    vipClipList.clear();
    for (const auto& [id, pass] : vipList) {
        const DataRow row = Passes()[id];
        if (!row || !IsActive(pass)) continue;
        std::string clip(engine::Trim(row["clip_name"]));
        if (std::ranges::find(vipClipList, clip) == vipClipList.end()) vipClipList.push_back(std::move(clip));
    }
}
