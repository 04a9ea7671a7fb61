#pragma once
#include "core/Game.h"

// A short word that slides in from above, stays three seconds after the latest message, and goes by itself.
class System_MiniAlert : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    void Show(std::string message, Action result);

private:
    Task CloseWithDelay();
    void OnCompleteClose();

    Node* mainPanel = nullptr;
    Label* label_text = nullptr;
    Action resultHandler; // once it has left
    TaskHandle closing;
    Vec2 place;
};
