/*
 * Drives the exploration timer, the seed hearts and the collection rewards on the starter tables.
 * Each test loads and installs the tables, sets up the database in Korean and starts from a fresh
 * stage at a fixed time. The parts under test come from GameSystem and share the database, Memory
 * and the saved entries, so the end of each test clears the stage and the saves.
 */
#include "../InPlace.h"
#include "StarterData.h"
#include "core/Above.h"
#include "core/CollectionReward.h"
#include "core/Dialogs.h"
#include "core/GameSystem.h"
#include "core/MainSystem.h"
#include "core/SeedHeart.h"
#include "core/Vezezu.h"

namespace {

class Systems : public StarterData {
protected:
    void SetUp() override {
        // The base makes the data folder and db that the next lines use. Load must come before
        // Install, which hands on the tables that PWDBLoader has read.
        StarterData::SetUp();
        ASSERT_TRUE(Load(file));
        Install();
        db->InitDB("kor");
        theStage.Reset();
        theClock.Step(0.1f, 1'700'000'000'000);
    }
    void TearDown() override {
        // Goes backwards through the set-up: the stage and the saves first, then the folder in the
        // base class.
        theStage.Reset();
        Save::DeleteAll();
        StarterData::TearDown();
    }
};

TEST_F(Systems, AnExplorationEndsByTheDevicesClock) {
    Vezezu& trip = *GameSystem::Instance().vezezu;
    EXPECT_EQ(trip.GetLeftTotalExploreTime(), 0);
    GetRunningExploreResult_v2 running;
    // 90061 seconds are 25 hours, 1 minute and 1 second; the hours run on past 24 and do not turn
    // into days.
    running.left_complete_in_second = 90061;
    trip.SetExplorerState(running);
    EXPECT_EQ(trip.GetLeftExploreTimeText(), "25:01:01");
    EXPECT_EQ(trip.GetLeftTotalExploreTime(), 90061);
    // The time left is now 60 seconds. After 59 one remains, and the 2 that follow overshoot the
    // end by one, yet the text stops at zero and does not go negative.
    trip.UpdateCompleteLeftTime(60);
    theClock.Skip(59);
    trip.Update();
    EXPECT_FALSE(trip.IsComplete);
    EXPECT_EQ(trip.GetLeftExploreTimeText(), "00:00:01");
    theClock.Skip(2);
    trip.Update();
    EXPECT_TRUE(trip.IsComplete);
    EXPECT_EQ(trip.GetLeftExploreTimeText(), "00:00:00");
    trip.CompleteOrCancelExplorer();
    EXPECT_FALSE(trip.IsExploring || trip.IsComplete);
    // With nothing left the trip is complete at once, without an Update.
    running.left_complete_in_second = 0;
    trip.SetExplorerState(running);
    EXPECT_TRUE(trip.IsComplete);

    // A type that does not exist falls back to group 0.
    EXPECT_EQ(trip.GetGnarletGroupID(DataRow::New({{"go_gnar_type", "99"}})), "0");
}

TEST_F(Systems, HeartsAreKeptAndShownBySteps) {
    SeedHeart& hearts = *GameSystem::Instance().seedHeart;
    SeedHeartPoint& points = Memory::Instance().SeedHearts;
    EXPECT_FALSE(hearts.LoadSeedHeartData());
    points.SetSeedPointMine(7, 3);
    hearts.SaveSeedHeartData();
    // Empties the memory, so that the 3 can only come back from the saved entry.
    points = {};
    EXPECT_TRUE(hearts.LoadSeedHeartData());
    EXPECT_EQ(points.GetSeedPointMine(7), 3);
    MainSystem::Instance().SaveLocal_String(SaveKeyName::SEED_HEART_POINT, "damaged");
    // A damaged entry still counts as found, but it leaves no hearts, not even the 3 that was in
    // memory.
    EXPECT_TRUE(hearts.LoadSeedHeartData());
    EXPECT_EQ(points.GetSeedPointMine(7), 0);

    // Each pair of numbers stands on the two sides of a step: active from 100, another small icon
    // from 1000, another colour from 10000.
    EXPECT_FALSE(SeedHeart::IsActivate(99));
    EXPECT_TRUE(SeedHeart::IsActivate(100));
    EXPECT_NE(SeedHeart::GetHeartIconSpriteSmall(999), SeedHeart::GetHeartIconSpriteSmall(1000));
    EXPECT_NE(SeedHeart::GetHeartIconColor(9999), SeedHeart::GetHeartIconColor(10000));
}

TEST_F(Systems, TheFirstReadyRewardIsAnnounced) {
    CollectionReward& rewards = *GameSystem::Instance().collectionReward;
    // Collects the calls in their order: ! for the expected notice, ? for another text, on and off
    // for the mark, yes and no for the two answers.
    std::string calls;
    const InPlace<Dialogs::Notify> word(
        [&](const std::string& text, const Action&) { calls += text == db->TextLoad(544) ? "!" : "?"; });
    const InPlace<MainScene::ShowCollectionRewardMark> mark([&](bool on) { calls += on ? "on" : "off"; });
    auto check = [&](std::vector<int> readyOnes) {
        // A slot without a condition is passed; one that asks for a million items is not.
        db->CollectionRewardList.assign(3, {});
        for (int i = 0; i < 3; ++i) {
            db->CollectionRewardList[i].id = i + 1;
            if (std::ranges::find(readyOnes, i) == readyOnes.end())
                db->CollectionRewardList[i].checkSlot[0] = {ConditionType::InventoryItemCount, 1, 1'000'000, ""};
        }
        // Cleared after the rewards are laid out, so the text holds just the update, a blank and
        // the check.
        calls.clear();
        rewards.UpdateCollectionRewardState();
        calls += ' ';
        rewards.CheckCollectionReward([&] { calls += "yes"; }, [&] { calls += "no"; });
        return calls;
    };
    // Without a ready reward no is called once for each of the three.
    EXPECT_EQ(check({}), "off nonono");
    // The first two rewards say no, then the third says yes and is announced.
    EXPECT_EQ(check({2}), "!on nonoyes!");
    // The first ready reward ends the search, so the one in third place is not reached.
    EXPECT_EQ(check({0, 2}), "!on yes!");
    db->CollectionRewardList.clear();
    calls.clear();
    rewards.UpdateCollectionRewardState();
    rewards.CheckCollectionReward([&] { calls += "yes"; }, [&] { calls += "no"; });
    // An empty list switches the mark off and still answers no once, so the caller is not left
    // waiting.
    EXPECT_EQ(calls, "offno");
}

} // namespace
