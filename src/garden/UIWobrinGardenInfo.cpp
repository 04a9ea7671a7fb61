/*
 * Offers two presents for watched videos, beside the mascot's wardrobe. Show fills the window and
 * starts a task that redraws both offers every second from their current pauses; OnClose stops it.
 * A touch on an offer's button runs WatchVideo, which plays the video, asks the server bridge for
 * that offer's reward, shows the present and closes the window.
 */
#include "garden/UIWobrinGardenInfo.h"

#include <cmath>

#include "assets/ContentVersionChecker.h"
#include "core/AdsManager.h"
#include "core/Cover.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "garden/GardenSkinController.h"
#include "garden/Openers.h"
#include "garden/UIWobrinGardenSkin.h"
#include "net/AdServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"

template class engine::Kind<UIWobrinGardenInfo>;
void UIControl::Open_WobrinGardenInfo() { UIBasePanel::Create<UIWobrinGardenInfo>().Show(); }

static std::string Table(const char* name) { return Tables().GetVidReelDB(name); }

void UIWobrinGardenInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("WobrinImages", WobrinImages)("theSkins", theSkins);
    f("WobrinVidReel", vidReel.panel)("lbl_WobrinTalk", vidReel.talk)("showVidReelButton", vidReel.button);
    f("cooltimeSlot", vidReel.cooltimeSlot)("lbl_Timer", vidReel.timer);
    f("WobrinAdmob", admob.panel)("WobrinAdmob_Text", admob.talk)("showAdmobAdsButton", admob.button);
    f("cooltimeSlotAdmob", admob.cooltimeSlot)("lbl_Timer_Admob", admob.timer);
}

void UIWobrinGardenInfo::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    vidReel.button->OnClick([this] { WatchVideo(&AdServerBridge::GetVidReelReward); });
    admob.button->OnClick([this] { WatchVideo(&AdServerBridge::GetAdmobReward); });
}

void UIWobrinGardenInfo::Show() {
    ContentVersionChecker::CheckContentVersion();
    UIBasePanel::Show();
    theSkins->Show(*this);
    UpdateWobrinImage();
    admob.panel->SetActive(QorExtensions::ToBoolean(Table("Wobrin_admob_Use")));
    // If Show runs again while the window is open, a second loop would otherwise run beside the
    // first.
    StopTasks();
    Start(CorUpdateWobrinInfo());
}

void UIWobrinGardenInfo::UpdateWobrinImage() {
    for (Image* picture : WobrinImages)
        PublicManager::Instance().skinController->UpdateSkin_Wobrin(*picture, nullptr, nullptr);
}

void UIWobrinGardenInfo::OnClose() {
    StopTasks();
    UIBasePanel::OnClose();
}

Task UIWobrinGardenInfo::CorUpdateWobrinInfo() {
    for (;;) {
        const Memory& memory = Memory::Instance();
        // The first offer has a count of videos left; at 0 it shows its empty text and no button.
        // The second has no such count here, so it passes true.
        const bool anyLeft = memory.Ads_PlayCount_Left > 0;
        vidReel.Show(memory.Ads_CoolTime, anyLeft, anyLeft ? "Wobring_v2_Text" : "Wobring_v2_Enpty", "Wobring_v2_Wait");
        admob.Show(MainSystem::GetCoolTimeForEndTime(CooltimeType::RewardVideoRandom), true, "Wobring_admob_Text",
                   "Wobring_admob_Wait");
        co_await Seconds(1);
    }
}

void UIWobrinGardenInfo::Offer::Show(const DateTime& next, bool anyLeft, const char* text, const char* wait) const {
    // Rounded up, so a pause with 0.2 seconds to go still counts as 1 and keeps the button hidden.
    // While the pause lasts, the wait text is shown even if no video is left.
    const int left = static_cast<int>(std::ceil(next.SecondsSince(DateTime::UtcNow())));
    cooltimeSlot->SetActive(left > 0);
    button->GetNode().SetActive(left <= 0 && anyLeft);
    talk->SetText(Table(left > 0 ? wait : text));
    timer->SetText(MainSystem::ConvertSecToDateType(left));
}

// --- Presents

void UIWobrinGardenInfo::WatchVideo(Reward reward) {
    AdsManager::Instance().ShowAds(Bound(this, [this, reward](bool watched) {
        // A video that was not watched asks for no reward and leaves the window open.
        if (!watched) return;
        auto given = [this](const RewardItemInfo& present) {
            UIControl::Open_NewFindReward(present.type, std::to_string(present.id), present.count);
            Close();
        };
        (ServerBridges::ads.*reward)(Awaited(Bound(this, given)), Bound(this, &UIWobrinGardenInfo::Close));
    }));
}
