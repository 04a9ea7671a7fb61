/*
 * Copies the events on offer out of NoticeLoader and lists them in a scroll grid. Show filters
 * them and sizes the grid, FillSlot dresses a row, and a touch goes to OnClickEventItem, which
 * picks the destination by event code. Rows find their event by its index in events, so that list
 * and the grid's count have to change together.
 */
#include "rewards/UIEventList.h"

#include "collection/Openers.h"
#include "core/Above.h"
#include "core/Memory.h"
#include "core/PublicControl.h"
#include "core/SoundSystem.h"
#include "core/data/QorExtensions.h"
#include "garden/UIMainSub.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "startup/UINoticeSlot.h"
#include "ui/UIPublicItemSlot.h"

template class engine::Kind<UIEventList>;
void UIControl::Open_EventList() { UIBasePanel::Create<UIEventList>().Show(); }

namespace {

// The values index slot.images and are also passed to the loader, so they must match the order of
// the pictures in the slot.
enum SlotImage { IconPicture = 0, BannerPicture = 1 };

// The newcomers' calendar is listed only while its reward system is enabled; other codes pass
// unchecked.
bool IsOffered(const EventListData& event) {
    return event.eventCode != EventTypeCode::NewbieDailyLogin ||
           Memory::Instance().Calendars[event.eventCode].isEnableRewardSystem;
}

void ShowPicture(UIPublicItemSlot& slot, SlotImage image, const std::string& file, bool keep) {
    // A file named "-" means no picture: the image is hidden and nothing is loaded. The image is
    // switched on again otherwise, in case the slot was filled before.
    slot.images[image]->GetNode().SetActive(file != "-");
    if (file != "-") slot.LoadUrlImageForImage(Memory::Instance().serverUrl_Notice + file, file, image, keep);
}

} // namespace

void UIEventList::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("eventGrid", eventGrid)("emptyText", emptyText)("mostRows", mostRows);
}

void UIEventList::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    // Begins with no rows; Show sets the count once events is filled.
    eventGrid->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIPublicItemSlot>();
        slot.itemIndex = index;
        FillSlot(slot, events[static_cast<size_t>(index)]);
        return &slot.GetNode();
    });
}

void UIEventList::Show() {
    // Emptied first, or a second Show would list the events twice.
    events.clear();
    std::ranges::copy_if(NoticeLoader::Instance().EventListData_, std::back_inserter(events), IsOffered);
    const int count = static_cast<int>(events.size());
    emptyText->SetActive(count == 0);
    eventGrid->GetNode().SetActive(count > 0);
    // With mostRows at 5, three events make the grid three rows high, and eight make it five, with
    // the rest reached by scrolling.
    eventGrid->GetNode().SetHeight(static_cast<float>(std::min(count, mostRows)) * eventGrid->ItemSize().y);
    eventGrid->SetCount(count, true);
    eventGrid->RefreshVisible();
    UIBasePanel::Show();
}

void UIEventList::FillSlot(UIPublicItemSlot& slot, const EventListData& event) {
    // Keeps the index and looks the event up at the touch, since a reference into events would not
    // outlive the next Show.
    slot.onClickEvent = [this](int index, UIPublicItemSlot&) { OnClickEventItem(events[static_cast<size_t>(index)]); };
    ShowPicture(slot, IconPicture, event.eventIconName, true);
    ShowPicture(slot, BannerPicture, event.eventBannerName, false);
    slot.textLabels[0]->SetText(event.eventTitle == "-" ? "" : QorExtensions::ToReplaceNewline(event.eventTitle));
    slot.gameObjects[0]->SetActive(event.HasReward());
}

void UIEventList::OnClickEventItem(const EventListData& event) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    Log(Format("event {0}: {1}", {event.eventTitle, Number(event.eventCode)}));
    // A code without a case here does nothing beyond the sound and the log entry.
    switch (event.eventCode) {
    case EventTypeCode::DailyLogin:
    case EventTypeCode::EventDailyLogin:
    case EventTypeCode::NewbieDailyLogin:
    case EventTypeCode::VIPDailyReward:
        return OpenGift(event);
    case EventTypeCode::ShopStore:
        return UIControl::Open_ShopStore(StoreCategory::Package);
    case EventTypeCode::Ruvuveruvu:
        return UIControl::Open_ShopRuvuVerUvu(0);
    case EventTypeCode::Mail:
        return UIControl::Open_Mail();
    case EventTypeCode::CollectionReward:
        return UIControl::Open_CollectionReward();
    case EventTypeCode::CombineLab:
        return MainScene::ShowMainMenu("lab");
    case EventTypeCode::Vezezu:
        return MainScene::ShowMainMenu("vezezu");
    case EventTypeCode::Town:
        return MainScene::ShowMainMenu("town");
    case EventTypeCode::Friend:
        return MainScene::ShowMainMenu("friends");
    case EventTypeCode::OpenUrl:
        return UINoticeSlot::Open({.useLink = event.useLink, .linkURL = event.linkURL, .useInfo = event.useInfo});
    }
}

void UIEventList::OpenGift(const EventListData& event) {
    // Taking a gift can change which rows have a mark, so the callback refreshes the visible ones,
    // and the submenu too if there is one.
    UIControl::Open_DailyReward(event.eventCode, event.eventValue, Bound(this, [this] {
                                    eventGrid->RefreshVisible();
                                    if (PublicControl::menu_Sub) PublicControl::menu_Sub->OnLoadCompleteEventList();
                                }));
}
