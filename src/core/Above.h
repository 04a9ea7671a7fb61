#pragma once
#include "core/Call.h"
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

class GardenFlower;

// Calls from lower layers to the screens (see Call). Outside the main scene those to it do nothing.

namespace MainScene {
// For what still flies to the top bar: its number takes it in when it lands.
inline Call<void(int change)> ShowUserInfoTypeCoinValue{"MainScene::ShowUserInfoTypeCoinValue"};
inline Call<void(int change)> ShowUserInfoTypeGnarletCount{"MainScene::ShowUserInfoTypeGnarletCount"};
inline Call<int()> ShownGnarletCount{"MainScene::ShownGnarletCount"}; // the collected creatures that the bar shows
// Asks the server; the answer sets the marks of side bar and menu.
void CheckMailCount();
// In the side bar and the menu: a collection reward waits.
void ShowCollectionRewardMark(bool on);
// What the server has of the player: it has refused something, so what stands here is old. The answer comes when the
// screens show it, however that went.
void ReadAnew(Action then);
inline Call<void(Ref<GardenFlower>)> LoadFlower{"MainScene::LoadFlower"}; // shows the flower as its record has it
// Back in the garden, what the player was given flies to where it is counted.
void FlyRewards(const std::vector<RewardItemInfo>& rewards);
// A creature pops out of its flower.
inline Call<void(Ref<GardenFlower>, std::string sprite)> Fx_GetGnarlet{"MainScene::Fx_GetGnarlet"};
// Where rewards of that kind fly to, in the world.
std::optional<Vec2> FlightTarget(FxDestinationType type);
// A find that waits to be shown until the garden is on show.
inline Call<void(GnarType, int gnarletId, NewGnarletType)> ShowFind{"MainScene::ShowFind"};
// Shows what was received; `then` runs when the player has seen it.
void ShowReward(RewardItemType type, int id, int count, Action then = {});
inline Call<void()> BackToTripMap{"MainScene::BackToTripMap"}; // the trip on show is no longer so
inline Call<void()> UnloadGardenResources{"MainScene::UnloadGardenResources"};
inline Call<SpritePtr(int index)> GetEventIconSprite{"MainScene::GetEventIconSprite"}; // "new", "sale" and their like
// The bottom bar takes the next choice of a screen: the last one is on show.
void ReleaseMenuBar();
void ShowMainMenu(const std::string& menu); // as if its button were pressed
} // namespace MainScene

// What src/assets/ does for the rules below it; everybody above asks ResAssetManager itself.
namespace GameAssets {
// The answer is empty when the picture can't be had.
void LoadGnarletIcon(const std::string& name, std::function<void(const SpritePtr&, const std::string&)> done);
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
void ShowMailCount(int count); // of mails whose gift is not yet taken
void ShowCollectionReward(bool on);
void CheckQuest();
} // namespace MenuMarks

// The player has put a badge or an emoticon on or off, or has got a new one: every screen that shows his own shows them
// anew.
void ShowMyBadges();
