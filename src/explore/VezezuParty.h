#pragma once
#include "core/GnarletInfo.h"
#include "wire/records/VezezuRecords.h"

// Those who explore together: the player's own creature first, then the friends' that came along.
struct VezezuParty {
    struct VezezuGnarlet {
        bool is_player = false, user_is_friend = false;
        std::string user_key, user_nick; // the name as it travels, escaped
        GnarletInfo user_gnar_data;
        int user_gnar_count = 0, user_illust_count = 0;
    };

    static std::vector<VezezuGnarlet> Of(const GetRunningExploreResult_v2& trip, const DataRow& exploration);
};
