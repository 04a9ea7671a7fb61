/*
 * Opens the window from which a treasure hunt starts and takes the chosen walker on to the board.
 * Show starts Load as a task, which waits for friends, banner and the day's walkers in turn, and
 * only then are the slots filled and the window put up. A slot's number is also the index into
 * TreasureGnarletList, with 0 for the player. A click goes through a question to StartHunt, whose
 * answer closes this window and opens the board. The counter opening goes up when the walkers are
 * replaced, since the same number then means somebody else.
 */
#include "explore/UITreasureHunt.h"

#include "assets/WebImageDownLoader.h"
#include "collection/Openers.h"
#include "core/Answer.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/asset/Atlas.h"
#include "explore/Openers.h"
#include "explore/TreasureHuntSystem.h"
#include "explore/UITreasureHuntGnarletSlot.h"
#include "explore/UIVezezuMap.h"
#include "explore/Words.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "net/TreasureHuntServerBridge.h"
#include "ui/UIVipIcons.h"

template class engine::Kind<UITreasureHunt>;
void UIControl::Open_TreasureHunt() { UIBasePanel::Create<UITreasureHunt>().Show(); }

namespace {

// The pass is named by a setting; the same number is the key for VIP_Data, for VipLocalData and
// for the icon.
int PassId() { return SettingInt("vip_step_count_plus_id"); }

// The id has to come from a slot that ShowGnarletList has filled: at() throws for a number beyond
// the list. The result refers into Memory's list and is no good once that walker is gone from it.
const TreasureWalker& Walker(int id) { return *Memory::Instance().TreasureGnarletList.at(static_cast<size_t>(id)); }

// Gives "[type] title name". This is for creatures only: the player in slot 0 goes by nickname in
// ShowSlot and is not named at all in Reasons.
std::string NameOf(const DataRow& walker) {
    return Format("[{0}] {1} {2}",
                  {MainSystem::GnarletTypeString(walker), walker["character_title"], walker["character_name"]});
}

// Where a walker's steps come from, a line each.
std::string Reasons(int id, const TreasureSteps& steps) {
    std::string lines;
    // The line break goes before every line but the first, so the text neither starts nor ends
    // with an empty one.
    auto add = [&](const std::string& line) { lines += (lines.empty() ? "" : "\n") + line; };
    // The player's steps are split into own and friends', a creature has one line under its name.
    // For id 0 with 10 own steps, 3 from friends, none from badges and 5 from the pass, the text
    // has three lines: 10, 3 and 5. Friends are listed even at 0, badges and pass are not.
    if (id != 0) {
        add(Format(Text(Words::StepsOfWalker), {NameOf(Walker(id).gnarlet), steps.own}));
    } else {
        add(Format(Text(Words::OwnSteps), {steps.own}));
        add(Format(Text(Words::StepsFromFriends), {steps.friends}));
    }
    if (steps.badges > 0) add(Format(Text(Words::StepsFromBadge), {steps.badges}));
    if (steps.pass > 0) add(Format(Text(Words::StepsFromPass), {Tables().VipLocalData[PassId()]["Title"], steps.pass}));
    return lines;
}

} // namespace

void UITreasureHunt::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("EventBanner", EventBanner)("EventBannerImage", EventBannerImage)("closeButton", closeButton);
    f("ticketItemButton", ticketItemButton)("ticketItemIcon", ticketItemIcon)("ticketItemCount", ticketItemCount);
    f("theVIPIcon", theVIPIcon)("gnarSlots", gnarSlots);
}

void UITreasureHunt::Created() {
    UIBasePanel::Created();
    // Show is also the way to refresh an open window, so it has to bear being called again at any
    // time.
    ServerClock::WatchDay(*this, [this] { Show(); });
    closeButton->OnClick([this] { Close(); });
    ticketItemButton->OnClick([] { OnClickTicketItemInfo(); });
    // The index becomes the slot's id here, and every handler gets that number back. Walker and
    // TreasureSteps::Of are asked with it unchanged, so slots and list have to keep the same
    // order.
    for (size_t i = 0; i < gnarSlots.size(); ++i)
        gnarSlots[i]->Init(
            static_cast<int>(i), [this](int id) { OnClickGnarletSelect(id); },
            [this](int id) { OnClickGnarletReselect(id); }, OnClickGnarInfo);
}

// --- What has to be there before it shows

