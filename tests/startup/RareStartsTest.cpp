// What only an old device, or a developer, ever starts.
#include <gmock/gmock.h>

#include "Start.h"
#include "core/MainSystem.h"
#include "engine/input/Input.h"
#include "engine/ui/Layouts.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"

namespace {

using testing::HasSubstr;

// As earlier releases wrote it.
struct TownSkinData {
    // The two lists belong together by position: the first sprite is that of the first seed.
    std::vector<std::string> seeds, sprites;

    // Names the fields for whoever walks over the structure; these names must stay as they are to
    // match the old data.
    template <class Walk>
    void Fields(Walk& f) {
        f("seeds", seeds)("sprites", sprites);
    }
};

// A guest at the title.
struct RareStarts : Start {
    void SetUp() override {
        Start::SetUp();
        SceneLoadManager::Instance().LoadScene("1_update");
        ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
        ASSERT_NO_FATAL_FAILURE(Agree());
        ServerBridges::account.CreateAccount(AccountType::GUEST, {{"nick", "plum"}}, {}, {});
        driver->StepSeconds(1);
    }
    // Shows it for a second.
    Node& Show(const std::string& xml) {
        // Each call provides its xml under the same name and builds it at once, below the root of
        // the running scene. The second that follows gives the piece time to start and to get its
        // answers before the test looks at it.
        engine::theLayouts.Provide("piece", xml);
        Node& piece = engine::theLayouts.Build("piece", theStage.SceneRoot());
        driver->StepSeconds(1);
        return piece;
    }
};

TEST_F(RareStarts, WhatWasKeptOnTheDeviceMovesToTheServer) {
    MainSystem& system = MainSystem::Instance();
    server->Do("give 8 1 1");
    system.SaveFileToLocal(EquipSystemData{{"0", "1"}}, SaveKeyName::EQUIP_SYSTEM_DATA);
    Save::SaveString(SaveKeyName::TOWN_LIST, "3#5");
    // The device's form differs from the server's: "day_tw_1_3" arrives as "tw_1_3", and the "3#5"
    // above as "3,5". All of it must be saved before leaving the title, since the move happens on
    // the way to the tutorial.
    system.SaveFileToLocal(TownSkinData{{"3001"}, {"day_tw_1_3"}}, SaveKeyName::TOWN_SKINS);
    ASSERT_NO_FATAL_FAILURE(PressOnTo("3_tutorial"));

    const std::string stored = server->Do("stored");
    for (const char* row : {"name=badge_slot_3 value=1", "value=3,5", "tower_skins seed=3001 sprite=tw_1_3"})
        EXPECT_THAT(stored, HasSubstr(row));
    // The local copies have to be gone after the move, or a later start would find them again.
    EXPECT_FALSE(system.LoadLocal_String(SaveKeyName::EQUIP_SYSTEM_DATA));
    EXPECT_FALSE(Load::Has(SaveKeyName::TOWN_LIST));
    EXPECT_FALSE(system.LoadLocal_String(SaveKeyName::TOWN_SKINS));
}

TEST_F(RareStarts, PiecesThatNoScreenHasAskTheServers) {
    Show("<reset_cooltime_sample/>");
    EXPECT_THAT(server->Do("sent"), HasSubstr("id=18 item_id=3 end_time_scalar=700 use_coin=10000 use_star=20000"));

    EXPECT_TRUE(Show("<UIWebImage path=\"Logo\"><Also kind=\"Image\"/></UIWebImage>").Get<Image>()->GetSprite());

    const Node& loader = Show("<texture_load_test downloadFileName=\"clover\"><Image id=\"sr\"/></texture_load_test>");
    for (bool shown : {true, false}) {
        // The same key works as a switch: the first stroke brings the sprite, the second takes it
        // away.
        engine::theInput.Strike(engine::Key::Other, 'a');
        driver->StepSeconds(1);
        EXPECT_EQ(loader.GetBelow<Image>()->GetSprite() != nullptr, shown);
    }
}

} // namespace
