/*
 * Shows a board of picture pages and lines. Show fills the slots and starts the timer, Update
 * counts waitTime up to scrollingTime and turns the page, and ScrollAlone stops or restarts this
 * around drags and touches. Close stores the day and the notices' version if the player wants rest
 * from them, and IsDoneForToday compares both.
 */
#include "startup/UINotice.h"

#include "core/LocalStore.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Words.h"
#include "startup/Openers.h"
#include "startup/UINoticeSlot.h"
#include "startup/Words.h"
#include "ui/ShowRows.h"

template class engine::Kind<UINotice>;

void UIControl::Open_Notice() {
    NoticeLoader::Instance().GetNoticeData(Awaited([](bool ok, const NoticeLoader::Notices& notices) {
        // Notices that are there get shown even if `ok` is false; it only chooses the message for
        // an empty board.
        if (notices.IsEmpty()) return Say(ok ? Words::NothingHereYet : Words::CantReachGarden);
        UIBasePanel::Create<UINotice>().Show(notices, true);
    }));
}

namespace {

constexpr const char* seenDay = "LastNoticeDateTime";
constexpr const char* seenVersion = "LastNoticeVersion";
constexpr float rest = 0.5f; // after a touch, before the pages turn by themselves again

std::string Today() { return std::to_string(ServerClock::Now().DayCode()); }

} // namespace

bool UINotice::IsDoneForToday(int noticeVersion) {
    // Both must match. After version 7 was put away, version 8 still shows on the same day, and
    // version 7 shows again on the next.
    return Load::LoadString(seenDay) == Today() && Load::LoadInt(seenVersion) == noticeVersion;
}

void UINotice::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("noticeScrollSnap", noticeScrollSnap)("contentImages", contentImages);
    f("contentLines", contentLines)("noticeLines", noticeLines)("noticeCountToggles", noticeCountToggles);
    f("dontDisplayToday", dontDisplayToday)("dontDisplayTodayToggle", dontDisplayTodayToggle);
    f("prevNoticeButton", prevNoticeButton)("nextNoticeButton", nextNoticeButton)("readMoreButton", readMoreButton);
}

void UINotice::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    prevNoticeButton->OnClick([this] { Turn(-1); });
    nextNoticeButton->OnClick([this] { Turn(1); });
    readMoreButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
        UINoticeSlot::Open(noticeImages[static_cast<size_t>(noticeScrollSnap->Page())]);
    });
    noticeScrollSnap->onPage = [this](int page) { ShowPage(page); };
    noticeScrollSnap->onDragBegin = [this] { ScrollAlone(false); };
    noticeScrollSnap->onDragEnd = [this] { ScrollAlone(true); };
}

void UINotice::Show(const NoticeLoader::Notices& notices, bool forceShow, Action handler) {
    isForceShow = forceShow;
    resultHandler = std::move(handler);
    dontDisplayToday->SetActive(!forceShow);
    loadNoticeVersion = notices.noticeVersion;
    scrollingTime = static_cast<float>(std::max(1, notices.scrollTime));
    noticeImages = notices.images;
    // Pictures beyond the slots are dropped, so that each page has its slot: seven notices on five
    // slots leave five.
    noticeImages.resize(std::min(noticeImages.size(), contentImages.size()));
    // A single page gets no dots, arrows or timer. This also keeps the divisions by the number of
    // pages in Turn and Update from meeting 0.
    const bool turns = noticeImages.size() > 1;
    // There must be at least as many dots as picture slots, since both are read with the same
    // index.
    for (size_t i = 0; i < contentImages.size(); ++i)
        noticeCountToggles[i]->GetNode().SetActive(turns && i < noticeImages.size());
    auto show = [this](UINoticeSlot& slot, const auto& notice, size_t index) {
        slot.Show(notice, static_cast<int>(index), loadNoticeVersion);
    };
    ShowRows(contentImages, noticeImages, show);
    ShowRows(contentLines, notices.lines, [&](UINoticeSlot& slot, const auto& notice, size_t index) {
        // Lines count on from all picture slots, not from the used ones. With five slots and two
        // pictures the first line is still 5, so its place, which names its stored picture,
        // doesn't shift with the number of pictures.
        show(slot, notice, contentImages.size() + index);
    });
    noticeLines->SetActive(!notices.lines.empty());
    noticeScrollSnap->GetNode().SetActive(!noticeImages.empty());
    for (Button* button : {prevNoticeButton, nextNoticeButton}) button->GetNode().SetActive(turns);
    noticeScrollSnap->GoTo(0, false);
    // Called directly, so that the first page is set up even if GoTo reports no change of page.
    ShowPage(0);
    waitTime = 0;
    autoScroll = turns;
    Show();
}

void UINotice::ShowPage(int page) {
    const auto at = static_cast<size_t>(page);
    readMoreButton->GetNode().SetActive(at < noticeImages.size() && noticeImages[at].useLink);
    if (at < noticeCountToggles.size()) noticeCountToggles[at]->Set(true);
    // Drops the time gathered on the old page but keeps a rest still running: 3.2 becomes 0, while
    // -0.5 stays.
    waitTime = std::min(waitTime, 0.f);
}

void UINotice::ScrollAlone(bool on) {
    autoScroll = on && noticeImages.size() > 1;
    // Starting below 0 lengthens the wait: with a scrollingTime of 4 the next page comes after 4.5
    // seconds.
    waitTime = -rest;
}

void UINotice::Turn(int by) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Cancel);
    const int pages = static_cast<int>(noticeImages.size());
    // The pages are added because a remainder in C++ can be negative. Back from page 0 of 3 gives
    // (0 - 1 + 3) % 3 = 2, the last page.
    noticeScrollSnap->GoTo((noticeScrollSnap->Page() + by + pages) % pages);
    ScrollAlone(true);
}

void UINotice::Update() {
    if (!autoScroll || panelState != UIPanelState::Showing) return;
    waitTime += theClock.Delta();
    if (waitTime < scrollingTime) return;
    waitTime = 0;
    noticeScrollSnap->GoTo((noticeScrollSnap->Page() + 1) % static_cast<int>(noticeImages.size()));
}

void UINotice::Close() {
    autoScroll = false;
    if (dontDisplayTodayToggle->IsOn() && !isForceShow) {
        Save::SaveString(seenDay, Today());
        Save::SaveInt(seenVersion, loadNoticeVersion);
    }
    CloseWithCallback([this] {
        // Done in the callback, so that the pictures stay while the panel is closing.
        for (auto* slots : {&contentImages, &contentLines})
            for (UINoticeSlot* slot : *slots) slot->UnloadAsset();
        // The handler is taken out of the member before it runs, so a second close can't call it
        // again.
        if (Action done = std::exchange(resultHandler, nullptr)) done();
    });
}
