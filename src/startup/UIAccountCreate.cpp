/*
 * Collects an id, a password and a secret question, has the player confirm them and then takes one
 * of two ways. For a new start the finished form goes to the receiver given to Show, and the
 * caller creates the account; otherwise the id is registered from here and written into the user
 * data once the server has accepted it. Both ways use the copies made when the button was pressed,
 * not the inputs.
 */
#include "startup/UIAccountCreate.h"

#include "core/MainSystem.h"
#include "core/SimpleAES.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/UIAccountSetting.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccountCreate>;

void UIControl::Open_AccountCreate(bool isNewStart, std::function<void(std::map<std::string, std::string>)> onCreate) {
    UIBasePanel::Create<UIAccountCreate>().Show(isNewStart, onCreate);
}

void UIAccountCreate::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("registButton", registButton)("userIDInput", userIDInput);
    f("pwInput_1", pwInput_1)("pwInput_2", pwInput_2)("questionInput", questionInput);
    f("answerInput_1", answerInput_1)("answerInput_2", answerInput_2);
}

void UIAccountCreate::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    registButton->OnClick([this] { OnClickRegistAccount(); });
}

void UIAccountCreate::Show(bool newStart, Receiver onCreate) {
    isNewStart = newStart;
    onCreateNewAccount = std::move(onCreate);
    // Clears all six, so that no secret from an earlier use is left in the form.
    for (auto* input : {userIDInput, pwInput_1, pwInput_2, questionInput, answerInput_1, answerInput_2})
        input->SetTextSilently("");
    Show();
}

void UIAccountCreate::OnClickRegistAccount() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    // Copied now because the confirmation is answered later: what is sent must be what was checked
    // and shown.
    userID = userIDInput->Text();
    password = pwInput_1->Text();
    question = questionInput->Text();
    answer = answerInput_1->Text();
    if (!Accept({NewIdFault(userID), NewPasswordFault(password, pwInput_2->Text()),
                 QuestionFault(question, answer, answerInput_2->Text())}))
        return;
    // The confirmation names only the lengths of the password and the answer, never their text.
    // They are counted in UTF-16 units: "häuser1" gives 7, though it takes 8 bytes in UTF-8.
    auto length = [](const std::string& text) { return static_cast<int>(engine::Utf16Length(text)); };
    UIControl::Confirm(
        Format(Text(Words::AskWhetherAccountIsRight), {userID, length(password), question, length(answer)}),
        Text(Words::OK), Bound(this, [this](bool confirmed) {
            if (confirmed) RegistAccount();
        }));
}

void UIAccountCreate::RegistAccount() {
    if (!isNewStart)
        return ServerBridges::account.RegistAccount(userID, password, question, answer,
                                                    Awaited(Bound(this, &UIAccountCreate::OnCompleteRegistAccount)));
    const Memory& memory = Memory::Instance();
    // Taken out of the member before the panel closes, so that it outlives the closing and can't
    // be called a second time.
    Receiver create = std::exchange(onCreateNewAccount, nullptr);
    // Everything is text here, even the number of the type, because the map holds only strings.
    // Password and answer go in as GetEncPassword returns them, the question escaped for a URL.
    std::map<std::string, std::string> form = {{"id", userID},
                                               {"type", std::to_string(Number(AccountType::QORVANE))},
                                               {"uuid", memory.uuid},
                                               {"user_key", memory.userkey},
                                               {"Password", scr_PasswordEnc::GetEncPassword(password)},
                                               {"Question", MainSystem::EscapeURL(question)},
                                               {"Answer", scr_PasswordEnc::GetEncPassword(answer)}};
    // The panel goes first, so that whatever the receiver opens does not meet it.
    Close();
    if (create) create(std::move(form));
}

void UIAccountCreate::OnCompleteRegistAccount(int result) {
    // A refusal ends here with a message; the panel stays open and the user data unchanged.
    if (result != ErrorNumber::Success)
        return Say(result == ErrorNumber::NotExistAccountFromID ? Words::AccountHasGarden : Words::AccountNotLinked);
    Say(Words::IDReady, SoundIndex::Success);
    UserData& user = Memory::Instance().UserData;
    // Stored before the settings are refreshed, so that they find the new id if they read it.
    user.userID = userID;
    user.accountType = AccountType::QORVANE;
    if (auto settings = UIAccountSetting::Current) settings->UpdateContents();
    Close();
}
