/*
 * Starts one looping tween that moves the arrow 28 units in y.
 */
#include "ui/UIEventFocus.h"

template class engine::Kind<UIEventFocus>;

void UIEventFocus::Created() {
    Node& node = arrow->GetNode();
    engine::TweenMoveY(node, node.LocalPosition().y + 28, 0.4f).Ease(engine::Ease::OutQuad).Loops(-1);
}
