#include "startup/AccountForm.h"

#include "core/Dialogs.h"
#include "core/MainSystem.h"
#include "core/Tables.h"
#include "engine/text/Utf.h"
#include "ui/UIControl.h"

namespace AccountForm {

static bool IsShort(const std::string& text) { return engine::Utf16Length(text) < 4; }

int IdFault(const std::string& id) { return IsShort(id) ? 193 : MainSystem::IsEnableString(id) ? 0 : 196; }

int NewIdFault(const std::string& id) {
    if (int fault = IdFault(id)) return fault;
    return MainSystem::IsCheckEnglish(id) ? 0 : 339;
}

int PasswordFault(const std::string& password) {
    return IsShort(password) ? 194 : MainSystem::IsEnableString(password, "!@#$%^&*") ? 0 : 195;
}

int NewPasswordFault(const std::string& password, const std::string& again) {
    if (int fault = PasswordFault(password)) return fault;
    return password == again ? 0 : 208;
}

int QuestionFault(const std::string& question, const std::string& answer, const std::string& answerAgain) {
    return question.empty() ? 209 : answer.empty() ? 258 : answer == answerAgain ? 0 : 324;
}

bool Accept(std::initializer_list<int> faults) {
    for (int fault : faults)
        if (fault) return Say(fault), false;
    return true;
}

} // namespace AccountForm
