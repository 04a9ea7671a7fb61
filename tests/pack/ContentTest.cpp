#include <gmock/gmock.h>

#include "engine/asset/Bundle.h"
#include "engine/base/Log.h"
#include "pack/Bundles.h"
#include "pack/Data.h"
#include "pack/Pack.h"
#include "pack/Work.h"

using namespace engine;

// The game's own content has no faults, and the game's own readers open all that is made of it.
TEST(Content, PacksAndOpens) {
    const std::filesystem::path out = CONTENT_OUT;
    ASSERT_THAT(Pack(SOURCE_DIR "/content", out), testing::IsEmpty());
    int before = theLog.errors, opened = 0;
    for (const char* folder : {"app", "resource/bundles"})
        for (const auto& file : std::filesystem::directory_iterator(out / folder))
            if (file.path().extension() == ".vbdl") {
                EXPECT_TRUE(Bundle::Open(file.path()));
                ++opened;
            }
    EXPECT_EQ(theLog.errors, before);
    EXPECT_GT(opened, 50);

    auto family = Bundle::Open(out / "resource/bundles/ani_group_1.vbdl");
    for (const char* move : {"sprout_1", "sprout_2", "sprout_3"}) EXPECT_TRUE(family->Clips("clip")->Find(move));
    auto bugs = Bundle::Open(out / "resource/bundles/ladybug_v2.vbdl");
    EXPECT_TRUE(bugs->Figure("ladybug_SkeletonData"));
    EXPECT_TRUE(Bundle::Open(out / "resource/bundles/voice_tea.vbdl")->Sound("voice_tea_1"));

    auto tables = Bundle::Open(out / "resource/bundles" / ReadNames(SOURCE_DIR "/content").oldDataFile);
    EXPECT_TRUE(tables->File("db_store_item_db"));
    EXPECT_FALSE(tables->File("db_goods_db")) << "the server's own";
}

// No setting names any today.
TEST(Content, TheTitleHasTheSoundsThatItsSettingsName) {
    const std::filesystem::path content = SOURCE_DIR "/content", sounds = CONTENT_OUT "/.cache/sound";
    const auto out = std::filesystem::temp_directory_path() / ("title_sounds_" + std::to_string(getpid()));
    Table settings{.name = "db_setting", .columns = {"name", "value"}};
    settings.rows = {{.cells = {"title_bgm", "bgm_title"}},
                     {.cells = {"title_start_voice", "voice_tea_1, voice_tea_2"}}};
    Ledger ledger(out, out / "ledger");
    PackBundles(content, {{settings.name, settings}}, {}, sounds, ledger, out);
    auto bundle = Bundle::Open(out / "resource/bundles/title_sound.vbdl");
    ASSERT_TRUE(bundle);
    for (const char* sound : {"bgm_title", "voice_tea_1", "voice_tea_2"}) EXPECT_TRUE(bundle->Sound(sound)) << sound;
    std::filesystem::remove_all(out);
}
