#include "startup/UIAccountSetting.h"

#include "core/Above.h"
#include "core/AccountManager.h"
#include "core/Dialogs.h"
#include "core/Memory.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "engine/platform/Clipboard.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "ui/UIControl.h"

using namespace AccountForm;

template class engine::Kind<UIAccountSetting>;
template class Opens<UIAccountSetting, UIControl::Open_AccountSetting>;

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
    lblCreateTime->SetText(Format(Text(609, "계정생성일 : {0}"), {Memory::Instance().UserData.createTime}));
    AccountManager::Instance().LoadLoginKeyLocalData(Bound(this, [this](const std::string& text, bool expired) {
        lblLoginKey->SetText(text);
        copyLoginKeyButton->GetNode().SetActive(!expired);
    }));
    UIBasePanel::Show();
    UpdateContents();
}

void UIAccountSetting::OnClose() {
    AccountManager::Instance().StopUpdateLoginKeyInfo();
    UIBasePanel::OnClose();
}

void UIAccountSetting::UpdateContents() {
    const UserData& user = Memory::Instance().UserData;
    const AccountType type = user.accountType;
    const std::initializer_list<std::tuple<AccountType, Node*, int>> kinds = {
        {AccountType::GUEST, accountGuest, 3014},      {AccountType::FACEBOOK, nullptr, 3015},
        {AccountType::QORVANE, accountQorvane, 3016},  {AccountType::APPLE_ID, accountApple, 8010},
        {AccountType::GOOGLE_PLAY, accountGPGS, 8021}, {AccountType::GAME_CENTER, accountGameCenter, 8022}};
    lblAccountInfo->SetText(Text(3014));
    for (auto [each, badge, text] : kinds) {
        if (badge) badge->SetActive(each == type);
        if (each == type && type != AccountType::GUEST)
            lblAccountInfo->SetText(Format(Text(text, "ID : {0}"), {user.userID}));
    }
    registButton->SetInteractable(type == AccountType::GUEST);
    unregistButton->SetInteractable(type != AccountType::GUEST);
    changeQorAccountInfoButton->GetNode().SetActive(type == AccountType::QORVANE);
}

// --- Links

void UIAccountSetting::OnClickRegistAccount() {
    if (Memory::Instance().UserData.accountType != AccountType::GUEST) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Open_AccountMain(Scenes::Menu, Bound(this, [this] { OnConfirmRegistAccount(); }));
}

void UIAccountSetting::OnConfirmRegistAccount() {
    if (Memory::Instance().UserData.accountType != AccountType::GOOGLE_PLAY) return UpdateContents();
    // Only the server knows the id behind its token.
    auto update = Bound(this, [this] { UpdateContents(); });
    ServerBridges::account.GetAccountInfo(update, update);
}

void UIAccountSetting::OnClickUnRegistAccount() {
    if (Memory::Instance().UserData.accountType == AccountType::GUEST) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Confirm(Text(3024), Text(3), Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           UIControl::ShowLoading();
                           ServerBridges::account.UnregistAccount(Bound(this, [this] {
                               UpdateContents();
                               UIControl::CloseLoading();
                           }));
                       }));
}

// --- The key for another device

void UIAccountSetting::OnClickGenerateLoginKey() {
    if (!AccountManager::Instance().Expired) return Say(3026);
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::ShowLoading();
    ServerBridges::account.GenerateLoginKey(
        [] {
            UIControl::CloseLoading();
            Say(3032);
        },
        [] { UIControl::CloseLoading(); });
}

void UIAccountSetting::OnClickCopyLoginKey() {
    const std::string& key = AccountManager::Instance().LoginKey();
    if (key.empty()) return;
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    engine::theClipboard.SetText(key);
    Say(3023, SoundIndex::Success);
}
