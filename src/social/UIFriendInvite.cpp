/*
 * Runs the invitation panel in two requests, one after the other: first the player's own state,
 * then the list of rewards. Only when both have been answered does ShowState fill the panel and
 * the panel appear. The state from the first reply is kept, since the check of an entered code and
 * the shared text need it later. Entering a code, copying and sharing each start from their own
 * button.
 */
#include "social/UIFriendInvite.h"

#include "core/Above.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/ScreenShotManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/platform/Clipboard.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "net/FriendInviteServerBridge.h"
#include "net/ServerBridges.h"
#include "social/Openers.h"
#include "social/UIFriendInviteRewardSlot.h"
#include "social/Words.h"
#include "ui/ShowRows.h"

template class engine::Kind<UIFriendInvite>;
void UIControl::Open_FriendInvite() { UIBasePanel::Create<UIFriendInvite>().Show(); }

void UIFriendInvite::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("inviteButton", inviteButton)("copyButton", copyButton);
    f("twitterButton", twitterButton)("serialCodeInput", serialCodeInput)("mySerialCode", mySerialCode);
    f("textAleadyRecommended", textAleadyRecommended)("snsPostCoverObject", snsPostCoverObject)("Item", Item);
}

void UIFriendInvite::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    inviteButton->OnClick([this] { OnClickInvite(); });
    copyButton->OnClick([this] { OnClickCopyClipboard(); });
    twitterButton->OnClick([this] { OnClickPostTwitter(); });
}

void UIFriendInvite::Show() {
    ServerBridges::friendInvite.GetRecommendState(Awaited(Bound(this, [this](const RecommendStateResult& reply) {
        // Stored before the second request goes out, because ShowState reads it when that one is
        // answered.
        state = reply;
        GetRecommendRewardInfoList();
    })));
}

void UIFriendInvite::GetRecommendRewardInfoList() {
    ServerBridges::friendInvite.GetRecommendRewardInfoList(
        Awaited(Bound(this, [this](const RecommendRewardInfoListResult&) {
            ShowState();
            UIBasePanel::Show();
        })));
}

void UIFriendInvite::ShowState() {
    // Until the player has a code there is nothing to copy or share, so both buttons stay
    // disabled.
    const bool hasCode = !state.recommend_public_serial.empty();
    for (Button* button : {copyButton, twitterButton}) button->SetInteractable(hasCode);
    mySerialCode->SetText(state.recommend_public_serial);
    ShowRows(Item, Tables().InviteData, [this](UIFriendInviteRewardSlot& slot, const DataRow& reward, size_t index) {
        // Rows count from 0: with 3 invited players, rows 0, 1 and 2 are checked and row 3 is not.
        slot.Set(reward, static_cast<int>(index) < state.recommended_count);
    });
    const int needed = SettingInt("friend_invite_gnar_cnt");
    // The cover lies there while too few are collected: with 10 needed, 9 keep it and 10 take it
    // away.
    snsPostCoverObject->SetActive(MainSystem::GetGnarletCollectedCount(true) < needed);
    // Somebody who has already named his inviter sees the notice in place of the field and its
    // button.
    inviteButton->GetNode().SetActive(!state.is_recommend_target);
    serialCodeInput->GetNode().SetActive(!state.is_recommend_target);
    textAleadyRecommended->SetActive(state.is_recommend_target);
}

void UIFriendInvite::OnClickInvite() {
    const std::string code = engine::ToUpper(engine::Trim(serialCodeInput->Text()));
    // Without the test for empty, a blank entry would match a code that the player doesn't have
    // yet and be called his own.
    if (!code.empty() && code == state.recommend_public_serial) return Say(Words::YourOwnCode);
    // The handler uses nothing of the panel, so unlike the others it isn't bound to it.
    ServerBridges::friendInvite.RegistRecommendTarget(
        code, Awaited([](const RecommendRegisterTargetResult& reply) {
            // Has to come before the general test below, which gives every other failure the same
            // answer.
            if (reply.result == ErrorNumber::RECOMMAND_FAIELD_REGISTER_TARGET_NOT_EXISTS)
                return Say(Words::UnknownInvitation);
            if (reply.result) return Say(Words::OneInvitationOnly);
            MainScene::CheckMailCount(); // both are given something
            Say(Words::ThankedInviter, SoundIndex::Success);
        }));
}

void UIFriendInvite::OnClickCopyClipboard() {
    engine::theClipboard.SetText(mySerialCode->Text());
    Say(Words::InvitationCopied, SoundIndex::Success);
}

void UIFriendInvite::OnClickPostTwitter() {
    const std::string link = Setting("ShareImageURL_AOS");
    PublicManager::Instance().m_ScreenShot->ShareText(
        Format(Text(Words::ShareInvitation), {state.recommend_public_serial, link}));
}
