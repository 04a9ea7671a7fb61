#pragma once
#include "ui/UIBasePanel.h"

namespace engine {
class TextInput;
}

// A new password, or a new question with its answer, for an id of the game's own.
class UIAccountChangeInfo : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;

private:
    void GetUserQuestion();
    void OnClickChangePassword();
    void OnClickChangeQuestionAnswer();

    Label* useridLabel = nullptr;
    Button *cancelButton = nullptr, *changePassButton = nullptr, *changeAnswerButton = nullptr;
    engine::TextInput *pwInput_1 = nullptr, *pwInput_2 = nullptr;
    engine::TextInput *questionInput = nullptr, *answerInput_1 = nullptr, *answerInput_2 = nullptr;
};
