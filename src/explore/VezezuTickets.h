#pragma once
#include "core/ConfirmData.h"
#include "core/Game.h"

// The tickets that shorten an exploration, each by so many minutes.
struct VezezuTickets {
    static bool MayHurry(); // the exploration under way
    static int ItemID();
    static std::string Name();
    static SpritePtr Icon();
    static int MinutesEach();
    static int MostFor(int minutes); // more of them are of no use

    // Asks how many to take for a way of that many minutes. The answer comes for a confirmed choice only, which may be
    // none; a player without tickets is told so, and so is one whose way is over.
    static void Ask(int textID, int buttonTextID, int minutes, int before, std::function<void(int count)> answer);
    // For the exploration under way: asks, and uses them. The callback comes when the time has been cut.
    static void Use(Action onUsed);
};
