/*
 * Edits one line of UTF-8 text and draws it through a label. Typed, pasted and composed text, keys
 * and clicks change `text`, `composing` and `cursor`, and Show then rebuilds the label, the caret
 * and the slide from these. The cursor is a byte offset that must stand at the beginning of a
 * letter, whereas carets are counted in letters, so ByteAt and CodePointCount translate between
 * the two. What is being composed is drawn at the cursor but joins `text` only through Insert.
 */
#include "engine/ui/TextInput.h"

#include "engine/base/Clock.h"
#include "engine/platform/Clipboard.h"
#include "engine/platform/Keyboard.h"
#include "engine/scene/Node.h"
#include "engine/text/Utf.h"
#include "engine/ui/FieldList.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace engine {

namespace {

constexpr float caretWidth = 4;

// What a field kept when it was left in the middle of a syllable. Some input methods then send it as typed as well, and
// it would stand there twice, or in the next field.
std::string keptAlready;

// Where letter number `count` begins.
size_t ByteAt(std::string_view text, size_t count) {
    // Stops at the end of the text, so a count that is too large gives its size.
    size_t at = 0;
    while (count-- > 0 && at < text.size()) NextCodePoint(text, at);
    return at;
}

} // namespace

template class Kind<TextInput>;

void TextInput::Fields(FieldList& f) {
    f("label", label).Maybe("placeholder", placeholder)("limit", limit)("password", password);
    f.Text("text", text);
    std::string hint;
    f.Text("hint", hint);
    // An empty hint leaves the placeholder's own text as it is.
    if (placeholder && !hint.empty()) placeholder->SetText(hint);
}

void TextInput::Created() {
    // A child of the label, so it slides along with the text.
    caret = &label->GetNode().AddChild("caret");
    auto& line = caret->Add<Image>();
    line.plain = true;
    line.color = label->color;
    caret->SetSize({caretWidth, label->style.size * 1.2f});
    caret->SetActive(false);
    cursor = text.size();
    Show();
}

void TextInput::Disabled() {
    // Asks first, or disabling this field would take the focus from another one.
    if (theInput.Focused() == this) theInput.Focus(nullptr);
}

void TextInput::PointerClick(const Pointer& pointer) {
    // The carets are those of the shown text. Unless the composed letters join `text` first, the
    // index found below would count letters that `text` does not have.
    if (!composing.empty()) FocusLost(); // whole letters only
    const float touched = label->GetNode().World().Inverse(pointer.position).x;
    const std::vector<Vec2> carets = Carets();
    const auto nearest = std::ranges::min_element(carets, {}, [=](Vec2 each) { return std::abs(each.x - touched); });
    // The index of a caret is the number of letters before it: in "añb" the caret behind ñ is
    // number 2, which is byte 3. This holds for a password too, with one dot for each letter.
    cursor = ByteAt(text, static_cast<size_t>(nearest - carets.begin()));
    theInput.Focus(this);
    Keyboard::Open(GetNode().WorldRect());
    Show();
}

void TextInput::FocusLost() {
    if (!composing.empty()) keptAlready = composing;
    // `composing` is emptied before Insert runs, otherwise Show would draw the same letters twice.
    Insert(std::exchange(composing, {}));
    Keyboard::Close();
    Show();
}

void TextInput::SetText(const std::string& newText) {
    if (text == newText) return;
    SetTextSilently(newText);
    if (onChanged) onChanged(text);
}

void TextInput::SetTextSilently(const std::string& newText) {
    text = newText;
    cursor = text.size();
    composing.clear();
    Show();
}

void TextInput::TextTyped(const std::string& utf8) {
    composing.clear();
    // The kept text is compared once and forgotten either way, so the same letters typed later do
    // go in.
    if (utf8 == std::exchange(keptAlready, {})) return Show();
    Insert(utf8);
}

void TextInput::TextComposing(const std::string& utf8) {
    // A new syllable has begun, so the kept one is no longer waited for.
    if (!utf8.empty()) keptAlready.clear();
    composing = utf8;
    Show();
}

