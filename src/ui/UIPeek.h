#pragma once
#include "core/Game.h"

// The mascot looks over the upper edge of a dialog: he comes up once the window stands, and blinks now and then.
class UIPeek : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // Moods: "open", "happy", "sad", "wow", "love".
    void Show() { Show(mood); }
    void Show(const std::string& newMood);

private:
    Task Rise();

    Image* head = nullptr;
    std::vector<Node*> paws;
    std::string mood = "open"; // unless told otherwise
    std::string shown;
    Vec2 place;
    TaskHandle rising;
};
