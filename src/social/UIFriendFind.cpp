/*
 * Fetches lists of players from the server and shows them in one set of rows, either as
 * recommendations or as the result of a search by name. Both paths end in ShowUsers, which also
 * brings the panel up, so nothing appears before a reply has come. A search adds its pages
 * afterwards and remembers its name for turning them. Requests to players are noted in hasAsked,
 * which decides on closing whether the friends' screen loads again.
 */
#include "social/UIFriendFind.h"

#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/store/Xml.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "net/FriendServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "social/UIFriend.h"
#include "social/UIFriendSlotFind.h"
#include "social/Words.h"
#include "ui/ShowRows.h"
#include "ui/UIPager.h"

template class engine::Kind<UIFriendFind>;
void UIControl::Open_FriendFind() { UIBasePanel::Create<UIFriendFind>().Show(); }

void UIFriendFind::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("closeButton", closeButton)("nickNameInput", nickNameInput)("findWithNickNameButton", findWithNickNameButton);
    f("InfoLabel", InfoLabel)("ListGrid", ListGrid)("slots", slots)("PagePanel", PagePanel);
    f("refreshRecommendButton", refreshRecommendButton)("emptyText", emptyText);
}

void UIFriendFind::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    findWithNickNameButton->OnClick([this] { OnClickFindWithNickName(); });
    refreshRecommendButton->OnClick([this] { RefreshRecommendFriend(); });
    // Pages turn within the search on show, not within whatever has been typed into the field
    // since.
    PagePanel->onTurn = [this](int page) { GetSearchFriendList(inputnickname, page); };
    for (UIFriendSlotFind* slot : slots)
        slot->onRequestFriend = [this](const std::string& userKey) { OnClickRequestFriend(userKey); };
}

void UIFriendFind::Close() {
    CloseWithCallback([this] {
        // The exchange clears the flag as it reads it, so one round of requests reloads the
        // friends' list once.
        if (std::exchange(hasAsked, false)) UIFriend::Reload();
    });
}

void UIFriendFind::RefreshRecommendFriend() {
    // Without a list there is nothing to show, so a refusal closes the panel.
    ServerBridges::friend_.GetRecommendFriendListToFind(
        Awaited(Bound(this,
                      [this](const engine::XmlDocument& reply) {
                          const auto users = engine::FindElements(*reply, "recommandeduser");
                          ShowUsers(users, static_cast<int>(users.size()), true);
                      })),
        Bound(this, [this] { Close(); }));
}

void UIFriendFind::OnClickFindWithNickName() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    const std::string nickname(engine::Trim(nickNameInput->Text()));
    // Trimmed first, so a name of nothing but spaces is turned down here and never reaches the
    // server.
    if (nickname.empty()) return Say(Words::NothingWritten);
    GetSearchFriendList(nickname, 1);
}

void UIFriendFind::GetSearchFriendList(const std::string& nickname, int page) {
    // Name and page are captured by value, because the field and the list may have changed by the
    // time of the reply.
    auto show = [this, nickname, page](const engine::XmlDocument& reply) {
        const int total = engine::FindElement(*reply, "totalfoundeduser").text().as_int();
        // The list before it stays, and so do its pages.
        if (total == 0) return Say(Words::NoGardenerOfThatName);
        // Kept only after a search that found somebody; a vain one must not change the name by
        // which the pages of the old list turn.
        inputnickname = nickname;
        ShowUsers(engine::FindElements(*reply, "recommandeduser"), total, false);
        // Has to follow ShowUsers, which hides the pager for every list.
        PagePanel->Show(page, UIPager::PagesOf(static_cast<size_t>(total), slots.size()));
    };
    ServerBridges::friend_.GetSearchFriendList(nickname, page, Awaited(Bound(this, show)));
}

void UIFriendFind::ShowUsers(const std::vector<pugi::xml_node>& users, int total, bool isRecommendedFriends) {
    ListGrid->SetActive(!users.empty());
    // The empty notice belongs to recommendations only; a search without a result returns before
    // it gets here.
    emptyText->SetActive(users.empty() && isRecommendedFriends);
    refreshRecommendButton->GetNode().SetActive(isRecommendedFriends);
    PagePanel->Hide();
    InfoLabel->SetText(isRecommendedFriends ? Text(Words::LookForFriend)
                                            : Format(Text(Words::GardenersFound), {total}));
    ShowRows(slots, users, [](auto& slot, pugi::xml_node user) { slot.UpdateContents(FriendSlotData::OfUser(user)); });
    UIBasePanel::Show();
}

void UIFriendFind::OnClickRequestFriend(const std::string& userKey) {
    // Set when the request goes out, not when it is answered, so closing the panel early still
    // reloads the friends' list.
    hasAsked = true;
    ServerBridges::friend_.RequestFriend(userKey, Awaited(Bound(this, &UIFriendFind::RefreshRecommendFriend)));
}
