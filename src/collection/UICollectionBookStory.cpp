/*
 * Lists the stories by chapter and opens those already unlocked. Init loads the localized rows
 * once, and CreateList walks them in order, has StoriesOf pick the stories of each row and hands
 * title and story lines to the base page. Whether a story is unlocked is asked anew for each list
 * and again on a touch. This page has no select callback, so a touch only ever opens a story.
 */
#include "collection/UICollectionBookStory.h"

#include "collection/Openers.h"
#include "collection/UICollectionBook.h"
#include "collection/UICollectionBookStorySlot.h"
#include "core/QorDataAssetManager.h"
#include "core/Tables.h"
#include "engine/text/Numbers.h"

template class engine::Kind<UICollectionBookStory>;

namespace {

// Between the first and the others: those of the four seed grades.
enum StoryChapter { AllStories = 0, SideStories = 5, OrganicStories = 6, EventStories = 7 };

// Grades are written as numbers, so "2" gives chapter 2. Text that is neither a known word nor a
// number gives 0, which lists the row in the first chapter alone.
int ChapterOfStory(std::string_view cate) {
    if (cate == "event") return EventStories;
    if (cate == "organic") return OrganicStories;
    if (cate == "side") return SideStories;
    return engine::ParseInt(cate).value_or(AllStories);
}

} // namespace

UICollectionBookStory::UICollectionBookStory()
    : UICollectionBookPage({SaveKeyName::COLLECTION_BOOK_STORY_SORT, SaveKeyName::COLLECTION_BOOK_STORY_COLLECTED,
                            SaveKeyName::COLLECTION_BOOK_STORY_CATEGORY, OrganicStories}) {}

void UICollectionBookStory::Init(UICollectionBook& owner) {
    UICollectionBookPage::Init(owner);
    storyDogamDB =
        QorDataAssetManager::Instance().LocalizationList(DBNames::DOGAM_STORY, Memory::Instance().GetLandPath());
}

std::vector<StoryInfo> UICollectionBookStory::StoriesOf(const DataRow& row) const {
    // Rows with show_type "1" leave out their locked stories even with the filter off; for other
    // rows the filter decides.
    const bool onlyUnlocked = row["show_type"] == "1" || isOnlyCollected;
    std::vector<StoryInfo> stories;
    // Each name is a column that may refer to a story. Their order is the order of the icons, and
    // columns without a story leave no gap.
    for (const char* place : {"1", "2", "3", "4", "5", "6", "7", "8"}) {
        const DataRow story = Tables().StoryData.GetStoryData(row[place]);
        if (!story || (onlyUnlocked && !MainSystem::LoadVezezuData(story.Int("id")))) continue;
        stories.push_back({.storyGroup = row.Int("group"),
                           .storyType = static_cast<StoryType>(story.Int("type")),
                           .storyID = story.Int("id"),
                           .storyData = story});
    }
    return stories;
}

// Rows of one name that follow each other are one group.
void UICollectionBookStory::CreateList(int category) {
    std::string previousName;
    int sortKey = 0;
    for (const DataRow& row : storyDogamDB) {
        // The first chapter takes each row without looking at its cate.
        if (category != AllStories && ChapterOfStory(row["cate"]) != category) continue;
        std::vector<StoryInfo> stories = StoriesOf(row);
        // Skipped before the name is compared, so a group whose first row is empty gets its title
        // from the next row that has stories.
        if (stories.empty()) continue;
        const std::string name = row["name"];
        std::vector<DogamLine> lines;
        // Rows 10 "A", 11 "A" and 12 "B" give the keys 10, 10 and 12: row 11 adds its stories
        // under the first title. The key is the id of the group's first listed row, so ids have to
        // differ between groups or their lines would run together.
        if (name != previousName) {
            sortKey = row.Int("id");
            lines.push_back({.type = LineType::GroupTitle, .groupName = name});
        }
        lines.push_back({.type = LineType::ContentsList, .groupName = name, .story = std::move(stories)});
        InsertList(sortKey, std::move(lines));
        previousName = name;
    }
}

Node& UICollectionBookStory::FillSlot(ScrollGrid& grid, const DogamLine& line) {
    auto& slot = grid.NewCell<UICollectionBookStorySlot>();
    slot.Set(line, line.story, [this](const StoryInfo& info) { OnSelectStory(info); });
    return slot.GetNode();
}

void UICollectionBookStory::OnSelectStory(const StoryInfo& info) {
    // Locked stories can be listed, so the lock is checked again before opening.
    if (MainSystem::LoadVezezuData(info.storyID)) UIControl::Open_Story(info.storyID, 0, false);
}
