/*
 * A panel with three steps, one visible at a time: signing in, answering the question that belongs
 * to an id, and setting a new password. Signing in ends with the panel closing. The other way runs
 * through OnClickButtonChangePassword, OnClickButtonConfirmAnswer and OnClickButtonResetPassword,
 * and each moves on only when the server's reply is a success. The first of them stores userID and
 * the second temporaryUuid; the last sends both with the new password, so their order has to stay.
 */
#include "startup/UIAccountResetPass.h"

#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/Words.h"
#include "engine/text/Utf.h"
#include "engine/ui/TextInput.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/UITitleGameStart.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccountResetPass>;
void UIControl::Open_AccountResetPass() { UIBasePanel::Create<UIAccountResetPass>().Show(); }

void UIAccountResetPass::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("cancelButton", cancelButton)("Step_1_Login", Step_1_Login)("Step_2_Answer", Step_2_Answer);
    f("Step_3_Reset", Step_3_Reset)("userIDInput", userIDInput)("passwordInput", passwordInput);
    f("changePasswordButton", changePasswordButton)("loginButton", loginButton)("label_question", label_question);
    f("answerInput", answerInput)("checkAnswerButton", checkAnswerButton);
    f("resetPasswordInput_1", resetPasswordInput_1)("resetPasswordInput_2", resetPasswordInput_2);
    f("resetPasswordButton", resetPasswordButton);
}

void UIAccountResetPass::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    // Plays the touch sound before the handler runs. The button's lambda outlives this call, so it
    // must hold the handler by value.
    auto bind = [this](Button* button, void (UIAccountResetPass::*handler)()) {
        button->OnClick([this, handler] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            (this->*handler)();
        });
    };
    bind(loginButton, &UIAccountResetPass::OnClickButtonLogin);
    bind(changePasswordButton, &UIAccountResetPass::OnClickButtonChangePassword);
    bind(checkAnswerButton, &UIAccountResetPass::OnClickButtonConfirmAnswer);
    bind(resetPasswordButton, &UIAccountResetPass::OnClickButtonResetPassword);
}

// Leaves just the given node active. It has to be one of the three, since another pointer would
// switch them all off.
void UIAccountResetPass::ShowStep(const Node* step) {
    for (Node* each : {Step_1_Login, Step_2_Answer, Step_3_Reset}) each->SetActive(each == step);
    if (step != Step_1_Login) SoundSystem::Instance().PlaySE_ID(SoundIndex::Window_Open);
}

void UIAccountResetPass::Show() {
    // The step is set and the fields are emptied before the base shows the panel. userID and
    // temporaryUuid may keep old values, as both are written again before the steps that use them
    // can be reached.
    ShowStep(Step_1_Login);
    userIDInput->SetTextSilently("");
    passwordInput->SetTextSilently("");
    UIBasePanel::Show();
}

void UIAccountResetPass::OnClickButtonLogin() {
    const std::string id = userIDInput->Text(), password = passwordInput->Text();
    if (!Accept({IdFault(id), PasswordFault(password)})) return;
    if (auto start = UITitleGameStart::Current)
        start->LoginWithBender({{"id", id}, {"Password", password}}, AccountType::QORVANE,
                               Bound(this, [this] { Close(); }), nullptr);
}

void UIAccountResetPass::OnClickButtonChangePassword() {
    // A member and not a local, because the two later requests must name the same id.
    userID = userIDInput->Text();
    // A fault of 0 means that nothing is wrong. An empty id and a short one get different
    // messages: "abc" is refused, "abcd" passes. The length is counted in UTF-16 units, so that a
    // letter of several bytes doesn't count several times.
    if (!Accept({userID.empty()                    ? Words::NothingWritten
                 : engine::Utf16Length(userID) < 4 ? Words::IDHasFourLetters
                                                   : 0}))
        return;
    ServerBridges::account.LoadUserQuestion(userID, Awaited(Bound(this, [this](SimpleResult& reply) {
                                                if (!reply.is_success) return Say(Words::NoQuestionForID);
                                                ShowStep(Step_2_Answer);
                                                answerInput->SetTextSilently("");
                                                label_question->SetText(reply.result_text);
                                            })));
}

void UIAccountResetPass::OnClickButtonConfirmAnswer() {
    const std::string answer = answerInput->Text();
    if (!Accept({answer.empty() ? Words::WriteFourLetters : 0})) return;
    // Whether the answer is right is decided by the server alone.
    ServerBridges::account.CheckUserQuestionAnswer(userID, answer, Awaited(Bound(this, [this](SimpleResult& reply) {
                                                       if (!reply.is_success) return Say(Words::WrongAnswer);
                                                       // Here result_text is nothing to show, unlike the
                                                       // question before: it goes back to the server with
                                                       // the new password.
                                                       temporaryUuid = reply.result_text;
                                                       ShowStep(Step_3_Reset);
                                                       resetPasswordInput_1->SetTextSilently("");
                                                       resetPasswordInput_2->SetTextSilently("");
                                                   })));
}

void UIAccountResetPass::OnClickButtonResetPassword() {
    const std::string password = resetPasswordInput_1->Text();
    if (!Accept({NewPasswordFault(password, resetPasswordInput_2->Text())})) return;
    ServerBridges::account.ChangePassword(userID, temporaryUuid, password,
                                          Awaited(Bound(this, [this](SimpleResult& reply) {
                                              if (!reply.is_success) return;
                                              Say(Words::NewPasswordSet, SoundIndex::Success);
                                              Close();
                                          })));
}
