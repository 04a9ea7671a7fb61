#pragma once

// While one of these lives, the game asks the server on its own, not because of something the player did: when he is
// back in the app, or a day has begun. What gets lost then is asked again in silence.
class Unasked {
public:
    Unasked() { ++inside; }
    ~Unasked() { --inside; }
    Unasked(const Unasked&) = delete;
    void operator=(const Unasked&) = delete;

    static bool IsOn() { return inside > 0; }

private:
    static inline int inside = 0;
};
