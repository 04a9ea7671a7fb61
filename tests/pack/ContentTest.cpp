#include <gmock/gmock.h>

#include "engine/asset/Bundle.h"
#include "engine/base/Log.h"
#include "pack/Bundles.h"
#include "pack/Data.h"
#include "pack/Pack.h"
#include "pack/Reading.h"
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

// What an author mistypes is told with its place, all at once.
TEST(Content, MistakesAreToldWithFileAndLine) {
    const struct {
        const char *file, *right, *wrong, *says;
    } cases[] = {
        {"ui/UIMailInfo.xml", "fontSize=\"40\"", "fontsize=\"40\"", "7: fontsize: Label has no such attribute"},
        {"ui/UIMailInfo.xml", "picture=\"panel\"", "picture=\"pannel\"", "5: picture: there is no 'pannel'"},
        {"ui/UIMailInfo.xml", "#9784", "#97842", "4: text: there is no text #97842"},
        {"ui/UIMailInfo.xml", "id=\"itemSlot\"", "id=\"itemslot\"", "1: itemSlot: UIMailInfo needs a node"},
        {"ui/UIMail.xml", "</UIMail>", "</UIMails>", "XML: Start-end tags mismatch"},
        {"ui/UIGameExit.xml", "widgets/Peek", "widgets/Peak", "4: file: there is no layout 'widgets/Peak'"},
        {"ui/styles.xml", "lineSpacing=", "linespacing=", "linespacing: Label has no such attribute, in ui/"},
        {"fx/snow.xml", "fx_snow", "fx_snoww", "3: pictures: there is no 'fx_snoww'"},
        {"figures/ladybug.txt", "sprite=part_head_dizzy", "sprite=part_hed", "there is no picture part_hed"},
        {"config/files/notice/notice.xml", "title_eng=\"Off", "titel_eng=\"Off", "5: image: titel_eng: "},
        {"config/files/notice/event_list.xml", "event_pass.png", "pass.png", "8: event: there is no picture pass.png"},
        // For another day; the notice is right.
        {"config/files/notice/event_list.xml", "start_time=\"-\"", "start_time=\"2999/01/01 00:00:00\"", ""},
        {"config/files/notice/event_list.xml", "event_gifts.png", "gifts.png",
         "5: event: there is no picture gifts.png"},
        {"config/files/notice/notice.xml", "close_time=\"-\"", "close_time=\"2002/01/01 00:00:00\"", ""},
        {"config/files/bundles/Version.cfg", "link_text=", "link_txt=", "5: server_state: link_txt: "},
        {"config/files/localizing_code.cfg", "<Danish path=\"eng\"", "<Danish path=\"dan\"",
         "12: Danish: 'dan' is none of"},
        {"config/GameConfigData.json", "\"SupportMail\"", "\"SuportMail\"", "1: SupportMail: is missing"},
    };
    namespace fs = std::filesystem;
    const fs::path content = SOURCE_DIR "/content", copy = fs::path(testing::TempDir()) / "mistaken";
    fs::remove_all(copy);
    fs::create_directories(copy);
    for (const char* folder : {"ui", "fx", "figures", "config"})
        fs::copy(content / folder, copy / folder, fs::copy_options::recursive);
    for (const auto& each : cases) {
        std::string text = MustRead(copy / each.file);
        ASSERT_NE(text.find(each.right), text.npos) << each.file;
        MustWrite(copy / each.file, text.replace(text.find(each.right), strlen(each.right), each.wrong));
    }
    fs::rename(copy / "ui/UIStaff.xml", copy / "ui/UIStaf.xml");
    Faults faults;
    TableSet tables = ReadTables(content, "tables", faults);
    AddNames(tables, content, CONTENT_OUT);
    ReadAsTheGame(copy, tables, CONTENT_OUT "/.cache/sound", faults);
    for (const auto& each : cases)
        EXPECT_THAT(faults, testing::Contains(testing::AllOf(testing::StartsWith(each.file + std::string(":")),
                                                             testing::HasSubstr(each.says))));
    EXPECT_THAT(faults, testing::Contains(testing::StartsWith("ui/UIStaff.xml:1: ")));
    EXPECT_THAT(faults, testing::Contains(testing::StartsWith("config/files/notice/notice.xml:")).Times(1));
    fs::remove_all(copy);
}

TEST(Content, WhatOnlyFollowsFromAMistakeIsNotTold) {
    const struct {
        const char *right, *wrong, *says;
    } cases[] = {
        {"\n2\t1\tclover\t", "\n2\t1clover\t", "3: 29 cells under 30 columns"},
        {"id\tgroup", "idgroup", "1: no row has these 29 columns"},
        {"\n2\t1\tclover\t", "\n1\t1\tclover\t", "3: id: '1' comes twice"},
        {"body=bun colour=", "body=bun color=", "3: _look: 'color' is none of"},
    };
    namespace fs = std::filesystem;
    const fs::path copy = fs::path(testing::TempDir()) / "slipped", file = copy / "tables/db_gnar_list_normal.tsv";
    fs::remove_all(copy);
    fs::create_directories(copy / "art");
    fs::copy(SOURCE_DIR "/content/tables", copy / "tables", fs::copy_options::recursive);
    for (const char* script : {"draw.py", "creatures.py", "kit.py", "measure.py", "creature"})
        fs::copy(fs::path(SOURCE_DIR "/content/art") / script, copy / "art" / script);
    const std::string whole = MustRead(file);
    for (const auto& [right, wrong, says] : cases) {
        MustWrite(file, std::string(whole).replace(whole.find(right), strlen(right), wrong));
        EXPECT_THAT(Pack(copy, copy / "out"),
                    testing::ElementsAre(testing::StartsWith("tables/db_gnar_list_normal.tsv:" + std::string(says))));
    }
    fs::remove_all(copy);
}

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
