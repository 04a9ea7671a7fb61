/*
 * Goes through the requests for friendship page by page and answers them. Each answer, whether it
 * worked or was refused, loads the current page again, so the rows follow the server and not a
 * local list. When no requests are left, the panel closes. Along the way isRefreshList gathers
 * whether the friends' list may have changed, and the caller is told on closing.
 */
#include "social/UIFriendRequest.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/store/Xml.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "social/UIFriendSlotRequest.h"
#include "social/Words.h"
#include "ui/ShowRows.h"
#include "ui/UIPager.h"

template class engine::Kind<UIFriendRequest>;

void UIControl::Open_FriendRequest(std::function<void(bool)> onClose) {
    UIBasePanel::Create<UIFriendRequest>().Show(onClose);
}

void UIFriendRequest::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("Label_Request_Count", Label_Request_Count)("Label_Friend_Count", Label_Friend_Count);
    f("slots", slots)("PagePanel", PagePanel);
}

void UIFriendRequest::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    PagePanel->onTurn = [this](int page) { GetRequestList(page); };
    for (UIFriendSlotRequest* slot : slots)
        slot->onAnswer = [this](const std::string& userKey, bool accept) { Answer(userKey, accept); };
}

void UIFriendRequest::Show(std::function<void(bool)> onClose) {
    // The flag is read when the panel closes, not now, so what happens in between counts. The
    // function is called without a test and must not be empty.
    onClosed = [this, told = std::move(onClose)] { told(isRefreshList); };
    isRefreshList = false;
    GetRequestList(1);
}

void UIFriendRequest::GetRequestList(int page) {
    // Remembered so that an answer can load the same page again.
    currentpage = page;
    ServerBridges::friend_.GetFriendRequestList(
        page,
        Awaited(Bound(this,
                      [this](const engine::XmlDocument& reply) {
                          const Memory& memory = Memory::Instance();
                          const int total = engine::FindElement(*reply, "totalrequestedusers").text().as_int();
                          const auto users = engine::FindElements(*reply, "requestedusers");
                          // A negative total is raised to 0 first, since as size_t it would become
                          // a huge number of pages.
                          const int pages = UIPager::PagesOf(static_cast<size_t>(std::max(0, total)), slots.size());
                          // The last of a page has been answered.
                          if (users.empty() && total > 0 && currentpage > 1) return GetRequestList(pages);
                          // This also ends a first request that finds nobody, before the panel has
                          // been shown.
                          if (total <= 0) return Close();
                          Label_Request_Count->SetText(Format(Text(Words::FriendRequests), {total}));
                          Label_Friend_Count->SetText(
                              Format(Text(Words::FriendsOfMost), {memory.friendcount, memory.friendMax}));
                          PagePanel->Show(currentpage, pages);
                          ShowRows(slots, users, [](auto& slot, pugi::xml_node user) {
                              slot.UpdateContents(FriendSlotData::OfUser(user));
                          });
                          // Runs after each reply, the first of which brings the panel up.
                          UIBasePanel::Show();
                      })),
        Bound(this, [this] { Close(); }));
}

void UIFriendRequest::Answer(const std::string& userKey, bool accept) {
    if (!IsRead()) return; // the next one has just moved up under the finger
    // Both answers share these two handlers. The flag is raised before the page is asked for
    // again, because a reply without requests closes the panel and closing reports the flag.
    auto answered = Awaited(Bound(this, [this, accept](const engine::XmlDocument& reply) {
        if (accept)
            OnAccepted(reply->document_element().text().as_string());
        else
            isRefreshList = true;
        GetRequestList(currentpage);
    }));
    auto refused = Bound(this, [this] {
        isRefreshList = true; // who asked may have left the game
        GetRequestList(currentpage);
    });
    if (accept)
        ServerBridges::friend_.ConfirmFriendRequest(userKey, answered, refused);
    else
        ServerBridges::friend_.DenyFriendRequest(userKey, answered, refused);
}

void UIFriendRequest::OnAccepted(std::string_view word) {
    // The column changed tells whether the outcome calls for a fresh friends' list. A full list of
    // the player's own doesn't; a full one on the other side does.
    constexpr struct {
        std::string_view word;
        int text;
        bool changed;
    } outcomes[] = {{"SUCCESS", Words::NewFriend, true},
                    {"FRIEND_FULL", Words::FriendListFull, false},
                    {"FRIEND_TARGET_FULL", Words::TheirFriendListFull, true}};
    const auto* outcome = std::ranges::find_if(outcomes, [&](const auto& each) { return each.word == word; });
    const bool known = outcome != std::end(outcomes);
    // The flag is only ever raised here, so a failed answer doesn't undo an earlier success.
    if (known && outcome->changed) isRefreshList = true;
    // A word that isn't in the table, an empty one included, gets the general failure text and the
    // alert sound.
    Say(known ? outcome->text : Words::DidNotWork, word == "SUCCESS" ? SoundIndex::Success : SoundIndex::Alert);
}
