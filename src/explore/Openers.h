#pragma once
#include "ui/UIControl.h"

struct HelpingFriend;
struct TreasureHunt;

// The windows of trips and treasure hunt (see UIControl).
namespace UIControl {
// With `areasOnly` the map that is already open shows its areas anew.
void Open_VezezuMap(bool areasOnly = false, bool silent = false);
void Open_VezezuExplore();
void Open_VezezuList(std::string areaId, std::string vezezuId);
void Open_VezezuDetail(std::string areaID, DataRows area, DataRow exploration, bool timeReduced, bool priceReduced,
                       std::string title);
void Open_FriendSelect(std::string gnarGroup, std::string vezezuId, std::string originalTime, std::string skillTime,
                       int selectCount,
                       std::function<void(std::vector<HelpingFriend> friends, int, ConfirmUseItemData)> onSelect);
void Open_TreasureHunt();
void Open_TreasureHuntContent(TreasureHunt hunt);
} // namespace UIControl
