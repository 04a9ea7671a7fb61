#pragma once
#include "ui/UIBasePanel.h"
#include "wire/records/FriendRecords.h"

class UIFriendInviteRewardSlot;

namespace engine {
class TextInput;
}

// The player's invitation code, to copy and to share, what he gets for those who come with it, and the place to write,
// once, with whose code he came.
class UIFriendInvite : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // Appears once the server has told how things stand.
    void Show() override;

private:
    void GetRecommendRewardInfoList();
    void ShowState();
    void OnClickInvite();
    void OnClickCopyClipboard();
    void OnClickPostTwitter();

    Button *cancelButton = nullptr, *inviteButton = nullptr, *copyButton = nullptr, *twitterButton = nullptr;
    engine::TextInput* serialCodeInput = nullptr;
    Node *textAleadyRecommended = nullptr, *snsPostCoverObject = nullptr;
    Label* mySerialCode = nullptr;
    std::vector<UIFriendInviteRewardSlot*> Item;

    RecommendStateResult state;
};
