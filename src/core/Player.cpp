/*
 * Looks up an organic seed's record without adding one to the map, and carries out the change of
 * day for the player's daily counts.
 */
#include "core/Player.h"

OrganicSeedData Player::LoadOrganicSeedInvenData(int seedItemID) const {
    auto found = OrganicSeedDatas.find(seedItemID);
    return found == OrganicSeedDatas.end() ? OrganicSeedData() : found->second;
}

void Player::BeginDay() {
    ClearRewardEventShownToday();
    ResetTreasureGnarlet = true;
    for (const auto& walker : TreasureGnarletList) walker->is_complete = false;
    RotationAds.playCount = 0;
    // Today's count moves over and restarts at 0: with 5 left and 2 today it becomes 7 and 0.
    Ads_PlayCount_Left += std::exchange(Ads_PlayCount_Today, 0);
    Quest.BeginDay();
}
