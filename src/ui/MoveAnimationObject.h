#pragma once
#include "core/Game.h"

// Moves its node as the layout says: to a place, by a way, or to another node.
class MoveAnimationObject : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;

    void PlayMovement();
    void SetTartget(Node& node) { target = &node; }

    Ref<Node> target; // goes there instead of to the place below

private:
    bool isLocalSpace = false; // the place is one of the parent's plane, not of the world
    bool isRelative = false;   // it counts from where the node stands
    float positionX = 0, positionY = 0;
    float moveTime = 1, moveDelay = 0;
    Ease easeType = Ease::InOutQuad;
    int loopCount = 0; // -1: for ever
    bool backAndForth = true;
    bool isDestory = false;
    float destoryTime = 0; // seconds from the start of the movement
    bool isPlayOnStart = true;
    bool played = false; // by code, before its start
};
