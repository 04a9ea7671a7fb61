/*
 * Lets the player pick companions for an exploration and hands the choice to the opener's
 * callback. Show() stores the request and then goes through a chain of replies: server time,
 * friend list, and, if the remembered recommendation no longer holds, a new one; ShowList() ends
 * the chain and brings up the panel. Ticking a slot changes SendList and the minutes in the
 * navigation bar together, and these two must stay in step. Confirming adds up the savings, asks
 * once more, and then calls the callback and closes.
 */
#include "explore/UIFriendSelect.h"

#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "explore/Openers.h"
#include "explore/UIFriendSelectNavigation.h"
#include "explore/UIFriendSlotSelect.h"
#include "explore/VezezuTickets.h"
#include "explore/Words.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "net/ServerTime.h"

template class engine::Kind<UIFriendSelect>;

void UIControl::Open_FriendSelect(
    std::string gnarGroup, std::string vezezuId, std::string originalTime, std::string skillTime, int selectCount,
    std::function<void(std::vector<HelpingFriend> friends, int, ConfirmUseItemData)> onSelect) {
    UIBasePanel::Create<UIFriendSelect>().Show(gnarGroup, vezezuId, originalTime, skillTime, selectCount, onSelect);
}

namespace {

// Friends come as attributes, recommended players as elements.
SettingFriendData ReadFriend(pugi::xml_node node) {
    auto read = [node](const char* name) { return std::string(node.attribute(name).as_string()); };
    // An avata2 of "0" means that there is no separate explorer, and the ordinary avatar stands
    // in.
    const std::string explorer = read("avata2");
    return {.friend_key = read("fuuid"),
            .friend_nick = read("friendname"),
            .friend_avata = explorer == "0" ? read("friendavata") : explorer,
            .friend_cntgnarlet = read("cntgnarlet"),
            .get_time = {},
            .friend_badge_1 = read("badge_slot_1"),
            .friend_badge_2 = read("badge_slot_2")};
}

// Stamps the record with the server's time, from which OnCompleteGetFriendList() later tells how
// old the recommendation is.
SettingFriendData ReadRecommended(pugi::xml_node node, const DateTime& now) {
    auto read = [node](const char* name) { return engine::InnerText(node.child(name)); };
    const std::string explorer = read("avata2");
    return {.friend_key = read("uuid"),
            .friend_nick = read("nickname"),
            .friend_avata = explorer == "0" ? read("avata") : explorer,
            .friend_cntgnarlet = read("cnt_gnarlet"),
            .get_time = QorExtensions::ToDateTime2String(now),
            .friend_badge_1 = read("badge_slot_1"),
            .friend_badge_2 = read("badge_slot_2")};
}

// He helps nobody else now, and has been thanked for the last time.
bool IsFree(pugi::xml_node node) {
    return node.attribute("left_explore_help_second").as_int() <= 0 &&
           node.attribute("is_there_explore_reward").as_int() == 0;
}

} // namespace

void UIFriendSelect::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("confirmButton", confirmButton)("closeButton", closeButton)("Friend_Count_Max", Friend_Count_Max);
    f("obj_NoList", obj_NoList)("my_Info_Slot", my_Info_Slot)("mLoopGridView", mLoopGridView);
    f("theNavigationUI", theNavigationUI);
}

void UIFriendSelect::Created() {
    UIBasePanel::Created();
    confirmButton->OnClick([this] { OnClickSelectConfirm(); });
    closeButton->OnClick([this] { Close(); });
}

void UIFriendSelect::Show(const std::string& sel_gnar_group, const std::string& sel_vezezu_id,
                          const std::string& time_original, const std::string& time_skill, int select_count,
                          Chosen chosen) {
    Log("companions for exploration " + sel_vezezu_id);
    resultHandler = std::move(chosen);
    select_group = sel_gnar_group;
    select_count_max = select_count;
    vezezu_time_reduce = QorExtensions::ToInt(time_skill);
    // A choice left from an earlier opening must not count for this trip.
    SendList.clear();
    Friend_Count_Max->SetText(Format(Text(Words::CompanionsAndMinutes), {select_count, time_original}));
    // Has to be known before ShowList(), which takes it off the minutes shown.
    my_time = my_Info_Slot->SetMyData();
    // The friend list waits for the time, because both the age of a stored recommendation and the
    // stamp on a new one are taken from get_server_time.
    SyncServerTime(Awaited(Bound(this, [this](bool, const DateTime& now) {
        get_server_time = now;
        GetFriendList();
    })));
}

// --- Who could come along

void UIFriendSelect::GetFriendList() {
    ServerBridges::friend_.GetFriendList(Awaited(Bound(this, &UIFriendSelect::OnCompleteGetFriendList)),
                                         Bound(this, [this] { Close(); }));
}

void UIFriendSelect::OnCompleteGetFriendList(const engine::XmlDocument& reply) {
    // The whole reply is kept, not just the free friends, because IsFriend() must also find those
    // who are busy.
    friendXmlData = reply;
    friends.clear();
    for (const pugi::xml_node node : engine::FindElements(*reply, "friend"))
        if (IsFree(node)) friends.push_back(ReadFriend(node));

    recommended = MainSystem::Instance().LoadRecommendFriendData();
    const double hours = QorExtensions::ToDouble(Setting("change_choochun_friend_time"));
    // A remembered player stays if he isn't a friend by now and his time isn't up. With a setting
    // of 6 hours the limit is 21600 seconds: one recommended 5 hours ago is kept, one of 7 hours
    // ago is replaced.
    const bool lasts =
        recommended && !IsFriend(recommended->friend_key) &&
        get_server_time.SecondsSince(QorExtensions::ToString2DateTime(recommended->get_time)) < hours * 3600;
    lasts ? ShowList() : GetRecommendFriendList();
}

