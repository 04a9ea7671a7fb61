/*
 * Gives a friend's row its buttons for presents, removal and a closer look at creature or picture.
 * The row changes nothing itself: it passes the friend's key to the three handlers from Init,
 * which the owner of the list supplies. UpdateSlot sets the buttons from the data, and
 * UpdateDeleteMode swaps the presents for the removal button.
 */
#include "social/UIFriendSlotFriend.h"

#include "collection/Openers.h"
#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "social/UIFriendIllust.h"
#include "social/Words.h"

template class engine::Kind<UIFriendSlotFriend>;

void UIFriendSlotFriend::Fields(FieldList& f) {
    UIFriendSlot::Fields(f);
    f("illustButton", illustButton)("showAvataButton", showAvataButton)("sendPresentButton", sendPresentButton);
    f("takePresentButton", takePresentButton)("deleteFriendButton", deleteFriendButton);
    f("presents", presents)("sendIcon", sendIcon)("sentIcon", sentIcon);
}

void UIFriendSlotFriend::Created() {
    illustButton->OnClick([this] { OnClickIllust(); });
    showAvataButton->OnClick([this] { OnClickAvata(); });
    sendPresentButton->OnClick([this] { OnClickPresentSend(); });
    takePresentButton->OnClick([this] { OnClickPresentTake(); });
    deleteFriendButton->OnClick([this] { OnClickDeleteFriend(); });
}

// Needed before the first click, since the handlers are called without a test for empty ones.
void UIFriendSlotFriend::Init(Handler onRemoveFriend, Handler onSendPresent, Handler onTakePresent) {
    OnRemoveFriendEvent = std::move(onRemoveFriend);
    OnPresentSendEvent = std::move(onSendPresent);
    OnPresentTakeEvent = std::move(onTakePresent);
}

void UIFriendSlotFriend::UpdateSlot(const FriendSlotData& data) {
    UpdateContents(data);
    const bool isReview = Memory::Instance().ReviewMode;
    sendPresentButton->GetNode().SetActive(!isReview);
    // Once a can has been sent, the button stays in view but is disabled, and its icon changes to
    // the sent one.
    sendPresentButton->SetInteractable(!data.didIsEndPresent);
    sendIcon->SetActive(!data.didIsEndPresent);
    sentIcon->SetActive(data.didIsEndPresent);
    // Shown only if a present waits and ReviewMode is off; unlike the send button, it disappears
    // when there is nothing to take.
    takePresentButton->GetNode().SetActive(!isReview && data.isThereMyPresent);
    // Filling a row ends its delete mode, so a list that is in that mode has to switch it on again
    // afterwards.
    UpdateDeleteMode(false);
}

void UIFriendSlotFriend::UpdateDeleteMode(bool on) {
    presents->SetActive(!on);
    deleteFriendButton->GetNode().SetActive(on);
}

void UIFriendSlotFriend::OnClickPresentSend() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    OnPresentSendEvent(friend_key);
}

void UIFriendSlotFriend::OnClickPresentTake() {
    // Checked before the handler is called, so a present that there is no room for isn't asked for
    // and stays where it is.
    if (MainSystem::isLimitWatercanItem(1)) return Say(Words::CantCarryMoreCans);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    OnPresentTakeEvent(friend_key);
}

void UIFriendSlotFriend::OnClickDeleteFriend() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The row may show somebody else by the time of the answer.
    UIControl::Confirm(Text(Words::AskToRemoveFriend), Text(Words::OK),
                       [remove = OnRemoveFriendEvent, key = friend_key](bool confirmed) {
                           // Works on copies of handler and key alone, so the answer needs nothing
                           // from the row.
                           if (confirmed) remove(key);
                       });
}

void UIFriendSlotFriend::OnClickAvata() {
    UIControl::Open_Info(InfoType::Gnarlet, MainSystem::GetGnarDatafromAvata(friend_avata).gnarData, "", true);
}

void UIFriendSlotFriend::OnClickIllust() {
    // Gardens have no page in the book to open: 1000 stops here, 999 goes on to the table.
    if (friend_illust >= UIFriendIllust::gardens) return;
    UIControl::Open_Info(InfoType::Illust, Tables().GetIllustData(std::to_string(friend_illust)), "", true);
}
