#include "ui/UIEventFocus.h"

static const Kind<UIEventFocus> kind("UIEventFocus");

void UIEventFocus::Created() {
    Node& node = arrow->GetNode();
    engine::TweenMoveY(node, node.LocalPosition().y + 28, 0.4f).Ease(engine::Ease::OutQuad).Loops(-1);
}
