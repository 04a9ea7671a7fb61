#pragma once

// Items that stand for a service: watering, a badge draw, another try at the treasure hunt.
struct TicketItems {
    struct Ticket {
        int itemID = 0;   // 0: there is none
        int useCount = 0; // how many one use takes
    };
    Ticket Watercan{140, 1}, Badge{0, 99}, TreasureHunt{0, 99};
};
