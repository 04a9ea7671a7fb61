/*
 * Runs the content downloader against a local file server and checks which files it asks for, what
 * it keeps and in which state it ends. A test publishes a list, runs an update to its end, then
 * looks at the requests and the data folder. The folder lasts through all updates of one test, so
 * a later run shows what an earlier one left behind. The log of requests is emptied by reading it,
 * which is why some tests call Fetched and drop the result: the next check should see the next
 * update alone.
 */
#include <gmock/gmock.h>

#include "../InPlace.h"
#include "FileServer.h"
#include "assets/AssetBundleLoader.h"
#include "assets/ContentVersionChecker.h"
#include "assets/UpdateList.h"
#include "core/Dialogs.h"
#include "startup/AssetBundleDownloader.h"
#include "startup/AssetBundleFileSize.h"

using testing::ElementsAre;
using testing::IsEmpty;
using State = AssetBundleDownloader::UPDATE_STATE;

class ContentUpdate : public FileServer {
protected:
    // The server's list, as "name version size" each.
    void List(const std::vector<std::array<std::string, 3>>& entries) {
        // {"a.vbdl", "1", "10"} becomes a file entry with these values and is served as "content
        // of a.vbdl 1", so the content tells which version was fetched. The hint is there for a
        // test that looks for it in the kept list.
        std::string xml = "<updatelist>";
        for (auto& [name, version, size] : entries) {
            xml += Format("<file name=\"{0}\" version=\"{1}\" size=\"{2}\" hint=\"kept\"/>", {name, version, size});
            // Names with a slash are listed but not served, so that asking for one would end in a
            // 404.
            if (name.find('/') == name.npos) Serve(name, "content of " + name + " " + version);
        }
        Serve("list.cfg", xml + "</updatelist>");
    }
    // Starts one update and runs frames until it has ended. The comparison relies on the order of
    // the enum: the outcomes, failures included, must stand at Updating_Complete or after it, and
    // the states of a running update before it.
    State Update() {
        auto& downloader = AssetBundleDownloader::Instance();
        downloader.UpdateList_FileName = "list.cfg";
        State state = State::Idle;
        downloader.State_Observer = [&](State now, const std::string&) { state = now; };
        downloader.StartUpdate();
        RunUntil([&] { return state >= State::Updating_Complete; });
        return state;
    }
    // What an update fetched beside its list.
    std::vector<std::string> Fetched() {
        std::vector<std::string> names = Asked();
        std::erase(names, "list.cfg");
        return names;
    }
    // A file that can't be read gives "-", which none of the served contents equals.
    std::string Kept(const std::string& name) { return engine::theDataFolder.Read(name).value_or("-"); }
};

TEST_F(ContentUpdate, FetchesWhatIsNewAndOnlyThat) {
    List({{"a.vbdl", "1", "10"}, {"b.vbdl", "1", "10"}});
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("a.vbdl", "b.vbdl"));
    EXPECT_EQ(Kept("b.vbdl"), "content of b.vbdl 1");

    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), IsEmpty());

    // a.vbdl keeps version 1 and is left alone; b.vbdl goes from 1 to 2 and c.vbdl is new, so
    // these two are fetched.
    List({{"a.vbdl", "1", "10"}, {"b.vbdl", "2", "10"}, {"c.vbdl", "1", "10"}});
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("b.vbdl", "c.vbdl"));
    EXPECT_EQ(Kept("b.vbdl"), "content of b.vbdl 2");
    EXPECT_NE(Kept("list.cfg").find("hint=\"kept\""), std::string::npos);

    // What turns out to be no bundle is fetched anew.
    memory.AssetBundlesUpdateList = {"list.cfg"};
    bool refused = false;
    // The served text is no bundle, so the callback gets an empty one. The loading itself has to
    // make the file count as missing, for its version in the list stays the same.
    AssetBundleLoader::Instance().GetSingleAssetBundle("a.vbdl", [&](const auto& bundle) { refused = !bundle; });
    RunUntil([&] { return refused; });
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("a.vbdl"));
}

TEST_F(ContentUpdate, AFullDeviceStartsUnlessItLacksSomething) {
    List({{"a.vbdl", "1", "10"}, {"b.vbdl", "1", "10"}});
    EXPECT_EQ(Update(), State::Updating_Complete);
    const std::filesystem::path full = engine::theDataFolder.Root() / "list.cfg.writing";
    // A directory with this name blocks the file through which the list is written. The update
    // after it still completes, because every listed file is there already.
    std::filesystem::create_directory(full); // nothing can be written
    EXPECT_EQ(Update(), State::Updating_Complete);
    memory.AssetBundlesUpdateList = {"list.cfg"};
    UpdateList::Forget("a.vbdl"); // damaged
    EXPECT_EQ(Update(), State::File_Exception);
    std::filesystem::remove(full);
    // Drops the requests of the failed update, which would otherwise be counted with those of the
    // next.
    Fetched();
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("a.vbdl"));
}

