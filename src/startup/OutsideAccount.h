#pragma once
#include "net/AccountServerBridge.h"

// An account elsewhere (the device's game service, or Apple) as a way into the game: asks the player, signs him in
// there, and hands on what the server wants to know. A player who refuses is told why, and no callback comes.
class OutsideAccount {
public:
    using Done = std::function<void(AccountServerBridge::BenderData)>;

    // `question` is the text that asks for his yes.
    static void GameService(int question, Done done);
    static void Apple(int question, Done done);

    // Whether this device has it.
    static bool Offers(AccountType type);

private:
    // The game service is off: offers to switch it on, which restarts the game.
    static void OfferGameService();
};
