#pragma once
#include <map>

#include "core/Game.h"
#include "core/data/ClientConsts.h"

// The player's passes, each with a start and an end in the server's time. The table "db_vip" names them; without it
// none is ever active.
class VipState {
public:
    struct VIP {
        int id = 0;
        DateTime startDate, expireDate;
        bool expired = false; // as the server says; the dates decide
        DateTime rewardAcquisitionTime;
    };

    void InitVIP(int id, DateTime startTime, DateTime finishTime, DateTime rewardAcquisitionTime, bool expired);
    // It was bought for so long, at that time of the server's: it began then, or ends later.
    void Extend(int id, int days, DateTime bought);
    void UpdateRewardReceiveTime(int id, DateTime rewardAcquisitionTime);

    // Null for a pass that the player never had.
    const VIP* GetVIP(int id) const;
    bool IsEnableVIP(int id) const;
    bool IsEnableVIP() const; // any
    // Whether today's reward of the pass may be taken; not on its first day.
    LoginRewardState IsRewardAcquisition(int id) const;

    // The moving icons of the passes active when UpdateVIPClipList last ran, each once.
    void UpdateVIPClipList();
    std::vector<std::string> vipClipList;

private:
    std::map<int, VIP> vipList;
};
