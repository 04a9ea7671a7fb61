/*
 * Leads the player through two questions and sends the answer to the server. CheckReviewRating
 * looks at local conditions first and then at the server's state, and the questions come only if
 * both allow it. A no to either question is sent as a refusal, a yes to both as consent, and the
 * reply to that decides whether the store page opens.
 */
#include "rewards/StarRatingSystem.h"

#include "core/LocalSaveDataSystem.h"
#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "core/data/QorExtensions.h"
#include "net/ServerBridges.h"
#include "net/StarRatingServerBridge.h"
#include "rewards/Words.h"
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
    // The 2 is the fallback for a missing setting: with it, one picture is too few and the second
    // is enough.
    return LocalSaveDataSystem::Instance().IllustGetCountAfterInstall() >= SettingInt("user_review_check", 2);
}

void StarRatingSystem::CheckReviewRating() {
    // These tests need no request, so they come before the server is asked.
    if (Load::LoadBool("IsResponseReview", false) || !Tables().SettingLoad_BoolType("user_review_use") ||
        !CheckCondition())
        return;
    ServerBridges::rating.CheckReviewState(Bound(this, &StarRatingSystem::OnCompleteCheckReviewRating));
}

void StarRatingSystem::OnCompleteCheckReviewRating(const GetReviewStateV2Response& reply) {
    // A failed check counts as no reason to ask, so the player is left alone then.
    if (reply.result == 0 && !reply.IsUpdated) RequestReviewRating();
}

void StarRatingSystem::RequestReviewRating() {
    UIControl::ConfirmTypeTwoBtn(Text(Words::AreYouEnjoyingIt), Text(Words::YesIAm), Text(Words::NotSoMuch),
                                 Bound(this, [this](ConfirmList answer) {
                                     if (answer == ConfirmList::Result1) return ShowAreYouRatingForMe();
                                     Answer(false);
                                 }));
}

void StarRatingSystem::ShowAreYouRatingForMe() {
    UIControl::ConfirmTypeTwoBtn(Text(Words::AskForReview), Text(Words::IWill), Text(Words::NoThanks),
                                 Bound(this, [this](ConfirmList answer) { Answer(answer == ConfirmList::Result1); }));
}

void StarRatingSystem::Answer(bool agreed) {
    ServerBridges::rating.UpdateRatingApp(agreed, true, Awaited(&StarRatingSystem::OnCompleteUpdateRatingApp));
}

void StarRatingSystem::OnCompleteUpdateRatingApp(const UpdateReviewStateV2Response& reply) {
    // "-" stands for no link, both after a refusal and when the setting itself holds it. The
    // thanks appear in either case.
    const std::string link = reply.IsAgree ? Setting(ReviewLink()) : "-";
    if (link != "-") WebViewManager::OpenUrl(link);
    UIControl::MessageBox(SoundIndex::Success, Text(Words::ThanksForTelling), Text(Words::Lovely));
}
