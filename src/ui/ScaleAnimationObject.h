#pragma once
#include "core/Game.h"

// Grows or shrinks its node as the layout says.
class ScaleAnimationObject : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;

    void Play() { PlayWithCallback({}); }
    void PlayWithCallback(Action callback);

private:
    Vec2 toScale{1, 1}, fromScale;
    float time = 1, delay = 0;
    Ease easeType = Ease::InOutQuad;
    int loopCount = 0; // -1: for ever
    bool backAndForth = true;
    bool isDonPlayStart = false; // waits to be asked
    bool isDestory = false;
    float destoryTime = 0; // seconds from the start
    bool played = false;   // by code, before its start
};
