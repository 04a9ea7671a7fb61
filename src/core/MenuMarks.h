#pragma once
#include "core/Call.h"

// The menu's own marks for what the garden's shortcuts mark too. While there is no menu yet, these do nothing.
namespace MenuMarks {
inline Call<void(int count)> ShowMailCount{"MenuMarks::ShowMailCount"}; // of mails whose gift is not yet taken
inline Call<void(bool on)> ShowCollectionReward{"MenuMarks::ShowCollectionReward"};
inline Call<void()> CheckQuest{"MenuMarks::CheckQuest"};
} // namespace MenuMarks