// Also one who was recommended before and has become a friend since.
bool UIFriendSelect::IsFriend(const std::string& key) const {
    return std::ranges::any_of(engine::FindElements(*friendXmlData, "friend"),
                               [&](pugi::xml_node node) { return node.attribute("fuuid").as_string() == key; });
}

void UIFriendSelect::GetRecommendFriendList() {
    ServerBridges::friend_.GetRecommendFriendListToSelect(
        Awaited(Bound(this,
                      [this](const engine::XmlDocument& reply) {
                          // Drops the old recommendation first, so that a reply without a player
                          // leaves a list of friends alone.
                          recommended.reset();
                          if (const pugi::xml_node found = engine::FindElement(*reply, "recommandeduser")) {
                              recommended = ReadRecommended(found, get_server_time);
                              // Saved so that the next opening can show the same player again.
                              MainSystem::Instance().SaveRecommendFriendData(*recommended);
                          }
                          ShowList();
                      })),
        Bound(this, [this] { Close(); }));
}

// The recommended player, if there is one, takes index 0 and moves the friends down by one: with
// him and 3 friends count is 4, and index 2 shows friends[1]. Without him, indices and friends
// agree.
void UIFriendSelect::ShowList() {
    const int before = recommended ? 1 : 0, count = before + static_cast<int>(friends.size());
    obj_NoList->SetActive(count == 0);
    mLoopGridView->Init(count, [this, before](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIFriendSlotSelect>();
        const bool isRecommended = index < before;
        slot.SetData(isRecommended ? *recommended : friends[static_cast<size_t>(index - before)], isRecommended,
                     select_group);
        // The tick comes from SendList, as a cell is filled anew whenever the grid asks for it.
        // CheckSelected() doesn't raise onCheck, so restoring a tick can't add the same friend
        // twice.
        slot.CheckSelected(std::ranges::count(SendList, slot.friend_key, &HelpingFriend::friend_key) > 0);
        slot.onCheck = [this](const UIFriendSlotSelect& of, bool on) {
            // More friends than there are places can be ticked; the count then turns red, and the
            // limit is enforced on confirming.
            on ? AddFriend(of) : RemoveFriend(of.friend_key);
            theNavigationUI->UpdateFriendSelectCount(static_cast<int>(SendList.size()));
        };
        return &slot.GetNode();
    });
    mLoopGridView->ScrollTo(0);
    // Starts from the trip's minutes less what the player's own explorer saves; friends and
    // tickets come off later.
    theNavigationUI->NavigationInfo(select_count_max, vezezu_time_reduce - my_time);
    Show();
}

// --- The choice

void UIFriendSelect::AddFriend(const UIFriendSlotSelect& slot) {
    // Keeps the minutes with the entry, so that RemoveFriend() can give back exactly what was
    // taken off here, without needing the slot.
    SendList.push_back({slot.friend_key, std::to_string(slot.friend_avata), slot.reduce_time, slot.friend_recommend});
    theNavigationUI->AddVezezuMin(-slot.reduce_time);
}

void UIFriendSelect::RemoveFriend(const std::string& key) {
    const auto found = std::ranges::find(SendList, key, &HelpingFriend::friend_key);
    // A key that isn't in the list changes nothing, not even the minutes.
    if (found == SendList.end()) return;
    // Must come before the erase, which ends the life of the entry that found points to.
    theNavigationUI->AddVezezuMin(found->reduce_time);
    SendList.erase(found);
}

void UIFriendSelect::OnClickSelectConfirm() {
    const int count = static_cast<int>(SendList.size());
    // Exactly as many as there are places is allowed; one more keeps the panel open, so that the
    // player can untick somebody.
    if (count > select_count_max) return Say(Words::RucksackFull);
    const ConfirmUseItemData tickets = theNavigationUI->GetUseItemInfo();
    const int byTickets = theNavigationUI->GetReduceVezezuTimeByItem();
    // With 10 minutes of his own, 30 by tickets and a friend's 15, the sum is 55; for a trip of 50
    // minutes the question names 50. The limit is for the text alone: the callback gets byTickets
    // as it is.
    int saved = my_time + byTickets;
    for (const HelpingFriend& each : SendList) saved += each.reduce_time;
    saved = std::min(saved, vezezu_time_reduce); // no more than the trip takes
    const std::string caption = tickets.itemCount > 0 ? Format(Text(Words::AskToGoWithItems),
                                                               {count, VezezuTickets::Name(), tickets.itemCount, saved})
                                : count == 0          ? Format(Text(Words::AskToGoAlone), {saved})
                                                      : Format(Text(Words::AskToGoWithCompanions), {count, saved});
    UIControl::Confirm(caption, Text(Words::OK), Bound(this, [=, this](bool confirmed) {
                           if (!confirmed || !resultHandler) return;
                           // Takes the handler out before calling it, so it runs at most once for
                           // each Show(). If the player declines, it stays in place and he can go
                           // on choosing.
                           std::exchange(resultHandler, {})(SendList, byTickets, tickets);
                           Close();
                       }));
}
