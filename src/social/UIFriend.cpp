/*
 * Runs the friends window. Show fetches the player's properties, then the friend list, then the
 * open requests, each step started by the reply to the one before. UpdateFriendSlot turns the list
 * into records, from which the marks, the counts and the grid are filled. Sending, taking and
 * removing go to the server, and as a rule the list is then fetched anew instead of being patched
 * here. Other code reaches the window through the static UpdateMySlot and Reload.
 */
#include "social/UIFriend.h"

#include "core/MainSystem.h"
#include "core/ServerClock.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "core/data/QorExtensions.h"
#include "engine/store/Xml.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "rewards/Openers.h"
#include "social/Openers.h"
#include "social/UIFriendSlotFriend.h"
#include "social/UIFriendSlotUser.h"
#include "social/Wardrobe.h"
#include "social/Words.h"

template class engine::Kind<UIFriend>;
void UIControl::Open_Friend() { UIBaseScene::Create<UIFriend>().Show(); }

namespace {

// The window created last; the static methods work on it and do nothing before there is one.
Ref<UIFriend> theFriend;

// An attribute that isn't there reads as 0, so a reply without a count counts as none.
int Attribute(const engine::XmlDocument& reply, const char* element, const char* name) {
    return engine::FindElement(*reply, element).attribute(name).as_int();
}

} // namespace

void UIFriend::Fields(FieldList& f) {
    UIBaseScene::Fields(f);
    f("mySlot", mySlot)("Object_Friend_Count", Object_Friend_Count)("Object_Water_Count", Object_Water_Count);
    f("findFriendButton", findFriendButton)("requestFriendButton", requestFriendButton);
    f("deleteFriendButton", deleteFriendButton)("DeleteFriendToggleSprite", DeleteFriendToggleSprite);
    f("sendPresentAllButton", sendPresentAllButton)("takePresentAllButton", takePresentAllButton);
    f("ruvuveruvuButton", ruvuveruvuButton)("mLoopGridView", mLoopGridView)("emptyText", emptyText);
    f("retryPanel", retryPanel)("retryButton", retryButton);
    f("Object_Request_Slot", requests.node)("Object_Request_Count", requests.label);
    f("Object_Send_Slot", presentsToSend.node)("Object_Send_Count", presentsToSend.label);
    f("Object_Take_Slot", presentsToTake.node)("Object_Take_Count", presentsToTake.label);
}

void UIFriend::Created() {
    UIBaseScene::Created();
    theFriend = this;
    // With a new day the list is fetched again, as who has had today's present changes.
    ServerClock::WatchDay(*this, [this] { ShowFriendList(false); });
    mySlot->Init(
        [this] {
            UIControl::Open_FriendUserEdit(Bound(this, [this](bool changed) {
                // A changed profile needs the whole of Show, not just the list: the player's own
                // slot is drawn from Memory, which the properties reply renews.
                if (changed) Show();
            }));
        },
        [] { UIControl::Open_FriendChangeEmoticon(); }, [] { UIControl::Open_FriendChangeBadge(); });
    // A cell looks up its friend by index, so totalFriendList and the grid's count must change
    // together. The delete mode is applied on each fill, as cells are reused.
    mLoopGridView->Init(0, [this](ScrollGrid& grid, int index, int, int) {
        auto& slot = grid.NewCell<UIFriendSlotFriend>();
        slot.Init([this](const std::string& key) { RemoveFriend(key); },
                  [this](const std::string& key) { SendPresent(key); },
                  [this](const std::string& key) { TakePresent(key); });
        slot.UpdateSlot(totalFriendList[static_cast<size_t>(index)]);
        slot.UpdateDeleteMode(Mode_delete);
        return &slot.GetNode();
    });
    findFriendButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_FriendFind();
    });
    retryButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        Show();
    });
    requestFriendButton->OnClick([this] { OnClickRequestFriend(); });
    deleteFriendButton->OnClick([this] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        SetDeleteMode(!Mode_delete);
    });
    sendPresentAllButton->OnClick([this] { OnClickPresentSendAll(); });
    takePresentAllButton->OnClick([this] { OnClickPresentTakeAll(); });
    ruvuveruvuButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_ShopRuvuVerUvu(0);
    });
    ruvuveruvuButton->GetNode().SetActive(Wardrobe::IsBadgeShopOpen());
    // Hides the marks until the first replies bring real counts.
    for (Mark* mark : {&requests, &presentsToSend, &presentsToTake}) mark->Set(0);
    // In review mode the buttons for all presents are hidden; UpdateFriendSlot keeps both present
    // counts at 0 to match.
    for (Button* button : {sendPresentAllButton, takePresentAllButton})
        button->GetNode().SetActive(!Memory::Instance().ReviewMode);
}

