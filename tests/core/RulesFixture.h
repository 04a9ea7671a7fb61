#pragma once
#include "StarterData.h"
#include "core/GameSystem.h"
#include "core/LocalStore.h"
#include "core/MainSystem.h"

// The starter tables, a player who owns nothing, and a clock that stands still: 2024-05-31 12:00 UTC.
class RulesFixture : public StarterData {
protected:
    static constexpr int64_t noon = 1717156800000;

    void SetUp() override {
        StarterData::SetUp();
        theStage.Reset();
        theClock.Step(1, noon);
        ASSERT_TRUE(Load(file));
        Install();
        db->InitDB("kor");
        db->TownData.InitData();
        MainSystem::Instance().DeleteUserData();
    }
    // Some rows of the test's own; the columns that it leaves out read "-".
    void Use(const std::string& name, std::vector<std::string> columns, std::vector<std::vector<std::string>> rows) {
        Replace(name, std::move(columns), rows);
        db->InitDB("kor");
    }

    Memory& memory = Memory::Instance();
    MainSystem& rules = MainSystem::Instance();
};
