#pragma once
#include "core/ConfirmData.h"
#include "core/PlayerRecords.h"
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/VezezuRecords.h"

// Explorations. The one under way is kept in GameSystem's Vezezu, and a reminder is set for its end. A refusal is
// told to the player.
class VezezuServerBridge : public ServerBridge {
public:
    // Up to four friends go along; tickets take `reduceTimeByItem` minutes more.
    void StartExplore(const DataRow& exploration, const std::vector<HelpingFriend>& friendList, int reduceTimeByItem,
                      int vipDCValue, const ConfirmUseItemData& useItemData, Action callback);
    // The callback also comes when there is none, with the result 548. Other refusals end in a restart.
    void GetRunningExploreState(std::function<void(GetRunningExploreResult_v2&)> callback, Action onFailed);
    // The caller has worked out what is given back.
    void CancelExplore(const std::string& vezezuID, int exploredCount, int return_coin, int return_star,
                       Action callback, Action onFailed);
    // Brings the reward home; stars end it before its time.
    void ExploreComplete(const GetRunningExploreResult_v2& exploreState, const DataRow& exploration,
                         const std::string& use_star, std::function<void(RequestCompleteExploreResult&)> callback,
                         Action onFailed);
    // For tickets, by so many seconds.
    void ReduceExploreTimeWithItem(int totalReduceTime, int itemID, int itemCount,
                                   std::function<void(response_explore_reduce_time_inventory&)> callback);
};
