#include "engine/ui/Slider.h"

#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"
#include "engine/ui/ScrollView.h"

namespace engine {

template class Kind<Slider>;
template class Kind<ScrollBar>;
template class Kind<Gauge>;

void Slider::Fields(FieldList& f) {
    f.Maybe("fill", fill)
        .Maybe("handle", handle)("min", min)("max", max)("whole", whole)("value", value)("interactable", interactable)(
            "margin", margin)("reversed", reversed);
}

void Slider::Set(float newValue) {
    float before = value;
    SetSilently(newValue);
    if (value != before && onChanged) onChanged(value);
}

void Slider::SetSilently(float newValue) {
    if (whole) newValue = std::nearbyint(newValue);
    value = std::clamp(newValue, min, std::max(min, max));
    Show();
}

void Slider::SetRange(float newMin, float newMax) {
    min = newMin;
    max = newMax;
    SetSilently(value);
}

void Slider::Show() {
    float share = max > min ? (value - min) / (max - min) : 0, width = GetNode().Size().x;
    Vec2 start{reversed ? 1.f : 0.f, 0.5f};
    float way = reversed ? -1 : 1;
    if (fill) {
        fill->SetPivot(start);
        fill->SetAnchors(start, start);
        fill->SetPosition({margin * way, 0});
        fill->SetWidth(std::max(0.f, (width - margin) * share));
        fill->SetActive(share > 0);
    }
    if (handle) {
        handle->SetAnchors(start, start);
        handle->SetPosition({width * share * way, 0});
    }
}

void Slider::Follow(const Pointer& pointer) {
    if (!interactable) return;
    Rect track = GetNode().LocalRect();
    float share = (GetNode().World().Inverse(pointer.position).x - track.x) / std::max(track.w, 1.f);
    Set(min + (max - min) * std::clamp(reversed ? 1 - share : share, 0.f, 1.f));
}

void Slider::PointerDown(const Pointer& pointer) {
    Hold(true);
    Follow(pointer);
}

void Slider::Hold(bool now) {
    if ((now && !interactable) || std::exchange(held, now) == now) return;
    if (auto& tell = now ? onDragBegin : onDragEnd) tell();
}

void ScrollBar::Fields(FieldList& f) { f("bar", bar).Maybe("list", list)("shortest", shortest); }

void ScrollBar::LateUpdate() {
    if (!list || !list->content) return;
    bool across = list->horizontal;
    Vec2 window = list->GetNode().Size(), whole = list->content->Size(), track = GetNode().Size(),
         end = list->Furthest();
    float length = across ? track.x : track.y,
          seen = across ? window.x / std::max(whole.x, 1.f) : window.y / std::max(whole.y, 1.f);
    bool needed = (across ? end.x : end.y) > 0;
    bar->SetActive(needed);
    if (!needed) return;
    float size = std::max(std::min(shortest, length), length * std::min(seen, 1.f));
    float share = std::clamp(across ? list->Share().x : list->Share().y, 0.f, 1.f);
    bar->SetPivot(across ? Vec2{0, 0.5f} : Vec2{0.5f, 1});
    bar->SetAnchors(across ? Vec2{0, 0.5f} : Vec2{0.5f, 1}, across ? Vec2{0, 0.5f} : Vec2{0.5f, 1});
    bar->SetSize(across ? Vec2{size, track.y} : Vec2{track.x, size});
    bar->SetPosition(across ? Vec2{(length - size) * share, 0} : Vec2{0, -(length - size) * share});
}

void ScrollBar::Drag(const Pointer& pointer) {
    if (!list) return;
    Vec2 track = GetNode().Size(), end = list->Furthest();
    if (list->horizontal)
        list->SetOffset(list->Offset() + Vec2{pointer.delta.x * end.x / std::max(track.x - bar->Size().x, 1.f), 0});
    else
        list->SetOffset(list->Offset() + Vec2{0, -pointer.delta.y * end.y / std::max(track.y - bar->Size().y, 1.f)});
}

bool ScrollBar::Wheeled(Vec2 way) { return list && list->Wheeled(way); }

void Gauge::Fields(FieldList& f) { f("bar", bar)("share", share); }

void Gauge::Set(float newShare) {
    newShare = std::isfinite(newShare) ? std::clamp(newShare, 0.f, 1.f) : 0;
    if (share == newShare) return;
    share = newShare;
    Show();
}

void Gauge::Show() {
    if (!bar) return;
    // The bar lies inside the frame with the margin it has on the left.
    Rect frame = GetNode().LocalRect();
    float margin = (frame.h - bar->Size().y) / 2, room = frame.w - 2 * margin;
    bar->SetPivot({0, 0.5f});
    bar->SetAnchors({0, 0.5f}, {0, 0.5f});
    bar->SetPosition({margin, 0});
    // Shorter than its round ends it would lose its shape.
    bar->SetWidth(share > 0 ? std::max(bar->Size().y, room * share) : 0);
    bar->SetActive(share > 0);
}

} // namespace engine
