/*
 * Lets the player pick an account, and does different things with the choice depending on where
 * the panel was opened. On the title the account is handed to UITitleGameStart, which logs in with
 * it; elsewhere it is linked to the garden at hand through the account bridge. sceneType, set in
 * Show, decides between the two in the texts, the buttons and the handlers.
 */
#include "startup/UIAccount.h"

#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Utf.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/OutsideAccount.h"
#include "startup/UITitleGameStart.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccount>;

void UIControl::Open_AccountMain(Scenes from, Action onRegist) {
    UIBasePanel::Create<UIAccount>().Show(from, onRegist);
}

void UIAccount::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("label_subtitle", label_subtitle)("GPGSButton", GPGSButton)("GCButton", GCButton);
    f("appleButton", appleButton)("qorvaneAccountButton", qorvaneAccountButton)("loginKeyButton", loginKeyButton);
}

void UIAccount::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    qorvaneAccountButton->OnClick([this] { OnClickLoginQorvane(); });
    loginKeyButton->OnClick([this] { OnClickLoginLoginKey(); });
    const std::initializer_list<std::pair<Button*, AccountType>> outside = {{GPGSButton, AccountType::GOOGLE_PLAY},
                                                                            {GCButton, AccountType::GAME_CENTER},
                                                                            {appleButton, AccountType::APPLE_ID}};
    for (auto [button, type] : outside) {
        // The type is copied into the handler, which runs long after this loop has ended.
        button->OnClick([this, type = type] { OnClickOutside(type); });
        // Game Center's button stays hidden in this panel, whatever OutsideAccount offers.
        button->GetNode().SetActive(type != AccountType::GAME_CENTER && OutsideAccount::Offers(type));
    }
}

void UIAccount::Show(Scenes scene, Action onRegist) {
    // Set before anything else, because Here reads it for the subtitle below.
    sceneType = scene;
    callbackOnRegist = std::move(onRegist);
    // A login key is used up by UITitleGameStart, so it is offered on the title only.
    loginKeyButton->GetNode().SetActive(scene == Scenes::Title);
    label_subtitle->SetText(Text(Here(Words::ReturnToYourGarden, Words::LinkedGardenIsSafe)));
    Show();
}

void UIAccount::OnClose() {
    // Lets go of whatever the callback holds. Use has to call it before the panel closes for the
    // same reason.
    callbackOnRegist = nullptr;
    UIBasePanel::OnClose();
}

void UIAccount::OnClickLoginQorvane() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    UIControl::Confirm(Text(Here(Words::AskToLogInWithOwnID, Words::AskToLinkOwnID)), Text(Words::OK),
                       Bound(this, [this](bool confirmed) {
                           if (!confirmed) return;
                           ForceClose();
                           // On the title the player is taken to have an id already and goes to
                           // the panel for that; from the menu he makes a new one. The false says
                           // that this is no new start, so the form is sent to the server to link
                           // the garden instead of being handed back.
                           if (sceneType == Scenes::Title)
                               UIControl::Open_AccountResetPass();
                           else
                               UIControl::Open_AccountCreate(false);
                       }));
}

void UIAccount::OnClickLoginLoginKey() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    constexpr int longest = 45;
    // Runs when the input window is answered. This panel closes before the key is looked at, so a
    // refused key has to be entered by opening it again.
    auto use = [this](bool confirmed, const std::string& text) {
        if (!confirmed) return;
        ForceClose();
        // Keys hold no letter that looks like a digit.
        const std::string key = engine::ToUpper(text);
        if (key.find_first_of("IO") != std::string::npos) return Say(Words::LoginKeyLooksWrong);
        if (auto start = UITitleGameStart::Current) start->LoginWithLoginkey(key);
    };
    UIControl::InputWin(Text(Words::LoginKey), Text(Words::UseLoginKey, "You can login using the issued 'Login key'."),
                        "", Text(Words::OK), Bound(this, use), longest);
}

void UIAccount::OnClickOutside(AccountType type) {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Apple and the game services ask in different ways, but both end in Use with the account they
    // deliver.
    auto use = Bound(this, [this, type](AccountServerBridge::BenderData account) { Use(type, std::move(account)); });
    if (type == AccountType::APPLE_ID)
        return OutsideAccount::Apple(Here(Words::AskToLogInWithApple, Words::AskToLinkApple), use);
    OutsideAccount::GameService(type == AccountType::GOOGLE_PLAY
                                    ? Here(Words::AskToLogInWithGooglePlay, Words::AskToLinkGooglePlay)
                                    : Here(Words::AskToLogInWithGameCenter, Words::AskToLinkGameCenter),
                                use);
}

void UIAccount::Use(AccountType type, AccountServerBridge::BenderData account) {
    if (sceneType == Scenes::Title) {
        // The start may be gone by the time the outside account answers; then nothing is logged in
        // and the panel just closes.
        if (auto start = UITitleGameStart::Current) start->LoginWithBender(std::move(account), type, nullptr, nullptr);
        return ForceClose();
    }
    ServerBridges::account.RegistAccountWithBender(std::move(account), type, Awaited(Bound(this, [this] {
                                                       Say(Words::AccountLinked, SoundIndex::Success);
                                                       // Called from a copy, so that it survives if the
                                                       // call itself leads to OnClose, which empties the
                                                       // member.
                                                       if (Action linked = callbackOnRegist) linked();
                                                       ForceClose();
                                                   })));
}
