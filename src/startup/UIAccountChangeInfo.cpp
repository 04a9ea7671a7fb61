/*
 * Changes the password or the secret question of the id the player is logged in with. The two
 * halves of the form are independent: each has its own button, checks its own inputs and sends its
 * own request. Either one closes the panel when the server agrees and leaves it open otherwise,
 * with the entries still in place.
 */
#include "startup/UIAccountChangeInfo.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "engine/ui/TextInput.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/AccountForm.h"
#include "startup/Openers.h"
#include "startup/Words.h"

using namespace AccountForm;

template class engine::Kind<UIAccountChangeInfo>;
void UIControl::Open_AccountChangeInfo() { UIBasePanel::Create<UIAccountChangeInfo>().Show(); }

void UIAccountChangeInfo::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("useridLabel", useridLabel)("cancelButton", cancelButton)("changePassButton", changePassButton);
    f("changeAnswerButton", changeAnswerButton)("pwInput_1", pwInput_1)("pwInput_2", pwInput_2);
    f("questionInput", questionInput)("answerInput_1", answerInput_1)("answerInput_2", answerInput_2);
}

void UIAccountChangeInfo::Created() {
    UIBasePanel::Created();
    cancelButton->OnClick([this] { Close(); });
    changePassButton->OnClick([this] { OnClickChangePassword(); });
    changeAnswerButton->OnClick([this] { OnClickChangeQuestionAnswer(); });
}

void UIAccountChangeInfo::Show() {
    useridLabel->SetText(Memory::Instance().UserData.userID);
    // The question is left out here because GetUserQuestion fills it from the server. Passwords
    // and answers start empty each time, so nothing typed earlier turns up again.
    for (auto* input : {pwInput_1, pwInput_2, answerInput_1, answerInput_2}) input->SetTextSilently("");
    // The reply may come after the panel is on show, and it then replaces whatever stands in the
    // question input.
    GetUserQuestion();
    UIBasePanel::Show();
}

void UIAccountChangeInfo::GetUserQuestion() {
    ServerBridges::account.LoadUserQuestion(Memory::Instance().UserData.userID,
                                            Awaited(Bound(this, [this](SimpleResult& reply) {
                                                // If the question can't be loaded the input keeps
                                                // its text, and the player can still write a new
                                                // one.
                                                if (reply.is_success) questionInput->SetText(reply.result_text);
                                            })));
}

void UIAccountChangeInfo::OnClickChangePassword() {
    const std::string password = pwInput_1->Text();
    // Both entries go into the check; if it fails, nothing is sent.
    if (!Accept({NewPasswordFault(password, pwInput_2->Text())})) return;
    ServerBridges::account.ChangePassword(password, Awaited(Bound(this, [this](SimpleResult& reply) {
                                              if (!reply.is_success) return;
                                              Say(Words::PasswordChanged, SoundIndex::Success);
                                              Close();
                                          })));
}

void UIAccountChangeInfo::OnClickChangeQuestionAnswer() {
    // Question and answer are always changed together, so a player who wants to keep the question
    // must still give an answer, twice.
    const std::string question = questionInput->Text(), answer = answerInput_1->Text();
    if (!Accept({QuestionFault(question, answer, answerInput_2->Text())})) return;
    ServerBridges::account.ChangeUserQuestionAnswer(
        question, answer, Awaited(Bound(this, [this](response_ModifyQuestionAndAnswer& reply) {
            // This reply carries an error number where the one for the password has a flag.
            if (reply.ReasonsForError != ErrorNumber::Success) return;
            Say(Words::QuestionChanged, SoundIndex::Success);
            Close();
        })));
}
