#include "rewards/StarRatingSystem.h"

#include "core/LocalSaveDataSystem.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/QorExtensions.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "net/ServerBridges.h"
#include "net/StarRatingServerBridge.h"
#include "ui/UIControl.h"

namespace {

// The store that this copy of the game comes from.
const char* ReviewLink() {
    switch (Memory::Instance().MarketInfo) {
    case StoreType::A:
        return "Review_A";
    case StoreType::O:
        return "Review_O";
    default:
        return "Review_G";
    }
}

} // namespace

bool StarRatingSystem::CheckCondition() {
    return LocalSaveDataSystem::Instance().IllustGetCountAfterInstall() >= SettingInt("user_review_check", 2);
}

void StarRatingSystem::CheckReviewRating() {
    if (Load::LoadBool("IsResponseReview", false) || !Tables().SettingLoad_BoolType("user_review_use") ||
        !CheckCondition())
        return;
    ServerBridges::rating.CheckReviewState(Bound(this, &StarRatingSystem::OnCompleteCheckReviewRating));
}

void StarRatingSystem::OnCompleteCheckReviewRating(const GetReviewStateV2Response& reply) {
    if (reply.result == 0 && !reply.IsUpdated) RequestReviewRating();
}

void StarRatingSystem::RequestReviewRating() {
    UIControl::ConfirmTypeTwoBtn(Text(4003), Text(4009), Text(4008), Bound(this, [this](ConfirmList answer) {
                                     if (answer == ConfirmList::Result1) return ShowAreYouRatingForMe();
                                     Answer(false);
                                 }));
}

void StarRatingSystem::ShowAreYouRatingForMe() {
    UIControl::ConfirmTypeTwoBtn(Text(4004), Text(4005), Text(4006),
                                 Bound(this, [this](ConfirmList answer) { Answer(answer == ConfirmList::Result1); }));
}

void StarRatingSystem::Answer(bool agreed) {
    ServerBridges::rating.UpdateRatingApp(agreed, true, Awaited(&StarRatingSystem::OnCompleteUpdateRatingApp));
}

void StarRatingSystem::OnCompleteUpdateRatingApp(const UpdateReviewStateV2Response& reply) {
    const std::string link = reply.IsAgree ? Setting(ReviewLink()) : "-";
    if (link != "-") WebViewManager::OpenUrl(link);
    UIControl::MessageBox(SoundIndex::Success, Text(4007), Text(3005));
}
