#pragma once
#include "core/Call.h"
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// Calls from lower layers to the screens (see Call). Outside the main scene those to it do nothing.

namespace MainScene {
// Asks the server; the answer sets the marks of side bar and menu.
inline Call<void()> CheckMailCount{"MainScene::CheckMailCount"};
// In the side bar and the menu: a collection reward waits.
inline Call<void(bool on)> ShowCollectionRewardMark{"MainScene::ShowCollectionRewardMark"};
// What the server has of the player: it has refused something, so what stands here is old. The answer comes when the
// screens show it, however that went.
inline Call<void(Action then)> ReadAnew{"MainScene::ReadAnew"};
// Back in the garden, what the player was given flies to where it is counted.
inline Call<void(std::vector<RewardItemInfo>)> FlyRewards{"MainScene::FlyRewards"};
// Where rewards of that kind fly to, in the world.
inline Call<std::optional<Vec2>(FxDestinationType)> FlightTarget{"MainScene::FlightTarget"};
// Shows what was received; `then` runs when the player has seen it.
inline Call<void(RewardItemType, int id, int count, Action then)> ShowReward{"MainScene::ShowReward"};
inline Call<void()> UnloadGardenResources{"MainScene::UnloadGardenResources"};
inline Call<SpritePtr(int index)> GetEventIconSprite{"MainScene::GetEventIconSprite"}; // "new", "sale" and their like
// The bottom bar takes the next choice of a screen: the last one is on show.
inline Call<void()> ReleaseMenuBar{"MainScene::ReleaseMenuBar"};
inline Call<void(std::string menu)> ShowMainMenu{"MainScene::ShowMainMenu"}; // as if its button were pressed
} // namespace MainScene

// What src/assets/ does for the rules below it; everybody above asks ResAssetManager itself.
namespace GameAssets {
// The answer is empty when the picture can't be had.
inline Call<void(std::string name, std::function<void(SpritePtr, std::string)>)> LoadGnarletIcon{
    "GameAssets::LoadGnarletIcon"};
// Lets go of everything that was fetched for screens; part of a restart.
inline Call<void()> UnloadAll{"GameAssets::UnloadAll"};
// Fetches the content's version; where it is not the one loaded, asks the player to restart.
inline Call<void(bool openRestartWindow, std::function<void(bool matches)>)> CheckContentVersion{
    "GameAssets::CheckContentVersion"};
} // namespace GameAssets

// Events that the server has switched on.
namespace ServerEvents {
inline Call<std::vector<int>()> SeedItemIds{"ServerEvents::SeedItemIds"};            // seeds that may be planted now
inline Call<int(int seedItemId)> GetEventKey_Seed{"ServerEvents::GetEventKey_Seed"}; // 0: no event
inline Call<void(int eventKey)> RemoveSeedEvent{"ServerEvents::RemoveSeedEvent"};
inline Call<bool(int explorationId)> IsItEnabledExploration{"ServerEvents::IsItEnabledExploration"};
inline Call<int(int explorationId)> GetEventKey_Explore{"ServerEvents::GetEventKey_Explore"}; // 0: no event
inline Call<void(int eventKey)> RemoveExploreEvent{"ServerEvents::RemoveExploreEvent"};
} // namespace ServerEvents

// Seeds drawn and counted by the garden's rules.
namespace Seeds {
inline Call<int()> OrganicUnlockTotalCount{"Seeds::OrganicUnlockTotalCount"};
inline Call<int()> SideOwnTotalCount{"Seeds::SideOwnTotalCount"};
inline Call<void()> UpdateOrganicUnlockTotalCount{"Seeds::UpdateOrganicUnlockTotalCount"};
inline Call<void()> UpdateSideOwnTotalCount{"Seeds::UpdateSideOwnTotalCount"};
// The row of a seed drawn from the random sets of that range.
inline Call<DataRow(int fromSet, int toSet)> GetRandomSeedID{"Seeds::GetRandomSeedID"};
// The row of one of a group seed's members ("mid_1" to "mid_3"), drawn by their weights.
inline Call<DataRow(DataRow groupSeed)> GetGroupSeedID{"Seeds::GetGroupSeedID"};
} // namespace Seeds

// The menu's own marks for what the garden's shortcuts mark too. While there is no menu yet, these do nothing.
namespace MenuMarks {
inline Call<void(int count)> ShowMailCount{"MenuMarks::ShowMailCount"}; // of mails whose gift is not yet taken
inline Call<void(bool on)> ShowCollectionReward{"MenuMarks::ShowCollectionReward"};
inline Call<void()> CheckQuest{"MenuMarks::CheckQuest"};
} // namespace MenuMarks

// The player has put a badge or an emoticon on or off, or has got a new one: every screen that shows his own shows them
// anew.
inline Call<void()> ShowMyBadges{"ShowMyBadges"};
