#include "garden/OrganicSeed.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/rules/EarlyEnd.h"

namespace {

OrganicSeedData Record(const DataRow& seed) { return Memory::Instance().LoadOrganicSeedInvenData(seed.Int("item_id")); }

} // namespace

OrganicSeed::Stage OrganicSeed::GetStage(const DataRow& seed) {
    switch (Record(seed).state) {
    case OrganicSeedState::UnlockComplete:
        return Stage::Awake;
    case OrganicSeedState::UnlockStart:
        return SecondsLeft(seed) > 0 ? Stage::Waking : Stage::Rested;
    case OrganicSeedState::Locked:
        break;
    }
    const bool met =
        std::ranges::all_of(Conditions(seed), [](const auto& asked) { return Have(asked) >= asked.count; });
    return met ? Stage::MayWake : Stage::Asleep;
}

bool OrganicSeed::IsAnyWaking() {
    return std::ranges::any_of(Tables().OrganicSeedList,
                               [](const DataRow& seed) { return GetStage(seed) == Stage::Waking; });
}

const std::vector<ConditionData::Condition>& OrganicSeed::Conditions(const DataRow& seed) {
    static const std::vector<ConditionData::Condition> none;
    const auto* asked = Tables().Conditions.GetData(seed["condition_id"]);
    return asked ? *asked : none;
}

int OrganicSeed::Have(const ConditionData::Condition& condition) {
    return MainSystem::GetGnarCount(static_cast<GnarType>(condition.type), condition.id);
}

// Registration times have been put on the device's clock when they came (see SeedServerBridge).
int OrganicSeed::SecondsLeft(const DataRow& seed) {
    const double passed = DateTime::UtcNow().SecondsSince(Record(seed).registTime);
    return std::max(0, static_cast<int>(seed.Int("unlock_cooltime") - passed));
}

std::string OrganicSeed::Countdown(int seconds) {
    const int hours = seconds / 3600, minutes = seconds / 60 % 60;
    std::string text;
    if (hours > 0) text += Format("{0:D2}h ", {hours});
    if (minutes > 0) text += Format("{0:D2}m ", {minutes});
    return text + Format("{0:D2}s", {seconds % 60});
}

int OrganicSeed::FinishPrice(int secondsLeft) {
    return EarlyEnd::Price(secondsLeft, SettingInt("organic_seed_fast_min", 30),
                           SettingInt("organic_seed_fast_cost", 20));
}
