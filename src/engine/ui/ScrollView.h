#pragma once
#include <functional>

#include "engine/scene/Component.h"

namespace engine {

// A window onto its child `content`, moved by a finger: it follows, glides on and springs back at the ends.
// The offset counts from the content's upper left corner, to the right and down.
class ScrollView : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void LateUpdate() override;
    void DragBegin(const Pointer&) override;
    void Drag(const Pointer&) override;
    void DragEnd(const Pointer&) override;
    bool Wheeled(Vec2 way) override;
    bool Caught() override;
    void PointerDown(const Pointer&) override {} // between the things in it, too, a touch reaches nothing behind
    void Disabled() override;

    Vec2 Offset() const { return offset; }
    void SetOffset(Vec2 newOffset);
    // 0 at the start, 1 at the end; a content that fits stays at 0.
    Vec2 Share() const;
    void SetShare(Vec2 share);
    Vec2 Furthest() const; // the largest offset
    // Off: a drag under way is dropped, and touches pass to what lies in the list.
    void SetScrolling(bool on);

    Node* content = nullptr;
    bool horizontal = false, vertical = true;
    std::function<void()> onMoved;
    std::function<void()> onDragBegin, onDragEnd;

protected:
    virtual void Moved() {}
    // Where a glide of this offset and speed is to come to rest: snapping lists answer.
    virtual Vec2 RestFor(Vec2 at, Vec2) { return at; }
    void GlideTo(Vec2 target) { goal = target, gliding = true; }
    Vec2 Heading() const { return gliding ? goal : offset; }
    bool Gliding() const { return gliding; }
    virtual void Roll(Vec2 way); // by the wheel, as far as there is something

private:
    void Place();
    Vec2 offset, velocity, goal;
    bool dragging = false, gliding = false, scrolling = true;
};

// A scroll view that rests on whole pages: the active children of its content, side by side.
class Pager : public ScrollView {
public:
    Pager() { horizontal = true, vertical = false; }
    int Page() const;
    int Pages() const;
    // Clamped to what there is.
    void GoTo(int page, bool animated = true);
    std::function<void(int)> onPage;

protected:
    Vec2 RestFor(Vec2 at, Vec2 speed) override;
    void Moved() override;
    void Roll(Vec2 way) override;

private:
    int told = 0;
};

} // namespace engine
