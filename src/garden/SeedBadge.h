#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

// The badge that tells a seed's kind or grade; hidden for seeds without one. Tall badges hang, wide ones lie in a list.
void ShowSeedBadge(Image& badge, const DataRow& seed, bool tall);
