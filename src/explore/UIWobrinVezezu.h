#pragma once
#include "core/Game.h"

struct response_explore_reduce_time_commercial;

// Now and then the mascot comes down into a running exploration and glides through it. Whoever touches it may watch a
// video with it, and is home sooner.
class UIWobrinVezezu : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    // Once for each time that the exploration's screen shows; the handler runs when the time has been cut.
    void Show(Action onReduced);

private:
    Task Visit();
    void Reset();
    void Pause(bool on);

    void OnClickWobrin();
    void OnConfirmAdsShow(ConfirmList answer);
    void OnResultShowAds(bool watched);
    void OnCompleteReduceWithAds(const response_explore_reduce_time_commercial& reply);

    Node *movement = nullptr, *wobrin = nullptr; // the one carries it across, the other lets it down
    Node* wobrinBody = nullptr;
    Image *wobrinImage = nullptr, *lineSprite = nullptr;
    Button* wobrinButton = nullptr;
    Vec2 resetMovementPosition{260, 430}, resetWobrinPosition{0, 500}; // where it waits out of sight
    float walkTo = -230;
    Action onCompleteReduceTime;
    bool leaves = false; // it has crossed the screen, or has been answered
};
