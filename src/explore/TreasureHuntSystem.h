#pragma once
#include <array>

#include "core/Game.h"
#include "core/TreasureHuntInfo.h"
#include "core/data/DataRow.h"
#include "core/rules/TreasureIsland.h"

// How far a walker goes on the treasure hunt, and what lets it.
struct TreasureSteps {
    int own = 0, friends = 0, badges = 0, pass = 0;
    int Total() const { return own + friends + badges + pass; }
    int WithoutPass() const { return own + friends + badges; }

    // `select_id` is the walker's place in Memory's TreasureGnarletList; 0 is the player's own.
    static TreasureSteps Of(int select_id);
};

// A hunt that was played.
struct TreasureHunt {
    // Where a box lay, and its row of the season's table.
    struct Box {
        TreasureCell at;
        DataRow content;
    };

    DataRow walker; // who went
    std::vector<TreasureStep> moves;
    std::vector<Box> boxes;
    std::vector<RewardItemInfo> skillBoxes; // what badges add

    int coins = 0, stars = 0; // from all boxes
    TreasureRewards rewards;  // and what else was in them
};

// Plays a treasure hunt: hides the season's boxes on a board of 15 x 15 cells and sends the walker across it at random.
// The server hears of the sums only. Once it has taken them, the caller gets the walk, to be shown to the player.
class TreasureHuntSystem {
public:
    static constexpr int boardSize = TreasureIsland::side, startCell = (boardSize + 2) / 2;

    // Stars or tickets pay for another go. After a refusal the player has been told, and nothing is called.
    static void StartTreasureHunt(int select_id, std::string use_star, int use_ticket_id, int use_ticket_count,
                                  std::function<void(TreasureHunt)> callback);

    // The hunt itself. None, and a word to the player, when the season's boxes can't be hidden.
    std::optional<TreasureHunt> Play(int steps, int skillBoxes);

private:
    static constexpr TreasureCell start{startCell, startCell};
    using Grid = std::array<std::array<int, boardSize + 2>, boardSize + 2>; // with a rim that nobody enters

    static DataRows CreateBoxListV4(); // one row for each box, none when the server could not be told of them all
    void HideBoxes();
    void PlayerMove(int steps);
    static TreasureCell ChooseWay(const Grid& walked, TreasureCell from, TreasureCell before);
    std::vector<RewardItemInfo> GetEquipSkillBox(int boxCount);
    RewardItemInfo ResultAddBoxItems(const DataRow& box);

    DataRows BoxList;
    Grid boxLayer{}; // number of the box in BoxList, from 1; 0 for none
    TreasureHunt hunt;
};
