/*
 * Offers tickets that shorten the exploration under way and sends the player's choice to the
 * server. Use works out the minutes left and hands them to Ask, whose slider gives back a count;
 * Spend then checks that count against the clock again, because time has run on while the slider
 * was open. Ticket, minutes per ticket and name are read from settings and tables at each call, so
 * nothing is kept here between calls.
 */
#include "explore/VezezuTickets.h"

#include "core/MainSystem.h"
#include "core/Tables.h"
#include "core/Vezezu.h"
#include "core/Words.h"
#include "explore/Words.h"
#include "net/ServerBridges.h"
#include "net/VezezuServerBridge.h"
#include "ui/UIControl.h"

namespace {

DataRow Item() { return Tables().InventoryItems[std::to_string(VezezuTickets::ItemID())]; }

int SecondsLeft() { return Trip().GetLeftTotalExploreTime(); }
// Rounded up, so a begun minute counts as a whole one: 61 seconds give (61 + 59) / 60 = 2, and 0
// seconds give 0.
int MinutesLeft() { return (SecondsLeft() + 59) / 60; }

void Spend(int count, const Action& onUsed) {
    constexpr int tooLate = 30; // seconds that it takes to send
    // The slider lets the player confirm zero, so a confirmed answer may still hold nothing to
    // send.
    if (count == 0) return Say(Words::ChooseHowMany);
    // The most is reckoned anew. With tickets of 30 minutes, 61 minutes left allow 3; if only 60
    // are left at the confirmation, 3 is one too many and nothing is sent.
    if (SecondsLeft() <= tooLate || count > VezezuTickets::MostFor(MinutesLeft())) return Say(Words::AlmostThere);
    // The server is told seconds, not minutes: 2 tickets of 30 minutes make 2 * 30 * 60 = 3600.
    ServerBridges::vezezu.ReduceExploreTimeWithItem(count * VezezuTickets::MinutesEach() * 60, VezezuTickets::ItemID(),
                                                    count, Awaited([onUsed](response_explore_reduce_time_inventory&) {
                                                        if (onUsed) onUsed();
                                                    }));
}

} // namespace

bool VezezuTickets::MayHurry() {
    // An item ID of 0 stands for no ticket at all, and the trips of an event cannot be shortened.
    return ItemID() != 0 && Tables().SettingLoad_BoolType("explorer_reduce_gogo") && SecondsLeft() > 0 &&
           !Trip().IsOfEvent();
}

int VezezuTickets::ItemID() { return SettingInt("explorer_ticket_id"); }
std::string VezezuTickets::Name() { return Item()["name"]; }
int VezezuTickets::MinutesEach() { return SettingInt("explorer_ticket_reduce_time"); }

// The leading colons reach the global Icon; without them the name would mean this member, which
// takes no argument.
SpritePtr VezezuTickets::Icon() { return ::Icon(Item()["icon"]); }

int VezezuTickets::MostFor(int minutes) {
    const int each = MinutesEach();
    // Rounds up, as the last ticket may be used in part: 61 minutes at 30 each give (61 + 29) / 30
    // = 3. The test for each > 0 also keeps a missing setting from dividing by zero.
    return each > 0 && minutes > 0 ? (minutes + each - 1) / each : 0;
}

void VezezuTickets::Ask(int textID, int buttonTextID, int minutes, int before, std::function<void(int)> answer) {
    const int owned = MainSystem::GetItemHaveCount(ItemID());
    if (owned <= 0) return Say(Words::NothingToSpeedUp);
    if (minutes <= 0) return Say(Words::AlmostThere);
    // The slider ends at what is owned or what is of use, whichever is less: 5 owned, 61 minutes
    // to go and 30 per ticket give 3.
    UIControl::ConfirmSliderForChangeValue(
        Text(textID), Text(buttonTextID), ConfirmUseItemData{"", RewardItemType::InventoryItem, ItemID(), 1},
        [answer = std::move(answer)](bool confirmed, const ConfirmUseItemData&, int count) {
            if (confirmed) answer(count);
        },
        UIControl::SliderRange{.maxCount = std::min(owned, MostFor(minutes)),
                               .isDefaultMaxCount = true,
                               .valuablePerCount = MinutesEach(),
                               .startCount = minutes,
                               .isCountDown = true,
                               .prevSetCount = before,
                               .enableZero = true});
}

void VezezuTickets::Use(Action onUsed) {
    Ask(Words::EachSavesMinutes, Words::UseSome, MinutesLeft(), 0,
        [onUsed = std::move(onUsed)](int count) { Spend(count, onUsed); });
}
