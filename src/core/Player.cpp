#include "core/Player.h"

#include "core/ServerClock.h"

OrganicSeedData Player::LoadOrganicSeedInvenData(int seedItemID) const {
    auto found = OrganicSeedDatas.find(seedItemID);
    return found == OrganicSeedDatas.end() ? OrganicSeedData() : found->second;
}

bool Player::IsRewardEventShownToday(EventTypeCode event) const {
    auto shown = isRewardEventShownToday.find(event);
    return shown != isRewardEventShownToday.end() && shown->second == ServerClock::Now().DayCode();
}

void Player::UpdateRewardEventShownToday(EventTypeCode event) {
    isRewardEventShownToday[event] = ServerClock::Now().DayCode();
}
