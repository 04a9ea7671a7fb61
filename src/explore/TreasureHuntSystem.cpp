/*
 * Plays out a whole treasure hunt before the server is asked: the walk, the boxes met and the
 * extra boxes from badges are settled first, then the results are sent, and the caller gets the
 * finished hunt. Play() builds it up in members, so its order matters: BoxList must be filled
 * before HideBoxes() writes its numbers into boxLayer, and PlayerMove() empties boxLayer as it
 * goes. Boxes from the walk and from badges go through ResultAddBoxItems(), which keeps one set of
 * totals for both.
 */
#include "explore/TreasureHuntSystem.h"

#include <set>

#include "core/Dialogs.h"
#include "core/EquipBadgeSkill.h"
#include "core/GameSystem.h"
#include "core/Memory.h"
#include "core/ProbCalc2.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "explore/Words.h"
#include "net/ServerBridges.h"
#include "net/TreasureHuntServerBridge.h"

// Badges count for whoever walks, but friends and the pass add steps for select_id 0 alone. With
// 10 steps of his own, 3 friends, 2 steps from badges and a pass worth 5, Total() is 20.
TreasureSteps TreasureSteps::Of(int select_id) {
    const Memory& memory = Memory::Instance();
    TreasureSteps steps{.badges = GameSystem::Instance().badgeSkill->GetTreasureHuntWalkCount(select_id)};
    if (select_id != 0) {
        const DataRow& gnarlet = memory.TreasureGnarletList.at(static_cast<size_t>(select_id))->gnarlet;
        steps.own = SettingInt(Format("treasure_move_count_grade{0}", {gnarlet["grade"]}));
        return steps;
    }
    steps.own = SettingInt("treasure_move_count_default", 10);
    steps.friends = memory.friendcount;
    if (memory.VIP_Data.IsEnableVIP(SettingInt("vip_step_count_plus_id")))
        steps.pass = SettingInt("vip_step_count_plus_value");
    return steps;
}

void TreasureHuntSystem::StartTreasureHunt(int select_id, std::string use_star, int use_ticket_id, int use_ticket_count,
                                           std::function<void(TreasureHunt)> callback) {
    const int skillBoxes = GameSystem::Instance().badgeSkill->GetTreasureHuntBoxCount();
    // Each hunt gets a fresh system, so no boxes or totals carry over. When Play() gives none, the
    // player has been told already and nothing is sent.
    std::optional<TreasureHunt> played = TreasureHuntSystem().Play(TreasureSteps::Of(select_id).Total(), skillBoxes);
    if (!played) return;
    played->walker = Memory::Instance().TreasureGnarletList.at(static_cast<size_t>(select_id))->gnarlet;
    const TreasureHuntInfo info{std::move(use_star), use_ticket_id, use_ticket_count,
                                played->moves,       played->coins, played->stars};
    // The reply handler keeps its own copy of the hunt, as it may run after this function has
    // returned.
    ServerBridges::treasureHunt.TreasureHunt(info, select_id, played->rewards,
                                             [played, callback = std::move(callback)] {
                                                 if (callback) callback(*played);
                                             });
}

std::optional<TreasureHunt> TreasureHuntSystem::Play(int steps, int skillBoxes) {
    hunt = {};
    BoxList = CreateBoxListV4();
    if (BoxList.empty()) {
        Say(Words::ChestsNotHidden);
        Warn("the boxes of this season can't be hidden");
        return {};
    }
    HideBoxes();
    PlayerMove(steps);
    hunt.skillBoxes = GetEquipSkillBox(skillBoxes);
    // Moves the result out, so the member hunt must be reset before it is used again; the start of
    // Play() does that.
    return std::move(hunt);
}

// --- The board

DataRows TreasureHuntSystem::CreateBoxListV4() {
    // Besides coins and stars: the server is told of no more.
    constexpr size_t mostKinds = response_CompleteTreasureHuntResponse_v4::rewards;
    const std::string season = Setting("treasure_now_season_v2");
    std::set<std::pair<std::string, std::string>> kinds;
    std::set<std::string> known;
    DataRows boxes;
    for (const DataRow& row : QorDataAssetManager::Instance().FindList(DBNames::TREASURE_ITEM, "season_v2", season)) {
        // Currency is no kind of its own, because it goes into the coin and star sums. Three boxes
        // with the same type and item_id make one kind.
        if (row.Int("type") != Number(RewardItemType::Currency)) kinds.emplace(row["type"], row["item_id"]);
        // The first row of a box_id wins, and later ones give no further box.
        if (known.insert(row["box_id"]).second) boxes.push_back(row);
    }
    // All cells but the start can hold one.
    if (kinds.size() > mostKinds || boxes.size() > TreasureIsland::places) return {};
    return boxes;
}