void UITreasureHunt::Show() {
    if (Memory::Instance().ResetTreasureGnarlet) ++opening; // yesterday's walkers go nowhere, whatever was asked
    ShowVip();
    // A load still under way from an earlier Show is dropped first; otherwise two would run side
    // by side and fill the same slots.
    StopTasks();
    Start(Load());
}

// Every step waits for the one before. Without the friends, or without any list of walkers, the
// window closes instead of showing half filled; a missing banner only hides the banner. The list
// is read separately only if the reset was refused.
Task UITreasureHunt::Load() {
    // A local of the coroutine, so it ends by itself on each way out, the early returns included.
    const Cover cover;
    // One Answer serves as both handlers, with true for success and false for failure, so that a
    // single co_await learns which of them was called.
    Answer<bool> friends;
    ServerBridges::friend_.GetFriendList(friends.With(true), friends.With(false));
    if (!co_await friends) co_return Close();

    Memory& memory = Memory::Instance();
    // The picture stays in Memory, where the board takes it from as well. As long as it is null,
    // each load asks for it again.
    if (!memory.TreasuerEventBanner) {
        Answer<SpritePtr> picture;
        PublicManager::Instance().m_WebImageLoader->Load(
            memory.serverUrl_Logo + Setting("treasure_now_banner", "treasure_banner_1.png"), picture);
        memory.TreasuerEventBanner = co_await picture;
    }
    EventBannerImage->SetSprite(memory.TreasuerEventBanner);
    EventBanner->SetActive(memory.TreasuerEventBanner != nullptr);

    if (memory.ResetTreasureGnarlet) {
        Answer<bool> changed, read;
        ServerBridges::treasureHunt.ResetTreasureHunt(changed.With(true), changed.With(false));
        // Once for each opening: where the server has its walkers of the day already, those are shown.
        if (!co_await changed) {
            ServerBridges::treasureHunt.GetTreasureHuntList(read.With(true), read.With(false));
            if (!co_await read) co_return Close();
        }
        ++opening; // nor do the new ones in their places
    }
    ShowGnarletList();
}

void UITreasureHunt::ShowTickets() {
    const int ticket = Tables().TicketItem.TreasureHunt.itemID;
    // An itemID of 0 means that there is no ticket. The count is then 0, which hides the button
    // and keeps the icon from being looked up for an item that does not exist.
    const int count = ticket == 0 ? 0 : MainSystem::GetItemHaveCount(ticket);
    ticketItemButton->GetNode().SetActive(count > 0);
    ticketItemCount->SetText(std::to_string(count));
    if (count > 0) ticketItemIcon->SetSprite(Icon(Tables().InventoryItems[ticket]["icon"]));
}

void UITreasureHunt::ShowVip() {
    const bool active = Memory::Instance().VIP_Data.IsEnableVIP(PassId());
    theVIPIcon->EnableVIPIcon(active);
    if (active) theVIPIcon->UpdateVIPIcon(PassId());
}

// --- The walkers

void UITreasureHunt::ShowGnarletList() {
    const size_t walkers = Memory::Instance().TreasureGnarletList.size();
    // An empty list must not reach the screen, as even slot 0 needs an entry.
    if (walkers == 0) {
        Say(Words::DidNotWork);
        return Close();
    }
    for (size_t i = 0; i < gnarSlots.size(); ++i) {
        // Slots beyond the list are switched off and not filled, since Walker would throw for
        // them. With six slots and four walkers, numbers 4 and 5 disappear.
        gnarSlots[i]->GetNode().SetActive(i < walkers);
        if (i < walkers) ShowSlot(static_cast<int>(i));
    }
    // The base's Show, because the one of this class would start loading all over again.
    UIBasePanel::Show();
}

void UITreasureHunt::ShowSlot(int id) {
    using State = UITreasureHuntGnarletSlot::State;
    const Memory& memory = Memory::Instance();
    const auto& [walker, number, isComplete] = Walker(id);
    UITreasureHuntGnarletSlot& slot = *gnarSlots[static_cast<size_t>(id)];
    slot.SetIcon(walker[Memory::IconAssetField]);

    // A second walk is for creatures only, and a setting can turn it off. The player's own slot
    // therefore goes from Ready to Used.
    const bool again = id != 0 && Setting("treasure_try_again_use") == "1";
    State state = State::Ready;
    if (isComplete) state = again ? State::ReadyAgain : State::Used;
    // Ownership is looked at last, so that it overrides the rest: a creature that is no longer
    // owned shows NotOwned whether it has walked today or not.
    if (id != 0 && MainSystem::GetGnarCount(QorExtensions::ToGnartype(walker["gnarType"]), walker["id"]) <= 0)
        state = State::NotOwned;
    slot.SetState(state);

    const TreasureSteps steps = TreasureSteps::Of(id);
    // Steps from the pass are shown apart. 12 others and 5 from the pass read "12+5"; without any
    // from the pass it is just "12".
    std::string count = std::to_string(steps.WithoutPass());
    if (steps.pass > 0) count += Format("+{0}", {steps.pass});
    slot.SetTexts(id == 0 ? MainSystem::UnEscapeURL(memory.UserData.nickname) : NameOf(walker),
                  Format(Text(Words::Steps), {count}));
}

