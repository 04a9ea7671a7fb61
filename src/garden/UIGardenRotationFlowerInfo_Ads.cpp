/*
 * Draws the mascot's video offer inside the flower window and carries it through. A click either
 * starts a video or, when the day's allowance is used up, tells how long to wait. After a watched
 * video the flower's record is checked, the server is asked for the change, and the enclosing
 * window shows the result.
 */
#include "garden/UIGardenRotationFlowerInfo_Ads.h"

#include "core/AdsManager.h"
#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/GardenSkinController.h"
#include "garden/UIGardenRotationFlowerInfo.h"
#include "garden/Words.h"
#include "net/AdServerBridge.h"
#include "net/ServerBridges.h"

template class engine::Kind<UIGardenRotationFlowerInfo_Ads>;

void UIGardenRotationFlowerInfo_Ads::Fields(FieldList& f) {
    f("wobrinAdsPanel", wobrinAdsPanel)("WobrinSprites", WobrinSprites)("wobrinTalk", wobrinTalk);
    f("playCount", playCount)("adsButton", adsButton);
    f("useAdWindowSize", useAdWindowSize)("noUseAdWindowSize", noUseAdWindowSize);
}

void UIGardenRotationFlowerInfo_Ads::Created() {
    theRotateFlower = GetNode().GetInParents<UIGardenRotationFlowerInfo>();
    window = theRotateFlower->mainPanel;
    adsButton->OnClick([this] { OnClickAds(); });
    // A new day redraws the offer, so that the play count on screen doesn't remain yesterday's.
    ServerClock::WatchDay(*this, [this] { Show(); });
}

void UIGardenRotationFlowerInfo_Ads::Show() {
    const bool offered = QorExtensions::ToBoolean(Tables().GetVidReelDB("Wobrin_Rotation_Use"));
    wobrinAdsPanel->SetActive(offered);
    // The size is set in both cases, before the early return, since the window also has to shrink
    // when there is no offer.
    window->SetSize(offered ? useAdWindowSize : noUseAdWindowSize);
    if (!offered) return;
    wobrinTalk->SetText(Tables().GetVidReelDB("Wobring_Rotation_Text"));
    const auto& allowance = Memory::Instance().RotationAds;
    playCount->SetText(Format(Text(Words::VideosToday), {allowance.playCount, allowance.playCountLimit}));
    for (Image* picture : WobrinSprites)
        PublicManager::Instance().skinController->UpdateSkin_Wobrin(*picture, nullptr, nullptr, {});
}

void UIGardenRotationFlowerInfo_Ads::OnClickAds() {
    const auto& allowance = Memory::Instance().RotationAds;
    if (allowance.playCount < allowance.playCountLimit)
        return AdsManager::Instance().ShowAds(
            Bound(this, [this, id = theRotateFlower->FlowerID()](bool watched) { OnCompleteShowAds(watched, id); }));
    const DateTime now = ServerClock::Now();
    // Counts to the next midnight of the server clock. At 22:30:15 that is 5385 seconds, shown as
    // 1, 29 and 45.
    const int seconds = static_cast<int>(now.Date().AddDays(1).SecondsSince(now));
    Say(Format(Text(Words::WobrinNaps), {seconds / 3600, seconds / 60 % 60, seconds % 60}));
}

void UIGardenRotationFlowerInfo_Ads::OnCompleteShowAds(bool watched, int flowerID) {
    // Whoever has ripened meanwhile is not given away.
    const FlowerData* grows = MainSystem::LoadFlowerData(flowerID);
    // An unfinished video, a missing record or a flower whose end time has been reached sends no
    // request.
    if (!watched || !grows || grows->endTime <= DateTime::UtcNow()) return;
    ServerBridges::ads.ChangeFlowerWithAds(flowerID,
                                           Awaited(Bound(this, [this] { theRotateFlower->ShowChangedFlower(); })), {});
}
