#pragma once
#include <functional>

#include "engine/input/Input.h"

namespace engine {

class Label;

// A line to write in, with the keyboard that the device offers. A line longer than its label slides along, so that the
// caret stays in sight: the label's parent cuts off the rest.
class TextInput : public TextReceiver {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Update() override;
    void Disabled() override;
    void PointerClick(const Pointer&) override;

    const std::string& Text() const { return text; }
    void SetText(const std::string& newText); // tells onChanged when it changed
    void SetTextSilently(const std::string& newText);
    void SetLimit(int utf16Units) { limit = utf16Units; }
    std::function<void(const std::string&)> onChanged;
    std::function<void(const std::string&)> onSubmit; // by the enter key

    Label* label = nullptr;
    Label* placeholder = nullptr;

    void TextTyped(const std::string& utf8) override;
    void TextComposing(const std::string& utf8) override;
    void KeyTyped(Key key) override;
    void FocusLost() override;

private:
    void Insert(const std::string& utf8);
    std::vector<Vec2> Carets() const; // in the label's plane, one more than there are letters
    void Show();
    std::string text, composing; // what is composed stands at the cursor
    size_t cursor = 0;           // bytes
    int limit = 0;               // 0: none
    bool password = false;
    float blink = 0;
    Node* caret = nullptr;
};

} // namespace engine
