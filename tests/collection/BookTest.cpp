/*
 * Tests the collection book at two levels. The first test checks how DogamFamilies groups and
 * wraps entries, with no user interface at all. The others run the real panels on the Book
 * fixture, which loads the built content once for the suite and sets up tables and the player's
 * collection before each test. They open the book, let time pass so that it can build itself,
 * touch icons, and then look at what the choose and close callbacks noted.
 */
#include "../ui/UiFixture.h"
#include "assets/ResAssetManager.h"
#include "collection/DogamFamilies.h"
#include "collection/Openers.h"
#include "collection/UICollectionBook.h"
#include "collection/UICollectionBookGnarletSlot.h"
#include "collection/UICollectionBookIllustSlot.h"
#include "collection/UIGnarletDetail.h"
#include "core/MainSystem.h"
#include "core/PublicManager.h"
#include "core/Tables.h"
#include "engine/store/Files.h"
#include "ui/UICategoryToggle.h"
#include "ui/UIRoot.h"

namespace {

// "title:3 6 6 1" for each group: its sort key, and how many entries stand in each line.
std::vector<std::string> Lines(const DogamFamilies<StoryInfo>& families, int lastShown) {
    std::vector<std::string> shown;
    // The first value says whether the entry is shown, the second whether it is collected. Only
    // story 2 counts as collected, which makes the star in the text depend on that one entry.
    auto show = [=](const StoryInfo& story) -> DogamFamilies<StoryInfo>::Shown {
        return {story.storyID <= lastShown, story.storyID == 2};
    };
    families.Lines(&DogamLine::story, show, [&](int sortKey, const std::vector<DogamLine>& lines) {
        std::string text = lines[0].groupName + (lines[0].isCollected ? "*:" : ":") + std::to_string(sortKey);
        // Starts at 1 because lines[0] is the title line, which holds the group's name and its
        // collected mark.
        for (size_t i = 1; i < lines.size(); ++i) text += " " + std::to_string(lines[i].story.size());
        shown.push_back(text);
    });
    return shown;
}

TEST(DogamFamilies, SeedsOfOneTitleStandTogetherInLinesOfSix) {
    DogamFamilies<StoryInfo> families;
    // Odd ids come with sort key 9 and even ones with 4. The group is expected to take the smaller
    // key, and its 13 entries to fill lines of 6, 6 and 1.
    for (int id = 1; id <= 13; ++id) families.Add("Sprouts", id % 2 ? 9 : 4, {.storyID = id});
    families.Add("Berries", 2, {.storyID = 20});
    EXPECT_EQ(Lines(families, 99), (std::vector<std::string>{"Sprouts*:4 6 6 1", "Berries:2 1"}));
    // Only story 1 is shown, yet the key stays 4 although that story came with 9: hidden entries
    // still count for the order. The star is gone, since a hidden story 2 does not mark the title,
    // and Berries is left out.
    EXPECT_EQ(Lines(families, 1), (std::vector<std::string>{"Sprouts:4 1"})); // none without an entry
}

struct Book : UiFixture {
    static void SetUpTestSuite() {
        ASSERT_TRUE(PublicManager::configData.Load(SOURCE_DIR "/content/config/GameConfigData.json"));
        engine::theDataFolder = engine::Folder(CONTENT_OUT "/resource/bundles");
        // Needs both steps above: the key is read from the loaded configuration, and the data
        // folder is set before the database is asked for.
        ASSERT_TRUE(
            QorDataAssetManager::Instance().UpdateDBs("plumwick.pwdb", PublicManager::configData.Keys.DataFileKey));
        // Replaces the fetching of pictures with a function that does nothing, so no test waits
        // for or depends on it.
        ResAssetManager::fetchPicture = [](auto&&...) {};
    }
    void SetUp() override {
        UiFixture::SetUp();
        for (const char* pictures : {"ui.vbdl", "fx.vbdl"})
            ASSERT_TRUE(engine::theSprites.Load(std::filesystem::path(CONTENT_OUT "/app") / pictures));
        TablesToFill().InitDB("kor");
        // Gives the player a friend to touch; the tests below expect it to be chosen as 10002.
        MainSystem::AddGnarletCount(GnarType::Normal, 2, 1);
        MainSystem::SaveVezezuData(1);
    }
    template <class Slot>
    std::vector<Slot*> Slots() {
        // Panels need some time to build their slots, so the search comes after the wait and not
        // before.
        PassSeconds(0.5f);
        return UIRoot::Instance().PanelRoot().AllBelow<Slot>();
    }
    // As a finger does; icons without a friend in them do not answer.
    template <class Icon>
    void TouchIcons() {
        for (Icon* icon : Slots<Icon>())
            if (icon->GetNode().ActiveInTree()) icon->OnClickIcon();
    }
    std::string chosen;
    int closed = 0;
    std::function<void(std::string)> choose = [this](const std::string& id) { chosen += id + " "; };
    Action close = [this] { ++closed; };
};

TEST_F(Book, ATouchChoosesOnceAndTheCallerHearsOfTheEnd) {
    UIControl::Open_CollectionBookGnarlet(choose, close);
    TouchIcons<UIGnarletIconShare>();
    // Every active icon is touched, so a single id shows that one choice was made. The space after
    // each id would make a second choice visible.
    EXPECT_EQ(chosen, "10002 ");
    EXPECT_EQ(closed, 1);
    PressBack();
    // Going back after the book has closed must not report the end a second time.
    EXPECT_EQ(closed, 1);

    UIControl::Open_CollectionBookIllust(choose);
    TouchIcons<UIIllustIcon>();
    EXPECT_EQ(chosen, "10002 1 ");
}

TEST_F(Book, TurningThePageEndsTheChoosingButNotTheAnswer) {
    UIBasePanel::Create<UICollectionBook>().ShowWithType(CollectionCategory::Gnarlet, choose, close, false);
    PassSeconds(0.5f);
    auto tabs = UIRoot::Instance().PanelRoot().AllBelow<UICategoryToggle>();
    // Goes to the second tab and back to the first, so the same icons are touched as before; only
    // the turning of pages can explain the different outcome.
    tabs[1]->OnClickButton();
    tabs[0]->OnClickButton();
    TouchIcons<UIGnarletIconShare>();
    EXPECT_EQ(chosen, "");
    // The touch now opens the friend's details instead of choosing, while the book stays open and
    // the caller has not yet been told of an end.
    EXPECT_TRUE(memory.UIStack.GetContains<UIGnarletDetail>());
    EXPECT_EQ(closed, 0);
    memory.UIStack.GetContains<UICollectionBook>()->Close();
    PassSeconds(1);
    EXPECT_EQ(closed, 1);
}

TEST_F(Book, OnlyWhatIsInSightIsBuilt) {
    // Taken out by value first, because assign replaces the rows, the front one among them.
    const DataRow picture = Tables().IllustList.front();
    TablesToFill().IllustList.assign(6000, picture);
    UIControl::Open_CollectionBookIllust();
    // Of 6000 rows fewer than 16 slots may exist, so the number of slots must follow the view and
    // not the table.
    EXPECT_LT(Slots<UICollectionBookIllustSlot>().size(), 16u);
}

} // namespace
