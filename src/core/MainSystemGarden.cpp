// Flowers and timers. The server tells seconds; ends are counted on the device's clock from when the reply came.
#include "core/MainSystem.h"

void MainSystem::InitFlowerData(const FlowerDataList2::FlowerData& flower) {
    // The reply's resttime is taken as seconds already gone. With resttime 100 and endtime_scalar
    // 600 the start lies 100 seconds back and the end 500 seconds ahead.
    const DateTime start = DateTime::UtcNow().AddSeconds(-flower.resttime);
    // The whole record of this pot is replaced, and the values must follow the order of the fields
    // in FlowerData.
    Memory::Instance().FlowerDatas[flower.podid] = {flower.pod_key,
                                                    flower.podid,
                                                    start,
                                                    start.AddSeconds(flower.endtime_scalar),
                                                    std::to_string(flower.gnarletid),
                                                    static_cast<GnarType>(flower.rare),
                                                    std::to_string(flower.seedtype),
                                                    flower.endtime_scalar_origin};
}

const FlowerData* MainSystem::LoadFlowerData(int flowerId) {
    const auto& flowers = Memory::Instance().FlowerDatas;
    auto found = flowers.find(flowerId);
    // The pointer leads to the record in Memory itself, not to a copy.
    return found == flowers.end() ? nullptr : &found->second;
}

void MainSystem::UpdateFlowerTime(int flowerId, int nextTime, std::string gnarlet, GnarType rare,
                                  std::string flowerType, int totalTime) {
    auto& flowers = Memory::Instance().FlowerDatas;
    auto found = flowers.find(flowerId);
    // A pot without a record is ignored, as its key is not known here; InitFlowerData is what adds
    // records. For a known pot the key and id stay, and the rest is set anew.
    if (found == flowers.end()) return;
    FlowerData& flower = found->second;
    flower.startTime = DateTime::UtcNow();
    flower.endTime = flower.startTime.AddSeconds(nextTime);
    flower.gnarletID = std::move(gnarlet);
    flower.rareType = rare;
    flower.flowerType = std::move(flowerType);
    flower.totalTime = totalTime;
}

std::optional<Cooltime> MainSystem::GetCoolTime(CooltimeType type) {
    const auto& timers = Memory::Instance().CoolTimeDatas;
    auto found = timers.find(type);
    if (found == timers.end()) return {};
    // GetData is called on a copy, so the stored timer stays as it is.
    Cooltime timer = found->second;
    return timer.GetData();
}

DateTime MainSystem::GetCoolTimeForEndTime(CooltimeType type) {
    const auto& timers = Memory::Instance().CoolTimeDatas;
    auto found = timers.find(type);
    return found == timers.end() ? DateTime::UtcNow() : found->second.endTime;
}

void MainSystem::SaveCoolTimeFromServer(CooltimeType type, int rest, int total, std::string itemid) {
    const DateTime end = DateTime::UtcNow().AddSeconds(rest);
    // Only the rest and the total are told, so the start is counted back from the end: 30 left of
    // 100 gives an end 30 seconds ahead and a start 70 seconds ago.
    Memory::Instance().CoolTimeDatas[type] = {end.AddSeconds(-total), end, std::move(itemid)};
}
