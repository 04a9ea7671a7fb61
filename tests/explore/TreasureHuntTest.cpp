#include <gmock/gmock.h>

#include <set>

#include "../InPlace.h"
#include "core/Dialogs.h"
#include "core/QorDataAssetManager.h"
#include "explore/TreasureHuntSystem.h"

namespace {

constexpr int edge = TreasureHuntSystem::boardSize, start = TreasureHuntSystem::startCell;
using Place = TreasureCell;

// The boxes of a season without a name, as no setting gives one.
void Hide(const std::vector<std::vector<std::string>>& boxes) {
    auto table = std::make_shared<QorDataAssetDB>(std::vector<std::string>{
        "id", "box_id", "season_v2", "type", "item_id", "item_cnt", "target_sprite", "equip_skill_prob"});
    for (const auto& box : boxes) table->Add(box);
    QorDataAssetManager::Instance().UpdateDB(DBNames::TREASURE_ITEM, table);
}

std::vector<std::vector<std::string>> Boxes(int count, const char* type, bool allDifferent) {
    std::vector<std::vector<std::string>> boxes;
    for (int i = 1; i <= count; ++i)
        boxes.push_back({std::to_string(i), std::to_string(i), "-", type, std::to_string(allDifferent ? i : 2), "3",
                         "chest", i == 1 ? "5" : "0"});
    return boxes;
}

std::vector<Place> Neighbours(Place at) {
    std::vector<Place> all;
    for (auto [row, column] : {Place{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
        const Place to{at.row + row, at.column + column};
        if (std::min(to.row, to.column) >= 1 && std::max(to.row, to.column) <= edge) all.push_back(to);
    }
    return all;
}

TEST(TreasureHunt, WalksOnNewGroundWhileThereIsAnyAndNeverStraightBack) {
    Hide(Boxes(60, "6", false));
    for (uint64_t seed = 0; seed < 40; ++seed) {
        theRandom.Seed(seed);
        const auto hunt = TreasureHuntSystem().Play(90, 0);
        ASSERT_TRUE(hunt);
        ASSERT_EQ(hunt->moves.size(), 90u);
        Place at{start, start}, before = at;
        std::set<Place> walked{at};
        int found = 0;
        for (const auto& [way, to, box] : hunt->moves) {
            EXPECT_EQ(to, (Place{at.row + way.row, at.column + way.column}));
            const auto around = Neighbours(at);
            ASSERT_THAT(around, testing::Contains(to));
            const bool canGoOn = std::ranges::any_of(around, [&](Place place) { return !walked.contains(place); });
            EXPECT_TRUE(!canGoOn || !walked.contains(to));
            EXPECT_NE(to, before);
            // A box is there once.
            const bool hasBox =
                std::ranges::count(hunt->boxes, to, &TreasureHunt::Box::at) == 1 && !walked.contains(to);
            EXPECT_EQ(box.has_value(), hasBox);
            found += hasBox;
            walked.insert(to);
            before = std::exchange(at, to);
        }
        ASSERT_EQ(hunt->rewards.List().size(), 1u);
        EXPECT_EQ(hunt->rewards.List()[0].count, 3 * found);
    }
}

TEST(TreasureHunt, HidesEachBoxInACellOfItsOwn) {
    Hide(Boxes(edge * edge - 1, "1", false));
    const auto hunt = TreasureHuntSystem().Play(1, 2);
    ASSERT_TRUE(hunt);
    std::set<Place> cells;
    for (const TreasureHunt::Box& box : hunt->boxes) cells.insert(box.at);
    EXPECT_EQ(cells.size(), static_cast<size_t>(edge * edge - 1));
    EXPECT_FALSE(cells.contains({start, start}));
    // One stood in the way, and badges add two.
    EXPECT_EQ(hunt->skillBoxes.size(), 2u);
    EXPECT_EQ(hunt->stars, 9);
}

TEST(TreasureHunt, TellsThePlayerWhenTheSeasonCannotBePlayed) {
    int told = 0;
    const InPlace<Dialogs::MessageBox> box([&](auto&&...) { ++told; });
    auto first = Boxes(11, "6", true), doubled = first;
    doubled[10][4] = "1"; // the same as another: ten kinds
    const std::pair<std::vector<std::vector<std::string>>, bool> cases[] = {{first, false},
                                                                            {doubled, true},
                                                                            {Boxes(11, "1", true), true},
                                                                            {Boxes(0, "1", false), false},
                                                                            {Boxes(225, "1", false), false}};
    for (const auto& [boxes, plays] : cases) {
        Hide(boxes);
        told = 0;
        EXPECT_EQ(TreasureHuntSystem().Play(5, 0).has_value(), plays);
        EXPECT_EQ(told, plays ? 0 : 1);
    }
    // Rows of one box give the first one's content.
    Hide({{"1", "7", "-", "1", "1", "20", "coin", "0"}, {"2", "7", "-", "1", "1", "50", "coin", "0"}});
    const auto hunt = TreasureHuntSystem().Play(0, 0);
    ASSERT_EQ(hunt->boxes.size(), 1u);
    EXPECT_EQ(hunt->boxes[0].content["item_cnt"], "20");
}

} // namespace
