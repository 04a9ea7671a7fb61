/*
 * Reads the state of the player's invitations and the list of their rewards, and registers the
 * code he came with. The two readings go through Ask, while registering talks to the requester
 * itself, so that it can sort the result codes first.
 */
#include "net/FriendInviteServerBridge.h"

#include "net/ServerBridges.h"
#include "wire/GlobalConsts.h"
#include "wire/Pages.h"

FriendInviteServerBridge& ServerBridges::friendInvite = bridge<FriendInviteServerBridge>;

void FriendInviteServerBridge::GetRecommendState(std::function<void(RecommendStateResult&)> callback) {
    Ask<RecommendStateResult>(Pages::ajax_UpdateRecommendState, OfPlayer(), std::move(callback));
}

void FriendInviteServerBridge::GetRecommendRewardInfoList(
    std::function<void(RecommendRewardInfoListResult&)> callback) {
    Ask<RecommendRewardInfoListResult>(Pages::ajax_GetRecommendRewardInfoList, OfPlayer(), std::move(callback));
}

void FriendInviteServerBridge::RegistRecommendTarget(const std::string& target_user_public_serial,
                                                     std::function<void(RecommendRegisterTargetResult&)> callback) {
    Form form = OfPlayer();
    form("target_user_public_serial", target_user_public_serial);
    Requester().RequestForStructured<RecommendRegisterTargetResult>(
        Pages::ajax_RegisterRecommendTarget, std::move(form), [=, this](RecommendRegisterTargetResult& reply) {
            // Any other result but 0 goes to Refuse, and the callback stays uncalled. The two let
            // through arrive with their code still in `result`, so the caller must check it before
            // taking the reply for a success.
            if (reply.result && reply.result != ErrorNumber::RECOMMAND_FAIELD_REGISTER_TARGET_NOT_EXISTS &&
                reply.result != ErrorNumber::RECOMMEND_FAIELD_REGISTER_TARGET_ALREADY_RECOMMENDED)
                return Refuse(reply.result);
            if (callback) callback(reply);
        });
}