// What callbacks hold is counted without locks.
TEST_F(ContentUpdate, ACallbackNeverLeavesItsThread) {
    // Static, because the members of a local class can't use the ordinary variables of the
    // function around it.
    static const std::thread::id home = std::this_thread::get_id();
    static std::atomic<int> strayed = 0;
    struct Held {
        Held() = default;
        // Declaring the copy constructor leaves the class without a move constructor, so moving a
        // callback is looked at as well.
        Held(const Held&) { Look(); }
        ~Held() { Look(); }
        static void Look() { strayed += std::this_thread::get_id() != home; }
    };
    theClock.Step(0, 0); // live
    bool answered = false;
    AssetBundleLoader::Instance().GetSingleAssetBundle("a.vbdl",
                                                       [&answered, held = Held()](const auto&) { answered = true; });
    RunUntil([&] { return answered; });
    EXPECT_EQ(strayed, 0);
}

TEST_F(ContentUpdate, GoesOnWhereItWasInterrupted) {
    List({{"a", "1", "1"}, {"b", "1", "1"}, {"c", "1", "1"}, {"d", "1", "1"}, {"e", "1", "1"}});
    // The first update gets a to d and fails at e. Only a to c have been noted by then, so the
    // second one asks for d again, and for e.
    Remove("e");
    EXPECT_EQ(Update(), State::Server_Connect_Fail);
    Fetched();
    Serve("e", "e");
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("d", "e")); // noted after every third file
}

TEST_F(ContentUpdate, RecoversFromADamagedCopyOfTheList) {
    List({{"a", "1", "1"}});
    engine::theDataFolder.Write("list.cfg", "<updatelist><fi");
    // The first update only reports the damage; it is the second that gets through. The log is
    // read after both, so "a" was asked for once in all.
    EXPECT_EQ(Update(), State::XmlException);
    EXPECT_EQ(Update(), State::Updating_Complete);
    EXPECT_THAT(Fetched(), ElementsAre("a"));
}

// The device has others than its list says: they were put there while it fetched them, and taken back.
TEST_F(ContentUpdate, TablesThatTheServerRefusesAreFetchedAnew) {
    memory.databaseName = "tables", memory.databaseNameOld = "tables.vbdl";
    memory.AssetBundlesUpdateList = {"list.cfg"};
    List({{"tables", "1", "10"}, {"a.vbdl", "1", "10"}});
    EXPECT_EQ(Update(), State::Updating_Complete);
    Fetched();
    Serve("Con_Version.cfg", "<content><version value=\"other\"/></content>");
    bool restarts = false;
    const InPlace<Dialogs::MessageBox> box([&](auto&&...) { restarts = true; });
    ContentVersionChecker::CheckContentVersion();
    RunUntil([&] { return restarts; });
    EXPECT_EQ(Update(), State::Updating_Complete);
    // Fetched leaves out the list alone, so the version file shows up here. That a.vbdl does not
    // shows that the tables alone were given up.
    EXPECT_THAT(Fetched(), ElementsAre("Con_Version.cfg", "tables"));
}

TEST_F(ContentUpdate, FailuresAndNamesThatLeadOut) {
    EXPECT_EQ(Update(), State::Server_Connect_Fail); // no list
    Serve("list.cfg", "no list at all");
    EXPECT_EQ(Update(), State::Server_Connect_Fail);
    for (const char* name : {"../out", "/tmp/out", "a/../../out"}) {
        List({{name, "1", "1"}});
        // A 404 would have ended in Server_Connect_Fail, as for a missing file above.
        // File_Exception therefore tells that the name itself was turned down.
        EXPECT_EQ(Update(), State::File_Exception) << name;
    }
    EXPECT_FALSE(std::filesystem::exists(folder.parent_path() / "out"));
}

TEST_F(ContentUpdate, SizeOfAllThatIsPending) {
    Serve("one.cfg", R"(<updatelist><file name="a" version="1" size="1000"/></updatelist>)");
    Serve("two.cfg", R"(<updatelist><file name="b" version="1" size=" 0.5 "/></updatelist>)");
    Serve("large.cfg", R"(<updatelist><file name="c" version="1" size="3000.0"/></updatelist>)");
    auto size = [&](std::vector<std::string> lists) {
        memory.AssetBundlesUpdateList = std::move(lists);
        std::optional<std::pair<bool, int64_t>> answer;
        AssetBundleFileSize::Instance().GetDownloadSize([&](bool ok, int64_t bytes) { answer = {ok, bytes}; });
        RunUntil([&] { return answer.has_value(); });
        return *answer;
    };
    // A size without a point counts as bytes, one with a point as millions of bytes, blanks around
    // it ignored: 1000 + 0.5 * 1'000'000 = 501'000.
    EXPECT_EQ(size({"one.cfg", "two.cfg"}), std::pair(true, int64_t{501'000}));
    // More than a signed 32-bit number holds, so the sum has to be kept in 64 bits throughout.
    EXPECT_EQ(size({"large.cfg"}), std::pair(true, int64_t{3'000'000'000}));
    EXPECT_EQ(size({}), std::pair(true, int64_t{0}));
    engine::theDataFolder.Write("one.cfg", "<updatelist><fi"); // damaged: asked for as if nothing were there
    EXPECT_EQ(size({"one.cfg"}), std::pair(true, int64_t{1000}));
    // One list that can't be had makes the whole answer a failure, even though the other is known.
    EXPECT_FALSE(size({"one.cfg", "missing.cfg"}).first);
}
