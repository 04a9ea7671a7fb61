/*
 * Builds the list of those on a trip from the running trip's record and the exploration's row. The
 * player's entry comes first, filled from local memory and the collection counts, and the helpers
 * follow in the order of the record. The list is therefore never empty: two helpers give three
 * entries.
 */
#include "explore/VezezuParty.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"

std::vector<VezezuParty::VezezuGnarlet> VezezuParty::Of(const GetRunningExploreResult_v2& trip,
                                                        const DataRow& exploration) {
    const Memory& memory = Memory::Instance();
    const GnarType leader = QorExtensions::ToGnartype(exploration["go_gnar_type"]);
    // A leader of type Avata is the creature the player has chosen; any other is named by the row,
    // whose type and id are turned into an avata id so that one lookup serves both.
    const int avata = leader == GnarType::Avata ? memory.UserData.avataVezezuID
                                                : GnarIDToAvataID(leader, exploration.Int("go_gnar_id"));
    std::vector<VezezuGnarlet> party{{.is_player = true,
                                      .user_key = memory.userkey,
                                      .user_nick = memory.UserData.nickname,
                                      .user_gnar_data = MainSystem::GetGnarDatafromAvata(avata),
                                      .user_gnar_count = MainSystem::GetGnarletCollectedCount(true),
                                      .user_illust_count = MainSystem::GetIllustHaveCount()}};
    for (const auto& helper : trip.helper_friend_list)
        party.push_back({.user_is_friend = helper.is_my_friend,
                         .user_key = std::to_string(helper.user_key),
                         .user_nick = helper.nick,
                         .user_gnar_data = MainSystem::GetGnarDatafromAvata(helper.avata),
                         .user_gnar_count = helper.cnt_gnarlet,
                         .user_illust_count = helper.cnt_illust});
    return party;
}