// Draws from what Memory holds now, without asking the server.
void UIFriend::UpdateMySlot() {
    if (theFriend) theFriend->mySlot->UpdateSlot(FriendSlotData::GetMyData());
}

void UIFriend::Reload() {
    // A window that isn't active is left alone; Show loads everything when it opens again.
    if (theFriend && theFriend->GetNode().Active()) theFriend->ShowFriendList(false);
}

void UIFriend::Mark::Set(int newCount) {
    count = newCount;
    // Zero hides the mark. The count is kept as well, because the click handlers decide by it
    // whether there is anything to do.
    node->SetActive(count > 0);
    label->SetText(std::to_string(count));
}

// --- Loading

void UIFriend::Show() {
    UIBaseScene::Show();
    mainPanel->SetActive(true);
    // Scaled to nothing while loading, so that no stale content shows. Both UpdateFriendSlot and
    // OnListRefused must set it back to 1, or the window would stay invisible.
    mainPanel->SetScale(0);
    // The properties come first: the friend count and limit shown with the list are read from
    // Memory, not from the list's reply.
    ServerBridges::friend_.GetUserProperties(Awaited(Bound(this,
                                                           [this](const engine::XmlDocument& reply) {
                                                               MainSystem::Instance().InitUserProperties(*reply);
                                                               ShowFriendList(false);
                                                           })),
                                             Bound(this, &UIFriend::OnListRefused));
}

void UIFriend::ShowFriendList(bool mode_delete) {
    // Takes effect at once, before the reply. The reloads in this window pass false, so they also
    // end delete mode.
    SetDeleteMode(mode_delete);
    ServerBridges::friend_.GetFriendList(Awaited(Bound(this,
                                                       [this](const engine::XmlDocument& reply) {
                                                           // The window may have been hidden while the reply
                                                           // was on its way; then neither the list nor the
                                                           // requests are dealt with.
                                                           if (!ActiveInTree()) return;
                                                           UpdateFriendSlot(*reply);
                                                           CheckRequests();
                                                       })),
                                         Bound(this, &UIFriend::OnListRefused));
}

// What is known stays in use; where nothing is, the player may ask again.
void UIFriend::OnListRefused() {
    UpdateMySlot();
    // A list from an earlier load stays usable, so "?" and the retry panel appear only when there
    // is none. The empty text is hidden in both cases, since a refusal doesn't mean having no
    // friends.
    if (totalFriendList.empty()) Object_Friend_Count->SetText("?");
    emptyText->SetActive(false);
    retryPanel->SetActive(totalFriendList.empty());
    mainPanel->SetScale(1);
}

void UIFriend::UpdateFriendSlot(pugi::xml_node reply) {
    const Memory& memory = Memory::Instance();
    totalFriendList.clear();
    for (pugi::xml_node each : engine::FindElements(reply, "friend"))
        totalFriendList.push_back(FriendSlotData::SetXML(each));
    // Counts the friends that fit a test. With 5 friends, 2 of whom have had today's present, 3
    // are left to send to.
    auto count = [&](auto which) {
        return memory.ReviewMode ? 0 : static_cast<int>(std::ranges::count_if(totalFriendList, which));
    };
    presentsToSend.Set(count([](const FriendSlotData& each) { return !each.didIsEndPresent; }));
    presentsToTake.Set(count([](const FriendSlotData& each) { return each.isThereMyPresent; }));
    Object_Friend_Count->SetText(Format("{0} / {1}", {memory.friendcount, memory.friendMax}));
    UpdateMySlot();
    emptyText->SetActive(totalFriendList.empty());
    retryPanel->SetActive(false);
    mLoopGridView->SetCount(static_cast<int>(totalFriendList.size()));
    mLoopGridView->RefreshVisible();
    mainPanel->SetScale(1);
}

