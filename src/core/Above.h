#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// What lower layers ask of the screens: these define the functions. Those of MainScene do nothing while another scene
// is shown.

namespace MainScene {
// Asks the server; the answer sets the marks of side bar and menu.
void CheckMailCount();
// In the side bar and the menu: a collection reward waits.
void ShowCollectionRewardMark(bool on);
// There too: a quest's reward waits.
void ShowQuestMark();
// In the quests' window, if it is open: how far the player is by now.
void ShowQuestProgress();
// What the server has of the player: it has refused something, so what stands here is old. The answer comes when the
// screens show it, however that went.
void ReadAnew(Action then);
// Back in the garden, what the player was given flies to where it is counted.
void FlyRewards(const std::vector<RewardItemInfo>& rewards);
// Where rewards of that kind fly to, in the world.
std::optional<Vec2> FlightTarget(FxDestinationType type);
// Shows what was received; `then` runs when the player has seen it.
void ShowReward(RewardItemType type, int id, int count, Action then = {});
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
