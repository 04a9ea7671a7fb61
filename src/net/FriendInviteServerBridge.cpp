#include "net/FriendInviteServerBridge.h"

#include "net/ServerBridges.h"
#include "wire/GlobalConsts.h"
#include "wire/Pages.h"

static FriendInviteServerBridge bridge;
FriendInviteServerBridge& ServerBridges::friendInvite = bridge;

void FriendInviteServerBridge::Fail_Connect(int, const std::string&) { ShowFailure(); }

void FriendInviteServerBridge::GetRecommendState(std::function<void(RecommendStateResult&)> callback) {
    Requester().RequestForStructured<RecommendStateResult>(Pages::ajax_UpdateRecommendState, Form::OfPlayer(),
                                                           [=, this](RecommendStateResult& reply) {
                                                               if (reply.result)
                                                                   return Fail_Connect(reply.result, "error");
                                                               if (callback) callback(reply);
                                                           });
}

void FriendInviteServerBridge::GetRecommendRewardInfoList(
    std::function<void(RecommendRewardInfoListResult&)> callback) {
    Requester().RequestForStructured<RecommendRewardInfoListResult>(
        Pages::ajax_GetRecommendRewardInfoList, Form::OfPlayer(), [=, this](RecommendRewardInfoListResult& reply) {
            if (reply.result) Fail_Connect(reply.result, "error");
            if (callback) callback(reply);
        });
}

void FriendInviteServerBridge::RegistRecommendTarget(const std::string& target_user_public_serial,
                                                     std::function<void(RecommendRegisterTargetResult&)> callback) {
    Form form = Form::OfPlayer();
    form("target_user_public_serial", target_user_public_serial);
    Requester().RequestForStructured<RecommendRegisterTargetResult>(
        Pages::ajax_RegisterRecommendTarget, std::move(form), [=, this](RecommendRegisterTargetResult& reply) {
            if (reply.result && reply.result != ErrorNumber::RECOMMAND_FAIELD_REGISTER_TARGET_NOT_EXISTS &&
                reply.result != ErrorNumber::RECOMMEND_FAIELD_REGISTER_TARGET_ALREADY_RECOMMENDED)
                return Fail_Connect(reply.result, "error");
            if (callback) callback(reply);
        });
}
