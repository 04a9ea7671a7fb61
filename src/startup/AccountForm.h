#pragma once
#include "core/Game.h"

// What the forms about accounts have in common: the rules for what players write, and how they are told.
namespace AccountForm {

// The id of the text that says what is wrong; 0 when all is well.
int IdFault(const std::string& id); // for signing in
int NewIdFault(const std::string& id);
int PasswordFault(const std::string& password);
int NewPasswordFault(const std::string& password, const std::string& again);
int QuestionFault(const std::string& question, const std::string& answer, const std::string& answerAgain);

// Tells the first of them. True when there is none.
bool Accept(std::initializer_list<int> faults);

} // namespace AccountForm
