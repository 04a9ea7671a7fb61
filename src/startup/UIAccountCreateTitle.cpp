/*
 * Leads a new player from a name to an account. The name must first be accepted by the server, and
 * check_nick_result remembers whether it was; each of the ways to start asks IsNameReady before it
 * does anything. They all end in StartWith, which adds the name to the account data and passes
 * both to UITitleGameStart.
 */
#include "startup/UIAccountCreateTitle.h"

#include "core/MainSystem.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/OutsideAccount.h"
#include "startup/UITitleGameStart.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccountCreateTitle>;
void UIControl::Open_AccountCreateTitle() { UIBasePanel::Create<UIAccountCreateTitle>().Show(); }

void UIAccountCreateTitle::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("nickNameInput", nickNameInput)("checkNickNameButton", checkNickNameButton);
    f("Icon_CheckNick", Icon_CheckNick)("GPGSLoginButton", GPGSLoginButton)("GCLoginButton", GCLoginButton);
    f("appleLoginButton", appleLoginButton)("qorLoginButton", qorLoginButton)("guestLoginButton", guestLoginButton);
}

void UIAccountCreateTitle::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    // An edit makes the last check worthless: if "Rose" was accepted and the player types "Rosa",
    // the state falls back to NotChecked and no way to start is open until the new name is
    // checked.
    nickNameInput->onChanged = [this](const std::string&) { ShowCheckState(NotChecked); };
    checkNickNameButton->OnClick([this] { OnClickCheckNickName(); });
    qorLoginButton->OnClick([this] { OnClickQorvane(); });
    guestLoginButton->OnClick([this] { OnClickGuest(); });
    GPGSLoginButton->OnClick([this] { OnClickOutside(AccountType::GOOGLE_PLAY); });
    GCLoginButton->OnClick([this] { OnClickOutside(AccountType::GAME_CENTER); });
    appleLoginButton->OnClick([this] { OnClickOutside(AccountType::APPLE_ID); });
}

void UIAccountCreateTitle::Show() {
    // Only the services that OutsideAccount offers get a button; the game's own id and the guest
    // are there regardless.
    GCLoginButton->GetNode().SetActive(OutsideAccount::Offers(AccountType::GAME_CENTER));
    GPGSLoginButton->GetNode().SetActive(OutsideAccount::Offers(AccountType::GOOGLE_PLAY));
    appleLoginButton->GetNode().SetActive(OutsideAccount::Offers(AccountType::APPLE_ID));
    nickNameInput->SetTextSilently("");
    // Reset outright, so that it does not depend on the input reporting the emptied text.
    ShowCheckState(NotChecked);
    UIBasePanel::Show();
}

// --- The name

void UIAccountCreateTitle::ShowCheckState(CheckState state) {
    // The only place that sets the state, which keeps it and the icon in step.
    check_nick_result = state;
    Icon_CheckNick->GetNode().SetActive(state != NotChecked);
    // Also sets the refused picture for NotChecked, but the icon is hidden then.
    Icon_CheckNick->SetSprite(state == Accepted ? "check_on" : "check_refused");
}

void UIAccountCreateTitle::OnClickCheckNickName() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // The trimmed name is the one that is checked and later sent: " Rose " counts as "Rose".
    inputnickname = engine::Trim(nickNameInput->Text());
    if (inputnickname.empty()) return Say(Words::ChooseGardenerName);
    // Both local checks spare the server a question whose answer is already clear.
    if (!MainSystem::IsApprovedWord(inputnickname)) return Say(Words::WordNotForNames);
    ServerBridges::account.CheckNickName(inputnickname,
                                         Awaited(Bound(this, &UIAccountCreateTitle::OnCompleteCheckNickName)));
}

void UIAccountCreateTitle::OnCompleteCheckNickName(const IsExistNickResponse& result) {
    // Whatever is not a success counts as refused; only a name already taken gets its own message
    // here.
    ShowCheckState(result.result == ErrorNumber::Success ? Accepted : Refused);
    if (result.result == ErrorNumber::Duplicated_Nick_Name) Say(Words::NameTaken);
}

bool UIAccountCreateTitle::IsNameReady() {
    // Sounds here for all the ways to start, so their handlers play nothing themselves.
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // 0 stands for no fault, so an accepted name passes.
    return Accept({check_nick_result != Accepted ? Words::CheckNameFirst : 0});
}

// --- Ways to keep the garden

void UIAccountCreateTitle::StartWith(AccountType type, AccountServerBridge::BenderData account) {
    // For a guest the data arrives empty, and the name is all it holds.
    account["nick"] = inputnickname;
    // Closes only now, when the account data is complete; until then the player can turn back and
    // choose another way.
    Close();
    if (auto start = UITitleGameStart::Current) start->OnGetNewUUID(type, std::move(account));
}

void UIAccountCreateTitle::OnClickQorvane() {
    if (!IsNameReady()) return;
    UIControl::Confirm(Text(Words::AskToStartWithOwnID), Text(Words::OK), Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           auto create = [this](AccountServerBridge::BenderData form) {
                               StartWith(AccountType::QORVANE, std::move(form));
                           };
                           // The form opens while this panel is still there. If the player cancels
                           // it, the receiver isn't called and he is back here with his name still
                           // accepted.
                           UIControl::Open_AccountCreate(true, Bound(this, create));
                       }));
}

void UIAccountCreateTitle::OnClickGuest() {
    if (!IsNameReady()) return;
    UIControl::Confirm(Text(Words::AskToStartAsGuest), Text(Words::OK), Bound(this, [this](bool confirmed) {
                           if (confirmed) StartWith(AccountType::GUEST, {});
                       }));
}

void UIAccountCreateTitle::OnClickOutside(AccountType type) {
    if (!IsNameReady()) return;
    // Kept for later: it runs only when the outside service delivers its data.
    auto start = Bound(this, [this, type](AccountServerBridge::BenderData data) { StartWith(type, std::move(data)); });
    if (type == AccountType::APPLE_ID) return OutsideAccount::Apple(Words::AskToStartWithApple, start);
    OutsideAccount::GameService(
        type == AccountType::GOOGLE_PLAY ? Words::AskToStartWithGooglePlay : Words::AskToStartWithGameCenter, start);
}
