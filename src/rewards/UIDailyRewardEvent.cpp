/*
 * Adds a pager, a title and a picture to the calendar. Opening turns the pager to lastRewardIndex
 * and brings the button a second later. When the present is taken the pager is turned there again,
 * the stamp lands on it, and the request goes to the server with OnGiftSent to receive the answer.
 */
#include "rewards/UIDailyRewardEvent.h"

#include "assets/WebImageDownLoader.h"
#include "core/Cover.h"
#include "core/PublicManager.h"
#include "net/DailyRewardServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/NoticeLoader.h"

template class engine::Kind<UIDailyRewardEvent>;

void UIDailyRewardEvent::Fields(FieldList& f) {
    UIDailyRewardCalendar::Fields(f);
    f("scrollSnap", scrollSnap)("titleText", titleText)("eventImage", eventImage);
}

void UIDailyRewardEvent::InitSlots() {
    UIDailyRewardCalendar::InitSlots();
    ShowEvent();
}

// Name and picture are those under which the list of events has it.
void UIDailyRewardEvent::ShowEvent() {
    const std::vector<EventListData>& events = NoticeLoader::Instance().EventListData_;
    const auto event = std::ranges::find(events, EventTypeCode::EventDailyLogin, &EventListData::eventCode);
    // Without an entry in the list, title and picture stay as they are and the calendar still
    // opens.
    if (event == events.end()) return;
    titleText->SetText(event->eventTitle);
    PublicManager::Instance().m_WebImageLoader->LoadCache(
        event->eventIconName, Memory::Instance().serverUrl_Notice + event->eventIconName,
        Bound(this, [this](const SpritePtr& picture) { eventImage->SetSprite(picture); }));
}

void UIDailyRewardEvent::Opened() {
    scrollSnap->GoTo(lastRewardIndex);
    Start(ShowCloseButton());
}

Task UIDailyRewardEvent::ShowCloseButton() {
    // The button that InitSlots has hidden stays away for this second, so the page is seen first.
    co_await Seconds(1);
    ShowButton();
}

// Its place on the screen is that of the pager once the page has turned.
const Node& UIDailyRewardEvent::Reveal(const UIDailyRewardSlot&) {
    // The player may have turned the pager since the opening.
    scrollSnap->GoTo(lastRewardIndex);
    return scrollSnap->GetNode();
}

void UIDailyRewardEvent::SetDailyReward(int day, const RewardItemInfo& reward) {
    ServerBridges::dailyReward.ReceiveDailyRewardEvent(day, reward,
                                                       Awaited(Bound(this, &UIDailyRewardEvent::OnGiftSent)),
                                                       Bound(this, &UIDailyRewardEvent::OnFailedSetDailyReward));
}
