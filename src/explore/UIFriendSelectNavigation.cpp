/*
 * Keeps the figures below the friend list: the companions chosen, the minutes left and the tickets
 * that shorten them. vezezuMin holds the minutes before tickets, changed by AddVezezuMin() as
 * friends come and go, and setItemUseCount holds the tickets. Changes to either end in
 * UpdateVezezuTime(), which brings the tickets within their limit and rewrites the labels.
 */
#include "explore/UIFriendSelectNavigation.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "explore/VezezuTickets.h"
#include "explore/Words.h"

template class engine::Kind<UIFriendSelectNavigation>;

void UIFriendSelectNavigation::Fields(FieldList& f) {
    f("text_total_min", text_total_min)("text_selected_friend", text_selected_friend);
    f("text_have_ticket_count", text_have_ticket_count)("text_set_ticket_count", text_set_ticket_count);
    f("sprite_ticket_icon", sprite_ticket_icon)("setTicketButton", setTicketButton);
}

void UIFriendSelectNavigation::Created() {
    setTicketButton->OnClick([this] { OnClickSetTicket(); });
}

// Resets the tickets in use but not prevSelectCount, so the last choice is still there for the
// next ticket question.
void UIFriendSelectNavigation::NavigationInfo(int places, int minutes) {
    friendMax = places;
    vezezuMin = minutes;
    setItemUseCount = 0;
    sprite_ticket_icon->SetSprite(VezezuTickets::Icon());
    text_have_ticket_count->SetText(std::to_string(MainSystem::GetItemHaveCount(VezezuTickets::ItemID())));
    UpdateFriendSelectCount(0);
    UpdateVezezuTime();
}

void UIFriendSelectNavigation::UpdateFriendSelectCount(int count) {
    const std::string text = Format(Text(Words::FriendsComing), {count});
    text_selected_friend->SetText(count > friendMax ? Format("<color=#F00>{0}</color>", {text}) : text);
}

void UIFriendSelectNavigation::AddVezezuMin(int minutes) {
    vezezuMin += minutes;
    UpdateVezezuTime();
}

void UIFriendSelectNavigation::UpdateVezezuTime() {
    // Comes before the labels, which both depend on the count. It can only lower it: if a friend
    // makes tickets needless and is then unticked, they don't come back by themselves.
    setItemUseCount = std::min(setItemUseCount, VezezuTickets::MostFor(vezezuMin));
    // Time never shows below 0: with 25 minutes left and 3 tickets of 10 minutes each, 25 - 30
    // gives 0.
    text_total_min->SetText(std::to_string(std::max(0, vezezuMin - GetReduceVezezuTimeByItem())));
    text_set_ticket_count->SetText(Format(Text(Words::ItemsToUse), {VezezuTickets::Name(), setItemUseCount}));
}

void UIFriendSelectNavigation::OnClickSetTicket() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Friends may save more than the trip takes, which makes vezezuMin negative, so the question
    // gets 0 at least.
    VezezuTickets::Ask(Words::EachSavesMinutes, Words::PackSome, std::max(0, vezezuMin), prevSelectCount,
                       Bound(this, [this](int count) {
                           setItemUseCount = prevSelectCount = count;
                           UpdateVezezuTime();
                       }));
}

ConfirmUseItemData UIFriendSelectNavigation::GetUseItemInfo() const {
    return {"", RewardItemType::InventoryItem, VezezuTickets::ItemID(), setItemUseCount};
}

int UIFriendSelectNavigation::GetReduceVezezuTimeByItem() const {
    return setItemUseCount * VezezuTickets::MinutesEach();
}
