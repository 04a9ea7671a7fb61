#pragma once
#include "core/TreasureHuntInfo.h"
#include "net/ServerBridge.h"
#include "wire/records/ItemRecords.h"

// The treasure hunt and its six walkers (Memory's TreasureGnarletList), who change every day. The hunt is played on the
// device; the server notes what came of it.
class TreasureHuntServerBridge : public ServerBridge {
public:
    // The walkers as they stand. Marks them as due for a change when their day is over.
    void GetTreasureHuntList(Action callback, Action onFailed);
    // Draws new walkers; they take the places of the old ones once the server has them for today.
    void ResetTreasureHunt(Action callback, Action onFailed);
    // Pays for a hunt and takes what was found. `select_id` is the walker's place in the list. Covers the game
    // meanwhile; a refusal is told to the player, and the callback does not come.
    void TreasureHunt(const TreasureHuntInfo& info, int select_id, const TreasureRewards& setRewardList,
                      Action callback);

private:
    static void TakeFinds(const response_CompleteTreasureHuntResponse_v4& reply);
};
