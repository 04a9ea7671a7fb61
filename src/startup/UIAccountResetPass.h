#pragma once
#include "ui/UIBasePanel.h"

namespace engine {
class TextInput;
}

// Signing in with an id of the game's own. A player who has forgotten his password answers his own question and sets a
// new one.
class UIAccountResetPass : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    void ShowStep(const Node* step);
    void OnClickButtonLogin();
    void OnClickButtonChangePassword();
    void OnClickButtonConfirmAnswer();
    void OnClickButtonResetPassword();

    Button* cancelButton = nullptr;
    Node *Step_1_Login = nullptr, *Step_2_Answer = nullptr, *Step_3_Reset = nullptr;
    engine::TextInput *userIDInput = nullptr, *passwordInput = nullptr;
    Button *changePasswordButton = nullptr, *loginButton = nullptr;
    Label* label_question = nullptr;
    engine::TextInput* answerInput = nullptr;
    Button* checkAnswerButton = nullptr;
    engine::TextInput *resetPasswordInput_1 = nullptr, *resetPasswordInput_2 = nullptr;
    Button* resetPasswordButton = nullptr;
    std::string userID;        // whose question is asked
    std::string temporaryUuid; // good for one new password
};
