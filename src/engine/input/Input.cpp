#include "engine/input/Input.h"

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/scene/Stage.h"

namespace engine {

Input theInput;

namespace {
constexpr double speedSeconds = 0.1; // over which a finger's speed is taken
constexpr float notch = 90;          // units that one step of the wheel moves
} // namespace

void Input::Press(int pointer, Vec2 world) {
    events.push_back({.kind = Event::Down, .pointer = pointer, .position = world});
}
void Input::Move(int pointer, Vec2 world) {
    events.push_back({.kind = Event::Moved, .pointer = pointer, .position = world});
}
void Input::Release(int pointer, Vec2 world) {
    events.push_back({.kind = Event::Up, .pointer = pointer, .position = world});
}
void Input::Type(const std::string& utf8) { events.push_back({.kind = Event::Text, .text = utf8}); }
void Input::Compose(const std::string& utf8) { events.push_back({.kind = Event::Composing, .text = utf8}); }
void Input::Strike(Key key, char letter) {
    events.push_back({.kind = Event::KeyDown, .text = letter ? std::string(1, letter) : std::string(), .key = key});
}
void Input::Wheel(Vec2 world, Vec2 steps) {
    events.push_back({.kind = Event::Wheeled, .position = world, .steps = steps});
}

void Input::Reset() {
    events.clear();
    fingers.clear();
    letters.clear();
    focus = nullptr;
    back = false;
}

// The nearest node from `from` upwards with a component that overrides one of these hooks.
static Node* Answering(Node* from, bool (*answers)(const Node&)) {
    for (Node* at = from; at; at = at->Parent())
        if (answers(*at)) return at;
    return nullptr;
}

template <class F>
static void Tell(const Ref<Node>& node, const char* what, F hook) {
    if (!node || !node->ActiveInTree()) return;
    for (size_t i = 0; node && i < node->Components().size(); ++i) {
        Component& component = *node->Components()[i];
        Guard(&component, what, [&] { hook(component); });
    }
}

// A button that goes away under a finger may come back under it with another question.
static bool IsWithinReach(const Node* node) {
    for (; node; node = node->Parent())
        if (!node->Active() || !node->touchable) return false;
    return true;
}

void Input::Deliver() {
    back = false;
    letters.clear();
    // A click may open or close a window, and so may the back key: whatever has come after is meant for what the player
    // sees then, and waits for the next frame.
    size_t handled = 0;
    for (clicked = false; handled < events.size() && !clicked && !back; ++handled)
        Handle(Event(std::move(events[handled])));
    events.erase(events.begin(), events.begin() + static_cast<std::ptrdiff_t>(handled));

    const double now = theClock.Seconds();
    for (Finger& finger : fingers) {
        if (!finger.down) continue;
        if (!IsWithinReach(finger.pressed.Get())) LetGo(finger);
        finger.way.push_back({now, finger.pointer.position});
        while (finger.way.size() > 2 && now - finger.way[0].time > speedSeconds + 1e-4)
            finger.way.erase(finger.way.begin());
    }
}

bool Input::Touched() const {
    return std::any_of(fingers.begin(), fingers.end(), [](auto& finger) { return finger.down; });
}

void Input::Focus(TextReceiver* receiver) {
    Ref<TextReceiver> before = focus;
    if (before == receiver) return;
    focus = receiver;
    if (before) Guard(before.Get(), "FocusLost", [&] { before->FocusLost(); });
}

Input::Finger& Input::FingerOf(int pointer) {
    for (Finger& finger : fingers)
        if (finger.pointer.id == pointer) return finger;
    Finger& finger = fingers.emplace_back();
    finger.pointer.id = pointer;
    return finger;
}

void Input::Handle(const Event& event) {
    switch (event.kind) {
    case Event::Down:
    case Event::Moved:
    case Event::Up: {
        Finger& finger = FingerOf(event.pointer);
        finger.pointer.delta = event.position - finger.pointer.position;
        finger.pointer.position = event.position;
        if (event.kind == Event::Down) Down(finger);
        if (event.kind == Event::Moved) Moved(finger);
        if (event.kind == Event::Up) Up(finger);
        break;
    }
    case Event::Text:
        if (focus) Guard(focus.Get(), "TextTyped", [&] { focus->TextTyped(event.text); });
        break;
    case Event::Composing:
        if (focus) Guard(focus.Get(), "TextComposing", [&] { focus->TextComposing(event.text); });
        break;
    case Event::KeyDown:
        letters += event.text;
        if (event.key == Key::Back) back = true;
        if (focus) Guard(focus.Get(), "KeyTyped", [&] { focus->KeyTyped(event.key); });
        break;
    case Event::Wheeled:
        Wheeled(event);
        break;
    }
}

void Input::Wheeled(const Event& event) {
    const Vec2 way = event.steps * notch;
    bool taken = false;
    // What goes only sideways takes the common wheel, too, unless something around it goes up and down.
    for (Vec2 turned : {way, Vec2{way.y, 0}})
        for (Node* at = theStage.HitTest(event.position); at && !taken; at = at->Parent())
            Tell(at, "Wheeled", [&](Component& c) { taken = taken || c.Wheeled(turned); });
}

void Input::Down(Finger& finger) {
    finger.down = true;
    finger.dragging = false;
    finger.way.clear();
    finger.pointer.pressed = finger.pointer.position;
    finger.pointer.delta = {};
    Node* hit = theStage.HitTest(finger.pointer.position);
    finger.pressed = Answering(hit, Node::TakesPointer);
    finger.dragged = Answering(hit, Node::TakesDrags);
    bool caught = false;
    Tell(finger.dragged, "Caught", [&](Component& c) { caught |= c.Caught(); });
    if (caught) finger.pressed = nullptr;
    if (focus && !(finger.pressed == &focus->GetNode())) Focus(nullptr);
    Pointer pointer = finger.pointer;
    Tell(finger.pressed, "PointerDown", [&](Component& c) { c.PointerDown(pointer); });
}

void Input::Moved(Finger& finger) {
    if (!finger.down) return;
    Pointer pointer = finger.pointer;
    if (!finger.dragging && (pointer.position - pointer.pressed).Length() >= dragStart && finger.dragged) {
        finger.dragging = true;
        // A press that turned into another node's drag is over.
        if (!(finger.pressed == finger.dragged)) LetGo(finger);
        Tell(finger.dragged, "DragBegin", [&](Component& c) { c.DragBegin(pointer); });
        pointer.delta = pointer.position - pointer.pressed;
    }
    if (finger.dragging) Tell(finger.dragged, "Drag", [&](Component& c) { c.Drag(pointer); });
}

void Input::LetGo(Finger& finger) {
    const Pointer pointer = finger.pointer;
    Tell(std::exchange(finger.pressed, nullptr), "PointerUp", [&](Component& c) { c.PointerUp(pointer); });
}

void Input::Up(Finger& finger) {
    if (!std::exchange(finger.down, false)) return;
    Pointer pointer = finger.pointer;
    // Whole frames tell it best: however often the finger is read, it lifts somewhere within one.
    if (finger.way.size() == 1) finger.way.push_back({theClock.Seconds(), pointer.position});
    if (finger.way.size() > 1) {
        const Spot &from = finger.way.front(), &to = finger.way.back();
        if (to.time > from.time)
            pointer.speed = (to.position - from.position) * static_cast<float>(1 / (to.time - from.time));
    }
    Ref<Node> pressed = std::exchange(finger.pressed, nullptr), dragged = std::exchange(finger.dragged, nullptr);
    bool wasDrag = std::exchange(finger.dragging, false);
    Tell(pressed, "PointerUp", [&](Component& c) { c.PointerUp(pointer); });
    if (wasDrag) return Tell(dragged, "DragEnd", [&](Component& c) { c.DragEnd(pointer); });
    Node* hit = theStage.HitTest(pointer.position);
    if (!pressed || !hit || Answering(hit, Node::TakesPointer) != pressed.Get()) return;
    clicked = true;
    Tell(pressed, "PointerClick", [&](Component& c) { c.PointerClick(pointer); });
}

} // namespace engine
