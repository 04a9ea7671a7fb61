/*
 * Sends the mascot across the exploration screen from time to time and offers a video that
 * shortens the trip. Show starts Visit, an endless task that waits, lets the figure down, moves it
 * across and lifts it away. A touch pauses the movement and asks; a yes leads through the video
 * and the server's reply to the new remaining time. Visit and the touch handlers share the flag
 * leaves, which sends the figure off once it is true.
 */
#include "explore/UIWobrinVezezu.h"

#include "core/AdsManager.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/PushNotificationManager.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "explore/Words.h"
#include "garden/GardenSkinController.h"
#include "net/AdServerBridge.h"
#include "net/ServerBridges.h"
#include "ui/UIControl.h"

template class engine::Kind<UIWobrinVezezu>;

namespace {

constexpr int tooLate = 30; // seconds: so near its end nothing is cut from an exploration

std::string Table(const char* name) { return Tables().GetVidReelDB(name); }

// With 31 seconds left it may come, with 30 no longer, and the stored cooldown must have ended as
// well.
bool MayCome() {
    return Trip().GetLeftTotalExploreTime() > tooLate &&
           MainSystem::GetCoolTimeForEndTime(CooltimeType::Wobrin_Vezezu) <= DateTime::UtcNow();
}

// Seconds between two visits: "30", or "20~40" for any number in between.
int DrawPause() {
    const std::string pause = Table("Wobrin_Vezezu_Reappear");
    const size_t split = pause.find('~');
    if (split == pause.npos) return QorExtensions::ToInt(pause);
    const int from = QorExtensions::ToInt(pause.substr(0, split)), to = QorExtensions::ToInt(pause.substr(split + 1));
    // The bounds may stand in either order: "40~20" draws from the same range as "20~40".
    return theRandom.Int(std::min(from, to), std::max(from, to));
}

} // namespace

void UIWobrinVezezu::Fields(FieldList& f) {
    f("movement", movement)("wobrin", wobrin)("wobrinBody", wobrinBody)("wobrinImage", wobrinImage);
    f("lineSprite", lineSprite)("wobrinButton", wobrinButton)("resetMovementPosition", resetMovementPosition);
    f("resetWobrinPosition", resetWobrinPosition)("walkTo", walkTo);
}

void UIWobrinVezezu::Created() {
    wobrinButton->OnClick([this] { OnClickWobrin(); });
    Reset();
}

void UIWobrinVezezu::Reset() {
    // A tween still running would move its node away from the position set below.
    for (Node* node : {movement, wobrin}) engine::theTweens.Kill(*node);
    movement->SetLocalPosition(resetMovementPosition);
    wobrin->SetLocalPosition(resetWobrinPosition);
}

void UIWobrinVezezu::Show(Action onReduced) {
    onCompleteReduceTime = std::move(onReduced);
    // Ends the Visit of an earlier Show, since two of them would move the same nodes.
    StopTasks();
    Reset();
    if (!QorExtensions::ToBoolean(Table("Wobrin_Vezezu_Use"))) return;
    PublicManager::Instance().skinController->UpdateSkin_Wobrin(*wobrinImage, lineSprite, wobrinBody);
    Start(Visit());
}

Task UIWobrinVezezu::Visit() {
    constexpr float drop = 0.5f, walk = 20;
    int pause = theRandom.Int(0, 9);
    for (;;) {
        // Looks once a second. With a pause of 3 the first three looks only count down and the
        // fourth asks MayCome, so the earliest visit is after four seconds; from then on it asks
        // every second.
        do co_await Seconds(1);
        while (pause-- > 0 || !MayCome());
        // If no video is ready, this visit is dropped and a new pause is drawn.
        if (AdsManager::Instance().IsReadyAds()) {
            leaves = false;
            TweenMoveY(*wobrin, 0, drop);
            co_await Seconds(drop);
            TweenMoveX(*movement, walkTo, walk).Ease(Ease::Linear).Then([this] { leaves = true; });
            Until gone([this] { return leaves; });
            co_await gone;
            // After a yes the walk may still be under way; it is stopped so that the figure rises
            // from where it is.
            engine::theTweens.Kill(*movement);
            engine::theTweens.Kill(*wobrin);
            TweenMoveY(*wobrin, resetWobrinPosition.y, drop);
            co_await Seconds(drop);
            Reset();
        }
        pause = DrawPause();
    }
}

void UIWobrinVezezu::Pause(bool on) {
    for (Node* node : {movement, wobrin}) engine::theTweens.Pause(*node, on);
}

// --- What it offers

void UIWobrinVezezu::OnClickWobrin() {
    if (leaves) return;
    Pause(true);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Kill_Ladybug_2);
    UIControl::ConfirmTypeTwoBtn(Table("Wobring_Vezezu_Text"), Text(Words::YesWobrin), Text(Words::NoWobrin),
                                 Bound(this, &UIWobrinVezezu::OnConfirmAdsShow));
}

void UIWobrinVezezu::OnConfirmAdsShow(ConfirmList answer) {
    Pause(false);
    // After a no the flag stays false, so the figure goes on and can be touched again.
    if (answer != ConfirmList::Result1) return;
    leaves = true;
    // The trip runs on while the question is open, so the time left is checked once more before a
    // video starts.
    if (Trip().GetLeftTotalExploreTime() <= tooLate) return Say(Words::ArrivedAlready);
    AdsManager::Instance().ShowAds(Bound(this, &UIWobrinVezezu::OnResultShowAds));
}

void UIWobrinVezezu::OnResultShowAds(bool watched) {
    if (watched)
        ServerBridges::ads.ReduceVezezuWithAd(Awaited(Bound(this, &UIWobrinVezezu::OnCompleteReduceWithAds)), {});
}

void UIWobrinVezezu::OnCompleteReduceWithAds(const response_explore_reduce_time_commercial& reply) {
    // The same rest_second sets the trip and the notification, which keeps the two in step.
    Trip().UpdateCompleteLeftTime(reply.rest_second);
    PushNotificationManager::Instance().SetLocalPush(PushType::VEZEZU, Text(Words::ExplorersAreBack),
                                                     Text(Words::SeeTheRucksack), reply.rest_second);
    MainSystem::SaveCoolTimeFromServer(reply.cooltime_id, reply.cooltime_resttime_scalar,
                                       reply.cooltime_resttime_scalar, reply.cooltime_item_id);
    if (onCompleteReduceTime) onCompleteReduceTime();
}
