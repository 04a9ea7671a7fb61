#include "engine/ui/Button.h"

#include "engine/asset/Atlas.h"
#include "engine/base/Guard.h"
#include "engine/scene/Node.h"
#include "engine/tween/Tween.h"
#include "engine/ui/FieldList.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace engine {

template class Kind<Button>;

void Button::Fields(FieldList& f) {
    bool usable = interactable;
    f.Maybe("label", label)("interactable", usable)("springy", springy);
    std::string text;
    f.Text("text", text);
    if (label && !text.empty()) label->SetText(text);
    SetInteractable(usable);
}

void Button::SetClick(std::function<void()> call) {
    calls.clear();
    calls.push_back(std::move(call));
}

void Button::Click() {
    if (!interactable) return;
    auto now = calls; // a call may change the list
    for (auto& call : now) Guard(this, "click", call);
}

// Half seen through, the letters' edges would show where they lie over each other: pale letters have their edge's
// colour and none around them. A width below zero keeps what it was.
static void ShowEdges(Label& label, bool on) {
    float& width = label.style.outlineWidth;
    if (width == 0 || on == (width > 0)) return;
    width = -width;
    std::swap(label.color, label.style.outlineColor);
    label.Changed();
}

void Button::SetInteractable(bool on) {
    if (interactable == on) return;
    interactable = on;
    GetNode().alpha = on ? 1 : 0.5f;
    if (label) ShowEdges(*label, on);
}

void Button::Wear(const std::string& picture, bool edged) {
    GetNode().GetOrAdd<Image>().SetSprite(picture);
    if (label) ShowEdges(*label, edged && interactable);
}

void Button::PointerDown(const Pointer&) {
    if (!interactable || !springy || pressed) return;
    pressed = true;
    // A little off its scale it is still springing back from the last press, and was as large as then before.
    const Vec2 scale = GetNode().Scale(), off = scale - restScale;
    if (std::abs(off.x) > 0.06f || std::abs(off.y) > 0.06f) restScale = scale;
    ScaleTo(0.95f, 0.06f);
    ShowPressed(true);
}

void Button::PointerUp(const Pointer&) {
    if (!std::exchange(pressed, false)) return;
    ScaleTo(1, 0.18f);
    ShowPressed(false);
}

void Button::Disabled() {
    if (!std::exchange(pressed, false)) return;
    theTweens.Kill(GetNode());
    GetNode().SetScale(restScale);
    ShowPressed(false);
}

void Button::ShowPressed(bool down) {
    auto* image = GetNode().Get<Image>();
    if (!image || !image->GetSprite()) return;
    if (!down) {
        if (restSprite) image->SetSprite(std::exchange(restSprite, nullptr));
    } else if (SpritePtr twin = theSprites.Find(image->GetSprite()->name + "_down")) {
        restSprite = image->GetSprite();
        image->SetSprite(twin);
    }
}

void Button::ScaleTo(float share, float seconds) {
    theTweens.Kill(GetNode());
    TweenScale(GetNode(), restScale * share, seconds).Ease(share < 1 ? Ease::OutQuad : Ease::OutBack);
}

} // namespace engine
