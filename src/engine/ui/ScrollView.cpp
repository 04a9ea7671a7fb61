#include "engine/ui/ScrollView.h"

#include "engine/base/Clock.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<ScrollView>;
template class Kind<Pager>;

void ScrollView::Fields(FieldList& f) { f("content", content)("horizontal", horizontal)("vertical", vertical); }

void ScrollView::Created() {
    GetNode().clips = true;
    // The content hangs from the window's upper left corner; a direction that does not scroll fills the window.
    Vec2 size = content->Size();
    content->SetPivot({0, 1});
    content->SetAnchors({0, vertical ? 1.f : 0.f}, {horizontal ? 0.f : 1.f, 1});
    content->SetSizeDelta({horizontal ? size.x : 0, vertical ? size.y : 0});
    Place();
}

Vec2 ScrollView::Furthest() const {
    Vec2 room = content->Size() - GetNode().Size();
    return {horizontal ? std::max(0.f, room.x) : 0, vertical ? std::max(0.f, room.y) : 0};
}

void ScrollView::Place() { content->SetPosition({-offset.x, offset.y}); }

void ScrollView::SetOffset(Vec2 newOffset) {
    gliding = false;
    velocity = {};
    Vec2 end = Furthest();
    Vec2 held{std::clamp(newOffset.x, 0.f, end.x), std::clamp(newOffset.y, 0.f, end.y)};
    if (held == offset) return;
    offset = held;
    Place();
    Moved();
    if (onMoved) onMoved();
}

Vec2 ScrollView::Share() const {
    Vec2 end = Furthest();
    return {end.x > 0 ? offset.x / end.x : 0, end.y > 0 ? offset.y / end.y : 0};
}

void ScrollView::SetShare(Vec2 share) { SetOffset(Furthest() * share); }

void ScrollView::SetScrolling(bool on) {
    scrolling = on;
    if (on) return;
    dragging = gliding = false;
    velocity = {};
}

void ScrollView::Disabled() {
    dragging = gliding = false;
    velocity = {};
}

void ScrollView::DragBegin(const Pointer&) {
    if (!scrolling) return;
    dragging = true;
    gliding = false;
    if (onDragBegin) onDragBegin();
}

void ScrollView::Drag(const Pointer& pointer) {
    if (!dragging) return;
    Vec2 way{horizontal ? -pointer.delta.x : 0, vertical ? pointer.delta.y : 0}, end = Furthest();
    // Beyond the ends the finger pulls at a spring.
    if (offset.x < 0 || offset.x > end.x) way.x *= 0.4f;
    if (offset.y < 0 || offset.y > end.y) way.y *= 0.4f;
    offset += way;
    Place();
    Moved();
    if (onMoved) onMoved();
}

void ScrollView::DragEnd(const Pointer& pointer) {
    if (!std::exchange(dragging, false)) return;
    velocity = {horizontal ? -pointer.speed.x : 0, vertical ? pointer.speed.y : 0};
    Vec2 target = RestFor(offset, velocity);
    if (target != offset) GlideTo(target);
    if (onDragEnd) onDragEnd();
}

bool ScrollView::Caught() {
    constexpr float slowest = 100; // whoever touches what is slower means the thing, not the list
    return std::exchange(velocity, Vec2{}).Length() > slowest;
}

bool ScrollView::Wheeled(Vec2 way) {
    const Vec2 end = Furthest();
    way = {end.x > 0 ? way.x : 0, end.y > 0 ? way.y : 0};
    if (!scrolling || way == Vec2{}) return false;
    if (!dragging) Roll(way);
    return true;
}

void ScrollView::Roll(Vec2 way) {
    const Vec2 end = Furthest(), target = Heading() + way;
    GlideTo({std::clamp(target.x, 0.f, end.x), std::clamp(target.y, 0.f, end.y)});
}

void ScrollView::LateUpdate() {
    if (!content || dragging) return;
    float seconds = theClock.Delta();
    Vec2 end = Furthest(), before = offset;
    Vec2 inside{std::clamp(offset.x, 0.f, end.x), std::clamp(offset.y, 0.f, end.y)};
    float pull = 1 - std::exp(-14 * seconds);
    if (gliding) {
        velocity = {};
        offset = Lerp(offset, goal, pull);
        if ((goal - offset).Length() < 0.5f) offset = goal, gliding = false;
    } else if (inside != offset) {
        velocity = {};
        offset = Lerp(offset, inside, pull);
        if ((inside - offset).Length() < 0.5f) offset = inside;
    } else if (velocity != Vec2{}) {
        offset += velocity * seconds;
        velocity = velocity * std::exp(-4 * seconds);
        if (velocity.Length() < 20) velocity = {};
    }
    if (offset == before) return;
    Place();
    Moved();
    if (onMoved) onMoved();
}

int Pager::Pages() const {
    return static_cast<int>(std::count_if(content->Children().begin(), content->Children().end(),
                                          [](auto& page) { return page->Active(); }));
}

int Pager::Page() const {
    float width = GetNode().Size().x;
    if (width <= 0) return 0;
    return std::clamp(static_cast<int>(std::lround(Offset().x / width)), 0, std::max(0, Pages() - 1));
}

void Pager::GoTo(int page, bool animated) {
    Vec2 target{static_cast<float>(std::clamp(page, 0, std::max(0, Pages() - 1))) * GetNode().Size().x, 0};
    if (animated)
        GlideTo(target);
    else
        SetOffset(target);
}

Vec2 Pager::RestFor(Vec2 at, Vec2 speed) {
    float width = GetNode().Size().x;
    if (width <= 0) return at;
    float page = at.x / width;
    // A flick turns the page though it is not half way.
    float rest = std::abs(speed.x) > 600 ? (speed.x > 0 ? std::ceil(page) : std::floor(page)) : std::round(page);
    return {std::clamp(rest, 0.f, static_cast<float>(std::max(0, Pages() - 1))) * width, 0};
}

// However far the wheel is turned: one page, until it has come.
void Pager::Roll(Vec2 way) {
    if (!Gliding()) GoTo(Page() + (way.x > 0 ? 1 : -1));
}

void Pager::Moved() {
    if (int now = Page(); now != told) {
        told = now;
        if (onPage) onPage(now);
    }
}

} // namespace engine
