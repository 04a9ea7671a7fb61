#pragma once
#include "core/Game.h"

class UIPeek;

// "We lost the connection": asked above all windows, the loading cover and short words. It belongs to no stack that
// others clear; only its answer takes it away, or a restart of the game.
class UILineQuestion : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void SceneLoaded(const std::string& name) override;

    void Show(std::string text, std::string button, Action then);
    // As its one button does, and the back key.
    void Answer();

private:
    Node* mainPanel = nullptr;
    Label* labelText = nullptr;
    Button* confirmButton = nullptr;
    UIPeek* peek = nullptr;
    Action onAnswer;
};
