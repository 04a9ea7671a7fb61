#pragma once
#include "core/Game.h"
#include "core/RewardItemInfo.h"

// Fetches the pictures of the creatures among these rewards, so that slots filled in `done` show them at once.
void LoadRewardIcons(const std::vector<RewardItemInfo>& rewards, Action done);

// A picture pulses while its reward waits to be taken; otherwise it rests at that scale.
void Beckon(Node& icon, Vec2 atRest, bool waits);
