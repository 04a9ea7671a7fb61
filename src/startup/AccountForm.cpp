/*
 * Checks what players write into the account forms, each rule answering with the number of a text.
 * The rules for a new id or password run the one for signing in first and then add their own, so
 * whatever is accepted when an account is made also passes when signing in. Length comes before
 * letters, so an empty field is told to be too short.
 */
#include "startup/AccountForm.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "engine/text/Utf.h"
#include "startup/Words.h"

namespace AccountForm {

// Counts UTF-16 units: "abc" is short, "abcd" is not, and an emoji outside the basic plane counts
// as two.
static bool IsShort(const std::string& text) { return engine::Utf16Length(text) < 4; }

int IdFault(const std::string& id) {
    return IsShort(id) ? Words::IDTooShort : MainSystem::IsEnableString(id) ? 0 : Words::IDLetters;
}

int NewIdFault(const std::string& id) {
    if (int fault = IdFault(id)) return fault;
    return MainSystem::IsCheckEnglish(id) ? 0 : Words::IDNeedsLetter;
}

int PasswordFault(const std::string& password) {
    return IsShort(password)                                  ? Words::WriteFourLetters
           : MainSystem::IsEnableString(password, "!@#$%^&*") ? 0
                                                              : Words::PasswordLetters;
}

int NewPasswordFault(const std::string& password, const std::string& again) {
    if (int fault = PasswordFault(password)) return fault;
    return password == again ? 0 : Words::PasswordsDiffer;
}

int QuestionFault(const std::string& question, const std::string& answer, const std::string& answerAgain) {
    // An empty repetition needs no case of its own: the first answer is not empty by then, so the
    // two differ.
    return question.empty()        ? Words::WriteQuestion
           : answer.empty()        ? Words::WriteAnswer
           : answer == answerAgain ? 0
                                   : Words::AnswersDiffer;
}

bool Accept(std::initializer_list<int> faults) {
    for (int fault : faults)
        if (fault) return Say(fault), false;
    return true;
}

} // namespace AccountForm
