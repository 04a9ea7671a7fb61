#pragma once
#include <functional>

#include "engine/scene/Component.h"

namespace engine {

// A value drawn along a track. `fill` is stretched to the share, `handle` stands at its end; both may be missing.
// Grows from left to right, or the other way when `reversed`.
class Slider : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override { Show(); }
    void Resized() override { Show(); }
    void PointerDown(const Pointer&) override;
    void PointerUp(const Pointer&) override { Hold(false); }
    void DragBegin(const Pointer&) override { Hold(true); }
    void Drag(const Pointer& pointer) override { Follow(pointer); }
    void DragEnd(const Pointer&) override { Hold(false); }
    void Disabled() override { Hold(false); }

    float Value() const { return value; }
    void Set(float newValue); // clamped; tells onChanged when it changed
    void SetSilently(float newValue);
    void SetRange(float newMin, float newMax);
    float Min() const { return min; }
    float Max() const { return max; }
    std::function<void(float)> onChanged;
    std::function<void()> onDragBegin, onDragEnd; // a finger holds it, be it for a short touch; each hold ends
    bool whole = false;
    bool interactable = true;

private:
    void Hold(bool now);
    void Follow(const Pointer& pointer);
    void Show();
    Node* fill = nullptr;
    Node* handle = nullptr;
    float min = 0, max = 1, value = 0;
    float margin = 0; // of the fill, from the track's beginning
    bool reversed = false, held = false;
};

// How much of a list is in sight and where: a bar in a track, moved by the finger as well.
class ScrollView;
class ScrollBar : public Component {
public:
    void Fields(FieldList& f) override;
    void LateUpdate() override;
    void DragBegin(const Pointer&) override {}
    void Drag(const Pointer& pointer) override;
    bool Wheeled(Vec2 way) override;

    void Follow(ScrollView* newList) { list = newList; }

private:
    Node* bar = nullptr;
    ScrollView* list = nullptr;
    float shortest = 64;
};

// A share of something, shown by the length of `bar`, whose ends keep their shape.
class Gauge : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override { Show(); }
    void Resized() override { Show(); }
    void Set(float newShare); // clamped to 0..1
    float Share() const { return share; }

private:
    void Show();
    Node* bar = nullptr;
    float share = 0;
};

} // namespace engine
