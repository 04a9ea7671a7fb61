#pragma once
#include "core/Call.h"
#include "engine/render/Sprite.h"

// What the title asks of parts of the game that lie above it, before the garden opens. Whoever keeps such a part fills
// in its call (see Call); what nobody has filled in is passed over.
namespace AtTitle {

// Reads that part of the player's state from the server, then answers one of the two.
using Step = Call<void(std::function<void()> done, std::function<void()> failed)>;
inline Step GetSNSSharedState{"AtTitle::GetSNSSharedState"};                 // rewarded shares
inline Step GetCollectionQuestList{"AtTitle::GetCollectionQuestList"};       // taken rewards of the collection
inline Step GetAdsState{"AtTitle::GetAdsState"};                             // rewarded videos
inline Step GetDailyRewardCommonList{"AtTitle::GetDailyRewardCommonList"};   // the three calendars of presents
inline Step GetDailyRewardEventState{"AtTitle::GetDailyRewardEventState"};   //
inline Step GetDailyRewardNewbieState{"AtTitle::GetDailyRewardNewbieState"}; //
inline Step InitQuestInfo{"AtTitle::InitQuestInfo"};                         // daily quests
inline Step GetTowerList{"AtTitle::GetTowerList"};                           // houses of the town
inline Step GetTowerSkinsData{"AtTitle::GetTowerSkinsData"};                 // and how they look

// The garden's background of that skin; empty when it can't be had.
inline Call<void(std::string skinId, bool isDay, std::function<void(engine::SpritePtr)>)> LoadGardenBackground{
    "AtTitle::LoadGardenBackground"};

} // namespace AtTitle
