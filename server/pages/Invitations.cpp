// Invitations: a new player names who invited him, and both get something; the one who invites, more with every few.
#include "Page.h"
#include "Rewards.h"
#include "wire/Pages.h"
#include "wire/records/FriendRecords.h"
#include "wire/records/SocialRecords.h"

namespace {

using enum RewardItemType;

struct Step {
    int invited;
    RewardItemInfo reward;
};
// As the invitation screen's table tells them.
constexpr Step steps[] = {{1, {InventoryItem, 140, 10}},
                          {2, {Currency, 2, 10}},
                          {3, {InventoryItem, 4, 2}},
                          {4, {Currency, 2, 50}},
                          {5, {InventoryItem, 16, 3}}};
constexpr RewardItemInfo thanks{Currency, 2, 5}; // to who was invited

constexpr const char *invitedBy = "invited_by", *invited = "invited";

RecommendStateResult GetInvitations(Request& request) {
    const Player& player = request.player;
    return {.recommend_public_serial = player.Handle(),
            .recommended_count = static_cast<int>(player.Int(invited)),
            .is_recommend_target = player.Int(invitedBy) != 0,
            .limit_gnarlet_count = request.data.SettingInt("friend_invite_gnar_cnt")};
}

RecommendRewardInfoListResult GetRewards(Request&) {
    RecommendRewardInfoListResult reply;
    for (const Step& step : steps)
        reply.recommend_reward_list.push_back({.recommend_count = step.invited,
                                               .item_type = static_cast<int16_t>(step.reward.type),
                                               .item_id = step.reward.id,
                                               .item_count = step.reward.count});
    reply.recommender_item_type = static_cast<int16_t>(thanks.type);
    reply.recommender_item_id = thanks.id;
    reply.recommender_item_count = thanks.count;
    return reply;
}

RecommendRegisterTargetResult Register(Request& request) {
    auto host = Player::ByHandle(request.db, request.Text("target_user_public_serial"));
    if (!host || host->id == request.player.id || host->Int("neighbour"))
        throw Refusal{ErrorNumber::RECOMMAND_FAIELD_REGISTER_TARGET_NOT_EXISTS};
    if (request.player.Int(invitedBy)) throw Refusal{ErrorNumber::RECOMMEND_FAIELD_REGISTER_TARGET_ALREADY_RECOMMENDED};
    request.player.SetInt(invitedBy, host->id);
    request.player.SendMail(request.now, Request::Bilingual("초대해 준 친구가 있어요!", "A friend brought you here!"),
                            Request::Bilingual("플럼윅에서 함께하게 된 기념 선물이에요.",
                                               "A present to celebrate your coming to Plumwick."),
                            thanks.type, thanks.id, thanks.count);
    const int count = static_cast<int>(host->Int(invited)) + 1;
    host->SetInt(invited, count);
    for (const Step& step : steps)
        if (step.invited == count)
            host->SendMail(request.now, Request::Bilingual("친구가 찾아왔어요!", "A friend has come!"),
                           Request::Bilingual("초대해 줘서 고마워요. 약속한 선물이에요.",
                                              "Thank you for the invitation. Here is the present we promised."),
                           step.reward.type, step.reward.id, step.reward.count);
    return {};
}

const Page invitationPages[] = {
    {Pages::ajax_UpdateRecommendState, {}, GetInvitations},
    {Pages::ajax_GetRecommendRewardInfoList, {}, GetRewards},
    {Pages::ajax_RegisterRecommendTarget, {"target_user_public_serial"}, Register},
};

} // namespace
