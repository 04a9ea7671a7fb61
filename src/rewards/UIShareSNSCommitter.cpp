/*
 * Builds a card from a creature and the player's garden background and table, and sends it out as
 * a picture, asking the server for a gift on the way when one may be due. ShareSNS fills the card
 * and asks for the server time; from there the steps follow one another by callback: waiting time,
 * screenshot, question, gift request if any, share, thanks, close. The flags set along the way
 * decide the question's words, whether a gift is asked for, and whether the caller hears of it.
 */
#include "rewards/UIShareSNSCommitter.h"

#include "core/Above.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ScreenShotManager.h"
#include "core/ServerClock.h"
#include "core/SimpleAES.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/App.h"
#include "engine/render/Png.h"
#include "garden/GardenSkinController.h"
#include "net/ServerBridges.h"
#include "net/ServerTime.h"
#include "net/ShareSNSServerBridge.h"
#include "rewards/Openers.h"
#include "rewards/Words.h"

template class engine::Kind<UIShareSNSCommitter>;

void UIControl::OpenShareSNS(GnarType type, std::string gnarId, std::string gnarNo, std::string gnarTitle,
                             std::string gnarName, SpritePtr picture, bool isReceived, bool isForceReward,
                             Action onClose) {
    UIBasePanel::Create<UIShareSNSCommitter>().ShareSNS(type, gnarId, gnarNo, gnarTitle, gnarName, picture, isReceived,
                                                        isForceReward, onClose);
}

// Given now, or the last time, when the answer was lost.
static bool IsGiven(int result) { return result == 0 || result == ErrorNumber::REWARD_SYSTEM_ALREADY_ACQUIRE; }

void UIShareSNSCommitter::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("GnarletCharacter", GnarletCharacter)("BackgroundUserSet", BackgroundUserSet);
    f("BackgroundTableUserSet", BackgroundTableUserSet)("frames", frames)("No", No)("Title", Title)("Name", Name);
    f("minPos", minPos)("maxPos", maxPos);
}

void UIShareSNSCommitter::ShareSNS(GnarType gnarType, std::string gnarId, std::string gnarNo, std::string gnarTitle,
                                   std::string gnarName, SpritePtr gnarletSprite, bool isReceived, bool isForceReward,
                                   Action onCompleteResult) {
    gnarletType = gnarType;
    gnarletID = std::move(gnarId);
    isReceivedReward = isReceived;
    isForced = isForceReward;
    // Cleared here because the paths that skip the gift request never set it, and OnEndConfirm
    // reads it.
    isRewarded = false;
    resultShareSNS = std::move(onCompleteResult);
    No->SetText(std::move(gnarNo));
    Title->SetText(std::move(gnarTitle));
    Name->SetText(std::move(gnarName));
    GnarletCharacter->SetSprite(std::move(gnarletSprite));
    // Just the frame whose place in the list equals the grade's number stays on: number 2 lights
    // frames[2].
    for (size_t i = 0; i < frames.size(); ++i) frames[i]->SetActive(static_cast<int>(i) == Number(gnarType));
    LoadBackgroundImage();
    Show();
    SyncServerTime(WhileOpen(this, &UIShareSNSCommitter::OnServerTime));
}

void UIShareSNSCommitter::LoadBackgroundImage() {
    const bool isDay = MainSystem::IsDay();
    const Memory& memory = Memory::Instance();
    GardenSkinController& skins = *PublicManager::Instance().skinController;
    auto into = [this](Image* image) {
        return Bound(this, [image](const SpritePtr& sprite) { image->SetSprite(sprite); });
    };
    skins.UpdateSkin_GardenBackground(memory.Skin(Memory::SkinPlace::GARDEN_BG, isDay), isDay, false,
                                      into(BackgroundUserSet));
    skins.UpdateSkin_GardenTable(memory.Skin(Memory::SkinPlace::TABLE, isDay), isDay, false,
                                 into(BackgroundTableUserSet));
}

// --- The gift

void UIShareSNSCommitter::OnServerTime(bool, DateTime now) {
    // A forced reward counts as no wait at all. The flag below must be set before TakeScreenshot
    // starts, since Question and ShowConfirmShareSNS read it.
    const double minutesLeft = isForced ? 0 : CheckPostCooltime(now);
    isCheckSNSCooltime = minutesLeft <= 0;
    Start(TakeScreenshot(minutesLeft));
}

