#pragma once
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

namespace engine {

enum class Key { Back, Enter, Backspace, Delete, Left, Right, Home, End, Tab, Paste, Other };

// Whatever can hold the keyboard: a text field while it is being written in.
class TextReceiver : public Component {
public:
    virtual void TextTyped(const std::string& utf8) = 0;
    // Letters still being put together (Korean, Japanese), to be shown but not yet kept.
    virtual void TextComposing(const std::string& utf8) = 0;
    virtual void KeyTyped(Key key) = 0;
    virtual void FocusLost() = 0;
};

// What the player does. The window, or a played script, puts events in; the frame delivers them first of all.
class Input {
public:
    void Press(int pointer, Vec2 world);
    void Move(int pointer, Vec2 world);
    void Release(int pointer, Vec2 world);
    void Type(const std::string& utf8);
    void Compose(const std::string& utf8);
    void Strike(Key key, char letter = 0);
    void Wheel(Vec2 world, Vec2 steps); // notches, to the right and down

    void Deliver();
    void Reset();

    // True in the frame in which the key went down.
    bool BackPressed() const { return back; }
    bool LetterPressed(char letter) const { return letters.find(letter) != std::string::npos; }
    // A finger lies on the screen.
    bool Touched() const;

    void Focus(TextReceiver* receiver);
    TextReceiver* Focused() const { return focus.Get(); }

    // How far a finger may slip and still tap, in canvas units.
    static constexpr float dragStart = 24;

private:
    struct Event {
        enum Kind { Down, Moved, Up, Text, Composing, KeyDown, Wheeled } kind;
        int pointer = 0;
        Vec2 position, steps;
        std::string text;
        Key key = Key::Other;
    };
    struct Spot {
        double time;
        Vec2 position;
    };
    struct Finger {
        Pointer pointer;
        std::vector<Spot> way; // where it was at the ends of the last frames
        bool down = false, dragging = false;
        Ref<Node> pressed, dragged; // the nodes that answer
    };
    void Handle(const Event& event);
    void Down(Finger& finger);
    void Moved(Finger& finger);
    void Up(Finger& finger);
    void LetGo(Finger& finger); // of what it presses; no click follows
    void Wheeled(const Event& event);
    Finger& FingerOf(int pointer);

    std::vector<Event> events;
    std::vector<Finger> fingers;
    std::string letters;
    Ref<TextReceiver> focus;
    bool back = false, clicked = false;
};

extern Input theInput;

} // namespace engine