void UIFriend::ShowCans() {
    Object_Water_Count->SetText(Format("{0} / {1}", {MainSystem::GetItemHaveCount(Tables().TicketItem.Watercan.itemID),
                                                     Setting("water_limit_from_friend")}));
}

// Runs only after the list has arrived, since it looks in totalFriendList for friends with a
// reward for help.
void UIFriend::CheckRequests() {
    ServerBridges::friend_.GetFriendRequestList(
        1, Awaited(Bound(this, [this](const engine::XmlDocument& reply) {
            requests.Set(engine::FindElement(*reply, "totalrequestedusers").text().as_int());
            if (std::ranges::any_of(totalFriendList, &FriendSlotData::isExploreHelpReward)) TakeHelpCoins();
        })));
}

void UIFriend::TakeHelpCoins() {
    ServerBridges::friend_.GetFriendVezezuPresent(Awaited([](const RecvHelpExploreRewardResult& reply) {
        // Any result but 0 is logged and no more: the player didn't ask for this himself, so he
        // isn't bothered with a message.
        if (reply.result) return Log(Format("no coins for help: {0}", {reply.result}));
        // Adds the coins that the server reports. The handler doesn't touch the window, so it
        // isn't bound to it.
        MainSystem::ChangeCurrency(Number(CurrnecyType::Coin), reply.reward_money, true);
        Say(Format(Text(Words::FriendsHelped), {reply.recv_reward_count, reply.reward_money}), SoundIndex::Success);
    }));
}

void UIFriend::SetDeleteMode(bool on) {
    Mode_delete = on;
    DeleteFriendToggleSprite->SetSprite(on ? UI_Sprite::BUTTON_Friend_delete_ON : UI_Sprite::BUTTON_Friend_delete_OFF);
    // The cells learn of the mode only when they are filled, so the visible ones must be filled
    // again.
    mLoopGridView->RefreshVisible();
}

void UIFriend::OnClickRequestFriend() {
    // Judged by the count from the last CheckRequests; at 0 the player gets a message instead of
    // an empty window.
    if (requests.count <= 0) return Say(Words::NoFriendRequests);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_FriendRequest(Bound(this, [this](bool changed) {
        if (changed) ShowFriendList(false);
    }));
}

// --- Presents

void UIFriend::SendPresent(const std::string& friendKey) {
    // Success and refusal both reload the list: after a success the counts have changed, and after
    // a refusal what is shown may be out of date.
    ServerBridges::friend_.SendPresent(friendKey,
                                       Awaited(Bound(this,
                                                     [this] {
                                                         Say(Words::CanSent, SoundIndex::Success);
                                                         ShowFriendList(false);
                                                     })),
                                       Bound(this, [this] { ShowFriendList(false); }));
}

void UIFriend::TakePresent(const std::string& friendKey) {
    ServerBridges::friend_.TakePresent(
        friendKey,
        Awaited(Bound(this,
                      [this](const RecvPresentFromFriendResult& reply) {
                          const int count = reply.item_count;
                          // The cans are added here from the reply; the reload that follows renews
                          // the friends and the marks.
                          MainSystem::ChangeItemCount(reply.item_id, true, count);
                          // A single can has its own sentence; from 2 on the number is put into
                          // the text.
                          Say(count > 1 ? Format(Text(Words::CansFromFriends), {count}) : Text(Words::GotFriendsCan),
                              SoundIndex::Success);
                          ShowFriendList(false);
                      })),
        Bound(this, [this] { ShowFriendList(false); }));
}

