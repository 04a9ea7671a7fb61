#pragma once
#include <map>

#include "ui/UIBasePanel.h"

namespace engine {
class TextInput;
}

// The form for an id of the game's own: with it a new player starts, or a garden is linked.
class UIAccountCreate : public UIBasePanel {
public:
    using Receiver = std::function<void(std::map<std::string, std::string>)>;

    void Fields(FieldList& f) override;
    void Created() override;
    using UIBasePanel::Show;
    // For a new start the filled form goes to `onCreate`, its secrets hashed; else it is sent from here.
    void Show(bool isNewStart, Receiver onCreate);

private:
    void OnClickRegistAccount();
    void RegistAccount();
    void OnCompleteRegistAccount(int result);

    bool isNewStart = false;
    Receiver onCreateNewAccount;
    Button *cancelButton = nullptr, *registButton = nullptr;
    engine::TextInput *userIDInput = nullptr, *pwInput_1 = nullptr, *pwInput_2 = nullptr;
    engine::TextInput *questionInput = nullptr, *answerInput_1 = nullptr, *answerInput_2 = nullptr;
    std::string userID, password, question, answer; // as they were when the player confirmed
};
