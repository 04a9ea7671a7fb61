/*
 * Shows the account held in Memory's UserData, and lets the player link it, unlink it, and make or
 * copy a login key. Show asks for the key and then calls UpdateContents, which derives badges,
 * text and buttons from the account type. Linking and unlinking both end in UpdateContents again,
 * so the panel needs no copy of the account. The key itself stays with AccountManager.
 */
#include "startup/UIAccountSetting.h"

#include "core/AccountManager.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/platform/Clipboard.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccountSetting>;
void UIControl::Open_AccountSetting() { UIBasePanel::Create<UIAccountSetting>().Show(); }

void UIAccountSetting::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("lblCreateTime", lblCreateTime)("lblLoginKey", lblLoginKey);
    f("lblAccountInfo", lblAccountInfo)("generateLoginKeyButton", generateLoginKeyButton);
    f("copyLoginKeyButton", copyLoginKeyButton)("accountGuest", accountGuest)("accountQorvane", accountQorvane);
    f("accountApple", accountApple)("accountGPGS", accountGPGS)("accountGameCenter", accountGameCenter);
    f("changeQorAccountInfoButton", changeQorAccountInfoButton)("registButton", registButton);
    f("unregistButton", unregistButton);
}

void UIAccountSetting::Created() {
    UIBasePanel::Created();
    Current = Ref(this);
    cancelButton->OnClick([this] { Close(); });
    // These four handlers play the touch sound themselves, after their own checks, so a click that
    // they turn down goes without it.
    registButton->OnClick([this] { OnClickRegistAccount(); });
    unregistButton->OnClick([this] { OnClickUnRegistAccount(); });
    generateLoginKeyButton->OnClick([this] { OnClickGenerateLoginKey(); });
    copyLoginKeyButton->OnClick([this] { OnClickCopyLoginKey(); });
    changeQorAccountInfoButton->OnClick([] {
        SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
        UIControl::Open_AccountChangeInfo();
    });
}

void UIAccountSetting::Show() {
    lblCreateTime->SetText(
        Format(Text(Words::GardenOpenedOn, "계정생성일 : {0}"), {Memory::Instance().UserData.createTime}));
    // The callback gets the text to show and whether the key has run out. An expired key loses its
    // copy button.
    AccountManager::Instance().LoadLoginKeyLocalData(Bound(this, [this](const std::string& text, bool expired) {
        lblLoginKey->SetText(text);
        copyLoginKeyButton->GetNode().SetActive(!expired);
    }));
    UIBasePanel::Show();
    UpdateContents();
}

void UIAccountSetting::OnClose() {
    // The counterpart to the loading begun in Show, done before the base closes the panel.
    AccountManager::Instance().StopUpdateLoginKeyInfo();
    UIBasePanel::OnClose();
}

void UIAccountSetting::UpdateContents() {
    const UserData& user = Memory::Instance().UserData;
    const AccountType type = user.accountType;
    // A type without a badge has a null node here, which is why the loop tests it before use.
    const std::initializer_list<std::tuple<AccountType, Node*, int>> kinds = {
        {AccountType::GUEST, accountGuest, Words::GuestGardener},
        {AccountType::FACEBOOK, nullptr, Words::SocialAccount},
        {AccountType::QORVANE, accountQorvane, Words::OwnID},
        {AccountType::APPLE_ID, accountApple, Words::AppleAccount},
        {AccountType::GOOGLE_PLAY, accountGPGS, Words::GooglePlayAccount},
        {AccountType::GAME_CENTER, accountGameCenter, Words::GameCenterAccount}};
    // The guest's text comes first and stays for a guest or a type that the table lacks. With
    // APPLE_ID, accountApple goes on, the four other badges go off, and the label is overwritten
    // with the text that holds the user's id.
    lblAccountInfo->SetText(Text(Words::GuestGardener));
    for (auto [each, badge, text] : kinds) {
        if (badge) badge->SetActive(each == type);
        if (each == type && type != AccountType::GUEST)
            lblAccountInfo->SetText(Format(Text(text, "ID : {0}"), {user.userID}));
    }
    // These two conditions are opposites, so just one of the two buttons can be used at a time.
    registButton->SetInteractable(type == AccountType::GUEST);
    unregistButton->SetInteractable(type != AccountType::GUEST);
    changeQorAccountInfoButton->GetNode().SetActive(type == AccountType::QORVANE);
}

// --- Links

void UIAccountSetting::OnClickRegistAccount() {
    // The button was set by the last UpdateContents, and the type may have changed since, so it is
    // read again.
    if (Memory::Instance().UserData.accountType != AccountType::GUEST) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_AccountMain(Scenes::Menu, Bound(this, [this] { OnConfirmRegistAccount(); }));
}

void UIAccountSetting::OnConfirmRegistAccount() {
    if (Memory::Instance().UserData.accountType != AccountType::GOOGLE_PLAY) return UpdateContents();
    // Only the server knows the id behind its token.
    auto update = Bound(this, [this] { UpdateContents(); });
    // The same callback is given twice, so that the panel is redrawn whichever of the two the
    // bridge calls.
    ServerBridges::account.GetAccountInfo(update, update);
}

void UIAccountSetting::OnClickUnRegistAccount() {
    if (Memory::Instance().UserData.accountType == AccountType::GUEST) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Confirm(Text(Words::AskToUnlink), Text(Words::OK), Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           // UpdateContents reads UserData afresh, so the account has to be a
                           // guest's there by the time this callback runs.
                           ServerBridges::account.UnregistAccount(Awaited(Bound(this, [this] {
                               Say(Words::AccountUnlinked, SoundIndex::Success);
                               UpdateContents();
                           })));
                       }));
}

// --- The key for another device

void UIAccountSetting::OnClickGenerateLoginKey() {
    // A new key is asked for only once the old one has expired; until then the player is told that
    // it still works.
    if (!AccountManager::Instance().Expired) return Say(Words::OldKeyStillWorks);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    ServerBridges::account.GenerateLoginKey(Awaited([] { Say(Words::UseLoginKey); }), {});
}

void UIAccountSetting::OnClickCopyLoginKey() {
    // Taken from AccountManager and not from the label, which shows whatever text the callback in
    // Show was given. Without a key the clipboard stays as it is.
    const std::string& key = AccountManager::Instance().LoginKey();
    if (key.empty()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    engine::theClipboard.SetText(key);
    Say(Words::LoginKeyCopied, SoundIndex::Success);
}