void UIFriend::OnClickPresentSendAll() {
    if (presentsToSend.count <= 0) return Say(Words::NobodyToSendTo);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ServerBridges::friend_.SendPresentAll(Awaited(Bound(this, [this](const engine::XmlDocument& reply) {
        const int sent = Attribute(reply, "totalsent", "count");
        // The server may find nobody left although the mark showed some; then there is only the
        // message and no reload.
        if (sent <= 0) return Say(Words::NobodyToSendTo);
        Say(Format(Text(Words::CansSent), {sent}), SoundIndex::Success);
        ShowFriendList(false);
    })));
}

void UIFriend::OnClickPresentTakeAll() {
    if (presentsToTake.count <= 0) return Say(Words::NoGiftsToTake);
    // Asks about the whole waiting number before anything is sent: with 6 presents waiting, the
    // check is made for 6, and if it reports the limit, none is taken.
    if (MainSystem::isLimitWatercanItem(presentsToTake.count)) return Say(Words::CantCarryMoreCans);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ServerBridges::friend_.TakePresentAll(Awaited(Bound(this, [this](const RecvPresentFromFriendAllResult& reply) {
        // The reply decides, not the mark. If it brings nothing, no item is added, but the list is
        // still reloaded, as the mark was evidently out of date.
        if (reply.item_count > 0) {
            MainSystem::ChangeItemCount(reply.item_id, true, reply.item_count);
            Say(Format(Text(Words::CansFromFriends), {reply.item_count}), SoundIndex::Success);
        } else {
            Say(Words::NoGiftsToTake);
        }
        ShowFriendList(false);
    })));
}

// --- Letting go

void UIFriend::RemoveFriend(const std::string& friendKey) {
    using enum FriendRemoved;
    // Receives the key along with the reply, so it can pass it on to the paid removal.
    auto answered = [this](const engine::XmlDocument& reply, const std::string& key) {
        const auto outcome = static_cast<FriendRemoved>(Attribute(reply, "return", "value"));
        // Too early to remove for free: if the setting allows payment, the offer replaces both
        // message and reload. Otherwise this outcome is reported like a failure.
        if (outcome == TooEarly && Tables().SettingLoad_BoolType("remove_friend_use_item", false))
            return OfferPaidRemoval(key);
        Say(outcome == Failed || outcome == TooEarly ? Words::FriendNotRemoved : Words::FriendRemoved);
        ShowFriendList(false);
    };
    ServerBridges::friend_.RemoveFriend(friendKey, Awaited(Bound(this, answered)),
                                        Bound(this, [this] { ShowFriendList(false); })); // he may have left the game
}

// Second way to remove a friend, for a price. Collects the costs from the settings, lets the
// player choose, and repeats the removal with what he agreed to pay.
void UIFriend::OfferPaidRemoval(const std::string& friendKey) {
    std::vector<ConfirmUseItemData> costs;
    for (const char* setting : {"remove_friend_item_1", "remove_friend_item_2"}) {
        const RewardItemInfo cost = QorExtensions::ToItemInfo(Setting(setting, "type=0, id=0, count=0"));
        // A cost of type None is left out, so the player sees two choices at most.
        if (cost.type != RewardItemType::None) costs.push_back({"", cost.type, cost.id, cost.count});
    }
    // The key is copied, because the reference needn't last until the player has answered.
    auto answer = [this, friendKey](bool confirmed, ConfirmList choice, const std::vector<ConfirmUseItemData>& paid) {
        // Anything but a confirmed Result1 leaves the friend in place and the list as it is.
        if (!confirmed || choice != ConfirmList::Result1) return;
        auto removed = [this] {
            Say(Words::FriendRemoved);
            ShowFriendList(false);
        };
        // This callback waits for the server, after the dialog's own, and so is bound to the
        // window anew.
        ServerBridges::friend_.RemoveFriend(friendKey, paid, Awaited(Bound(this, removed)),
                                            Bound(this, [this] { ShowFriendList(false); }));
    };
    UIControl::ConfirmMultiUseItems(Text(Words::RemovingFriendCosts), Text(Words::Remove), "", std::move(costs),
                                    Bound(this, answer));
}
