#pragma once
#include <set>

#include "core/Unasked.h"
#include "engine/base/Std.h"

// The loading cover keeps the player's fingers and the back key away while the game waits for something. It is up for
// as long as anybody waits: nobody takes it away by hand. Where the game asks on its own, nobody waits.
class Cover {
public:
    Cover();
    ~Cover() { Lift(); }
    Cover(const Cover&) = delete;
    void operator=(const Cover&) = delete;

    void Lift();
    static bool IsUp() { return !up.empty(); }

    // A cover goes over the windows that are open, and a window that opens later over the cover: each takes the next
    // place.
    static int NextPlace() { return ++lastPlace; }
    static int Place() { return up.empty() ? 0 : *up.rbegin(); }

private:
    static void Raise();                                  // the windows do it
    static inline std::set<int>& up = *new std::set<int>; // some covers end with the program
    static inline int lastPlace = 0;
    int place = 0;
};

// A callback that the player waits for. The cover is up until it has run, or until whoever was to call it has let go of
// it:
//
//     ServerBridges::mail.GetMailList(Awaited(Bound(this, &UIMail::ShowList)));
template <class F>
auto Awaited(F callback) {
    return [callback = std::move(callback), cover = std::make_shared<Cover>(),
            unasked = Unasked::IsOn()]<class... Args>(Args&&... args) mutable {
        const std::shared_ptr<Cover> held = cover; // the callback may let go of this very object
        const Unasked same(unasked);
        if constexpr (std::is_constructible_v<F, std::nullptr_t>) {
            if (callback) callback(std::forward<Args>(args)...);
        } else {
            callback(std::forward<Args>(args)...);
        }
        held->Lift();
    };
}
