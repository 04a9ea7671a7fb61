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
// The bottom bar takes the next choice of a screen: the last one is on show.
inline Call<void()> ReleaseMenuBar{"MainScene::ReleaseMenuBar"};
inline Call<void(std::string menu)> ShowMainMenu{"MainScene::ShowMainMenu"}; // as if its button were pressed
} // namespace MainScene

// What src/assets/ does for the rules below it; everybody above asks ResAssetManager itself.
namespace GameAssets {
// The answer is empty when the picture can't be had.
inline Call<void(std::string name, std::function<void(SpritePtr, std::string)>)> LoadGnarletIcon{
    "GameAssets::LoadGnarletIcon"};
} // namespace GameAssets

// The menu's own marks for what the garden's shortcuts mark too. While there is no menu yet, these do nothing.
namespace MenuMarks {
inline Call<void(int count)> ShowMailCount{"MenuMarks::ShowMailCount"}; // of mails whose gift is not yet taken
inline Call<void(bool on)> ShowCollectionReward{"MenuMarks::ShowCollectionReward"};
inline Call<void()> CheckQuest{"MenuMarks::CheckQuest"};
} // namespace MenuMarks

// The player has put a badge or an emoticon on or off, or has got a new one: every screen that shows his own shows them
// anew.
inline Call<void()> ShowMyBadges{"ShowMyBadges"};