// One shuffle of the free cells gives each box a cell of its own. Reading free[i] relies on the
// limit that CreateBoxListV4() has set on the number of boxes.
void TreasureHuntSystem::HideBoxes() {
    boxLayer = {};
    std::vector<TreasureCell> free;
    for (int row = 1; row <= boardSize; ++row)
        for (int column = 1; column <= boardSize; ++column)
            if (TreasureCell cell{row, column}; cell != start) free.push_back(cell);
    theRandom.Shuffle(free);
    for (size_t i = 0; i < BoxList.size(); ++i) {
        // Row 0 of BoxList is stored as 1, since 0 means an empty cell. PlayerMove() takes the 1
        // off again.
        boxLayer[free[i].row][free[i].column] = static_cast<int>(i) + 1;
        hunt.boxes.push_back({free[i], BoxList[i]});
    }
}

// --- The walk

void TreasureHuntSystem::PlayerMove(int steps) {
    Grid walked{};
    // At first both are the start cell, so the first step has no way back to avoid.
    TreasureCell at = start, before = at;
    walked[at.row][at.column] = 1;
    for (int i = 0; i < steps; ++i) {
        const TreasureCell way = ChooseWay(walked, at, before);
        // The new cell is worked out before at is replaced: from {8, 8} with way {-1, 0}, at
        // becomes {7, 8} and before {8, 8}.
        before = std::exchange(at, {at.row + way.row, at.column + way.column});
        walked[at.row][at.column] = 1;
        hunt.moves.push_back({way, at, {}});
        // Reading the box also empties the cell, so crossing it again finds nothing.
        if (const int box = std::exchange(boxLayer[at.row][at.column], 0))
            hunt.moves.back().box = ResultAddBoxItems(BoxList[static_cast<size_t>(box) - 1]);
    }
}

// To where nobody has walked yet; else anywhere but back; else back.
TreasureCell TreasureHuntSystem::ChooseWay(const Grid& walked, TreasureCell from, TreasureCell before) {
    std::vector<TreasureCell> fresh, onward, all;
    for (const TreasureCell way : {TreasureCell{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
        const TreasureCell to{from.row + way.row, from.column + way.column};
        // Keeps the walker off the rim. In the corner {1, 1} two ways are left, down and right; if
        // he came from {1, 2}, onward holds just the way down.
        if (std::min(to.row, to.column) < 1 || std::max(to.row, to.column) > boardSize) continue;
        all.push_back(way);
        if (to != before) onward.push_back(way);
        if (!walked[to.row][to.column]) fresh.push_back(way);
    }
    const auto& open = !fresh.empty() ? fresh : !onward.empty() ? onward : all;
    return open[static_cast<size_t>(theRandom.Int(0, static_cast<int>(open.size()) - 1))];
}

// --- What was found

RewardItemInfo TreasureHuntSystem::ResultAddBoxItems(const DataRow& box) {
    // Adds the content to the hunt's totals and hands the same item back for showing.
    const RewardItemInfo item{static_cast<RewardItemType>(box.Int("type")), box.Int("item_id"), box.Int("item_cnt")};
    if (item.type != RewardItemType::Currency)
        hunt.rewards.Add(item.type, item.id, item.count);
    else
        (item.id == Number(CurrnecyType::Coin) ? hunt.coins : hunt.stars) += item.count;
    return item;
}

std::vector<RewardItemInfo> TreasureHuntSystem::GetEquipSkillBox(int boxCount) {
    // Both lists follow the order of BoxList, because the index drawn is used on BoxList directly.
    // Nothing is taken out after a draw, so a box can come up twice, or again after the walk has
    // met it.
    std::vector<int> ids, weights;
    for (const DataRow& box : BoxList) {
        ids.push_back(box.Int("id"));
        weights.push_back(box.Int("equip_skill_prob"));
    }
    const ProbCalc2 draw(std::move(ids), weights);
    std::vector<RewardItemInfo> found;
    for (int i = 0; i < boxCount; ++i) {
        const int index = draw.GetIndex();
        // A negative index ends the drawing, so there may be fewer boxes than boxCount.
        if (index < 0) break;
        found.push_back(ResultAddBoxItems(BoxList[static_cast<size_t>(index)]));
        found.back().bySkill = true;
    }
    return found;
}
