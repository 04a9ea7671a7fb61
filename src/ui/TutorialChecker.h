#pragma once
#include "core/MonoSingleton.h"

// Remembers on this device which of the small lessons of the main game the player has had.
class TutorialChecker : public MonoSingleton<TutorialChecker> {
public:
    // The lessons, by their tutorial ids.
    enum Help { Menu = 18, Friends = 19, LabClosed = 20, LabOpen = 21, RotationPot = 22 };

    static bool Seen(int tuto_id);
    void GetTutorialEnd(int tuto_id); // the player has had it
    // Gives the lesson the first time, and `then` goes on after it. False, with nothing done, when it was given before.
    bool ShowOnce(int tuto_id, Action then = {});
    // One of them is on show: whatever else has news waits for its end.
    bool IsTeaching() const { return lesson && lesson->Active(); }

private:
    Ref<Node> lesson;
};
