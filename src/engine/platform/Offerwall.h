#pragma once
#include <functional>
#include <string>

namespace engine {

// A page of other makers' offers. Rewards come by mail from the game's server, never from here. A desktop has no
// offers: opening answers false.
class Offerwall {
public:
    void Connect(const std::string& key, std::function<void(bool ok)> done = {});
    void SetUser(const std::string& id) { user = id; }
    void SetUserLevel(int newLevel) { level = newLevel; }
    // `opened` tells whether the page shows; only then, `closed` follows once the player has left it.
    void Open(const std::string& placement, std::function<void(bool ok)> opened, std::function<void()> closed);

    struct {
        bool connects = true;
        bool opens = false;
        float seconds = 1; // until it closes by itself
    } standIn;

private:
    std::string user;
    int level = 0;
};

extern Offerwall theOfferwall;       // the first service
extern Offerwall theSecondOfferwall; // the second

} // namespace engine