void TextInput::Insert(const std::string& utf8) {
    std::string line = utf8;
    // Line breaks and tabs vanish, so a pasted "a", break, "b" becomes "ab". Without the cast,
    // bytes of letters beyond ASCII could count as negative and be dropped.
    std::erase_if(line, [](char each) { return static_cast<unsigned char>(each) < ' ' || each == 127; });
    std::string_view fits = line;
    if (limit > 0) {
        // The smaller of the two is subtracted because SetText does not heed the limit: with a
        // limit of 5 and 8 units used the room is 0 rather than a huge unsigned number.
        size_t used = Utf16Length(text), room = static_cast<size_t>(limit) - std::min(static_cast<size_t>(limit), used);
        fits = FirstUtf16Units(line, room);
    }
    if (fits.empty()) return Show();
    text.insert(cursor, fits);
    cursor += fits.size();
    Show();
    if (onChanged) onChanged(text);
}

void TextInput::KeyTyped(Key key) {
    auto before = [&] {
        size_t at = cursor;
        // Steps back over the continuation bytes of UTF-8 to the byte that begins the letter; at 0
        // it stays there.
        while (at > 0 && (text[--at] & 0xC0) == 0x80) {
        }
        return at;
    };
    auto after = [&] {
        size_t at = cursor;
        if (at < text.size()) NextCodePoint(text, at);
        return at;
    };
    std::string old = text;
    keptAlready.clear();
    if (!composing.empty()) return; // the keys belong to the letter being put together
    switch (key) {
    case Key::Backspace: {
        size_t from = before();
        text.erase(from, cursor - from);
        cursor = from;
        break;
    }
    case Key::Delete:
        text.erase(cursor, after() - cursor);
        break;
    case Key::Left:
        cursor = before();
        break;
    case Key::Right:
        cursor = after();
        break;
    case Key::Home:
        cursor = 0;
        break;
    case Key::End:
        cursor = text.size();
        break;
    case Key::Paste:
        // Insert shows the text and tells onChanged itself, so the end of this method is skipped.
        return Insert(theClipboard.GetText());
    case Key::Enter:
        // Given up before onSubmit runs, so a callback that focuses another field has the last
        // word.
        theInput.Focus(nullptr);
        if (onSubmit) onSubmit(text);
        return;
    default:
        return;
    }
    Show();
    if (text != old && onChanged) onChanged(text);
}

void TextInput::Show() {
    if (!label) return;
    std::string shown = text;
    shown.insert(cursor, composing);
    // Counted before dots replace the letters, since byte offsets do not fit the dots.
    size_t caretAt = CodePointCount(std::string_view(shown).substr(0, cursor + composing.size()));
    if (password) {
        std::string dots;
        for (size_t i = CodePointCount(shown); i > 0; --i) dots += "●";
        shown = dots;
    }
    bool focused = theInput.Focused() == this;
    label->SetText(shown);
    if (placeholder) placeholder->GetNode().SetActive(shown.empty() && !focused);
    if (!caret) return;
    blink = 0;
    caret->SetActive(focused);
    Node& line = label->GetNode();
    float slide = 0;
    if (focused) {
        const std::vector<Vec2> carets = Carets();
        const Rect box = line.LocalRect();
        const float room = box.w - caretWidth, end = carets.back().x - box.x;
        const float at = carets[std::min(caretAt, carets.size() - 1)].x - box.x;
        // Moves the line only as far as the caret needs. With a room of 200 and the caret at 250,
        // a slide of 0 becomes 50; when the caret goes back to 30 it becomes 30. The second clamp
        // leaves no gap behind the end of a long line.
        slide = std::clamp(-line.Position().x, at - room, at);
        slide = std::clamp(slide, 0.f, std::max(0.f, end - room));
        caret->SetLocalPosition({box.x + at + caretWidth / 2, box.Center().y});
    }
    line.SetPosition({-slide, line.Position().y});
}

std::vector<Vec2> TextInput::Carets() const {
    std::vector<Vec2> carets = LayOutText(label->Text(), label->style, label->GetNode().LocalRect()).carets;
    // One entry at least, as callers take the last or the nearest without asking.
    if (carets.empty()) carets.push_back(label->GetNode().LocalRect().Center()); // no letters to write with
    return carets;
}

void TextInput::Update() {
    if (!caret || !caret->Active()) return;
    blink += theClock.Delta();
    // Shown at a blink of 1.3, hidden at 1.7; Show sets it to 0, so the caret is visible after
    // each change.
    caret->alpha = std::fmod(blink, 1.f) < 0.55f ? 1.f : 0.f;
}

} // namespace engine
