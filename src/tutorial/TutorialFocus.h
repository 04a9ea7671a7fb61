#pragma once
#include "core/Game.h"

// The mark over what the player is to touch next. It takes the touch itself, once, and tells when it has gone.
class TutorialFocus : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void LateUpdate() override;

    // Frames the widget, and goes along wherever that goes; once it has gone for good, that counts as its touch. The
    // arrow leaves the words on its screen readable.
    void Follow(Node& widget, const Node& screen);
    void ShowFocus(std::function<void(std::string)> touchCallback, std::string send_tuto_id);
    void OnClickFocus();

private:
    void PlaceArrow(const Node& widget, const Node& screen);
    Task Vanish();

    Button* focusButton = nullptr;
    Node* focusTR = nullptr; // the frame
    Node* arrow = nullptr;   // beside it, pointing at it
    Node* touchedFx = nullptr;

    Ref<Node> over;
    std::string get_send_tuto_id;
    std::function<void(std::string)> touchCallback;
    bool isTouched = false;
};