double UIShareSNSCommitter::CheckPostCooltime(const DateTime& now) {
    // A reference, so text loaded from the store stays in Memory for the next call. With no text,
    // or text that can't be decrypted, the wait is 0.
    std::string& lastShare = Memory::Instance().EncryptedLastTimeOfRewardingTwitterPost;
    if (lastShare.empty()) lastShare = Load::LoadString(SaveKeyName::SHARE_LAST_TIME);
    const std::optional<std::string> ticks = SimpleAES::Decrypt(lastShare);
    if (lastShare.empty() || !ticks) return 0;
    constexpr double ticksPerMinute = 60e7;
    // A tick is a ten millionth of a second. With a setting of 90 and a share 30 minutes ago, 60
    // are left; after 100 minutes, -10 is raised to 0.
    const double past = static_cast<double>(now.Ticks() - QorExtensions::ToInt64(*ticks)) / ticksPerMinute;
    return std::max(0., QorExtensions::ToDouble(Setting("minimum_twitter_post_mins", "0")) - past);
}

std::string UIShareSNSCommitter::Question(double minutesLeft) const {
    if (isReceivedReward) return Text(Words::AskToShareAgain);
    if (isCheckSNSCooltime) return Text(Words::AskToShareForGift);
    // Fractions are dropped: 75.8 minutes become 75 and read 01:15.
    const int minutes = static_cast<int>(minutesLeft);
    return Format(Text(Words::AskToShareNextGiftIn), {Format("{0:D2}:{1:D2}", {minutes / 60, minutes % 60})});
}

// --- The picture

Task UIShareSNSCommitter::TakeScreenshot(double minutesLeft) {
    // The frame has to be drawn with the card on it before it can be copied, and the question
    // opens after the copy so as not to be in it.
    co_await EndOfFrame();
    // Pixels count downwards, so the upper corner has the smaller y. Corners at (100, 900) and
    // (700, 200) give a picture from (100, 200), 600 wide and 700 high.
    const Vec2 lower = theStage.ToPixel(minPos->WorldPosition()), upper = theStage.ToPixel(maxPos->WorldPosition());
    takeScreenshot =
        engine::EncodePng(*engine::theApp.Picture({lower.x, upper.y, upper.x - lower.x, lower.y - upper.y}));
    UIControl::Confirm(Question(minutesLeft), Text(Words::OK),
                       WhileOpen(this, &UIShareSNSCommitter::ShowConfirmShareSNS));
}

void UIShareSNSCommitter::ShowConfirmShareSNS(bool confirmed) {
    if (!confirmed) return Close();
    // No gift to ask for, either because it was received before or because the wait is not over:
    // the picture goes out all the same.
    if (isReceivedReward || !isCheckSNSCooltime) return ShareSNSCommit();
    // Noted even when the card has gone: the gift is on its way.
    auto note = [type = gnarletType, id = QorExtensions::ToInt(gnarletID),
                 then = WhileOpen(this, &UIShareSNSCommitter::OnReward)](int result) mutable {
        if (IsGiven(result)) MainSystem::SaveSNSResult(type, id);
        then(result);
    };
    ServerBridges::shareSNS.GetSNSShardReward(gnarletType, gnarletID, Awaited(note));
}

void UIShareSNSCommitter::OnReward(int result) {
    isRewarded = IsGiven(result);
    // A refused gift does not hold back the share; it just leaves isRewarded false.
    ShareSNSCommit();
}

void UIShareSNSCommitter::ShareSNSCommit() {
    const bool isApple = Memory::Instance().MarketInfo == StoreType::A;
    const std::string link = Setting(isApple ? "UpdateLink_IOS" : "UpdateLink_ANDROID");
    PublicManager::Instance().m_ScreenShot->ShareScreenShot(
        std::move(takeScreenshot), Format(Text(Words::ShareNewFriend), {link}),
        Awaited(WhileOpen(this, &UIShareSNSCommitter::ShowEndConfirm)));
}

void UIShareSNSCommitter::ShowEndConfirm() {
    UIControl::ConfirmWithCompleteSound(Text(Words::Lovely), Text(Words::OK),
                                        WhileOpen(this, &UIShareSNSCommitter::OnEndConfirm));
}

void UIShareSNSCommitter::OnEndConfirm(bool) {
    if (isRewarded) {
        MainScene::CheckMailCount();
        // Has to run before Close, since OnClose clears resultShareSNS.
        if (resultShareSNS) resultShareSNS();
    }
    Close();
}

void UIShareSNSCommitter::OnClose() {
    resultShareSNS = nullptr;
    GnarletCharacter->SetSprite(SpritePtr());
    takeScreenshot.clear();
    UIBasePanel::OnClose();
}
