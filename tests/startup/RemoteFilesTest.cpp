#include <gmock/gmock.h>

#include "FileServer.h"
#include "assets/ResAssetManager.h"
#include "assets/VersionChecker.h"
#include "assets/WebImageDownLoader.h"
#include "core/Answer.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "engine/render/Png.h"
#include "engine/render/Texture.h"
#include "startup/NoticeLoader.h"

using testing::ElementsAre;

class RemoteFiles : public FileServer {
protected:
    template <class... Values>
    auto Await(const Answer<Values...>& answer) {
        RunUntil([&] { return answer.await_ready(); });
        return answer.await_resume();
    }
    static std::string Png(int size) { return engine::EncodePng(engine::Texture(size, size, Color())); }
};

TEST_F(RemoteFiles, WhichBuildsMayPlay) {
    memory.BuildVersion = "120";
    auto mustUpdate = [&](const char* file) {
        if (file) Serve("Version.cfg", file);
        Answer<bool> answer;
        VersionChecker::CheckClientUpdate(answer);
        return Await(answer);
    };
    EXPECT_FALSE(mustUpdate(nullptr)); // not to be had
    EXPECT_FALSE(mustUpdate("<server><version_120 value='1'/></server>"));
    EXPECT_TRUE(mustUpdate("<server><version_120 value='0'/></server>"));
    EXPECT_TRUE(mustUpdate("<server><version_12 value='1'/></server>"));
    EXPECT_FALSE(mustUpdate("<server><version_12"));
}

TEST_F(RemoteFiles, ServerState) {
    using Info = std::shared_ptr<ServerMaintenanceInfo>;
    auto state = [&](const std::string& file) {
        Serve("Version.cfg", file);
        Answer<Info> answer;
        VersionChecker::CheckServerState(answer);
        return Await(answer);
    };
    Info info =
        state("<a><server_state value='2' title2='T' text2='B' link_text='L' link_url='-'>9/n10</server_state></a>");
    EXPECT_EQ(info->state, ServerState::Regular);
    EXPECT_EQ(info->serverMaintenanceTitle, "T");
    EXPECT_EQ(info->durationInfo, "9\n10");
    EXPECT_TRUE(info->noticeResourceURL.ends_with("/serverInfo_2.png"));
    EXPECT_EQ(state("<a/>")->state, ServerState::None);
    EXPECT_EQ(state("<a><server_state value='-'/></a>")->state, ServerState::None);
}

TEST_F(RemoteFiles, NoticesForThisDeviceAndNow) {
    memory.noticeFileName = "notice.xml";
    Serve("notice.xml", R"(<n><setting noticeVersion="7" scrollTime="-"/>
        <image device="ios" file="a" link="-" start_time="-" close_time="-"/>
        <image device="all" file="b" link="http://x" user_info="True" start_time="-" close_time="-"/>
        <image device="aos" file="c" link="-" user_info="-" start_time="2001/01/01 00:00:00" close_time="2002/01/01 00:00:00"/>
        <line device="aos" file="-" title="hello" link="-" start_time="2001/01/01 00:00:00" close_time="-"/></n>)");
    auto load = [&] {
        Answer<bool, NoticeLoader::Notices> answer;
        NoticeLoader::Instance().GetNoticeData(answer);
        return Await(answer);
    };
    auto [ok, notices] = load();
    EXPECT_TRUE(ok);
    EXPECT_EQ(notices.noticeVersion, 7);
    EXPECT_EQ(notices.scrollTime, 0);
    ASSERT_EQ(notices.images.size(), 1u);
    EXPECT_TRUE(notices.images[0].useLink && notices.images[0].useInfo);
    ASSERT_EQ(notices.lines.size(), 1u);
    EXPECT_EQ(notices.lines[0].noticeTitle, "hello");

    Serve("notice.xml", "<n><setting noticeVersion='many' scrollTime='3'/></n>");
    EXPECT_FALSE(std::get<0>(load()));
}

// Each request is answered once, whoever else asks; the right version is fetched once.
TEST_F(RemoteFiles, PicturesAreFetchedOnceAndKept) {
    Serve("micons/sprout.png", Png(10));
    ResAssetManager& assets = ResAssetManager::Instance();
    std::vector<SpritePtr> got;
    auto take = [&](const SpritePtr& sprite, const std::string&) { got.push_back(sprite); };
    assets.LoadGnarletIcon("sprout", take);
    assets.LoadGnarletIcon("sprout", take);
    RunUntil([&] { return got.size() == 2; });
    ASSERT_TRUE(got[0]);
    EXPECT_EQ(got[0], got[1]);
    EXPECT_EQ(got[0]->size, (Vec2{12, 13})); // with its clear rim
    EXPECT_THAT(Asked(), ElementsAre("micons/sprout.png"));

    assets.ClearGnarletIconSprite();
    assets.LoadGnarletIcon("sprout", take, true); // from the device, at once
    EXPECT_EQ(got.size(), 3u);
    assets.ClearGnarletIconSprite();
    EXPECT_TRUE(assets.GetGnarletIcon("sprout"));

    TablesToFill().SetResourceVersionList(WebResourceType::IllustIcon, "hill", 4);
    assets.LoadIllustIcon("hill", take); // not there
    RunUntil([&] { return got.size() == 4; });
    EXPECT_FALSE(got[3]);
    Serve("iicons/hill.png", Png(4));
    assets.LoadIllustIcon("hill", take);
    RunUntil([&] { return got.size() == 5; });
    EXPECT_TRUE(got[4]);
    Asked();
    TablesToFill().SetResourceVersionList(WebResourceType::IllustIcon, "hill", 5);
    assets.ClearIllustIconSprite();
    assets.LoadIllustIcon("hill", take);
    RunUntil([&] { return got.size() == 6; });
    EXPECT_THAT(Asked(), ElementsAre("iicons/hill.png"));
}

TEST_F(RemoteFiles, APictureIsOnlyKeptWhereItCanBeWritten) {
    Serve("hill.png", Png(4));
    engine::theDataFolder.Write("file", "");
    WebImageDownLoader loader;
    for (auto [place, kept] : {std::pair{"file/hill.png", "shown "}, {"hill.png", "kept shown "}}) {
        std::string told;
        loader.LoadToSave(
            place, memory.serverUrl_Notice + "hill.png",
            [&](const SpritePtr& picture) { told += picture ? "shown " : "none "; }, [&] { told += "kept "; });
        RunUntil([&] { return told.ends_with("n ") || told.ends_with("e "); });
        EXPECT_EQ(told, kept);
    }
}
