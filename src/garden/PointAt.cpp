#include "garden/PointAt.h"

#include "ui/UIControl.h"

void PointAt(Vec2 place, float foot, Node& stand, const Node& window) {
    constexpr float arrow = 125, ribbon = 56;
    // Over everything in the garden, its buttons too.
    UIControl::ShowEventFocus(theStage.SceneRoot(), place);
    const Rect room = stand.Parent()->WorldRect();
    const float half = window.Size().y / 2;
    const float y = place.y > 0 ? foot - ribbon - half : place.y + arrow + half;
    stand.SetWorldPosition({stand.WorldPosition().x, std::clamp(y, room.y + half, room.Top() - ribbon - half)});
}
