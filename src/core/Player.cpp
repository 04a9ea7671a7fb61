#include "core/Player.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"

OrganicSeedData Player::LoadOrganicSeedInvenData(int seedItemID) const {
    auto found = OrganicSeedDatas.find(seedItemID);
    return found == OrganicSeedDatas.end() ? OrganicSeedData() : found->second;
}

void Player::SetSeedIdListInPot() {
    seedIdListInPot.clear();
    auto add = [this](std::string seed) {
        if (std::ranges::find(seedIdListInPot, seed) == seedIdListInPot.end())
            seedIdListInPot.push_back(std::move(seed));
    };
    for (CooltimeType pot : Memory::checkPots)
        if (auto timer = MainSystem::GetCoolTime(pot)) add(timer->realItemID);
    for (int id : MainScene::FlowerIds()) {
        const FlowerData* flower = MainSystem::LoadFlowerData(id);
        if (flower && flower->gnarletID != "0")
            add(Tables().GetGnarletData(flower->rareType, flower->gnarletID)["group"]);
    }
}

bool Player::SeedingIdOnPot(CooltimeType pot, std::string_view seedID) {
    auto timer = MainSystem::GetCoolTime(pot);
    return timer && timer->realItemID == seedID;
}

bool Player::IsRewardEventShownToday(EventTypeCode event) const {
    auto shown = isRewardEventShownToday.find(event);
    return shown != isRewardEventShownToday.end() && shown->second == ServerClock::Now().DayCode();
}

void Player::UpdateRewardEventShownToday(EventTypeCode event) {
    isRewardEventShownToday[event] = ServerClock::Now().DayCode();
}
