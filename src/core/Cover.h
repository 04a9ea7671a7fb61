#pragma once
#include "core/Call.h"
#include "engine/base/Std.h"

// The loading cover keeps the player's fingers and the back key away while the game waits for something. It is up for
// as long as anybody waits: nobody takes it away by hand.
class Cover {
public:
    Cover();
    ~Cover() { Lift(); }
    Cover(const Cover&) = delete;
    void operator=(const Cover&) = delete;

    void Lift();
    static bool IsUp() { return waiting > 0; }

    // A new one goes over all that is open.
    static inline Call<void()> Raise{"Cover::Raise"};

private:
    static inline int waiting = 0;
    bool lifted = false;
};

// A callback that the player waits for. The cover is up until it has run, or until whoever was to call it has let go of
// it:
//
//     ServerBridges::mail.GetMailList(Awaited(Bound(this, &UIMail::ShowList)));
template <class F>
auto Awaited(F callback) {
    return [callback = std::move(callback), cover = std::make_shared<Cover>()]<class... Args>(Args&&... args) mutable {
        const std::shared_ptr<Cover> held = cover; // the callback may let go of this very object
        if constexpr (std::is_constructible_v<F, std::nullptr_t>) {
            if (callback) callback(std::forward<Args>(args)...);
        } else {
            callback(std::forward<Args>(args)...);
        }
        held->Lift();
    };
}
