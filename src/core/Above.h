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
// The bottom bar takes the next choice of a screen: the last one is on show.
void ReleaseMenuBar();
void ShowMainMenu(const std::string& menu); // as if its button were pressed
} // namespace MainScene

// What src/assets/ does for the rules below it; everybody above asks ResAssetManager itself.
namespace GameAssets {
// The answer is empty when the picture can't be had.
void LoadGnarletIcon(const std::string& name, std::function<void(const SpritePtr&, const std::string&)> done);
} // namespace GameAssets

// The menu's own marks for what the garden's shortcuts mark too. While there is no menu yet, these do nothing.
namespace MenuMarks {
void ShowMailCount(int count); // of mails whose gift is not yet taken
void ShowCollectionReward(bool on);
void CheckQuest();
} // namespace MenuMarks

// The player has put a badge or an emoticon on or off, or has got a new one: every screen that shows his own shows them
// anew.
void ShowMyBadges();