void UITreasureHunt::OnClickGnarInfo(int id) {
    const DataRow& walker = Walker(id).gnarlet;
    UIControl::Open_Info(InfoType::Gnarlet,
                         Tables().GetGnarletData(QorExtensions::ToGnartype(walker["gnarType"]), walker["id"]), "",
                         true);
}

void UITreasureHunt::OnClickTicketItemInfo() {
    const LocalDB& tables = Tables();
    const auto& ticket = tables.TicketItem.TreasureHunt;
    Say(Format(Text(Words::WalkOnceMoreWith), {tables.InventoryItems[ticket.itemID]["name"], ticket.useCount}),
        SoundIndex::Window_Open);
}

// --- Off they go

void UITreasureHunt::OnClickGnarletSelect(int id) {
    // The steps are counted anew at the click, so total and reasons in the question come from the
    // same figures. The empty price passed on stands for the first walk, which costs nothing.
    const TreasureSteps steps = TreasureSteps::Of(id);
    UIControl::Confirm(Format(Text(Words::StepsInAll), {steps.Total(), Reasons(id, steps)}), Text(Words::OK),
                       WhileOpen(this, [this, id](bool confirmed) {
                           if (confirmed) StartHunt(id, {});
                       }));
}

// Offers the ways to pay for another walk. The ticket is listed as soon as one is owned, even
// where useCount asks for more; whether it is enough is left to CanPay. Stars are listed in any
// case, so there is always a choice.
void UITreasureHunt::OnClickGnarletReselect(int id) {
    const auto& ticket = Tables().TicketItem.TreasureHunt;
    std::vector<ConfirmUseItemData> prices;
    if (ticket.itemID != 0 && MainSystem::GetItemHaveCount(ticket.itemID) > 0)
        prices.push_back({Text(Words::UseMap), RewardItemType::InventoryItem, ticket.itemID, ticket.useCount});
    // The price depends on the creature's grade: grade 3 reads the setting
    // "treasure_try_again_cost_grade3".
    const std::string stars = Setting(Format("treasure_try_again_cost_grade{0}", {Walker(id).gnarlet["grade"]}));
    prices.push_back(
        {Text(Words::UseStars), RewardItemType::Currency, Number(CurrnecyType::Star), QorExtensions::ToInt(stars)});
    UIControl::ConfirmItem(Text(Words::AskToWalkOnceMore), std::move(prices),
                           WhileOpen(this, [this, id](bool confirmed, ConfirmList, const ConfirmUseItemData& price) {
                               if (confirmed && CanPay(price)) StartHunt(id, price);
                           }));
}

// Spreads one price over separate arguments for stars and tickets, of which one kind stays 0. Two
// of ticket item 7 go out as "0", 7, 2; a price of 30 stars goes out as "30", 0, 0.
void UITreasureHunt::StartHunt(int id, const ConfirmUseItemData& price) {
    const bool isTicket = price.itemType == RewardItemType::InventoryItem;
    auto played = [this](TreasureHunt hunt) {
        Close();
        UIControl::Open_TreasureHuntContent(std::move(hunt));
    };
    TreasureHuntSystem::StartTreasureHunt(id, std::to_string(isTicket ? 0 : price.itemCount),
                                          isTicket ? price.itemID : 0, isTicket ? price.itemCount : 0,
                                          Awaited(Bound(this, std::move(played))));
}

// Also the way out when Load gives up. Tasks are stopped so that a late answer cannot put the
// window up again, and the map's label is renewed only if the map is among the scenes.
void UITreasureHunt::Close() {
    StopTasks();
    if (auto* map = Memory::Instance().UIScenes.GetContains<UIVezezuMap>()) map->SetTreasureHuntNewLabel();
    UIBasePanel::Close();
}
